import { createHash } from 'node:crypto';
import { readFileSync, readdirSync } from 'node:fs';
import { extname, join, relative, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import type { FastifyInstance } from 'fastify';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
/** Compressed by their own nature. */
const PACKED = /^image\/(png|jpeg|webp)|woff2$/;
/** The build puts a digest of the content into these names, so the content behind a name never changes. */
const HASHED = /-[\w-]{8}\.(js|css)$/;

interface AppFile {
  plain: Buffer;
  type: string;
  cache: string;
  tag: string;
  br?: Buffer;
  gzip?: Buffer;
}

/** The built app, held in memory: files are looked up by their whole address, so none outside the folder can be asked for. */
export function serveApp(app: FastifyInstance, folder: string): void {
  const files = new Map<string, AppFile>();
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile()) continue;
    const path = join(entry.parentPath, entry.name);
    const plain = readFileSync(path);
    files.set(`/${relative(folder, path).split(sep).join('/')}`, {
      plain,
      tag: `"${createHash('sha256').update(plain).digest('base64url')}"`,
      type: TYPES[extname(path)] ?? 'application/octet-stream',
      cache: HASHED.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
    });
  }
  const index = files.get('/index.html');
  if (index) files.set('/', index);

  // Packed once, before the first request, so that no page load waits for it.
  app.addHook('onReady', async () => {
    await Promise.all(
      [...new Set(files.values())].map(async (file) => {
        if (PACKED.test(file.type)) return;
        [file.br, file.gzip] = await Promise.all([promisify(brotliCompress)(file.plain), promisify(gzip)(file.plain)]);
      }),
    );
  });

  app.get('/*', async (request, reply) => {
    const file = files.get(`/${(request.params as { '*': string })['*']}`);
    if (!file) return reply.callNotFound();
    void reply.headers({ 'cache-control': file.cache, etag: file.tag, vary: 'accept-encoding' });
    if (request.headers['if-none-match'] === file.tag) return reply.code(304).send();
    void reply.type(file.type);
    const accepted = request.headers['accept-encoding'] ?? '';
    const encoding = (['br', 'gzip'] as const).find((name) => file[name] && new RegExp(`\\b${name}\\b`).test(accepted));
    if (!encoding) return reply.send(file.plain);
    return reply.header('content-encoding', encoding).send(file[encoding]);
  });
}
