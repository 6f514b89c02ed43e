/*
 * Checks the parts of the native scripts that work without a generated project: replacing text,
 * numbering builds, and agreement with the guide, the lint settings and the plugins' own guides.
 * It reads files by relative path, so it has to run from the project's root.
 */
import assert from 'node:assert/strict';
import { existsSync, readFileSync } from 'node:fs';
import { test } from 'node:test';
import { put } from './edit.mjs';
import { OLDEST, buildNumber } from './identity.mjs';
import { PRIVACY } from './ios.mjs';

const read = (file) => readFileSync(file, 'utf8');

test('a text is written over its older self, else put in its place, and never lost', () => {
  // As a plain replacement string, `$&` would turn into the matched text; here it must come out
  // unchanged.
  const change = put('  <icon name="a$&" />', / *<icon .*/, /^<\/app>/m);
  const done = '<app>\n  <icon name="a$&" />\n</app>';
  for (const before of ['<app>\n</app>', '<app>\n    <icon name="b" />\n</app>', done])
    assert.equal(change(before), done);
  assert.throws(() => change('<application></application>'), /the template has changed/);
});

test('a later version has a greater build number', () => {
  // Compared as text, 4.100.1 would come before 4.92.0; as numbers they are 4100001 and 4092000.
  const builds = ['4.91.901', '4.92.0', '4.100.1', '5.0.0'].map(buildNumber);
  assert.deepEqual(
    builds,
    builds.toSorted((a, b) => a - b),
  );
  assert.equal(builds[0], 4_091_901);
  for (const wrong of ['4.91', '4.91.1000', '4.91.9-beta']) assert.throws(() => buildNumber(wrong));
});

test('the guide and lint name the oldest systems that the build is for', () => {
  for (const file of ['README.md', 'eslint.config.mjs']) {
    // Each file must name both systems exactly once, iOS first. The last `\d` keeps a full stop
    // after the version out of the match.
    assert.deepEqual(
      read(file).match(/iOS [\d.]+\d|Chrome \d+/g),
      [`iOS ${OLDEST.iOS}`, `Chrome ${OLDEST.webView}`],
      file,
    );
  }
});

test('the privacy manifest names every reason that a plugin asks for', () => {
  const plugins = Object.keys(JSON.parse(read('package.json')).dependencies).filter((name) =>
    name.includes('capacitor'),
  );
  const asked = plugins
    .map((name) => `node_modules/${name}/README.md`)
    .filter(existsSync)
    .flatMap((guide) => read(guide).match(/<string>(NSPrivacyAccessedAPICategory\w+|[\dA-F]{4}\.\d)<\/string>/g) ?? []);
  // With nothing found, the loop below would pass without checking anything.
  assert.ok(asked.length);
  for (const part of asked) assert.ok(PRIVACY.includes(part), part);
});
