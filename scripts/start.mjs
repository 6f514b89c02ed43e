// Builds the app and serves it with the backend of this repository. `npm start -- --no-build` serves the last build.
import { spawn, spawnSync } from 'node:child_process';

if (!process.argv.includes('--no-build')) {
  console.log('\n  Building the app, which takes about half a minute …');
  const { status, stdout, stderr } = spawnSync(process.execPath, ['scripts/build.mjs'], { encoding: 'utf8' });
  if (status !== 0) {
    console.error(stdout + stderr);
    process.exit(status ?? 1);
  }
}
const backend = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts'], { stdio: 'inherit' });
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => backend.kill(signal));
backend.on('exit', (code) => process.exit(code ?? 0));
