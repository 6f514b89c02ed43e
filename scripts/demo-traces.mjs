import { readFileSync, readdirSync } from 'node:fs';
import { environment as demo } from '../src/environments/environment.ts';
import { environment as sample } from '../src/environments/environment.sample.ts';

const DOORS = ['stackNames', 'restartApp', 'openSpecimens', 'specimens-page'];

/** All that was built into a folder, as one text. */
export function readBuild(folder) {
  return readdirSync(folder, { recursive: true })
    .filter((file) => /\.(js|json|html|css)$/.test(file))
    .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
    .join('\n');
}

/** The demo's settings and the doors for tests that a build holds. One for real services has none. */
export function demoTraces(built) {
  const inSample = textsOf(sample).join('\n');
  return [...textsOf(demo).filter((text) => !inSample.includes(text)), ...DOORS].filter((text) => built.includes(text));
}

function textsOf(value) {
  return typeof value === 'object' ? Object.values(value).flatMap(textsOf) : typeof value === 'string' ? [value] : [];
}
