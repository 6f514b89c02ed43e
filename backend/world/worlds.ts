import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import type { State } from './state.ts';
import { type Sent, World } from './world.ts';

/** Oldest out first, so that a long day of tests does not fill the memory. */
const MAX_WORLDS = 400;

/** Whoever brings no cookie meets in one shared world: two phones tried by hand belong to the same class. */
export class Worlds {
  private readonly worlds = new Map<string, World>();

  constructor(
    private readonly seed: () => State,
    private readonly deliver: (message: Sent) => void,
  ) {}

  of(request: FastifyRequest): World {
    const id = /(?:^|;\s*)world=([\w-]{1,40})/.exec(request.headers.cookie ?? '')?.[1] ?? 'demo';
    return this.worlds.get(id) ?? this.create(id);
  }

  create(id: string = randomUUID()): World {
    const world = new World(id, this.seed(), this.deliver);
    this.worlds.set(id, world);
    for (const old of this.worlds.keys()) {
      if (this.worlds.size <= MAX_WORLDS) break;
      if (old !== 'demo') this.worlds.delete(old);
    }
    return world;
  }
}
