/*
 * Puts the proposal scenarios together: trips, people and families first, then seed, which changes
 * places and orders those families have brought. It reads them by id without a check, so it must
 * run after they exist. From then on entries and params work out the menu and the page parameters
 * from the current place, trip and order, so a change made by a route shows at their next call.
 * The routes come from reading.ts and finding.ts.
 */
import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';
import { day } from '../../world/days.ts';
import { family, orderIdOf, placeIdOf } from '../../world/families.ts';
import { cancelOrder } from '../../world/orders.ts';
import { placeOf } from '../../world/places.ts';
import { add } from '../../world/table.ts';
import { PORTO, trip } from '../../world/trips.ts';
import { FLORIPA, FULL_TRIP, OLDER_TRIP, UPGRADE, upgrader, upgraderParent } from './accounts.ts';
import { apart, olderChild, olderParent, olderStudent, returning, returningParent, seeker } from './accounts.ts';
import { findingRoutes } from './finding.ts';
import { readingRoutes } from './reading.ts';

const WAITING_RULES = {
  id: 20,
  titulo: 'Regras da lista de espera',
  texto:
    '<p>Entrar na lista <b>não garante a vaga</b> e não custa nada.</p><ol><li>Chamamos por ordem de inscrição, pelo celular e pelo e-mail informados.</li><li>Quem for chamado tem <b>48 horas</b> para concluir a compra.</li><li>Valem o preço e as formas de pagamento do dia da compra.</li><li>A vaga pode ser em outro hotel ou em outro voo que o da turma.</li></ol>',
};

/** A class's proposal: finding it, reading it, waiting for a place. */
export const proposals: Feature = {
  // The empty start of the table that records.ts declares and wait in finding.ts fills.
  records: () => ({ waitingRequests: {} }),
  // The flags steer other files: olderProposal picks the block presentation, soldOut makes join
  // point to the waiting list, and upgrade changes the offer's title and takes the flight out of
  // the answer.
  trips: () => [
    trip(OLDER_TRIP, { turma: '3º C', embarque: day(191), price: 274_000, discount: 15_000, olderProposal: true }),
    trip(FULL_TRIP, { turma: '3º D', embarque: day(120), soldOut: true }),
    trip(FLORIPA, {
      destinoId: 3,
      destino: 'Florianópolis',
      colegio: 'Escola Horizonte',
      turma: '9º A',
      price: 198_000,
      discount: 20_000,
      boardingFee: 0,
    }),
    trip(UPGRADE, { price: 69_000, boardingFee: 0, upgrade: true }),
  ],
  accounts: [seeker],
  families: [
    family(olderStudent, { step: 1, viagemId: OLDER_TRIP }),
    family(olderChild, { step: 3, viagemId: OLDER_TRIP, responsible: olderParent, responsibleStep: 6 }),
    family(upgrader, { step: 5, responsible: upgraderParent }),
    family(apart, { step: 5 }),
    family(returning, { step: 4, responsible: returningParent }),
  ],
  seed(state) {
    // Spread into a new object, so that a change to the stored content leaves the constant as it
    // is.
    add(state.contents, { ...WAITING_RULES });
    // An empty object means bought alone and not asked yet. Without it, registering a transfer
    // answer would be refused with 403.
    state.places[placeIdOf(apart)]!.directSale = {};
    // The school on the place is what brings up the menu entry for the school's data.
    state.places[placeIdOf(returning)]!.school = { estado: 26, cidade: 3550308, colegio: 11 };
    // The offer hangs on the passenger's place, though entries shows it to the responsible.
    state.places[placeIdOf(upgrader)]!.upgradeId = UPGRADE;
    // Needs the order that the family of this traveller has brought.
    cancelOrder(state, state.orders[orderIdOf(returning)]!);
    // An entry of the home would hand the page the menu's parameters, with which it updates and does not search.
    add(state.notifications, {
      id: 1001,
      usuarioId: seeker.id,
      mensagem: 'Não sabe o ID da proposta? Procure a viagem pelo seu colégio.',
      data: day(-1),
      acao: 'MatchProposalSchoolPage',
    });
    add(state.notifications, {
      id: 1002,
      usuarioId: olderParent.id,
      mensagem: 'Boas-vindas! Veja por onde começar a inscrição da Alice.',
      data: day(-1),
      acao: 'MenuPage',
    });
    // Switched on in the menu, the promotion would lie over the home at every start.
    add(state.notifications, {
      id: 1003,
      usuarioId: seeker.id,
      mensagem: 'As condições especiais terminam em 3 dias.',
      data: day(),
      acao: 'ModalProgramacaoPortoPage',
      acaoParametros: { modalPromocao: { hobilitado: true, diasPromocao: 3 } },
    });
  },
  // A condition that fails leaves a falsy value in the list in place of an entry, so the result is
  // not a plain list of pages.
  entries({ state, place, trip, order, forResponsible }) {
    // Offered to the responsible until the traveller has a place on the upgrade's trip; joining it
    // makes the entry go away.
    const upgradable = forResponsible && place?.upgradeId && !placeOf(state, place.usuarioId, place.upgradeId);
    const waiting = place?.listaEspera;
    const proposal = trip?.olderProposal ? 'ProposalPage' : 'TripOfferPage';
    // Only an entry inside a list leads to the shop.
    const forShop = place?.localizador ? ({ group: 'MyProposal' } as const) : undefined;
    // A place without an order shows entry 30, or entry 1 while it waits. Once there is an order,
    // entry 3 takes over, but just where the place has no localizador; with both, neither 30 nor 3
    // appears.
    return [
      !place && page(31, 'ListDestinyPage', 'Adicionar proposta', 'proposalSchool', { group: 'MyProposal' }),
      waiting && page(1, 'NoProposalPage', 'Viagem', 'airplane', { group: 'MyProposal' }),
      place && !waiting && !order && page(30, proposal, 'Proposta', 'pgc', forShop),
      order && !forShop && page(3, proposal, 'Proposta', 'pgc', { group: 'MyOrder' }),
      !!upgradable && page(1002, 'TripOfferUpgradePage', 'Comprar upgrade', 'upgrade'),
      place?.school &&
        page(1001, 'MatchProposalSchoolPage', 'Dados do colégio', 'proposalSchool', { group: 'Information' }),
      forResponsible && page(41, 'NovaViagemPage', 'Comprar nova viagem', 'shoppingCart'),
    ];
  },
  // Without a place there are no parameters at all. Waiting outranks paid in statusProposta. The
  // spreads add a key just when it applies: directSale {} sends idTransf, while wantsTransfer
  // false or true leaves it out, since spreading false or undefined adds nothing.
  params: ({ place, trip, paid }) =>
    place && {
      statusProposta: place.listaEspera ? 'LISTA' : paid ? 'APROVADA' : 'ABERTA',
      isModalNonoAno: false,
      modalPromocao: { hobilitado: false, diasPromocao: 0 },
      ...(place.directSale && place.directSale.wantsTransfer === undefined && { idTransf: place.id }),
      ...(place.upgradeId && { upgradeProposta: { propostaId: place.upgradeId } }),
      ...(trip?.olderProposal && { compra: paid }),
    },
  hints: [
    `Proposal ids for Porto Seguro: ${PORTO} has an offer, ${OLDER_TRIP} the older proposal, ${FULL_TRIP} is full.`,
  ],
  routes(services) {
    readingRoutes(services);
    findingRoutes(services);
  },
};
