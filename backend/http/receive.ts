import { setTimeout as sleep } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { forLog } from './bodies.ts';
import { type ServiceName, authOf } from './service.ts';

/** Writes the request down and, where a test has scripted it, answers it. */
export async function receive(request: FastifyRequest, reply: FastifyReply, service: ServiceName, path: string) {
  const { world, method } = request;
  request.entry = {
    method,
    service,
    path,
    query: queryForLog(request.query as Record<string, string>),
    auth: authOf(request),
    contentType: request.headers['content-type'],
    body: forLog(request.body),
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

/** The kit's request carries the person's token in its address. */
function queryForLog(query: Record<string, string>): Record<string, string> {
  return { ...query, ...('sessionId' in query && { sessionId: '***' }) };
}
