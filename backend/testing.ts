/*
 * Starts one backend as soon as a test file imports it, and closes it after the tests. `browser`
 * first asks that backend for a new world and keeps the cookie it gets, which `call` then sends
 * with each request. The other helpers go through `call`, so they all reach that same world.
 */
import { after } from 'node:test';
import { environment } from '../src/environments/environment.ts';
import { PASSWORD } from './accounts.ts';
import type { ServiceName } from './http/service.ts';
import { createBackend } from './server.ts';
import type { LogEntry, Sent } from './world/world.ts';

const backend = createBackend({ control: true });
/**
 * Port 0 lets the system pick a free one, so test files that run side by side don't clash.
 */
export const address = await backend.listen({ port: 0, host: '127.0.0.1' });
after(() => backend.close());

export const SERVICE = { Authorization: environment.Token };
export const DEVICE = { deviceId: '000', fcmToken: 'Browser', modelo: 'Browser', os: 'Browser' };

/** The fields that most tests read; others name their own type. */
interface Body {
  status: number;
  code: number;
  codigo: number;
  token: string;
  usuario: { id: number; paxId?: number; etapaId: number };
  passageiro: { id: number; paxId: number };
  error: { mensagem: string };
  controller: string;
  menuSuperior: { id: number }[];
  params: { destinoNome: string; congeladoStatus: number };
  bloqueio: boolean;
}

interface Answer<T> {
  status: number;
  body: T;
}

/** A browser with a world of its own. */
export async function browser(patch = {}) {
  const made = await fetch(`${address}/backend/worlds`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(patch),
  });
  // Only the `name=value` pair goes back to the server; attributes after the first `;` don't
  // belong in a request.
  const cookie = made.headers.get('set-cookie')!.split(';')[0]!;

  async function call<T>(method: string, path: string, headers = {}, body?: unknown): Promise<Answer<T>> {
    const response = await fetch(address + path, {
      method,
      headers: { 'Content-Type': 'application/json', cookie, ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await response.text();
    // Markup stays text and an empty body becomes null; anything else has to be JSON, or the parse
    // throws.
    return { status: response.status, body: (text.startsWith('<') ? text : JSON.parse(text || 'null')) as T };
  }
  const ask = <T = Body>(service: ServiceName, method: string, path: string, headers?: object, body?: unknown) =>
    call<T>(method, environment[service] + path, headers, body);
  return {
    ask,
    call,
    cookie,
    // The token is only in the answer: later calls must pass it as their own `Authorization`
    // header.
    signIn: (celular: string, senha = PASSWORD) =>
      ask('Tormi', 'POST', '/usuarios/login', {}, { celular, senha, ...DEVICE, versao: '1.0.0' }),
    script: (...scripts: object[]) => call('POST', '/backend/script', {}, scripts),
    log: async () => (await call<{ requests: LogEntry[]; sent: Sent[] }>('GET', '/backend/log')).body,
  };
}
