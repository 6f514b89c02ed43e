import { TestBed } from '@angular/core/testing';
import { PaxRegistrationService } from '../../core/passenger/pax-registration-service';
import { SessionStore } from '../../core/session/session-store';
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
  await sending.save(draft);
  expect(postPax.mock.calls.map(([, , emptied]) => emptied)).toEqual([{}, { complemento: '' }, { complemento: '' }]);
});
