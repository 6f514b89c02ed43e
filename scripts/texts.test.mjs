/*
 * Compares top-level keys in file order; each call parses its file anew, so `sort()` cannot
 * reorder the list it is compared with.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';

const keysOf = (language) => Object.keys(JSON.parse(readFileSync(`src/assets/i18n/${language}.json`, 'utf8')));

test('both languages have the same keys, sorted', () => {
  assert.deepEqual(keysOf('pt'), keysOf('pt').sort());
  assert.deepEqual(keysOf('en'), keysOf('pt'));
});
