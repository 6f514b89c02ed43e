/*
 * Checks which steps `putSteps` writes once a record is sent, while the reads of the traveller and
 * of the orders are slow, fail or never end. Each row gives the sender, both reads and the
 * expected writes in order. Fake timers let the waiting pass at once.
 */
import { TestBed } from '@angular/core/testing';
import { HttpFailure } from '../../core/http/http-interceptor';
import { SessionStore } from '../../core/session/session-store';
import { TripsRoutes } from '../../core/trips/trips-routes';
import { RoutesProvider } from '../../core/users/routes-provider';
import { ServicesProvider } from '../../core/users/services-provider';
import { MedicalSubject } from './medical-subject';

const PARENT = { tipo: 1, etapaId: 6 };
const TEACHER = { tipo: 3, etapaId: 3 };

describe('on a slow line, the steps after a send', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  // `setTimeout` hands its third argument to `resolve`.
  const late = <T>(answer: T): Promise<T> => new Promise((resolve) => setTimeout(resolve, 50_000, answer));
  // Awaiting this would hang the test, so its row passes only if a sender already past the record
  // causes no wait for orders.
  const never = (): Promise<never> => new Promise(() => undefined);
  const fails = (): Promise<never> => Promise.reject(new HttpFailure(0));
  // User 1 goes to step 7; the 9 is the argument of `putSteps`. Below, passenger 2 goes to step 4.
  const own = [1, 7, 9];
  const child = [2, 4];
  const onThisPhone = ['user', { etapaId: 7 }];

  it.each([
    ['the trip was ordered meanwhile', PARENT, () => late({ etapaId: 5 }), () => late([{ statusId: 859 }]), []],
    ['it was not', PARENT, () => late({ etapaId: 3 }), () => late([]), [own, child]],
    ["nobody knows the child's step", PARENT, fails, () => late([]), [own]],
    ["nobody knows the sender's", PARENT, () => late({ etapaId: 3 }), fails, [child, onThisPhone]],
    ['nobody knows that of a teacher', TEACHER, fails, () => late([]), []],
    ['only his orders are unknown', TEACHER, () => late({ etapaId: 3 }), fails, [own]],
    ['but for no orders after an own one', { tipo: 1, etapaId: 9 }, () => late({ etapaId: 5 }), never, []],
  ])('wait until both are read: %s', async (_, sender, getUser, getStatusPayment, writes) => {
    // One mock serves both writers, so their calls land in a single list that shows the order too.
    const write = vi.fn(async () => undefined);
    TestBed.configureTestingModule({
      providers: [
        { provide: RoutesProvider, useValue: { getUser } },
        { provide: ServicesProvider, useValue: { putStepPax: write, updateSession: write } },
        { provide: TripsRoutes, useValue: { getStatusPayment } },
      ],
    });
    const usuario = { id: 1, nome: 'Ana', ...sender };
    TestBed.inject(SessionStore).setSessionResponsible({ usuario, passageiro: { id: 2, paxId: 5 }, token: 't' }, 7);
    // Not awaited yet: the reads end only when the clock below is moved.
    const told = TestBed.inject(MedicalSubject).putSteps(9);
    // Enough for both reads only if they run side by side; one after the other they would need 100
    // seconds.
    await vi.advanceTimersByTimeAsync(50_000);
    await told;
    expect(write.mock.calls).toEqual(writes);
  });
});
