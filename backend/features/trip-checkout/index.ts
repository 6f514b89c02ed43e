/*
 * Puts the checkout together as one feature: an extra trip, the families that play each case,
 * their notifications, a menu entry, hints and the routes. The families start at different steps
 * and with different orders, so each meets another outcome of the same order code. Seeding only
 * adds notifications to the state it is given.
 */
import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';
import { day } from '../../world/days.ts';
import { family } from '../../world/families.ts';
import { OrderStatus } from '../../world/orders.ts';
import { TEACHER } from '../../world/state.ts';
import { add } from '../../world/table.ts';
import { trip } from '../../world/trips.ts';
import { DECLINED_CARD, alice, bruno, caio, claudia, denise, elisa, fabio, gilberto, sergio } from './accounts.ts';
import { routes } from './routes.ts';

/**
 * Ties the trip below to the family that is to be refused: both must use the same id.
 */
const RUN_OUT = 4001;
const READY_TO_PAY = { step: 3, responsibleStep: 8 } as const;

/** The pages that only a message can name. */
const MESSAGES = {
  RespTermsDocumentPage: 'Leia o termo de responsabilidade da viagem de Alice.',
  RespSignaturePage: 'Já escolheu como pagar? Assine o contrato pelo app.',
  GenerateTicketPage: 'Veja um exemplo de pagamento em boleto.',
  AgencySelectionPage: 'Temos uma loja perto de você.',
  AgencyLocationPage: 'Prefere pagar em outra cidade? Procure uma loja.',
};

/** Prices, ways of paying and the order of a trip. */
export const tripCheckout: Feature = {
  // The last day of this proposal lies three days back, the case that takeOrder answers with
  // SPC001.
  trips: () => [trip(RUN_OUT, { turma: '3º D', validUntil: day(-3) })],
  families: [
    family(alice, { ...READY_TO_PAY, responsible: claudia }),
    family(bruno, { step: 4, responsible: sergio, order: { means: 'voucher', instalments: 1 } }),
    family(caio, { ...READY_TO_PAY, responsible: denise, viagemId: RUN_OUT }),
    family(elisa, { ...READY_TO_PAY, responsible: fabio, listaEspera: true }),
    family(gilberto, { step: 3 }),
  ],
  seed(state) {
    // Ids and days follow the order of the entries: the first gets 4001 and today, the fifth 4005
    // and four days ago. The key of an entry becomes acao. A tenth entry would take 4010, the id
    // used just below.
    Object.entries(MESSAGES).forEach(([acao, mensagem], index) =>
      add(state.notifications, { id: 4001 + index, usuarioId: claudia.id, mensagem, data: day(-index), acao }),
    );
    add(state.notifications, {
      id: 4010,
      usuarioId: fabio.id,
      mensagem: 'Elisa está na lista de espera: você já pode escolher como pagar.',
      data: day(),
      acao: 'PaymentMethodPage',
    });
  },
  // The voucher shows only while the order has the status AGENCY, and only to the responsible or
  // to a teacher, who buys for himself. In other cases the list holds false in place of the page.
  entries: ({ order, forResponsible, user }) => [
    order?.statusId === OrderStatus.AGENCY &&
      (forResponsible || user.tipo === TEACHER) &&
      page(4001, 'PaymentServiceVoucherPage', 'Voucher de atendimento', 'qrCode'),
  ],
  hints: [
    'Trip coupons: TURMA10 (10 %), BOLSA100 (free), CONVIDADO (a guest, free), CONVIDADO50 (a guest, half),',
    'SEMENTRADA (no down payment, for slips in instalments).',
    `Card 4111 1111 1111 1111 is charged, ${DECLINED_CARD.replace(/\B(?=(\d{4})+$)/g, ' ')} is declined.`,
  ],
  routes,
};
