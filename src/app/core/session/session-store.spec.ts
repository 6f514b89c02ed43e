/*
 * Exercises the session store through its public methods, with sign-in records built by one helper
 * and the store taken from the injector before each test. The cases follow a record from sign-in
 * to sign-out: what is taken over, what the getters derive from it, and what clearing leaves.
 * Several getters combine two sources, such as user and passenger, or trip and upgrade, so the
 * tests set both and check which one wins.
 */
import { TestBed } from '@angular/core/testing';
import { SessionCustom } from './session-keys';
import { DeviceItens, LoginResponse, Passenger, menuUsers } from './session-records';
import { SessionStore } from './session-store';

describe('SessionStore', () => {
  let session: SessionStore;
  // `rest` is spread last and `usuario` over the defaults, so a case names only what matters to
  // it; the cast lets required fields such as `tipo` stay out.
  const signIn = (usuario: object, rest: object = {}): LoginResponse =>
    ({ usuario: { id: 7, nome: 'Ana', ...usuario }, token: 't', ...rest }) as LoginResponse;

  beforeEach(() => {
    session = TestBed.inject(SessionStore);
  });

  it('forgets the person, but not the device', () => {
    const device = { deviceId: '000', os: 'Browser', modelo: 'Browser', versao: '1' } satisfies DeviceItens;
    session.setCustom('deviceItens', device);
    session.setCustom('platform', 'Browser');
    const person = signIn(
      { tipo: 1 },
      { passageiro: { id: 8, paxId: 77 }, responsavel: { id: 7 }, proposta: { id: 9 } },
    );
    // Must come before the two setters below: it resets `responsible2` to null when the record has
    // no `responsavel2`, and the check after clearing would then prove nothing.
    session.setSessionResponsible(person);
    session.setResponsible2({ id: 3 });
    session.setRespFinanceiro({ cpf: '1' });
    const personal = [
      'paymentCache',
      'paymentTemp',
      'sndRespTemp',
      'local',
      'cupom',
      'sessionMenu',
      'aLaterFeature',
    ] as (keyof SessionCustom)[];
    // The cast lets in keys that the type may not declare. Clearing keeps a list of device keys
    // and drops the rest, so a key that nobody registered has to go too.
    for (const key of personal) session.setCustom(key, { signature: 'x' });
    session.setCustom('upgradeProposal', { id: 5 });
    const forgetPrices = vi.fn();
    session.onClear(forgetPrices);

    session.clearSession();

    expect(session.getCustom('deviceItens')).toBe(device);
    expect(session.getCustom('platform')).toBe('Browser');
    // Falsy rather than undefined, because clearing drops the other keys but writes `passenger`
    // back as null.
    for (const key of [...personal, 'passenger' as const]) expect(session.getCustom(key), key).toBeFalsy();
    expect(session.getSessionUser()).toBeNull();
    expect(session.getApiToken()).toBeNull();
    expect(session.getProposal()).toBeNull();
    expect([session.getResponsible(), session.getResponsible2(), session.getRespFinanceiro()]).toEqual([
      null,
      null,
      null,
    ]);
    expect(session.getCustom('appberto')).toBe(false);
    expect(forgetPrices).toHaveBeenCalledOnce();
  });

  it('speaks of the upgrade proposal while there is one', () => {
    session.setProposal({ id: 1 });
    session.setCustom('upgradeProposal', { id: 2 });
    expect(session.getProposal()).toEqual({ id: 2 });
    session.setCustom('upgradeProposal', null);
    expect(session.getProposal()).toEqual({ id: 1 });
  });

  // The 5 in the record is deleted for a responsible, and reading the user then writes the
  // passenger's 77 into it. In the second half the passenger has no `paxId`, so nothing is
  // written.
  it('gives the user the id of the linked passenger', () => {
    session.setSessionResponsible(signIn({ tipo: 1, paxId: 5 }, { passageiro: { id: 8, paxId: 77 } }));
    expect(session.getSessionUser()?.paxId).toBe(77);
    session.setSessionResponsible(signIn({ tipo: 0 }));
    session.setCustom('passenger', { id: 8 } as Passenger);
    expect(session.getSessionUser()).not.toHaveProperty('paxId');
  });

  it.each([
    { who: 'a student', usuario: { tipo: 0 }, traveller: 7 },
    { who: 'a responsible with a child chosen', usuario: { tipo: 1 }, passageiro: 8, traveller: 8 },
    // The stored record gives a teacher a passenger under his `paxId`, which is another user's id.
    { who: 'a teacher', usuario: { tipo: 3, paxId: 41 }, passageiro: 41, traveller: 7 },
  ])('for $who the traveller is user $traveller, whose home is shown', ({ usuario, passageiro, traveller }) => {
    // The empty `responsavel` still counts as present, which `menuUsers` needs before it considers
    // the passenger at all. With child 8 it gives [8, 7]; for the teacher the passenger is passed
    // over and it gives [7, null].
    const record = signIn(usuario, {
      responsavel: {},
      ...(passageiro && { passageiro: { id: passageiro, paxId: 41 } }),
    });
    session.setSessionResponsible(record);
    expect(session.getTraveller()?.id).toBe(traveller);
    expect(menuUsers(record)).toEqual([traveller, traveller === 7 ? null : 7]);
  });

  it('gives the user also while it holds the whole stored record', () => {
    session.setSessionUser(signIn({ tipo: 0 }));
    expect(session.getSessionUser()).toMatchObject({ id: 7, nome: 'Ana' });
  });

  it.each([
    { name: 'a responsible loses the passenger’s id', usuario: { tipo: 1, paxId: 5 }, kept: { tipo: 1 } },
    { name: 'a teacher keeps it', usuario: { tipo: 3, paxId: 5 }, kept: { tipo: 3, paxId: 5 } },
    { name: 'a photo that is null goes', usuario: { tipo: 0, foto: null }, kept: { tipo: 0 } },
    { name: 'an empty photo stays', usuario: { tipo: 0, foto: '' }, kept: { tipo: 0, foto: '' } },
  ])('taking over a record: $name', ({ usuario, kept }) => {
    // No passenger comes with these records, so reading the user cannot put a `paxId` back and
    // hide what the takeover removed.
    session.setSessionResponsible(signIn(usuario));
    expect(session.getSessionUser()).toEqual({ id: 7, nome: 'Ana', ...kept });
  });

  // The id asked for replaces only the id: 12 over { id: 9, nome: 'x' } keeps the name. Without a
  // proposal it starts one, and without either the store holds null.
  it.each([
    { proposta: { id: 9, nome: 'x' }, propostaId: 12, proposal: { id: 12, nome: 'x' } },
    { proposta: undefined, propostaId: 12, proposal: { id: 12 } },
    { proposta: { id: 9 }, propostaId: undefined, proposal: { id: 9 } },
    { proposta: undefined, propostaId: undefined, proposal: null },
  ])('the proposal $proposta, asked for $propostaId, becomes $proposal', ({ proposta, propostaId, proposal }) => {
    session.setSessionResponsible(signIn({ tipo: 0 }, { proposta }), propostaId);
    expect(session.getProposal()).toEqual(proposal);
  });

  it('merges into a part, and begins one that is not there', () => {
    session.updateSession('responsible2', { nome: 'Rui' });
    const held = session.getResponsible2();
    session.updateSession('responsible2', { email: 'rui@x' });
    // Identity matters here: the second patch goes into the object already held, so whoever has it
    // sees the new email.
    expect(session.getResponsible2()).toBe(held);
    expect(held).toEqual({ nome: 'Rui', email: 'rui@x' });
  });
});
