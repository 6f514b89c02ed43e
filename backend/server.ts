import { randomUUID } from 'node:crypto';
import { setTimeout as sleep } from 'node:timers/promises';
import fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
import { environment } from '../src/environments/environment.ts';
import { serveApp } from './app-files.ts';
import { control } from './control.ts';
import { Refusal, Service, authOf } from './service.ts';
import { account } from './routes/account.ts';
import { content } from './routes/content.ts';
import { home } from './routes/home.ts';
import { places } from './routes/places.ts';
import { signIn } from './routes/sign-in.ts';
import { signUp } from './routes/sign-up.ts';
import { type Sent, World } from './world.ts';

export interface BackendOptions {
  /** Folder of the built app; without one only the services answer. */
  app?: string;
  /** Whether tests may make worlds, script answers and read the log. Never for a backend that strangers can reach. */
  control?: boolean;
  /** Gets each message that a person would have got on the phone. */
  deliver?: (message: Sent) => void;
}

export type ServiceName = 'Tormi' | 'Vasku' | 'Quendo' | 'Postrel' | 'Delivery' | 'Toggle' | 'Ip';
export type Services = Record<ServiceName, Service>;

const NAMES: readonly ServiceName[] = ['Tormi', 'Vasku', 'Quendo', 'Postrel', 'Delivery', 'Toggle', 'Ip'];
const FAMILIES = [signIn, signUp, home, account, content, places];
/** Oldest out first, so that a long day of tests does not fill the memory. */
const MAX_WORLDS = 400;
const MAX_UPLOAD = 20 * 1024 * 1024;

export function createBackend(options: BackendOptions = {}): FastifyInstance {
  const app = fastify({ forceCloseConnections: true, bodyLimit: MAX_UPLOAD });
  const worlds = new Worlds(options.deliver ?? (() => undefined));

  readBodies(app);
  app.decorateRequest('world');
  app.decorateRequest('entry', null);
  app.addHook('onRequest', async (request) => {
    request.world = worlds.of(request);
  });
  app.setErrorHandler((error, _request, reply) => {
    if (error instanceof Refusal) return reply.code(error.status).send(error.body);
    const status = (error as { statusCode?: number }).statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply.code(status).send({ mensagem: 'Não foi possível processar o pedido.' });
  });
  app.setNotFoundHandler((_request, reply) => reply.code(404).send({ mensagem: 'Endereço não encontrado.' }));

  app.addHook('preHandler', async (request, reply) => {
    const path = request.url.split('?')[0]!;
    const name = NAMES.find((service) => `${path}/`.startsWith(`${environment[service]}/`));
    if (name) await receive(request, reply, name, path.slice(environment[name].length));
  });
  app.addHook('onSend', async (request, reply) => {
    if (request.entry) request.entry.status = reply.statusCode;
  });
  const services = Object.fromEntries(NAMES.map((name) => [name, new Service(app, environment[name])])) as Services;
  for (const register of FAMILIES) register(services);
  if (options.control) control(app, worlds);
  if (options.app) serveApp(app, options.app);
  return app;
}

/** Whoever brings no cookie meets in one shared world: two phones tried by hand belong to the same class. */
export class Worlds {
  private readonly worlds = new Map<string, World>();

  constructor(private readonly deliver: (message: Sent) => void) {}

  of(request: FastifyRequest): World {
    const id = /(?:^|;\s*)world=([\w-]{1,40})/.exec(request.headers.cookie ?? '')?.[1] ?? 'demo';
    return this.worlds.get(id) ?? this.create(id);
  }

  create(id: string = randomUUID()): World {
    const world = new World(id, this.deliver);
    this.worlds.set(id, world);
    for (const old of this.worlds.keys()) {
      if (this.worlds.size <= MAX_WORLDS) break;
      if (old !== 'demo') this.worlds.delete(old);
    }
    return world;
  }
}

function readBodies(app: FastifyInstance): void {
  app.removeAllContentTypeParsers();
  const parse = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (request, text, done) => {
    // The app names the type of its body on every call, also on those that have none.
    if (text) parse(request, text as string, done);
    else done(null, undefined);
  });
  app.addContentTypeParser('multipart/form-data', { parseAs: 'buffer' }, (_request, bytes, done) => done(null, bytes));
}

/** Writes the request down and, where a test has scripted it, answers it. */
async function receive(request: FastifyRequest, reply: FastifyReply, service: ServiceName, path: string) {
  const { world, method } = request;
  request.entry = {
    method,
    service,
    path,
    query: { ...(request.query as object) },
    auth: authOf(request),
    contentType: request.headers['content-type'],
    body: withoutSecrets(request.body),
  };
  world.log.push(request.entry);

  const script = world.takeScript(method, path);
  if (!script) return;
  if (script.delay) await sleep(script.delay);
  if (script.drop) {
    request.entry.status = 0;
    reply.hijack();
    // Browsers quietly repeat a request whose connection just closes, but not one that was answered with nonsense.
    request.raw.socket.end('-');
  } else if (script.text !== undefined) {
    await reply
      .code(script.status ?? 200)
      .type('text/html; charset=utf-8')
      .send(script.text);
  } else if (script.status !== undefined || 'body' in script) {
    const body = 'body' in script ? JSON.stringify(script.body) : '';
    await reply
      .code(script.status ?? 200)
      .type('application/json; charset=utf-8')
      .send(body);
  }
}

function withoutSecrets(body: unknown): unknown {
  if (body instanceof Uint8Array) return `${body.length} bytes`;
  if (body === undefined) return undefined;
  return JSON.parse(JSON.stringify(body, (key, value: unknown) => (/senha|password/i.test(key) ? '***' : value)));
}
