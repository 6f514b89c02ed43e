import { setTimeout as sleep } from 'node:timers/promises';
import fastify, { type FastifyInstance } from 'fastify';
import { environment } from '../src/environments/environment.ts';
import { serveApp } from './app-files.ts';
import type { Feature } from './feature.ts';
import { FEATURES } from './features.ts';
import { serveFiles } from './files/serve.ts';
import { readBodies } from './http/bodies.ts';
import { control } from './http/control.ts';
import { receive } from './http/receive.ts';
import { Refusal, SERVICE_NAMES, Service, type Services } from './http/service.ts';
import { seed } from './seed.ts';
import type { Sent } from './world/world.ts';
import { Worlds } from './world/worlds.ts';

export interface BackendOptions {
  /** Folder of the built app; without one only the services answer. */
  app?: string;
  /** Whether tests may make worlds, script answers and read the log. Never for a backend that strangers can reach. */
  control?: boolean;
  /** All of them, unless a test brings others. */
  features?: readonly Feature[];
  /** Gets each message that a person would have got on the phone. */
  deliver?: (message: Sent) => void;
  /** Whether files and answers come late, at random: most by a few milliseconds, some by more than a second. */
  late?: boolean;
}

const MAX_UPLOAD = 20 * 1024 * 1024;

export function createBackend(options: BackendOptions = {}): FastifyInstance {
  const { features = FEATURES } = options;
  const app = fastify({ forceCloseConnections: true, bodyLimit: MAX_UPLOAD });
  const worlds = new Worlds(() => seed(features), options.deliver ?? (() => undefined));
  // A seed that can't be built stops the start, not the first request.
  worlds.create('demo');

  readBodies(app);
  app.decorateRequest('world');
  app.decorateRequest('entry', null);
  app.addHook('onRequest', async (request) => {
    request.world = worlds.of(request);
    if (options.late && !request.url.startsWith('/backend/')) await sleep(Math.random() ** 8 * 1500);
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
    const name = SERVICE_NAMES.find((service) => `${path}/`.startsWith(`${environment[service]}/`));
    if (name) await receive(request, reply, name, path.slice(environment[name].length));
  });
  app.addHook('onSend', async (request, reply) => {
    if (request.entry) request.entry.status = reply.statusCode;
  });
  const services = Object.fromEntries(
    SERVICE_NAMES.map((name) => [name, new Service(app, environment[name])]),
  ) as Services;
  for (const feature of features) feature.routes?.(services, features);
  serveFiles(app);
  if (options.control) control(app, worlds);
  if (options.app) serveApp(app, options.app);
  return app;
}
