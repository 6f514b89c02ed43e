import { TestBed } from '@angular/core/testing';
import { HttpFailure } from '../../core/http/http-interceptor';
import { SessionStore } from '../../core/session/session-store';
import { TripsRoutes } from '../../core/trips/trips-routes';
import { RoutesProvider } from '../../core/users/routes-provider';
import { ServicesProvider } from '../../core/users/services-provider';
import { MedicalSubject } from './medical-subject';

describe('on a slow line, the steps after a send', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  const late = <T>(answer: T): Promise<T> => new Promise((resolve) => setTimeout(resolve, 50_000, answer));
  const fails = (): Promise<never> => Promise.reject(new HttpFailure(0));
  const own = [1, 7, 9];
  const child = [2, 4];

  it.each([
    ['the trip was ordered meanwhile', 1, () => late({ etapaId: 5 }), () => late([{ statusId: 859 }]), []],
    ['it was not', 1, () => late({ etapaId: 3 }), () => late([]), [own, child]],
    ["nobody knows the child's step", 1, fails, () => late([]), [own]],
    ["nobody knows the sender's", 1, () => late({ etapaId: 3 }), fails, [child]],
    ['nobody knows that of a teacher', 3, fails, () => late([]), []],
    ['only his orders are unknown', 3, () => late({ etapaId: 3 }), fails, [own]],
  ])('wait until both are read: %s', async (_, tipo, getUser, getStatusPayment, writes) => {
    const putStepPax = vi.fn(async () => undefined);
    TestBed.configureTestingModule({
      providers: [
        { provide: RoutesProvider, useValue: { getUser } },
        { provide: ServicesProvider, useValue: { putStepPax } },
        { provide: TripsRoutes, useValue: { getStatusPayment } },
      ],
    });
    const usuario = { id: 1, tipo, nome: 'Ana', etapaId: 6 };
    TestBed.inject(SessionStore).setSessionResponsible({ usuario, passageiro: { id: 2, paxId: 5 }, token: 't' }, 7);
    const told = TestBed.inject(MedicalSubject).putSteps(9);
    await vi.advanceTimersByTimeAsync(50_000);
    await told;
    expect(putStepPax.mock.calls).toEqual(writes);
  });
});
