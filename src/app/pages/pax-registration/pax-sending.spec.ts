/*
 * Runs PaxSending against stubbed services and a spied session. The first test follows a field
 * that is emptied between two saves; the table below it checks which steps are put on record when
 * a responsible registers a child, also after a first try that broke off halfway.
 */
import { TestBed } from '@angular/core/testing';
import { UserSteps } from '../../core/ids';
import { PaxRegistrationService } from '../../core/passenger/pax-registration-service';
import { SessionStore } from '../../core/session/session-store';
import { LoginService } from '../../core/users/login-service';
import { RoutesProvider } from '../../core/users/routes-provider';
import { ServicesProvider } from '../../core/users/services-provider';
import { PaxInProgress } from './draft-rules';
import { PaxSending } from './pax-sending';

it('takes back what an earlier try has sent, and was emptied since', async () => {
  const postPax = vi.fn<PaxRegistrationService['postPax']>(async () => ({ status: 1, paxId: 11 }));
  TestBed.configureTestingModule({ providers: [{ provide: PaxRegistrationService, useValue: { postPax } }] });
  vi.spyOn(TestBed.inject(SessionStore), 'getSessionUser').mockReturnValue({ id: 7, tipo: 1, nome: 'Ana' });
  const sending = TestBed.inject(PaxSending);
  const draft: PaxInProgress = { nome: 'Bia', complemento: 'Apto 12', fone: '1133334444' };
  await sending.save(draft);
  draft.complemento = '';
  await sending.save(draft);
  // The third save must still name the field: save lays just the filled fields over asRead, so
  // 'Apto 12' stays remembered there after complemento was emptied.
  await sending.save(draft);
  expect(postPax.mock.calls.map(([, , emptied]) => emptied)).toEqual([{}, { complemento: '' }, { complemento: '' }]);
});

describe('a responsible takes on', () => {
  const both = [
    [7, UserSteps.STEP_2_RESP, 12],
    [12, UserSteps.STEP_4_PAX],
  ];

  // child is the step of the child's user, own that of the responsible. With child 5 and own 6 the
  // child has begun already, so the responsible's step alone is put; with own 9 neither is set
  // back.
  it.each<[string, PaxInProgress, { child?: number; own: number }, unknown[]]>([
    ['a new child, whose user record is not asked for', {}, { own: 6 }, both],
    ['a child on file', { id: 11 }, { child: 3, own: 6 }, both],
    ['a child who has travelled before', { id: 11 }, { child: 5, own: 6 }, both.slice(0, 1)],
    ['a child whose trip is ordered', { id: 11 }, { child: 5, own: 9 }, []],
  ])('%s', async (_, draft, { child, own }, steps) => {
    // Rejects the first call and no later one, so the first try fails after the passenger was
    // saved and the second has to put the steps again.
    const putStepPax = vi.fn<ServicesProvider['putStepPax']>().mockRejectedValueOnce(new Error());
    const access = () => ({ usuario: { id: 7, etapaId: own }, passageiro: { id: 12 } });
    // Without a child step the user cannot be read, so the first case fails if takeOn asks for
    // him.
    const getUser = async () => (child ? { id: 12, etapaId: child } : Promise.reject(new Error()));
    TestBed.configureTestingModule({
      providers: [
        { provide: PaxRegistrationService, useValue: { postPax: async () => ({ status: 1, paxId: 11 }) } },
        { provide: LoginService, useValue: { grantedAccess: async () => access(), enterInstead: vi.fn() } },
        { provide: RoutesProvider, useValue: { getUser } },
        { provide: ServicesProvider, useValue: { putStepPax } },
      ],
    });
    vi.spyOn(TestBed.inject(SessionStore), 'getSessionUser').mockReturnValue({ id: 7, tipo: 1, nome: 'Ana' });
    const sending = TestBed.inject(PaxSending);
    // The first step is lost, and the second try begins anew.
    if (steps.length) await expect(sending.register(draft)).rejects.toThrow();
    putStepPax.mockClear();
    await sending.register(draft);
    expect(putStepPax.mock.calls).toEqual(steps);
  });
});
