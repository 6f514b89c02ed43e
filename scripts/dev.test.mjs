/*
 * Starts the development script as a process of its own, waits until the page comes, then asks one
 * of the services through the same address.
 */
import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';

test('the app is served for working on it, together with the services', { timeout: 180_000 }, async () => {
  const address = 'http://localhost:4290';
  const dev = spawn(process.execPath, ['scripts/dev.mjs'], { env: { ...process.env, PORT: '4290' }, stdio: 'ignore' });
  const answer = async (path) => (await fetch(address + path).catch(() => undefined))?.text();
  try {
    let page;
    // Refused connections give undefined, so this asks again until there is a page or the script
    // has ended.
    while (!(page = await answer('/')) && dev.exitCode === null) await wait(200);
    assert.match(page ?? 'It has ended.', /<script src="main.js" type="module">/);
    assert.ok(JSON.parse(await answer('/backend/log')).requests);
  } finally {
    dev.kill();
    // A process that has already ended would not send this event again.
    if (dev.exitCode === null) await once(dev, 'exit');
  }
});
