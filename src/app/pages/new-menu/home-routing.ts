import { MeetingInfo, MenuItem, MenuParams, MenuResponse } from '../../core/menu/menu-records';
import { PageParams } from '../../core/navigation/page-loader';
import { PartyPackOffer, PartyPacksResponse } from '../../core/party-pack/party-pack-records';

/** Where a tap leads. */
export type HomeRoute =
  /** The account is frozen: whoever taps is told whom to call. */
  | { to: 'warning' }
  /** The ticket list needs what is on sale first. */
  | { to: 'parties' }
  /** The server left out what the page would be about. */
  | { to: 'nowhere' }
  | HomePage;

export interface HomePage {
  to: 'page';
  page: string;
  params: PageParams;
  /** Written into the menu's own parameters before the page opens: the pages behind it read them there. */
  menuParams?: Partial<MenuParams>;
  /** Proposal that the purchase is about, in place of the trip's. */
  upgrade?: { id: number };
}

/** Selling can be paused; these entries ask first. */
const PROPOSAL_ENTRIES = ['TripOfferPage', 'MyProposal', 'MyOrder', 'MyOrderTemp', 'ProposalPage'];

/** A frozen account still changes the passenger and buys a new trip. */
const NEVER_FROZEN = ['MyPaxPage', 'NovaViagemPage'];

/** Entries that the server names differently from the page they open. */
const PAGE_OF: Readonly<Record<string, string>> = {
  ListDestinyPageSup: 'ListDestinyPage',
  NovaViagemPage: 'MyPaxPage',
  TripOfferUpgradePage: 'TripOfferPage',
};

export function asksForProposalGate({ controller }: MenuItem): boolean {
  return PROPOSAL_ENTRIES.includes(controller);
}

export function isFrozen({ freezed, controller }: MenuItem): boolean {
  return Boolean(freezed) && !NEVER_FROZEN.includes(controller);
}

export function routeOf(entry: MenuItem, { params, menuSuperior }: MenuResponse): HomeRoute {
  const { showController } = entry;
  if (entry.controller === 'IngressosListPage') return { to: 'parties' };
  if (isFrozen(entry)) return { to: 'warning' };

  const controller = entry.controller === 'MyOrderTemp' ? 'MyOrder' : entry.controller;
  if (!showController) {
    return { to: 'page', page: 'NewSubMenuPage', params: { param: { ...entry, controller }, pageParams: params } };
  }
  const upgrade = controller === 'TripOfferUpgradePage';
  const upgradeId = params?.upgradeProposta?.propostaId;
  // Without its proposal the page would sell the trip itself once more.
  if (upgrade && !upgradeId) return { to: 'nowhere' };
  const proposal = menuSuperior?.find((each) => each.controller === 'MyProposal');
  return {
    to: 'page',
    page: PAGE_OF[controller] ?? controller,
    params: { params, param: proposal, pageParams: params },
    menuParams: {
      conteudoDesino: true,
      conteudoId: 2,
      // Said each time: who comes back and taps on before the menu is renewed still has what the last tap wrote.
      modalConfirmTrocaPax: controller === 'NovaViagemPage',
      ...(upgrade && { propostaId: upgradeId, viagemId: upgradeId }),
    },
    ...(upgrade && upgradeId && { upgrade: { id: upgradeId } }),
  };
}

/** The meeting's data are confirmed first where they have to be; without a network only the QR code is of use. */
export function meetingPage(meeting: MeetingInfo, online: boolean): string {
  return meeting.atualizar && online ? 'MeetingDataConfirmationPage' : 'MeetingQrcodePage';
}

/** What the ticket list is given to sell single tickets. */
export function ticketListParams(
  { ingressoOnlyFreepass }: PartyPacksResponse,
  offer: PartyPackOffer,
  { etapaBalada, isNonoAno }: MenuParams,
): PageParams {
  const pack = offer.pacoteDisponivel;
  // The list ticks them off, and finds the same records in the offer.
  for (const party of pack.passeiosBaladasAdicionais ?? []) party.checked = false;
  return {
    partyPack: {
      offeredOn: offer.offeredOn,
      parties: [],
      paymentForms: pack.opcoesPagameto,
      checkinId: offer.checkinId,
      freepass: false,
      passeiosBaladasCortesias: pack.passeiosBaladasCortesias,
      passeioBaladaPacoteId: pack.id,
      cortesiaTotal: pack.cortesiaTotal,
      toggleExibicaoDataFestas: offer.toggleExibicaoDataFestas,
      ingressos: pack.passeiosBaladasAdicionais,
    },
    individual: true,
    baladas: offer,
    ingressoOnlyFreepass,
    passeiosBaladas: pack.passeiosBaladas,
    step: [etapaBalada],
    isNotPorto: true,
    isNonoAno,
  };
}
