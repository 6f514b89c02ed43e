import { readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { rolldown } from 'rolldown';

/** What so many pages use comes in one file, with the first of them. */
const COMMON_FROM = 8;

/**
 * The framework's build leaves a file for nearly every shared piece, and each costs a phone a round trip and some
 * milliseconds. This makes one file of the first download, and one of what many pages share.
 */
export async function joinFiles(folder) {
  const before = readdirSync(folder).filter((file) => file.endsWith('.js'));
  const input = before.find((file) => file.startsWith('main-'));
  const bundle = await rolldown({ input: resolve(folder, input), preserveEntrySignatures: false });

  const atStart = new Set((await bundle.generate()).output[0].moduleIds);
  const common = { name: 'common', minShareCount: COMMON_FROM, test: (id) => !atStart.has(id) };
  const { output } = await bundle.generate({
    minify: true,
    entryFileNames: 'main-[hash].js',
    chunkFileNames: 'chunk-[hash].js',
    codeSplitting: { groups: [common], includeDependenciesRecursively: false },
  });
  await bundle.close();

  for (const file of before) rmSync(resolve(folder, file));
  for (const { fileName, code } of output) writeFileSync(resolve(folder, fileName), code);

  const [main] = output;
  const index = resolve(folder, 'index.html');
  const page = readFileSync(index, 'utf8').replaceAll(/<link rel="modulepreload"[^>]*>/g, '');
  writeFileSync(index, page.replace(input, main.fileName));

  for (const { fileName, code } of [main, output.find(({ name }) => name === common.name)]) {
    console.log(`Joined: ${fileName}, ${(brotliCompressSync(code).length / 1024).toFixed(1)} KiB packed`);
  }
}
