/*
 * Drives SubMenuNavigation.open with mocked navigation, modals and server routes, and judges it by
 * the page it pushes, the modal it shows or the request it makes. The session store is not mocked:
 * tests write values into it to steer open towards the extras, the waiting list or the shop. The
 * mocks are shared by the tests and emptied before each one, and the service is then created from
 * a new TestBed setup.
 */
import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { HttpFailure } from '../../core/http/http-interceptor';
import { PageStack } from '../../core/navigation/page-stack';
import { PartyPackRoute } from '../../core/party-pack/party-pack-route';
import { SessionStore } from '../../core/session/session-store';
import { SubMenuNavigation } from './sub-menu-navigation';
import { TripsRoutes } from '../../core/trips/trips-routes';

describe('SubMenuNavigation', () => {
  const stack = { push: vi.fn() };
  const modals = { present: vi.fn(), openModalErro: vi.fn(), openGenericMessage: vi.fn() };
  const route = { getPropostaVelmor: vi.fn() };
  const partyPacks = { getPartiesPacks: vi.fn() };
  let navigation: SubMenuNavigation;

  beforeEach(() => {
    // The mocks are created once for the whole suite. Without the reset, earlier calls would break
    // the exactly-once checks and earlier answers would leak into later tests.
    vi.resetAllMocks();
    // ElementRef normally comes from a component's injector. The service is created here without a
    // component, so the setup supplies one around a detached div.
    TestBed.configureTestingModule({
      providers: [
        SubMenuNavigation,
        { provide: ElementRef, useValue: new ElementRef(document.createElement('div')) },
        { provide: PageStack, useValue: stack },
        { provide: ModalInjectable, useValue: modals },
        { provide: TripsRoutes, useValue: route },
        { provide: PartyPackRoute, useValue: partyPacks },
      ],
    });
    navigation = TestBed.inject(SubMenuNavigation);
  });

  it('writes the trip into the parameters that the home shares before the page opens', async () => {
    const pageParams = { viagemId: 7 };
    let seen = {};
    // Copies the parameters at the moment of the push. Keeping the reference would also show
    // values written afterwards, and the test could not prove the order.
    stack.push.mockImplementation((_, { params }) => (seen = { ...params }));
    await navigation.open({ id: 1, controller: 'ChecklistPage' }, undefined, pageParams);
    expect(seen).toEqual({ viagemId: 7, propostaId: 7 });
    // The caller's own object has gained propostaId, so the change was not made on a private copy.
    expect(pageParams).toEqual({ viagemId: 7, propostaId: 7 });
  });

  it('opens pages without any parameters to write into', async () => {
    // Neither a parent nor parameters are given; the page must still be pushed, whatever it is
    // handed along.
    await navigation.open({ id: 1, controller: 'ChecklistPage' });
    expect(stack.push).toHaveBeenCalledExactlyOnceWith('ChecklistPage', expect.anything());
  });

  it('opens the extras with what is on sale, once the medical record is there', async () => {
    const extras = { id: 1, controller: 'IngressosListPage' };
    const pageParams = { paxId: 505, checkinId: 7, etapaBalada: 'B' };
    const offer = { checkinId: 7, pacoteDisponivel: { id: 3, passeiosBaladasAdicionais: [{ id: 1 }] } };
    partyPacks.getPartiesPacks.mockResolvedValue({ viagensPacotes: [offer] });
    await navigation.open(extras, undefined, pageParams);
    // The session does not yet say that the record is filled in, so not even the request for the
    // offer goes out.
    expect(partyPacks.getPartiesPacks).not.toHaveBeenCalled();

    TestBed.inject(SessionStore).setCustom('fichaPreenchida', true);
    // The same call as before; the session value set above is the only difference.
    await navigation.open(extras, undefined, pageParams);
    // 505 is the paxId and 7 the checkinId of the page parameters.
    expect(partyPacks.getPartiesPacks).toHaveBeenCalledExactlyOnceWith(505, 7);
    // The package id 3 becomes passeioBaladaPacoteId, and each extra turns into a ticket that
    // starts unchecked.
    const partyPack = expect.objectContaining({ passeioBaladaPacoteId: 3, ingressos: [{ id: 1, checked: false }] });
    const params = expect.objectContaining({ partyPack, baladas: offer, individual: true, step: ['B'] });
    // Exactly once over both attempts, so the first one pushed no page at all.
    expect(stack.push).toHaveBeenCalledExactlyOnceWith('IngressosListPage', { params });
  });

  // undefined is what a modal gives when it is closed without an answer, and it must count as a
  // no.
  it.each([
    [true, [['InclusaoListaEsperaRegrasPage']]],
    [false, []],
    [undefined, []],
  ])('leads to the rules of the waiting list only after a yes (%s)', async (answer, pushed) => {
    TestBed.inject(SessionStore).setCustom('statusProposta', 'LISTA');
    modals.present.mockResolvedValue(answer);
    await navigation.open({ id: 1, controller: 'NoProposalPage' }, undefined, {});
    expect(modals.present).toHaveBeenCalledExactlyOnceWith('InclusaoListaEsperaPage');
    // Compares the whole list of calls: an empty list means no page was pushed, and the rules page
    // gets no parameters.
    expect(stack.push.mock.calls).toEqual(pushed);
  });

  describe('for a trip that the shop sells', () => {
    const offer = { id: 1, controller: 'TripOfferPage' };

    // Set for the whole block; it is the code that the proposal is then requested with.
    beforeEach(() => TestBed.inject(SessionStore).setCustom('localizador', 'TVR1'));

    it('opens the shop with the proposal', async () => {
      const proposal = { id: 9, planoPagamentoRegiaoA: ['a'], planoPagamentoRegiaoB: ['b'], propostaWM: { id: 4 } };
      route.getPropostaVelmor.mockResolvedValue(proposal);
      await navigation.open(offer, undefined, {});
      expect(route.getPropostaVelmor).toHaveBeenCalledExactlyOnceWith('TVR1');
      // The proposal goes along under two names, while both payment plans and propostaWM are also
      // lifted out of it to the top level.
      expect(stack.push).toHaveBeenCalledExactlyOnceWith('EcommerceProdutoPage', {
        produtoProsta: proposal,
        proposta: proposal,
        planoPagamentoRegiaoA: ['a'],
        planoPagamentoRegiaoB: ['b'],
        isProposta: true,
        nextPage: 0,
        localizador: 'TVR1',
        propostaWM: { id: 4 },
      });
    });

    // mensagem wins when both texts are there; an empty one gives way to message, so the second
    // row shows 'Fora do ar'.
    it.each([
      [{ error: true, mensagem: 'Proposta não encontrada.', message: 'Not found' }, 'Proposta não encontrada.'],
      [{ error: true, mensagem: '', message: 'Fora do ar' }, 'Fora do ar'],
    ])('shows why it is refused', async (answer, title) => {
      route.getPropostaVelmor.mockResolvedValue(answer);
      await navigation.open(offer, undefined, {});
      expect(modals.openGenericMessage).toHaveBeenCalledExactlyOnceWith({ title });
      expect(stack.push).not.toHaveBeenCalled();
    });

    // A rejected request and an empty answer end in the same error modal. The rejection must not
    // escape from open, or the await below would fail the test.
    it.each([
      ['the request fails', () => Promise.reject(new HttpFailure(500))],
      ['the answer is empty', () => Promise.resolve(null)],
    ])('says so when %s', async (_, answer) => {
      // The row holds a function, so the rejected promise comes into being only when the service
      // asks for it and can handle it.
      route.getPropostaVelmor.mockImplementation(answer);
      await navigation.open(offer, undefined, {});
      expect(modals.openModalErro).toHaveBeenCalledOnce();
      expect(stack.push).not.toHaveBeenCalled();
    });
  });
});
