import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

// The shell comes first: the whole browser draws its own toolbars for each test, which costs more than the test.
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** The machine's own browser, or the one that CHROMIUM names. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find((path) => existsSync(path));
}

/** Installs one where there is none: the system's package for root, else the test runner's own. */
export function installChromium() {
  const root = process.getuid?.() === 0;
  const run = (command, ...args) => spawnSync(command, args, { stdio: 'inherit' }).status === 0;
  const installed = root
    ? run('apt-get', 'update', '-qq') && run('apt-get', 'install', '-y', '-qq', 'chromium-headless-shell')
    : run('npx', 'playwright', 'install', 'chromium');
  if (!installed) {
    console.error('Chromium is needed: install it, or name its path in the variable CHROMIUM.');
    process.exit(1);
  }
}
