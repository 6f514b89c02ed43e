// Makes both native projects from the demo's build, and checks what can be checked of them without compiling.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readFileSync, readdirSync } from 'node:fs';
import { JSDOM } from 'jsdom';

/**
 * The pictures that the platform scripts redraw or write. A PNG outside this list is taken for one
 * that came with the template.
 */
const DRAWN = /\/(ic_launcher(_round|_foreground)?|splash_icon|AppIcon-\S+|splash-\S+)\.png$/;

// Needs the demo in dist/: without the flag, native.mjs stops at that build before it touches a
// project, and says so on stderr.
if (!make().stderr.includes('dist/ holds the demo')) fail('The demo passed for an app that finds its servers.');
const first = files(make('--demo'));
const second = files(make('--demo'));
/**
 * Goes through the names of both runs, because a file that only one of them has gives undefined on
 * the other side and so counts as changed.
 */
const changed = [...new Set([...first.keys(), ...second.keys()])].filter(
  (file) => first.get(file) !== second.get(file),
);
if (changed.length) fail(`A second run changes ${changed.join(', ')}`);

for (const file of first.keys()) {
  // The result is not used: JSDOM throws on XML that is not well formed, which ends the script
  // with an error.
  if (/\.(xml|plist|xcprivacy|storyboard)$/.test(file)) new JSDOM(readFileSync(file), { contentType: 'text/xml' });
  if (/\.png$/.test(file) && !DRAWN.test(file)) fail(`The template's picture is still there: ${file}`);
}

const project = readFileSync('ios/App/App.xcodeproj/project.pbxproj', 'utf8');
const defined = project.match(/^\t\t[0-9A-F]{24}(?= .*= \{)/gm).map((number) => number.trim());
const named = new Set(project.match(/\b[0-9A-F]{24}\b/g));
// With two entries defined and three numbers named, one reference leads nowhere; a number defined
// twice makes the first count the larger.
if (defined.length !== named.size || defined.some((number) => !named.has(number))) {
  fail("Xcode's project names parts that it does not have, or has one twice.");
}
console.log('Both native projects are made, and a second run changes nothing.');

function make(...flags) {
  return spawnSync(process.execPath, ['--import', 'tsx', 'scripts/native.mjs', ...flags], { encoding: 'utf8' });
}

/** What the projects hold beside the app itself: each file with a digest. */
function files({ status, stdout, stderr }) {
  if (status !== 0) fail(`${stdout}\n${stderr}`);
  const paths = ['android', 'ios'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile())
      .map((entry) => `${entry.parentPath}/${entry.name}`),
  );
  // The web build's copies lie under public/ and are left out.
  const own = paths.filter((path) => !path.includes('/public/'));
  return new Map(own.map((path) => [path, createHash('sha256').update(readFileSync(path)).digest('hex')]));
}

function fail(message) {
  console.error(message);
  process.exit(1);
}
