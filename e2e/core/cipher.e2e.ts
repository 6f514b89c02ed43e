import { expect, test } from '@playwright/test';
import { spawnSync } from 'node:child_process';
import { decryptText, encryptText } from '../../src/app/core/session/passphrase-cipher.ts';
import { environment } from '../../src/environments/environment.ts';

// Another program of the same format: the app's own two halves could be wrong alike.
function openssl(direction: '-e' | '-d', input: string): string {
  const options = ['-aes-256-cbc', '-md', 'md5', '-base64', '-A', '-pass', 'env:PASSPHRASE'];
  const env = { ...process.env, PASSPHRASE: environment.Storage };
  const { status, stdout } = spawnSync('openssl', ['enc', direction, ...options], { input, env, encoding: 'utf8' });
  expect(status).toBe(0);
  return stdout;
}

test.describe('the cipher of the stored record', () => {
  test.skip(spawnSync('openssl', ['version']).status !== 0, 'This machine has no openssl command to compare with');

  // Around the block length of 16 bytes, where padding goes wrong, and beyond ASCII.
  for (const text of [
    '',
    'x'.repeat(15),
    'x'.repeat(16),
    JSON.stringify({ usuario: { nome: 'João 🎓' } }).repeat(40),
  ]) {
    test(`agrees with openssl on ${text.length} characters`, () => {
      expect(openssl('-d', encryptText(text, environment.Storage))).toBe(text);
      expect(decryptText(openssl('-e', text), environment.Storage)).toBe(text);
    });
  }
});
