/*
 * Checks what a download refuses and how files get their names; `fetch` is watched or mocked, so
 * no request leaves the test.
 */
import { TestBed } from '@angular/core/testing';
import { FilePathPlugin, safeName } from './file-path-plugin';

describe('FilePathPlugin', () => {
  // The token travels as a request header, so the refusal has to come before `fetch` is called at
  // all.
  it('takes the service token to web addresses only', async () => {
    const fetched = vi.spyOn(globalThis, 'fetch');
    const files = TestBed.inject(FilePathPlugin);
    for (const url of ['file:///x.pdf', '/x.pdf', 'javascript:1', 'blob:x']) {
      await expect(files.downloadArquivo(url, 'boleto')).rejects.toBeDefined();
    }
    expect(fetched).not.toHaveBeenCalled();
  });

  it('does not keep an error page as a document', async () => {
    vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('gone', { status: 404 }));
    const download = TestBed.inject(FilePathPlugin).downloadArquivo('https://tavrin.example/x', 'boleto');
    await expect(download).rejects.toMatchObject({ status: 404 });
  });

  // Forbidden characters become a dash first, then leading dots go: `../../segredo` turns into
  // `..-..-segredo`, then `-..-segredo`. From `..` nothing remains, hence the fallback name.
  it.each([
    ['Parcela 3/10', 'Parcela 3-10'],
    ['../../segredo', '-..-segredo'],
    ['João: maio', 'João- maio'],
    ['..', 'arquivo'],
  ])('names the file of "%s" so that it stays in its folder', (name, safe) => {
    expect(safeName(name)).toBe(safe);
  });
});
