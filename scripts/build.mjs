// Builds the app: `npm run build -- --configuration live` for real services.
import { spawnSync } from 'node:child_process';
import { parseArgs } from 'node:util';
import { joinFiles } from './join-files.mjs';

const { status } = spawnSync('npx', ['ng', 'build', 'app', ...process.argv.slice(2)], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
if (status !== 0) process.exit(status ?? 1);

const output = parseArgs({ options: { 'output-path': { type: 'string' } }, strict: false }).values['output-path'];
await joinFiles(output ? `${output}/browser` : 'dist');
