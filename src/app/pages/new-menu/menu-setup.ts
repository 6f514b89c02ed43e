import { AppConstants, HomeMenus } from '../../core/app-constants';
import { MenuItem, MenuParams, MenuResponse } from '../../core/menu/menu-records';
import { isResponsible, isTeacher } from '../../core/session/profiles';
import { LoginResponse, SessionUser } from '../../core/session/session-records';
import { Texts } from '../../core/text/texts';

/** Entries below "my order" that a frozen responsible must find, or must not. */
const MyOrderSubMenuIds = { TICKETS: 10, PROPOSAL: 3 } as const;

/** What works without the server: the person's own QR code. */
export const OFFLINE_MENU: MenuResponse = {
  error: true,
  menuSuperior: [
    {
      id: 3,
      controller: 'Information',
      icone: 'pax',
      subMenu: [{ id: 1, controller: 'MyQrCodePage', descricao: 'QR Code do usuário', icone: 'qrCode' }],
    },
  ],
};

/** Who the home is for, and whom it is about. */
export interface HomeContext {
  user?: SessionUser;
  type?: typeof AppConstants.TYPE_PAX | typeof AppConstants.TYPE_RESP;
  pax?: { id?: number; nome?: string };
  /** Somebody else pays, or the person himself does. */
  hasResponsible: boolean;
  /** The payments are his to settle, so a frozen account leaves him the ways to do so. */
  pays: boolean;
}

export const NOBODY: HomeContext = { hasResponsible: false, pays: false };

/** The text of a key that was put together from the server's words, if there is one. */
export type TextLookup = (key: string) => string | undefined;

export function knownTexts(texts: Texts): TextLookup {
  return (key) => (texts.has(key) ? texts.of(key) : undefined);
}

export function contextOf({ usuario, passageiro, responsavel }: LoginResponse): HomeContext {
  if (isResponsible(usuario))
    return { user: usuario, type: AppConstants.TYPE_RESP, pax: passageiro, hasResponsible: true, pays: true };
  const hasResponsible = Boolean(responsavel);
  const pays = hasResponsible || isTeacher(usuario);
  return { user: usuario, type: AppConstants.TYPE_PAX, pax: usuario, hasResponsible, pays };
}

/** Gives the entries the titles that people read, and marks those that a frozen account has lost. */
export function setupMenu(menu: MenuResponse, home: HomeContext, text: TextLookup): MenuResponse {
  if (!menu.menuSuperior) return menu;
  const entries = menu.menuSuperior.map((entry) => withTitle(entry, menu.params ?? {}, home, text));
  const frozen = Boolean(menu.params?.congeladoStatus);
  return { ...menu, menuSuperior: frozen ? freeze(entries, home.pays) : entries };
}

function withTitle(entry: MenuItem, params: MenuParams, home: HomeContext, text: TextLookup): MenuItem {
  if (entry.id === HomeMenus.ADD_PAX) {
    return { ...entry, controller: 'MyPaxPage', showController: true, descricao: text('TEXT.menu.NewPax.title') };
  }
  return { ...entry, descricao: ownTitle(entry, params, home, text) ?? sectionTitle(entry, text) };
}

/** The title that names a person or a place; none while the name is missing. */
function ownTitle(
  { controller }: MenuItem,
  { artigo, preposicao, destinoNome }: MenuParams,
  { type, pax }: HomeContext,
  text: TextLookup,
): string | undefined {
  const forResponsible = type === AppConstants.TYPE_RESP;
  if (controller === 'Information' && forResponsible && pax?.nome) {
    return `${text('TEXT.menu.Informations')} de ${pax.nome}`;
  }
  if (controller !== 'Destiny') return undefined;
  const journey = text('TEXT.menu.Journey');
  if (forResponsible) return pax?.nome ? [journey, artigo, pax.nome].filter(Boolean).join(' ') : journey;
  return destinoNome ? [preposicao, destinoNome].filter(Boolean).join(' ') : journey;
}

/** The server's own title stands in where the app has none, or only one with gaps that nobody fills here. */
function sectionTitle({ controller, showController, descricao }: MenuItem, text: TextLookup): string | undefined {
  const title = text(`TEXT.menu.${controller}${showController ? '.title' : ''}`);
  return title && !title.includes('{{') ? title : descricao;
}

/** Whoever pays keeps the order, the passengers and, at the end of the home, the tickets to pay. */
function freeze(entries: MenuItem[], pays: boolean): MenuItem[] {
  if (!pays) return entries.map((entry) => ({ ...entry, freezed: entry.id !== HomeMenus.THE_TAVRIN }));
  const open: number[] = [HomeMenus.THE_TAVRIN, HomeMenus.MY_ORDER, HomeMenus.ADD_PAX];
  const tickets: MenuItem[] = [];
  const marked = entries.map((entry) => {
    const freezed = !open.includes(entry.id);
    if (entry.id !== HomeMenus.MY_ORDER || !entry.subMenu) return { ...entry, freezed };
    const ticket = entry.subMenu.find(({ id }) => id === MyOrderSubMenuIds.TICKETS);
    const proposal = entry.subMenu.find(({ id }) => id === MyOrderSubMenuIds.PROPOSAL);
    if (ticket) tickets.push({ ...ticket, showController: true });
    return { ...entry, freezed, subMenu: entry.subMenu.filter((each) => each !== ticket && each !== proposal) };
  });
  return [...marked, ...tickets];
}
