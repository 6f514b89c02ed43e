/*
 * Lists the purchase's decisive taps as data: the request that a tap sends, the way to the page,
 * the button, any confirmation and the element that proves success. The ways there reuse the
 * helpers of `road.ts` and stop just before the button, so whoever runs an entry controls the
 * request itself. One tap on the signature page has two entries because it sends two requests, the
 * upload and then the order.
 */
import * as checkout from '../../backend/features/trip-checkout/accounts.ts';
import { orderIdOf } from '../../backend/world/families.ts';
import { pricesOf } from '../../backend/world/prices.ts';
import { PORTO, trip } from '../../backend/world/trips.ts';
import { Decision, Decisions, UPLOAD, asks, openEntry } from '../decision.ts';
import type { Stage } from '../sample.ts';
import * as road from './road.ts';
import { tap } from '../support.ts';

const PRICES = pricesOf(trip(PORTO));
/**
 * The end anchor keeps lists and cancellations out: `usuarios/12/pedido` matches,
 * `usuarios/12/pedidos` does not.
 */
const TRIP_ORDER: Decision['request'] = ['POST', /usuarios\/\d+\/pedido$/];

/**
 * Returns with the pad closed and the signature in place, but nothing sent yet.
 */
async function signContract({ page }: Stage): Promise<void> {
  await road.openWithChoice(page, 'RespSignaturePage', { paymentMethodId: 7 }, { proposalCheckout: PRICES });
  await tap(page.locator('page-resp-signature'), 'Clique aqui para assinar');
  await road.sign(page);
}

export const decisions = {
  'trip: order by slip': {
    request: TRIP_ORDER,
    reach: ({ page }) => road.openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 7 }),
    button: 'Continuar',
    success: 'page-subscription-completed',
  },
  'trip: order by card': {
    request: TRIP_ORDER,
    async reach({ page }) {
      await road.openWithChoice(page, 'PaymentCreditCardPage', { paymentMethodId: 1 }, { checkout: PRICES });
      await road.fillCard(road.cardPageOf(page));
    },
    button: 'Continuar',
    success: 'page-payment-sent',
  },
  'trip: signature': { request: UPLOAD, reach: signContract, button: 'Enviar', success: 'page-subscription-completed' },
  'trip: order after signing': {
    request: TRIP_ORDER,
    reach: signContract,
    button: 'Enviar',
    success: 'page-subscription-completed',
  },
  'trip: voucher given up': {
    request: ['PUT', /pedidos\/\d+\/cancelar$/],
    reach: ({ page }) => openEntry(page, [checkout.sergio, checkout.bruno], 'Voucher de atendimento'),
    button: 'Cancelar voucher',
    confirm: asks('Pagar pelo app'),
    success: 'page-payment-responsible',
  },
  'trip: voucher made anew': {
    request: [['PUT', 'POST'], /(pedidos\/\d+\/cancelar|usuarios\/\d+\/pedido)$/],
    parts: 2,
    // The old and the new voucher share one page element, so success also demands a QR code and
    // the absence of the old order's number.
    reach: ({ page }) => openEntry(page, [checkout.sergio, checkout.bruno], 'Voucher de atendimento'),
    button: 'Cancelar voucher',
    confirm: asks('Gerar novo voucher'),
    success: `page-payment-service-voucher:has(qr-code):not(:has-text("${orderIdOf(checkout.bruno)}"))`,
  },
} satisfies Decisions;
