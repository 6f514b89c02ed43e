/*
 * Runs `DocumentUploads` against a fake file reader and a fake server that refuses one type of
 * document, to see which photos are sent and which are reported as taken.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../testing/fake-server';
import { FilePathPlugin } from '../device/file-path-plugin';
import { DocumentUploads } from './document-uploads';

it('uploads only the documents that the server lacks, and judges each by its own answer', async () => {
  TestBed.configureTestingModule({
    providers: [{ provide: FilePathPlugin, useValue: { readFile: async (path: string) => new Blob([path]) } }],
  });
  const typeOf = (body: unknown) => (body as FormData).get('tipoId');
  const { fetch, requests } = fakeServer(({ body }) => (typeOf(body) === '1079' ? { error: 'Ilegível' } : {}));
  vi.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  // The first is on the server already and the second has no photo, so only 1079 and 1080 may go
  // out.
  const uploads = [
    { file: 'a', type: 1076, alreadyExists: true },
    { file: '', type: 1077 },
    { file: 'c', type: 1079 },
    { file: 'd', type: 1080 },
  ];
  const sent: number[] = [];
  const sending = TestBed.inject(DocumentUploads).postDocuments(uploads, 77, ({ type }) => sent.push(type));
  await expect(sending).rejects.toMatchObject({ body: { error: 'Ilegível' } });
  expect(requests.map(({ path, body }) => [path, typeOf(body)])).toEqual([
    ['/services/vasku/pax/77/documentos', '1079'],
    ['/services/vasku/pax/77/documentos', '1080'],
  ]);
  // The refusal of 1079 neither stops 1080 nor keeps it from being reported, though the whole call
  // rejects.
  expect(sent).toEqual([1080]);
});
