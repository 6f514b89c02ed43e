// Builds the app for real services, into dist-live/, and fails when it holds a value of the demo or a door for tests.
// Without settings of one's own it takes the sample's.
import { spawnSync } from 'node:child_process';
import { copyFileSync, existsSync, rmSync } from 'node:fs';
import { environment as sample } from '../src/environments/environment.sample.ts';
import { demoTraces, readBuild } from './demo-traces.mjs';

const SETTINGS = 'src/environments/environment.live.ts';
const OUTPUT = 'dist-live';

const own = existsSync(SETTINGS);
if (!own) copyFileSync('src/environments/environment.sample.ts', SETTINGS);
const { status } = spawnSync(
  process.execPath,
  ['scripts/build.mjs', '--configuration', 'live', '--output-path', OUTPUT],
  {
    stdio: ['ignore', 'ignore', 'inherit'],
  },
);
if (!own) rmSync(SETTINGS);
if (status !== 0) process.exit(status ?? 1);

const built = readBuild(OUTPUT);
const found = demoTraces(built);
if (!own && !built.includes(sample.Token)) fail('The live build does not hold the settings it was given.');
if (found.length) fail(`The live build holds: ${found.join(', ')}`);
console.log('The live build holds no value of the demo and no door for tests.');

function fail(message) {
  console.error(message);
  process.exit(1);
}
