/*
 * Plays sequences of choices, home loads and restarts against the real store and `localStorage`,
 * and checks whether a trip's draft survives them. Steps are functions that run later, in order,
 * since each outcome depends on what the earlier ones recorded. The last test looks at the session
 * side of the same change.
 */
import { TestBed } from '@angular/core/testing';
import { SessionStore } from './session-store';
import { TripId, TripOnFocus } from './trip-on-focus';

describe('TripOnFocus', () => {
  // Looked up at every call, not held, so that a step after `newRun` reaches a new instance.
  const trip = (): TripOnFocus => TestBed.inject(TripOnFocus);
  const choose = (id: TripId) => () => trip().choose(id);
  const write = (id: TripId) => () => localStorage.setItem('TRAVEL_ON_FOCUS', JSON.stringify(id));
  const unfocus = () => localStorage.removeItem('TRAVEL_ON_FOCUS');
  // Drops the injected instances while `localStorage` stays, as when the app is started again.
  const newRun = () => TestBed.resetTestingModule();
  /** A load of the home that the server answers with this trip, or not at all. */
  const load = (id?: number) => async () => {
    // The choice is settled before the server's answer is noted, so a key written past the service
    // is noticed even when no trip comes back.
    await trip().chosen();
    await trip().shown(id);
  };
  type Steps = (() => unknown)[];

  beforeEach(() => localStorage.clear());

  // Each row lists the steps before the draft, those after it, and its fate. For the wiped choice,
  // 903 is on record as chosen; with the key gone, `chosen` carries it over as the trip shown, and
  // the server's 901 then differs, so the draft goes.
  it.each<[string, Steps, Steps, 'goes' | 'stays']>([
    ['another trip is chosen', [load(901)], [choose(903)], 'goes'],
    ['the same trip is chosen, as a typed text', [load(901)], [choose('901'), load(901)], 'stays'],
    ['the server shows another trip', [choose(901), load(901)], [load(903)], 'goes'],
    ['the server shows another trip in a later run', [load(901)], [newRun, load(903)], 'goes'],
    ['the same trip loads in a later run', [choose(901), load(901)], [newRun, load(901)], 'stays'],
    ['the key is written past it and the load fails', [load(901)], [write(903), load()], 'goes'],
    ['it was begun after the choice', [load(901), choose(903)], [load(903)], 'stays'],
    ['the server knows the choice by another id', [choose('TVR4109')], [load(903), load(903)], 'stays'],
    ['an earlier version left it', [write(901)], [load(901)], 'stays'],
    ['the choice was wiped and the server picks another', [choose(903)], [unfocus, load(901)], 'goes'],
    ['a trip is chosen that the server did not show', [choose(903), load(901)], [choose(903)], 'goes'],
  ])('a draft on the device when %s', async (_, before, after, fate) => {
    for (const step of before) await step();
    localStorage.setItem('medicalTempOld', '{}');
    for (const step of after) await step();
    expect(localStorage.getItem('medicalTempOld') ? 'stays' : 'goes').toBe(fate);
  });

  it('empties the session of the trip and leaves the person', async () => {
    const session = TestBed.inject(SessionStore);
    await load(901)();
    session.setSessionResponsible({ usuario: { id: 7, tipo: 1, nome: 'Ana' }, token: 't', proposta: { id: 901 } });
    // Set after the record, which has no passenger and therefore puts null here.
    session.setCustom('passenger', { id: 8, paxId: 77 });
    session.setCustom('sessionMenu', { params: { viagemId: 901 } });
    session.setCustom('paymentOptions', {});
    session.setCustom('freeze', 1);
    localStorage.setItem('dadosPaxtemp', '{}');
    const [emptyCart, ended] = [vi.fn(), vi.fn()];
    session.onTripChange(emptyCart);
    // Calls the returned function at once, so this clearing is unregistered before the trip
    // changes.
    session.onTripChange(ended)();

    await trip().choose(903);

    const gone = [session.getMenuParams(), session.getCustom('paymentOptions'), session.getCustom('freeze')];
    expect([...gone, session.getProposal()].filter(Boolean)).toEqual([]);
    expect(session.getSessionUser()).toMatchObject({ id: 7, paxId: 77 });
    expect(localStorage.getItem('dadosPaxtemp')).toBe('{}');
    expect(emptyCart).toHaveBeenCalledOnce();
    expect(ended).not.toHaveBeenCalled();

    session.clearSession();
    // Once for the trip and once for the person: a clearing stays registered after it has run.
    expect(emptyCart).toHaveBeenCalledTimes(2);
  });
});
