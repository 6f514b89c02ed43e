import { createHash } from 'node:crypto';
import { readFileSync, readdirSync } from 'node:fs';
import { extname, join, relative, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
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

/** The best brotli is fifty times slower for a tenth less; only a measurement of the app's speed wants it. */
const PACK = {
  br: (plain: Buffer) => {
    const quality = Number(process.env['BROTLI_QUALITY'] ?? 5);
    return promisify(brotliCompress)(plain, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } });
  },
  gzip: (plain: Buffer) => promisify(gzip)(plain),
};

interface AppFile {
  plain: Buffer;
  type: string;
  cache: string;
  tag: string;
  br?: Promise<Buffer>;
  gzip?: Promise<Buffer>;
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

  app.get('/*', async (request, reply) => {
    const file = files.get(`/${(request.params as { '*': string })['*']}`);
    if (!file) return reply.callNotFound();
    void reply.headers({ 'cache-control': file.cache, etag: file.tag, vary: 'accept-encoding' });
    if (request.headers['if-none-match'] === file.tag) return reply.code(304).send();
    void reply.type(file.type);
    const accepted = request.headers['accept-encoding'] ?? '';
    const encoding = (['br', 'gzip'] as const).find((name) => new RegExp(`\\b${name}\\b`).test(accepted));
    if (!encoding || PACKED.test(file.type)) return reply.send(file.plain);
    // Packed when first asked for, and kept: a test asks for few of the files, and the start waits for none.
    file[encoding] ??= PACK[encoding](file.plain);
    return reply.header('content-encoding', encoding).send(await file[encoding]);
  });
}
