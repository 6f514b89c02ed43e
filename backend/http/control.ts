import { BlockList, isIP } from 'node:net';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { OrderStatus, pay, slipsOf } from '../world/orders.ts';
import type { State } from '../world/state.ts';
import { where } from '../world/table.ts';
import type { Script } from '../world/world.ts';
import type { Worlds } from '../world/worlds.ts';
import { Refusal } from './service.ts';
import { isRecord } from './shapes.ts';

const THIS_MACHINE = new BlockList();
THIS_MACHINE.addSubnet('127.0.0.0', 8);
THIS_MACHINE.addAddress('::1', 'ipv6');

/**
 * What tests steer the backend with. Whoever reaches these routes reads and changes every world, so they exist only
 * where the backend is started with `control`, and for callers on this machine alone, whoever else may use the app.
 */
export function control(backend: FastifyInstance, worlds: Worlds): void {
  void backend.register(async (app) => {
    app.addHook('onRequest', async (request) => {
      if (!isFromHere(request)) throw new Refusal(403, { mensagem: 'Só para quem está nesta máquina.' });
    });
    routes(app, worlds);
  });
}

/** A proxy or tunnel on this machine calls from here too, but names the caller that it speaks for. */
function isFromHere({ headers, socket }: FastifyRequest): boolean {
  const address = socket.remoteAddress ?? '';
  const passedOn = Object.keys(headers).some((name) => /^(forwarded|via|x-forwarded-.*|x-real-ip)$/.test(name));
  return !passedOn && THIS_MACHINE.check(address, isIP(address) === 6 ? 'ipv6' : 'ipv4');
}

function routes(app: FastifyInstance, worlds: Worlds): void {
  /** A world of one's own, kept by a cookie; the body is a first patch of its records. */
  app.post('/backend/worlds', async (request, reply) => {
    const world = worlds.create();
    merge(world.state, request.body ?? {});
    void reply.header('set-cookie', `world=${world.id}; Path=/; SameSite=Lax; HttpOnly`);
    return { id: world.id };
  });

  /** Answers for the next calls; each applies once unless it says how often. */
  app.post('/backend/script', async (request) => {
    const scripts = [request.body].flat() as Script[];
    request.world.scripts.push(...scripts.map((script) => ({ times: 1, ...script })));
    return { scripts: request.world.scripts.length };
  });

  /** Takes back the scripts that are still waiting. */
  app.delete('/backend/script', async (request) => {
    request.world.scripts.length = 0;
    return { scripts: 0 };
  });

  app.get('/backend/log', async (request) => ({ requests: request.world.log, sent: request.world.sent }));

  /** Plays the bank: the first payment of every pending order comes in, or only of those of `usuarioId`. */
  app.post('/backend/pay', async (request) => {
    const { state } = request.world;
    const { usuarioId } = (request.body ?? {}) as { usuarioId?: number };
    const pending = where(state.orders, ({ statusId }) => statusId === OrderStatus.PENDING).filter(
      ({ placeId }) => !usuarioId || state.places[placeId]?.usuarioId === usuarioId,
    );
    for (const slip of pending.flatMap((order) => slipsOf(state, order).slice(0, 1))) pay(state, slip);
    return { paid: pending.map(({ id }) => id) };
  });

  /** Changes records: objects are merged, everything else is replaced, and null removes. Answers all records. */
  app.post('/backend/patch', async (request): Promise<State> => {
    merge(request.world.state, request.body ?? {});
    return request.world.state;
  });
}

function merge(target: object, patch: unknown): void {
  const into = target as Record<string, unknown>;
  for (const [key, value] of Object.entries(patch as object)) {
    if (value === null) Reflect.deleteProperty(into, key);
    else if (isRecord(value) && isRecord(into[key])) merge(into[key], value);
    else into[key] = value;
  }
}
