import { AppConstants } from '../../core/app-constants';
import { OrderStatus } from '../../core/ids';
import { MeetingInfo, MenuParams, MenuResponse, SavedMeeting, WAITING_LIST } from '../../core/menu/menu-records';
import { paymentMethod } from '../../core/payment/payment-methods';
import { isTeacher } from '../../core/session/profiles';
import { Utils } from '../../core/text/utils';
import { HomeContext, TextLookup } from './menu-setup';

export interface HomeState {
  menu?: MenuResponse;
  home: HomeContext;
  /** The last load gave no menu; the one of an earlier load may still show. */
  failed: boolean;
  /** Status of the trip's order, where there is one. */
  order?: { text: string };
}

/** What stands above the entries of the home. */
export interface HomeBlocks {
  welcome: boolean;
  steps: boolean;
  /** The heading over the status: the passenger's by name, or one's own. */
  heading?: string;
  waitingList: boolean;
  /** The one line that says how the trip stands, or what to do next. */
  status?: string;
  /** Days to travel. */
  countdown?: number | string;
  pixCode?: string;
  travelGroup: boolean;
  documents: boolean;
  medicalRecord: boolean;
}

export function homeBlocks({ menu, home, failed, order }: HomeState, text: TextLookup): HomeBlocks {
  const params = menu?.params ?? {};
  const forResponsible = home.type === AppConstants.TYPE_RESP;
  const steps = Boolean(menu && !menu.error && (!forResponsible || home.pax?.id));
  const travelsSoon = menu?.controller === 'Step5';
  const countsDays = travelsSoon && !forResponsible;
  // While a student waits for the payment, the step says more than the order does. A teacher's order is his own.
  const stepSaysMore = menu?.etapa === 4 && !forResponsible && (countsDays || !isTeacher(home.user));
  const shownOrder = stepSaysMore ? undefined : order;
  const { docs, ficha } = params.congeladoStatus ? {} : (params.uploadDocs ?? {});

  const ownStatus = !home.hasResponsible && !countsDays;
  let heading: string | undefined;
  if (menu?.params && params.status !== WAITING_LIST && !failed) {
    if (forResponsible && steps) {
      const name = home.pax?.nome;
      heading = [text('TEXT.menu.statusResp'), name && params.artigo, name].filter(Boolean).join(' ');
    } else if (ownStatus) heading = text('TEXT.menu.status');
  }
  let status: string | undefined;
  if (shownOrder) status = text(shownOrder.text) ?? shownOrder.text;
  else if (!countsDays && steps && !failed) {
    // A teacher waits for nobody: the payment is his own next step.
    const reader = menu?.controller === 'Step3' && isTeacher(home.user) ? AppConstants.TYPE_RESP : home.type;
    status = text(`TEXT.menu.${menu?.controller}.title.${reader}`);
  }

  return {
    welcome: menu !== undefined && !travelsSoon && !steps && forResponsible && !failed,
    steps,
    heading,
    waitingList: params.status === WAITING_LIST,
    status,
    countdown: countsDays && !failed && menu.textDias ? params.dias : undefined,
    pixCode: openPixCode(params),
    travelGroup: Boolean(params.idTransf),
    documents: Boolean(docs?.uploadRealizado && docs.apareceBloco),
    medicalRecord: Boolean(ficha?.uploadRealizado && ficha.apareceBloco),
  };
}

function openPixCode({ pedido }: MenuParams): string | undefined {
  const [order] = pedido ?? [];
  const open = paymentMethod(order?.tipoPedido).paidBy === 'pix' && order?.statusId === OrderStatus.PENDING;
  return open ? order.codigoPix : undefined;
}

/** The meeting as the device kept it, with the days that are left today; without them where the count can't be known. */
export function keptMeeting({ informacoesReuniao, dia }: SavedMeeting): MeetingInfo | undefined {
  const left = Number(informacoesReuniao?.dias ?? NaN) + Utils.calcDays(dia ?? '', 'YYYY-MM-DD');
  return informacoesReuniao && { ...informacoesReuniao, dias: left >= 0 ? left : undefined };
}
