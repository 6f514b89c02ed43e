/*
 * Exercises `PaxRegistrationService` together with the real session, draft model and payload
 * functions; only `fetch` is replaced. The tests follow a passenger and his responsible in both
 * directions, and check whom the signed-in user is linked to, what becomes of the draft, and how
 * an empty result is told from a found one.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../testing/fake-server';
import { SessionStore } from '../session/session-store';
import { PaxRegistrationModel } from './pax-registration-model';
import { PaxRegistrationService } from './pax-registration-service';

describe('PaxRegistrationService', () => {
  let service: PaxRegistrationService;
  let session: SessionStore;
  // Makes the server give the same answer to every request from now on, and returns the list in
  // which those requests are recorded.
  const answer = (given: unknown) => {
    const server = fakeServer(() => given);
    vi.spyOn(globalThis, 'fetch').mockImplementation(server.fetch);
    return server.requests;
  };

  beforeEach(() => {
    // The device's copy of the draft would otherwise pass from one test to the next.
    localStorage.clear();
    service = TestBed.inject(PaxRegistrationService);
    session = TestBed.inject(SessionStore);
    session.setSessionUser({ id: 7, tipo: 3, nome: 'Rui' });
  });

  it('sends names capitalised, numbers without masks, and nothing that is empty', async () => {
    const requests = answer({ paxId: 40 });
    await service.postPax(
      {
        name: 'ANA clara',
        lastname: 'lima',
        middlename: '',
        gender: 2,
        birthDate: '2009-03-05',
        numberCel: '(11) 9 8765-4321',
        numberPhone: null,
        zipCode: '01310-100',
        street: 'Rua das Flores',
        neighborhood: 'Centro',
        number: '0',
        complement: '',
        rg: '12.345.678-X',
        cpf: '123.456.789-09',
      },
      40,
    );
    expect(requests[0]).toMatchObject({ method: 'POST', path: '/services/tormi/pax' });
    // The empty middle name and complement and the null phone leave no key, while the house number
    // `0` stays because it is a text. The RG keeps its punctuation, unlike CPF, phone and postal
    // code. `usuarioId` comes from the session, not from the form.
    expect(requests[0]!.body).toEqual({
      nome: 'Ana Clara',
      sobrenome: 'Lima',
      sexo: 2,
      nascimentoData: '2009-03-05',
      celular: '11987654321',
      cep: '01310100',
      logradouro: 'Rua das Flores',
      numero: '0',
      bairro: 'Centro',
      rg: '12.345.678-X',
      cpf: '12345678909',
      paxId: 40,
      usuarioId: 7,
    });
  });

  // The columns are the label, the user's `tipo`, the passenger in the session, and the
  // `usuarioId` expected in the body. User 7 is linked when no passenger is chosen or when his
  // `tipo` is 3; with `tipo` 1 and a passenger chosen he is not.
  it.each([
    ['nobody', 1, null, 7],
    ['himself, as teachers do', 3, { id: 41, paxId: 41 }, 7],
    ['a child', 1, { id: 8, paxId: 41 }, undefined],
  ])('whoever acts for %s is linked accordingly', async (_, tipo, passenger, usuarioId) => {
    session.setSessionUser({ id: 7, tipo, nome: 'Rui' });
    session.setCustom('passenger', passenger);
    const requests = answer({ paxId: 40 });
    expect(await service.postPax({ name: 'Rui' })).toEqual({ paxId: 40, status: 1 });
    expect(requests[0]!.body).toEqual({ nome: 'Rui', usuarioId });
  });

  it('says so when there is no passenger or responsible', async () => {
    answer([]);
    // The empty list serves all three calls: for the reads it means that nobody was found, and for
    // `postPax` it is an answer without a `paxId`.
    const results = [await service.getPax(1), await service.getResp(1), await service.postPax({})];
    expect(results).toEqual([{ status: 2 }, { status: 2 }, { status: 2 }]);
  });

  it('a passenger who was read joins the draft, which outlives the session', async () => {
    const model = TestBed.inject(PaxRegistrationModel);
    // Written before the passenger is read, so that the kinship in the last check proves a merge:
    // `getPax` must not replace the draft.
    model.setPaxStorage({ kinshipId: 3 }, 'KinshipPage');
    answer([{ id: 40, nome: 'ANA', celular: null, rg: '12.345-6', nascimentoData: '2009-03-05T00:00:00.000Z' }]);
    const form = { paxId: 40, name: 'Ana', numberCel: '', rg: '123456', birthDate: '05/03/2009' };
    expect(await service.getPax(40)).toMatchObject({ ...form, status: 1 });
    // Empties the session, so that what is found afterwards can only have come from the device.
    session.clearSession();
    await model.restorePaxStorage();
    expect(session.getCustom('paxTemp')).toMatchObject({ ...form, kinshipId: 3 });
  });

  it('a passenger who comes after the sign-out is kept nowhere', async () => {
    answer([{ id: 40, nome: 'Ana' }]);
    // Not awaited yet: the session is cleared while the request is still under way, and the answer
    // arrives in a session that is no longer the one that asked.
    const late = service.getPax(40);
    session.clearSession();
    await late;
    expect(session.getCustom('paxTemp')).toBeFalsy();
  });

  it('a responsible on file without a name is told from one whose name is not known', async () => {
    answer([{ nome: '', cpf: '', respTel: null, respEmail: null }]);
    // `toStrictEqual` also fails on keys that are present but undefined, so the empty CPF and the
    // null phone and e-mail must be missing altogether.
    expect(await service.getResp(40)).toStrictEqual({ respName: '', status: 1 });
  });

  it('a responsible goes out as digits, and comes back with masks', async () => {
    const requests = answer([{ nome: 'Eva', cpf: '12345678909', respTel: '11987654321', rg: null, parentescoId: 2 }]);
    const typed = { respCpf: '123.456.789-09', respNumberCel: '(11) 9 8765-4321', kinshipId: 2 };
    expect(await service.getResp(40)).toStrictEqual({ ...typed, respName: 'Eva', status: 1 });
    await service.postResp(typed, 40);
    expect(requests.map(({ path }) => path)).toEqual(['/services/vasku/pax/40/resp', '/services/tormi/pax/40/resp']);
    // No name was typed, yet `nome` is sent as an empty text; the other fields go only because
    // they hold something.
    expect(requests[1]!.body).toEqual({ nome: '', cpf: '12345678909', respTel: '11987654321', parentescoId: 2 });
  });
});
