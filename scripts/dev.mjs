// Serves the app with live reload beside the stand-in. The stand-in goes on while the app is built anew, so whoever is
// signed in stays so, with all that was done.
import { spawn } from 'node:child_process';
import { rmSync, writeFileSync } from 'node:fs';

const port = Number(process.env.PORT ?? 4200);
const behind = port + 1;

const target = { target: `http://localhost:${behind}` };
const proxy = `.angular/proxy-${port}.json`;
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
    rmSync(proxy, { force: true });
    process.exitCode ||= code ?? 0;
  });
}
