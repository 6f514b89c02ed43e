// Serves the app with live reload beside the stand-in. The stand-in goes on while the app is built anew, so whoever is
// signed in stays so, with all that was done.
import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const port = Number(process.env.PORT ?? 4200);
const behind = port + 1;

const target = { target: `http://localhost:${behind}` };
const folder = mkdtempSync(join(tmpdir(), 'tavrin-dev-'));
const proxy = join(folder, 'proxy.json');
writeFileSync(proxy, JSON.stringify({ '/services': target, '/backend': target, '/files': target }));

const run = (args, env) => spawn(process.execPath, args, { stdio: 'inherit', env: { ...process.env, ...env } });
const processes = [
  run(['--import', 'tsx', 'backend/main.ts'], { PORT: String(behind), APP_PORT: String(port) }),
  run(['node_modules/@angular/cli/bin/ng.js', 'serve', 'app', '--port', String(port), '--proxy-config', proxy]),
];
const end = () => processes.forEach((process) => process.kill());
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, end);
// Neither is of use alone.
for (const each of processes) {
  each.on('exit', (code) => {
    end();
    rmSync(folder, { recursive: true, force: true });
    process.exitCode ||= code ?? 0;
  });
}
