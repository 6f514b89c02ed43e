/*
 * Checks that the wait for earlier orders is cut short only when no order may already be out, with
 * fake timers in place of real time.
 */
import { TestBed } from '@angular/core/testing';
import { PageStack } from '../navigation/page-stack';
import { OneOrder, sentMarks } from './one-order';

describe('the list of earlier orders', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  const fails = (): Promise<string[]> => Promise.reject(new Error('No line'));
  // Longer than `soon` waits: without a mark the result is undefined, not the late list.
  const stalls = (): Promise<string[]> => new Promise((resolve) => setTimeout(resolve, 30_000, ['late']));
  it.each([
    ['comes', async () => ['early'], false, ['early']],
    ['fails', fails, false, undefined],
    ['stalls', stalls, false, undefined],
    ['fails', fails, true, 'No line'],
    ['stalls', stalls, true, ['late']],
  ])('%s (%#)', async (_, ask, inDoubt, known) => {
    TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: {} }] });
    // Without a device key no store is injected, so this works outside an injection context.
    const sent = sentMarks()(7);
    sent.set(inDoubt);
    const earlier = TestBed.inject(OneOrder)
      .earlier(sent, ask)
      .catch((failure: Error) => failure.message);
    // Time has to move before the await, or the stalled list would never come.
    await vi.advanceTimersByTimeAsync(30_000);
    expect(await earlier).toEqual(known);
  });
});
