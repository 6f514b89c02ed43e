import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { environment } from '../src/environments/environment.ts';
import { type LogEntry, type User, type World, lookUp } from './world.ts';

declare module 'fastify' {
  interface FastifyRequest {
    world: World;
    entry: LogEntry | null;
  }
}

/** An answer other than 200. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(`refused with ${status}`);
  }
}

export type Auth = LogEntry['auth'];

/** The shape of a value by its name; a name that ends in `?` may be missing. */
export type Fields = Record<string, RegExp>;

export const DIGITS = /^\d+$/;
export const PHONE = /^\d{10,11}$/;
export const CPF = /^\d{11}$/;
export const DAY = /^\d{4}-\d\d-\d\d$/;
export const TEXT = /\S/;
export const CHANNEL = /^[SW]$/;

export interface Rules {
  /** Who may call. A call for anybody else is refused, so that a wrong header rule shows at once. */
  auth: Auth | readonly Auth[];
  query?: Fields;
  body?: Fields;
}

export type Handler = (call: Call) => unknown;

/** One request, with its values at hand in the kind that the route checked them to be. */
export class Call {
  constructor(
    readonly request: FastifyRequest,
    readonly reply: FastifyReply,
  ) {}

  get world(): World {
    return this.request.world;
  }

  get state(): World['state'] {
    return this.request.world.state;
  }

  get token(): string {
    return this.request.headers.authorization ?? '';
  }

  get body(): Record<string, unknown> {
    return record(this.request.body);
  }

  /** The signed-in person, where the route asks for one. */
  get user(): User {
    const user = this.world.userOf(this.token);
    if (!user) throw new Refusal(401, { mensagem: 'Sessão expirada.' });
    return user;
  }

  /** A value of the path, the query or the body, as text. */
  text(name: string): string {
    const value = record(this.request.params)[name] ?? record(this.request.query)[name] ?? this.body[name];
    return value == null ? '' : String(value);
  }

  number(name: string): number {
    return Number(this.text(name));
  }

  /** The record with the id that the request names; 404 where there is none. */
  find<T>(records: Record<string, T>, name = 'id'): T {
    const found = lookUp(records, this.text(name));
    if (!found) throw new Refusal(404, { mensagem: 'Registro não encontrado.' });
    return found;
  }
}

/** The routes of one service, below its own prefix. */
export class Service {
  constructor(
    private readonly app: FastifyInstance,
    readonly prefix: string,
  ) {}

  get(path: string, rules: Rules, handler: Handler): void {
    this.route('GET', path, rules, handler);
  }

  post(path: string, rules: Rules, handler: Handler): void {
    this.route('POST', path, rules, handler);
  }

  put(path: string, rules: Rules, handler: Handler): void {
    this.route('PUT', path, rules, handler);
  }

  delete(path: string, rules: Rules, handler: Handler): void {
    this.route('DELETE', path, rules, handler);
  }

  /** A picture for the browser itself, which asks without any header of ours. */
  file(path: string, find: (call: Call) => { type: string; bytes: Buffer } | undefined): void {
    this.app.get(this.prefix + path, async (request, reply) => {
      const file = find(new Call(request, reply));
      if (!file) return reply.callNotFound();
      return reply.type(file.type).header('x-content-type-options', 'nosniff').send(file.bytes);
    });
  }

  private route(method: string, path: string, rules: Rules, handler: Handler): void {
    this.app.route({
      method,
      url: this.prefix + path,
      handler: async (request, reply) => {
        checkAuth(request, rules.auth);
        checkFields(record(request.query), rules.query);
        checkFields(record(request.body), rules.body);
        const answer = await handler(new Call(request, reply));
        // Sent as text, since the framework takes null for "no answer yet".
        return reply.type('application/json; charset=utf-8').send(JSON.stringify(answer ?? null));
      },
    });
  }
}

export function authOf(request: FastifyRequest): Auth {
  const { authorization } = request.headers;
  if (authorization === undefined) return 'none';
  if (authorization === environment.Token) return 'service';
  if (authorization === `Bearer ${environment.Token}`) return 'bearer';
  return request.world.userOf(authorization) ? 'user' : 'unknown';
}

function checkAuth(request: FastifyRequest, allowed: Rules['auth']): void {
  const auth = authOf(request);
  if (!([] as readonly Auth[]).concat(allowed).includes(auth)) {
    throw new Refusal(401, { mensagem: `Acesso negado (${auth}).` });
  }
}

function checkFields(values: Record<string, unknown>, fields: Fields = {}): void {
  for (const [field, shape] of Object.entries(fields)) {
    const name = field.replace('?', '');
    const value = values[name];
    if (value === undefined && field.endsWith('?')) continue;
    if (value == null || typeof value === 'object' || !shape.test(String(value))) {
      throw new Refusal(400, { mensagem: `Campo inválido: ${name}` });
    }
  }
}

function record(value: unknown): Record<string, unknown> {
  return value !== null && typeof value === 'object' ? (value as Record<string, unknown>) : {};
}
