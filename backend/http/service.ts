import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { environment } from '../../src/environments/environment.ts';
import type { State, User } from '../world/state.ts';
import { lookUp } from '../world/table.ts';
import type { LogEntry, StoredFile, World } from '../world/world.ts';
import { openOrder } from './sealed-order.ts';
import { type Fields, UploadedFile, faultOf } from './shapes.ts';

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

export const SERVICE_NAMES = ['Tormi', 'Vasku', 'Quendo', 'Postrel', 'Delivery', 'Toggle', 'Ip', 'Directions'] as const;
export type ServiceName = (typeof SERVICE_NAMES)[number];
export type Services = Record<ServiceName, Service>;

export interface Rules {
  /** Who may call. A call for anybody else is refused, so that a wrong header rule shows at once. */
  auth: Auth | readonly Auth[];
  query?: Fields;
  /** JSON, or the fields and files of a form. */
  body?: Fields;
  /** The order that the body carries sealed in `pedido`; one that doesn't open is refused. */
  sealed?: Fields;
  /** For an address that has several answers: this one takes the calls that fit, the one without `when` the rest. */
  when?: (call: Call) => boolean;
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

  get state(): State {
    return this.request.world.state;
  }

  get token(): string {
    return this.request.headers.authorization ?? '';
  }

  get body(): Record<string, unknown> {
    return record(this.request.body);
  }

  get auth(): Auth {
    return authOf(this.request);
  }

  /** The sealed order of the body, opened. */
  get order(): Record<string, unknown> {
    const order = openOrder(this.body['pedido']);
    if (!order) throw new Refusal(400, { mensagem: 'Não foi possível abrir o pedido.' });
    return order;
  }

  /** The signed-in person, where the route asks for one. */
  get user(): User {
    const user = this.world.tokens.userOf(this.token);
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

  /** The form's file of that name; without a name, its first. */
  file(name?: string): UploadedFile {
    const file = (name ? [this.body[name]] : Object.values(this.body)).find((each) => each instanceof UploadedFile);
    if (!file) throw new Refusal(400, { mensagem: 'Envie o arquivo como formulário.' });
    return file;
  }

  /** The whole address of one of the stand-in's own paths, as the caller reaches it: the app opens no other kind. */
  url(path: string): string {
    return `${this.request.protocol}://${this.request.host}${path}`;
  }

  /** Whether the signed-in person may see this one's affairs: one's own, and those of one's passengers. */
  mayActFor(about: User, user = this.user): boolean {
    const linked = this.state.responsibles[user.respId ?? 0]?.paxIds ?? [];
    return about.id === user.id || (about.paxId !== undefined && linked.includes(about.paxId));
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
  private readonly routes = new Map<string, { rules: Rules; handler: Handler }[]>();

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

  patch(path: string, rules: Rules, handler: Handler): void {
    this.route('PATCH', path, rules, handler);
  }

  delete(path: string, rules: Rules, handler: Handler): void {
    this.route('DELETE', path, rules, handler);
  }

  /** A file for the browser itself, which asks without any header of ours. */
  file(path: string, find: (call: Call) => StoredFile | undefined): void {
    this.app.get(this.prefix + path, async (request, reply) => {
      const file = find(new Call(request, reply));
      if (!file) return reply.callNotFound();
      return reply.type(file.type).header('x-content-type-options', 'nosniff').send(file.bytes);
    });
  }

  private route(method: string, path: string, rules: Rules, handler: Handler): void {
    const key = `${method} ${path}`;
    const known = this.routes.get(key);
    if (known) {
      if (!rules.when && known.some((route) => !route.rules.when)) throw new Error(`Served twice: ${key}`);
      known[rules.when ? 'unshift' : 'push']({ rules, handler });
      return;
    }
    const routes = [{ rules, handler }];
    this.routes.set(key, routes);
    this.app.route({
      method,
      url: this.prefix + path,
      handler: async (request, reply) => {
        const call = new Call(request, reply);
        const route = routes.find((each) => each.rules.when?.(call) ?? true);
        if (!route) return reply.callNotFound();
        check(call, route.rules);
        const answer = await route.handler(call);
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
  if (authorization === environment.DeliveryToken) return 'delivery';
  return request.world.tokens.userOf(authorization) ? 'user' : 'unknown';
}

function check(call: Call, rules: Rules): void {
  if (![rules.auth].flat().includes(call.auth)) throw new Refusal(401, { mensagem: `Acesso negado (${call.auth}).` });
  const fault =
    faultOf(record(call.request.query), rules.query ?? {}) ??
    faultOf(call.body, rules.body ?? {}) ??
    (rules.sealed && faultOf(call.order, rules.sealed));
  if (fault) throw new Refusal(400, { mensagem: `Campo inválido: ${fault}` });
}

function record(value: unknown): Record<string, unknown> {
  return value !== null && typeof value === 'object' ? (value as Record<string, unknown>) : {};
}
