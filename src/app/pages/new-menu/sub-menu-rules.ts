import { PlatformName } from '../../core/device/device-information';
import { webAddress } from '../../core/device/web-address';
import { MenuItem, MenuParams } from '../../core/menu/menu-records';
import { PageParams } from '../../core/navigation/page-loader';

/** What the way of an entry depends on. */
export interface SubMenuState {
  /** The top entry whose list is shown. */
  param?: MenuItem;
  /** Shared with the home, and missing when the opener had none. */
  pageParams?: MenuParams;
  /** The medical record is filled. */
  fichaPreenchida?: boolean;
  /** Booking code of a trip that is sold in the shop. */
  localizador?: string;
  statusProposta?: string;
  platform: PlatformName;
}

export type SubMenuStep =
  | { kind: 'browser' | 'shareSheet'; address: string }
  | { kind: 'brokenLink' }
  | { kind: 'medicalRecord'; message: string }
  | { kind: 'shopProposal'; localizador: string }
  | { kind: 'waitingList' }
  /** The ticket list needs what is on sale first. */
  | { kind: 'parties' }
  /** `write` goes into the shared menu parameters before the page opens. */
  | { kind: 'page'; page: string; params: PageParams; write?: Partial<MenuParams> };

const MISSING_FOR_KIT = 'Para solicitar o kit é necessário que o seu responsável preencha a ficha médica.';
const MISSING_FOR_PARTIES =
  'Para a compra de festas e/ou opcionais é necessário que o seu responsável preencha a ficha médica.';

/** The server tells the texts of a destination apart by their icons alone. */
const CONTENT_BY_ICON: ReadonlyMap<string | undefined, number> = new Map([
  ['conteudoUm', 1],
  ['conteudoCinco', 2],
  ['conteudoQuatro', 3],
  ['conteudoTres', 4],
]);

/** Where a sub-entry leads. The first case that fits counts. */
export function subMenuStep(entry: MenuItem, state: SubMenuState): SubMenuStep {
  const { controller, icone } = entry;
  const { param, pageParams, fichaPreenchida, localizador, statusProposta } = state;

  if (entry.params?.['link']) return linkStep(entry, state);

  if (controller === 'PartyPackPurchasePage') {
    return fichaPreenchida
      ? { kind: 'page', page: 'PartyPackDescriptionPage', params: { params: entry.params } }
      : { kind: 'medicalRecord', message: MISSING_FOR_PARTIES };
  }

  const conteudoId = CONTENT_BY_ICON.get(icone);
  if (controller === 'ConteudoPage' && conteudoId) {
    return { kind: 'page', page: controller, params: { params: pageParams }, write: { conteudoId } };
  }

  if (!fichaPreenchida) {
    if (controller === 'GiftIntroPage') return { kind: 'medicalRecord', message: MISSING_FOR_KIT };
    if (controller === 'MyPartiesPage' || controller === 'IngressosListPage') {
      return { kind: 'medicalRecord', message: MISSING_FOR_PARTIES };
    }
  }

  if (controller === 'TripOfferPage' && localizador) return { kind: 'shopProposal', localizador };

  if (controller === 'NoProposalPage' && (statusProposta === 'CRÍTICA' || statusProposta === 'LISTA')) {
    return { kind: 'waitingList' };
  }

  if (controller === 'IngressosListPage') return { kind: 'parties' };

  const write = { propostaId: pageParams?.viagemId };
  if (controller === 'GiftIntroPageIgnoreFicha') {
    return { kind: 'page', page: 'GiftIntroPage', params: { params: pageParams }, write };
  }
  // The page may lead back here later, and then has to say whose list it was.
  return { kind: 'page', page: controller, params: { params: pageParams, param, pageParams }, write };
}

/** The entry names the menu parameter that holds its address. */
function linkStep({ controller, params }: MenuItem, { pageParams, platform }: SubMenuState): SubMenuStep {
  const address = webAddress(pageParams?.[String(params?.['link'])]);
  if (!address) return { kind: 'brokenLink' };
  const shared = controller === 'ContractLink' && params?.['share'] && platform === 'iOS';
  return { kind: shared ? 'shareSheet' : 'browser', address };
}
