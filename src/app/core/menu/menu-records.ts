/** `status` of a passenger who waits for a place on the trip. */
export const WAITING_LIST = 7;

/** The home, as the server composes it for one person and one trip. */
export interface MenuResponse {
  /** The step of the person's journey, see `UserSteps`. */
  id?: number;
  propostaId?: number;
  /** How far the trip has come, 1 to 4. */
  etapa?: number;
  /** "Step1" to "Step5". */
  controller?: string;
  textDias?: unknown;
  /** Set when the server refuses the menu, and true in the menu of a start without the server. */
  error?: { message?: string } | true;
  menuSuperior?: MenuItem[];
  params?: MenuParams;
  fichaPreenchida?: boolean;
  localizador?: string;
  modalNovoVencimentoBoleto?: unknown;
}

export interface MenuItem {
  id: number;
  /** A page name, or the key of a section. */
  controller: string;
  descricao?: string;
  icone?: string;
  /** A tap opens the page `controller` itself, not the list of sub-entries. */
  showController?: boolean;
  subMenu?: MenuItem[];
  params?: Record<string, unknown>;
  /** The account is frozen and this entry with it. */
  freezed?: boolean;
}

/** The trip's ids and states; most pages that the menu opens are given them. */
export interface MenuParams {
  viagemId?: number;
  propostaId?: number;
  paxId?: number;
  checkinId?: number;
  /** `WAITING_LIST`, or a place on the trip. */
  status?: number;
  statusProposta?: string;
  /** Status id of the trip's order. */
  statusPedido?: number;
  /** Set while payments are overdue. */
  congeladoStatus?: unknown;
  artigo?: string;
  preposicao?: string;
  destinoNome?: string;
  dias?: number | string;
  /** Leads the class's commission. */
  lider?: boolean;
  isModalNonoAno?: boolean;
  cupomDisney?: CouponMessage;
  modalPromocao?: { hobilitado?: boolean; diasPromocao?: number };
  uploadDocs?: { docs?: UploadBlock; ficha?: UploadBlock };
  pedido?: { codigoPix?: string; tipoPedido?: number; statusId?: number }[];
  reuniao?: boolean;
  informacoesReuniao?: MeetingInfo;
  /** The passenger has no travel group yet. */
  idTransf?: unknown;
  /** The responsible has no password of his own choice yet. */
  cadastrarSenha?: boolean;
  upgradeProposta?: { propostaId?: number };
  etapaBalada?: unknown;
  isNonoAno?: unknown;
  [other: string]: unknown;
}

/** The shortcut to missing papers shows when both are set. */
interface UploadBlock {
  uploadRealizado?: boolean;
  apareceBloco?: boolean;
}

/** The next meeting with the families. */
export interface MeetingInfo {
  dias?: number | string;
  /** The person's data have to be confirmed before the meeting. */
  atualizar?: boolean;
  /** The participant's code for the check-in. */
  codigoQr?: number | string;
  /** Date and place, worded by the server. */
  data?: string;
  local?: string;
  agendaId?: number;
  participanteId?: number;
  /** `it_status` is 1 while it can be entered. */
  reuniaoVirtural?: { it_status?: number | string; vc_url_digital?: string | null } | null;
}

/** What the device keeps of the meeting, for when there is no network. */
export type SavedMeeting = Pick<MenuParams, 'reuniao' | 'informacoesReuniao'> & {
  /** When it was kept, "YYYY-MM-DD": its days are counted from there. */
  dia?: string;
};

/** Shown at the end of a purchase. */
export interface CouponMessage {
  tituloModal?: string;
  conteudoModal?: string;
  cupom?: string;
}

/** What the home copies from its menu into the session. */
export interface MenuSessionKeys {
  listaEspera: boolean;
  fichaPreenchida: boolean;
  statusProposta: string;
  /** The trip of a request for the waiting list: its id, or the text that was typed for it. */
  propostaListaEspera: number | string;
  openModalCupomDisney: boolean;
  modalCupomDisney: CouponMessage;
  modalNovoVencimentoBoleto: unknown;
  localizador: string;
  /** Set while payments are overdue. */
  freeze: unknown;
}
