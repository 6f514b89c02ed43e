import { TestBed } from '@angular/core/testing';
import { DocumentUploads } from '../../../core/passenger/document-uploads';
import { ServicesProvider } from '../../../core/users/services-provider';
import { PaxAsyncFunction } from './pax-async-function';

it.each([
  { upload: () => Promise.resolve(), steps: [[5, 2]], result: [{ step: 'moved', doc: true }] },
  { upload: () => Promise.reject('lost'), steps: [], result: 'lost' },
])('the step is written only after the documents have arrived: $result', async ({ upload, steps, result }) => {
  const putStepPax = vi.fn(() => Promise.resolve('moved'));
  TestBed.configureTestingModule({
    providers: [
      { provide: DocumentUploads, useValue: { postDocuments: upload } },
      { provide: ServicesProvider, useValue: { putStepPax } },
    ],
  });
  // User 5, step 2, passenger 77: just the first two may reach putStepPax, hence [[5, 2]].
  const closing = TestBed.inject(PaxAsyncFunction).postUser([{ file: 'front.jpg', type: 1075 }], 5, 2, 77);
  // The catch turns a rejection into a value, so one comparison serves both rows.
  expect(await closing.catch((failure: unknown) => failure)).toEqual(result);
  expect(putStepPax.mock.calls).toEqual(steps);
});
