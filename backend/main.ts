/*
 * Starts the backend on one port, then prints who can sign in, at which addresses and with which
 * password. The backend comes up first, so a taken port ends the process before anything is
 * listed. The list is drawn from a state that is seeded here just for that, and lineOf reads its
 * notifications, so lineOf can be called only after the seeding. While the process runs, deliver
 * prints the messages that the backend hands it.
 */
import { existsSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { fileURLToPath } from 'node:url';
import { PASSWORD } from './accounts.ts';
import { clara } from './features/registration/accounts.ts';
import { claudia, gilberto } from './features/trip-checkout/accounts.ts';
import { luana } from './features/trip-tools/accounts.ts';
import { FEATURES } from './features.ts';
import { accountsOf, seed } from './seed.ts';
import { createBackend } from './server.ts';
import type { Account } from './world/people.ts';
import { where } from './world/table.ts';
import type { Sent } from './world/world.ts';

const port = Number(process.env['PORT'] ?? 4200);
/** While somebody works on the app, another server hands it out and asks this one for the rest. */
const appPort = Number(process.env['APP_PORT'] ?? port);
// This machine alone, unless somebody wants to try the app on a phone in the same network (HOST=0.0.0.0).
const host = process.env['HOST'] ?? '127.0.0.1';
const dist = fileURLToPath(new URL('../dist', import.meta.url));
const app = existsSync(`${dist}/index.html`) ? dist : undefined;

/**
 * Any text in LATE that is not empty switches the delays on, even "0" or "false".
 */
const backend = createBackend({ app, control: true, deliver, late: Boolean(process.env['LATE']) });
try {
  await backend.listen({ port, host });
} catch (error) {
  // Only a taken port gets the short hint and exit code 1; any other failure is thrown on as it
  // came.
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken: stop what runs there, or choose another one with PORT=4300.`);
  process.exit(1);
}

const { notifications } = seed(FEATURES);
console.log('\n  Everybody who can sign in:');
for (const feature of FEATURES) {
  const lines = [...accountsOf(feature).map(lineOf), ...(feature.hints ?? [])];
  if (lines.length) console.log(`\n  ${lines.join('\n  ')}`);
}
console.log("\n  Questions, customer service and settings are in everybody's second tab.");
console.log('  Some pages open only from a notification: who has any is marked with *.');
console.log(`  To have every pending order paid: curl -X POST http://localhost:${port}/backend/pay`);

// Last, so that it is still on screen.
console.log(`\n  Tavrin  ${addresses().join('\n          ')}\n`);
if (!app && appPort === port) console.log('  The app is not built yet (npm run build): only the services answer.\n');
console.log(`  Password ${PASSWORD}. To begin with:\n`);
console.log(`  ${[clara, claudia, luana, gilberto].map(lineOf).join('\n  ')}\n`);
console.log('  Codes and new passwords that would go out by SMS or WhatsApp appear here.\n');

// The first signal closes the backend in order. `once` then drops the handler, so a second signal
// of the same kind ends the process at once.
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void backend.close());

/** For a phone in the same network the machine's own addresses: it can't do anything with "all of them". */
function addresses(): string[] {
  const own = Object.values(networkInterfaces()).flatMap((entries = []) =>
    entries.filter(({ family, internal }) => family === 'IPv4' && !internal).map(({ address }) => address),
  );
  // Listening everywhere lists localhost and then each external IPv4 address; the local default
  // shows as localhost, and any other host as it was given.
  const names = host === '0.0.0.0' ? ['localhost', ...own] : [host === '127.0.0.1' ? 'localhost' : host];
  return names.map((name) => `http://${name}:${appPort}`);
}

function lineOf({ id, celular, nome, sobrenome, about }: Account): string {
  const mark = where(notifications, ({ usuarioId }) => usuarioId === id).length ? '*' : ' ';
  return `${phone(celular)} ${mark} ${`${nome} ${sobrenome}`.padEnd(21)} ${about}`;
}

function deliver({ celular, tipoEnvio, codigo, senha }: Sent): void {
  const channel = tipoEnvio === 'W' ? 'WhatsApp' : 'SMS';
  console.log(`  ${channel} to ${phone(celular)}: ${codigo ? `access code ${codigo}` : `new password ${senha}`}`);
}

function phone(digits: string): string {
  // Takes eleven digits: 11900001234 becomes "(11) 9 0000-1234". Anything else, such as ten
  // digits, fails the pattern and comes back unchanged.
  return digits.replace(/^(\d\d)(\d)(\d{4})(\d{4})$/, '($1) $2 $3-$4');
}
