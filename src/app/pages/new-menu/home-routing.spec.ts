/*
 * Pins down where a tap on a menu entry leads, and what the opened page is given. Most cases are
 * table rows run against one shared menu, with small builders for the entries and the expected
 * routes. The last test covers the parameters of the ticket list.
 */
import { MenuItem, MenuParams, MenuResponse } from '../../core/menu/menu-records';
import { HomeRoute, asksForProposalGate, meetingPage, routeOf, ticketListParams } from './home-routing';

const proposal: MenuItem = { id: 36, controller: 'MyProposal' };
/**
 * Trip 901 and proposal 77 differ, so a route that mixes them up fails.
 */
const params: MenuParams = { viagemId: 901, upgradeProposta: { propostaId: 77 } };
const menu: MenuResponse = { menuSuperior: [proposal], params };

/**
 * The second argument overrides menu parameters, the third adds keys to the route itself.
 */
const opened = (page: string, menuParams: object = {}, rest: object = {}): HomeRoute => ({
  to: 'page',
  page,
  params: { params, param: proposal, pageParams: params },
  menuParams: { conteudoDesino: true, conteudoId: 2, modalConfirmTrocaPax: false, ...menuParams },
  ...rest,
});
const listed = (entry: MenuItem): HomeRoute => ({
  to: 'page',
  page: 'NewSubMenuPage',
  params: { param: entry, pageParams: params },
});

/**
 * With showController set, routeOf opens the page itself; the entries of list() lack it and lead
 * to NewSubMenuPage.
 */
const direct = (controller: string, freezed = false): MenuItem => ({
  id: 1,
  controller,
  showController: true,
  freezed,
});
const list = (controller: string, freezed = false): MenuItem => ({ id: 1, controller, subMenu: [], freezed });

// Tickets are routed before the frozen check, so a frozen entry still gives 'parties'. In the
// upgrade row 77 replaces 901 as viagemId too.
it.each<[string, MenuItem, HomeRoute]>([
  ['a page', direct('MyGroupPage'), opened('MyGroupPage')],
  ['a list', list('Preparations'), listed(list('Preparations'))],
  ['an order that is not final', list('MyOrderTemp'), listed(list('MyOrder'))],
  ['the purchase to go on with', direct('ListDestinyPageSup'), opened('ListDestinyPage')],
  ['a new trip', direct('NovaViagemPage'), opened('MyPaxPage', { modalConfirmTrocaPax: true })],
  ['a new trip, frozen', direct('NovaViagemPage', true), opened('MyPaxPage', { modalConfirmTrocaPax: true })],
  ['the passengers, frozen', direct('MyPaxPage', true), opened('MyPaxPage')],
  [
    'an upgrade',
    direct('TripOfferUpgradePage'),
    opened('TripOfferPage', { propostaId: 77, viagemId: 77 }, { upgrade: { id: 77 } }),
  ],
  ['tickets', direct('IngressosListPage'), { to: 'parties' }],
  ['tickets, frozen', direct('IngressosListPage', true), { to: 'parties' }],
  ['a page, frozen', direct('TripOfferPage', true), { to: 'warning' }],
  ['a list, frozen', list('Preparations', true), { to: 'warning' }],
])('%s', (_, entry, route) => expect(routeOf(entry, menu)).toEqual(route));

it('sells no upgrade that the server did not name', () => {
  expect(routeOf(direct('TripOfferUpgradePage'), { params: { viagemId: 901 } })).toEqual({ to: 'nowhere' });
});

// toBe compares identity, where toEqual would accept a copy; a route that is no page yields false
// and fails.
it('hands on the very parameters of the menu, so that all pages see the same trip', () => {
  const route = routeOf(direct('MyGroupPage'), menu);
  expect(route.to === 'page' && route.params['params']).toBe(params);
});

// The entry's own controller decides: TripOfferUpgradePage opens TripOfferPage, yet does not ask.
it.each([
  ['TripOfferPage', true],
  ['MyProposal', true],
  ['MyOrder', true],
  ['MyOrderTemp', true],
  ['ProposalPage', true],
  ['TripOfferUpgradePage', false],
  ['Preparations', false],
])('%s asks whether selling is open: %s', (controller, asks) => {
  expect(asksForProposalGate({ id: 1, controller })).toBe(asks);
});

// Confirmation needs both flags; either one missing leads to the QR code.
it.each([
  [true, true, 'MeetingDataConfirmationPage'],
  [true, false, 'MeetingQrcodePage'],
  [false, true, 'MeetingQrcodePage'],
])('meeting with data to confirm %s, online %s: %s', (atualizar, online, page) => {
  expect(meetingPage({ atualizar }, online)).toBe(page);
});

it('gives the ticket list nothing ticked, and the dates as the offer has them', () => {
  const party = (id: number) => ({ id, passeioBaladaId: id + 100 });
  // Party 3 starts ticked to show that the tick is cleared; this happens in place, so the offer's
  // own records change too.
  const extras = [{ ...party(3), checked: true }, party(4)];
  const pack = { id: 1, opcoesPagameto: { pix: true }, passeiosBaladasAdicionais: extras, passeiosBaladas: [party(1)] };
  const offer = { checkinId: 6005, toggleExibicaoDataFestas: false, pacoteDisponivel: pack };
  // The answer says true and the offer false for toggleExibicaoDataFestas; the expected false
  // proves that the offer's value is taken.
  const answer = { toggleExibicaoDataFestas: true, ingressoOnlyFreepass: [2], viagensPacotes: [offer] };
  expect(ticketListParams(answer, offer, { etapaBalada: 'B', isNonoAno: true })).toEqual({
    partyPack: {
      parties: [],
      paymentForms: { pix: true },
      checkinId: 6005,
      freepass: false,
      passeioBaladaPacoteId: 1,
      toggleExibicaoDataFestas: false,
      ingressos: [
        { ...party(3), checked: false },
        { ...party(4), checked: false },
      ],
    },
    individual: true,
    baladas: offer,
    ingressoOnlyFreepass: [2],
    passeiosBaladas: [party(1)],
    step: ['B'],
    isNotPorto: true,
    isNonoAno: true,
  });
});
