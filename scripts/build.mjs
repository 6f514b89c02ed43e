// Builds the app: `npm run build -- --configuration live` for real services.
import { spawnSync } from 'node:child_process';
import { readFileSync, readdirSync, writeFileSync } from 'node:fs';

/** Found by the selector of the page that a first start shows. */
const START_PAGE = 'page-verify-user';

// Few large files instead of a hundred small ones: on a phone's network each file costs a round trip of its own.
const env = { ...process.env, NG_BUILD_OPTIMIZE_CHUNKS: '1' };
const { status } = spawnSync('npx', ['ng', 'build', 'app', ...process.argv.slice(2)], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
  env,
});
if (status !== 0) process.exit(status ?? 1);

// The start page's files come beside the main one, not after it; the main one, the largest, is asked for first.
const index = readFileSync('dist/index.html', 'utf8');
const [, main] = /src="(main-[^"]+)"/.exec(index);
const links = [main, ...filesOf(START_PAGE)].map((file) => `<link rel="modulepreload" href="${file}">`);
writeFileSync('dist/index.html', index.replace(/(?=<link rel="preload")/, links.join('')));

function filesOf(selector) {
  const chunks = readdirSync('dist').filter((file) => /^chunk-.*\.js$/.test(file));
  const page = chunks.find((file) => read(file).includes(`\`${selector}\``) || read(file).includes(`"${selector}"`));
  if (!page) throw new Error(`No file of the build holds ${selector}`);
  const files = new Set([page]);
  for (const file of files) {
    for (const [, imported] of read(file).matchAll(/\bimport\s*(?:[^'"`();]*from\s*)?["']\.\/(chunk-[^"']+)["']/g)) {
      files.add(imported);
    }
  }
  return [...files];
}

function read(file) {
  return readFileSync(`dist/${file}`, 'utf8');
}
