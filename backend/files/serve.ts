/*
 * Answers GET requests below `/files`. Uploads come from the caller's world; the rest is made on
 * each request from the path and the query. A handler that returns undefined ends in a 404, by way
 * of `Service.file`.
 */
import type { FastifyInstance } from 'fastify';
import { type Call, Service } from '../http/service.ts';
import { SCENES } from './paths.ts';
import { pdf } from './pdf.ts';
import { picture, table } from './pictures.ts';
import { portrait } from './portraits.ts';
import { tile } from './tiles.ts';

/** What lies behind the paths of `paths.ts` and `uploads.ts`. */
export function serveFiles(app: FastifyInstance): void {
  const files = new Service(app, '/files');

  files.file('/uploads/:name', (call) => call.world.uploads.get(call.text('name')));

  files.file('/pdf/:name', (call) => pdf(call.text('title'), all(call, 'line')));

  // `parseInt` stops at the dot, so `12.svg` is face 12; a name that starts with no number gives
  // NaN and so face 0.
  files.file('/portraits/:name', (call) => portrait(Math.abs(parseInt(call.text('name'), 10)) || 0));

  files.file('/tiles/:z/:x/:y', (call) => tile(call.number('z'), call.number('x'), call.number('y')));

  files.file('/table.svg', (call) =>
    table(
      call.text('title'),
      all(call, 'row').map((row) => row.split('|')),
    ),
  );

  files.file('/pictures/:name', (call) => {
    const scene = SCENES.find((each) => `${each}.svg` === call.text('name'));
    // An unknown scene stays undefined. A missing width counts as 0 and so becomes 800.
    return (
      scene &&
      picture(scene, {
        variant: Math.abs(Math.trunc(call.number('variant'))) || 0,
        width: call.number('width') || 800,
        height: call.number('height') || 600,
        title: call.text('title'),
        subtitle: call.text('subtitle'),
      })
    );
  });
}

/**
 * A name given once in the query arrives as a string, a repeated one as an array; both become a
 * list, and an absent one an empty list.
 */
function all({ request }: Call, name: string): string[] {
  return [(request.query as Record<string, string | string[] | undefined>)[name] ?? []].flat();
}
