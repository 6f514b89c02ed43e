import type { FastifyInstance, FastifyRequest } from 'fastify';
import { openOrder } from './sealed-order.ts';
import { Refusal } from './service.ts';
import { UploadedFile, isRecord } from './shapes.ts';

/** JSON and forms alike become a record; nothing else is taken. */
export function readBodies(app: FastifyInstance): void {
  app.removeAllContentTypeParsers();
  const parse = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (request, text, done) => {
    // The app names the type of its body on every call, also on those that have none.
    if (text) parse(request, text as string, done);
    else done(null, undefined);
  });
  app.addContentTypeParser('multipart/form-data', { parseAs: 'buffer' }, readForm);
}

async function readForm(request: FastifyRequest, bytes: Buffer): Promise<Record<string, string | UploadedFile>> {
  const headers = { 'content-type': request.headers['content-type'] ?? '' };
  const form = await new Response(new Uint8Array(bytes), { headers }).formData().catch(() => {
    throw new Refusal(400, { mensagem: 'Formulário inválido.' });
  });
  const fields = [...form].map(async ([name, value]) => {
    if (typeof value === 'string') return [name, value] as const;
    return [name, new UploadedFile(value.name, value.type, Buffer.from(await value.arrayBuffer()))] as const;
  });
  return Object.fromEntries(await Promise.all(fields));
}

/** A copy of a body without its secrets. An envelope carries its own key, so it is never written down as it came. */
export function forLog(body: unknown): unknown {
  if (body === undefined) return undefined;
  const sealed = isRecord(body) && typeof body['pedido'] === 'string';
  const shown = sealed ? { ...body, pedido: openOrder(body['pedido']) ?? 'does not open' } : body;
  return JSON.parse(JSON.stringify(shown, masked));
}

function masked(key: string, value: unknown): unknown {
  if (value === undefined) return undefined;
  if (/senha|password|cvv|cvc|seguranca|security/i.test(key)) return '***';
  const digits = typeof value === 'object' ? '' : String(value).replace(/\s/g, '');
  return /num|cart|card/i.test(key) && /^\d{13,19}$/.test(digits) ? `**** ${digits.slice(-4)}` : value;
}
