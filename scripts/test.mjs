// All checks, one after the other; the first that fails ends the run.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { findChromium, installChromium } from './chromium.mjs';

if (!findChromium()) installChromium();

// A machine in UTC hides every mistake about "today".
const env = { ...process.env, TZ: 'America/Sao_Paulo' };
const steps = [
  ['lint and format', 'npm run lint'],
  ['types', 'npm run types'],
  ['unit tests', 'npm run unit'],
  [
    'tests of the backend and the scripts',
    `node --import tsx --test ${['backend', 'scripts'].flatMap(testsIn).join(' ')}`,
  ],
  ['a build for real services', 'node --import tsx scripts/check-live.mjs'],
  ['build', 'npm run build'],
  ['browser tests', 'npm run e2e'],
];
for (const [name, command] of steps) {
  console.log(`\n== ${name}`);
  const { status } = spawnSync(command, { stdio: 'inherit', shell: true, env });
  if (status !== 0) {
    console.error(`\n${name} failed`);
    process.exit(1);
  }
}

/** Node 20 knows no patterns, and the shell's don't reach into folders. */
function testsIn(folder) {
  return readdirSync(folder, { recursive: true })
    .filter((file) => /\.test\.(ts|mjs)$/.test(file))
    .map((file) => `${folder}/${file}`);
}
