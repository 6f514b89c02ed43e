// Makes the native projects from the build in dist/, or brings them up to date: npm run native [-- android] [ios]
// They are not kept in the repository. Everything written here may be written again without harm.
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { demoTraces, readBuild } from './demo-traces.mjs';
import { finishAndroid } from './native/android.mjs';
import { finishIos } from './native/ios.mjs';
import { drawing } from './native/pictures.mjs';

const finish = { android: finishAndroid, ios: finishIos };

const { values, positionals } = parseArgs({ options: { demo: { type: 'boolean' } }, allowPositionals: true });
const unknown = positionals.filter((platform) => !Object.hasOwn(finish, platform));
if (unknown.length) fail(`Not a platform: ${unknown.join(', ')}. There are android and ios.`);
if (!existsSync('dist/index.html')) fail('Build the app first: there is no dist/index.html.');
if (!values.demo && demoTraces(readBuild('dist')).length) {
  fail(
    'dist/ holds the demo, which finds no server from a phone: put your servers into src/environments/environment.live.ts ' +
      'and run "npm run build -- --configuration live" first.',
  );
}

await drawing(async (draw) => {
  for (const platform of positionals.length ? positionals : Object.keys(finish)) {
    const command = `cap ${existsSync(platform) ? 'sync' : 'add'} ${platform}`;
    // The command-line tool needs a newer Node than the app, so it brings its own.
    execFileSync('npx', ['--yes', '-p', 'node@24', '-p', '@capacitor/cli@8', '-c', command], {
      stdio: 'inherit',
      shell: process.platform === 'win32',
    });
    await finish[platform](draw);
  }
});

function fail(message) {
  console.error(message);
  process.exit(1);
}
