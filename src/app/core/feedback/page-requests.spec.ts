/*
 * Runs page requests on a real component fixture, so that destroying the fixture or sending a
 * leave event reaches them as it would on a page. Promises answered by hand fix the order in which
 * overlapping calls end. Answers are counted on the `then` spy, messages in `told`, and the
 * overlay is read from the real `LoadingEvent`.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { LoadingEvent } from './loading-event';
import { ModalInjectable } from './modal-injectable';
import { pageRequests } from './page-requests';

@Component({ template: '' })
class Page {
  readonly requests = pageRequests();
}

/**
 * The promise executor runs at once, so `answer` is set before it is returned. Each call of `work`
 * gets the same promise, which stays open until the test answers it.
 */
function held(): { work: () => Promise<unknown>; answer: (value: unknown) => void } {
  let answer!: (value: unknown) => void;
  const promise = new Promise((resolve) => (answer = resolve));
  return { work: vi.fn(() => promise), answer };
}

/**
 * The fake modals know only the two ways out of `tell`. The error modal leaves a fixed word,
 * whatever it was given.
 */
function open() {
  const told: unknown[] = [];
  const modals = {
    openModalErro: () => told.push('error modal'),
    openModalGenericError: (text: string) => told.push(text),
  };
  TestBed.configureTestingModule({ providers: [{ provide: ModalInjectable, useValue: modals }] });
  const fixture = TestBed.createComponent(Page);
  return { fixture, told, requests: fixture.componentInstance.requests, then: vi.fn() };
}

describe('pageRequests', () => {
  it.each([
    [{ error: { message: 'Esgotado' } }, 'Esgotado'],
    [{ error: true }, 'error modal'],
    [null, 'error modal'],
  ])('tells %j as %s', async (answer, text) => {
    const { requests, then, told } = open();
    expect(await requests.load(async () => answer, then)).toBe(false);
    expect(told).toEqual([text]);
    expect(then).not.toHaveBeenCalled();
  });

  it('keeps the overlay until the last of overlapping loads ends, and takes only the newer of one key', async () => {
    const { requests, then } = open();
    const { loading } = TestBed.inject(LoadingEvent);
    const [older, newer] = [held(), held()];
    // Both loads start before either is answered, so the second has already replaced the first as
    // the last of its key.
    const loads = [older, newer].map(({ work }) => requests.load(work, then, { key: 'prices' }));
    newer.answer('new');
    await loads[1];
    expect(loading()).toBe(true);
    older.answer('old');
    await loads[0];
    expect(loading()).toBe(false);
    // 'old' came last but belongs to a replaced load, so it is dropped.
    expect(then.mock.calls).toEqual([['new']]);
  });

  it('asks again for what did not load, but not for what was loaded since', async () => {
    const { requests, then } = open();
    // The load without a key fails, and so does the first for 'list'. The third call succeeds, and
    // its start already took the 'list' failure off the record, so only one load is left to
    // repeat: four calls of `work`, two answers.
    const work = vi.fn().mockRejectedValueOnce('lost').mockRejectedValueOnce('lost').mockResolvedValue('here');
    await requests.load(work, then);
    await requests.load(work, then, { key: 'list' });
    await requests.load(work, then, { key: 'list' });
    expect(requests.missing()).toBe(true);
    requests.loadAgain();
    // `loadAgain` returns no promise, so the repeated load has to be polled for.
    await vi.waitFor(() => expect(then).toHaveBeenCalledTimes(2));
    expect([work.mock.calls.length, requests.missing()]).toEqual([4, false]);
  });

  // One late answer would reach `then`, the other the error message; the check for a gone page
  // stands before both.
  it.each([['fine'], [{ error: 'late' }]])('drops %j once the page has gone', async (late) => {
    const { fixture, requests, then, told } = open();
    const { work, answer } = held();
    const load = requests.load(work, then);
    fixture.destroy();
    answer(late);
    await load;
    expect([then.mock.calls, told]).toEqual([[], []]);
  });

  it('drops an answer for a covered page only where that was asked for', async () => {
    const { fixture, requests, then } = open();
    (fixture.nativeElement as HTMLElement).dispatchEvent(new Event('ionViewWillLeave'));
    await requests.load(async () => 'shown only', then, { whileShown: true });
    await requests.load(async () => 'always', then);
    expect(then.mock.calls).toEqual([['always']]);
  });

  it('sends nothing more until what follows the answer has ended', async () => {
    const { requests } = open();
    const work = vi.fn(async () => 'ok');
    const following = held();
    const first = requests.send(work, following.work);
    // From here on the answer is in, and only `then` still holds the send open.
    await vi.waitFor(() => expect(following.work).toHaveBeenCalled());
    expect(await requests.send(work)).toBe(false);
    following.answer(null);
    await first;
    expect(work).toHaveBeenCalledTimes(1);
    expect(await requests.send(work)).toBe(true);
  });

  it('has read anew what a failed change may have changed, and only that', async () => {
    const { requests, told } = open();
    const renew = vi.fn();
    await requests.send(async () => 'done', undefined, { renew });
    expect(renew).not.toHaveBeenCalled();
    // The error carries no text, so it ends in the error modal after `renew` was called.
    await requests.send(() => Promise.reject(new Error()), undefined, { renew });
    expect(renew).toHaveBeenCalledTimes(1);
    expect(told).toEqual(['error modal']);
  });

  it('sends nothing for a page that has gone', async () => {
    const { fixture, requests } = open();
    const work = vi.fn(async () => 'ok');
    fixture.destroy();
    expect(await requests.send(work)).toBe(false);
    expect(work).not.toHaveBeenCalled();
  });

  it('repeats a refused order, and of an accepted one only the way on', async () => {
    const { requests, then } = open();
    const order = vi.fn().mockResolvedValueOnce({ error: 'Recusado' }).mockResolvedValue({ id: 7 });
    // Tap 1 is refused and nothing is kept; tap 2 is accepted and its answer stored; tap 3 hands
    // the stored answer to `then` without a new order.
    for (let tap = 0; tap < 3; tap++) await requests.send(order, then, { once: true });
    expect(order).toHaveBeenCalledTimes(2);
    expect(then.mock.calls).toEqual([[{ id: 7 }], [{ id: 7 }]]);
  });
});
