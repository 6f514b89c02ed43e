/*
 * Describes three requests of the kit as entries of one table, each with a way to reach the button
 * that sends it and a sign of success. An entry's `reach` stops short of that button, so the
 * request goes out only when the user of the table presses it.
 */
import * as kit from '../../backend/features/kit/accounts.ts';
import * as checkout from '../../backend/features/trip-checkout/accounts.ts';
import { Decisions, says, named, openEntry } from '../decision.ts';
import * as road from '../payment/road.ts';
import { frontPage, openHome } from '../support.ts';
import * as gift from './steps.ts';

export const decisions = {
  'kit: order': {
    request: ['POST', /delivery\/pedidos$/],
    async reach({ page }) {
      await openHome(page, kit.nina);
      await (await gift.openKitForm(page)).getByRole('radio', { name: 'M', exact: true }).check();
    },
    button: 'Finalizar pedido',
    // Two questions stand between the button and the request. The last button is returned
    // unpressed, so the caller decides how it is tapped.
    async confirm(page) {
      await named(page, 'Confirmar').click();
      await (await gift.tickAddress(page)).click();
      return named(page, 'Ok, pode mandar');
    },
    success: 'page-gift-order-status',
  },
  'record: who picks up': {
    request: ['POST', /retirada-passageiro$/],
    async reach({ page }) {
      await openEntry(page, [kit.otavio, kit.caio], 'Preparativos', 'Autorização de desembarque');
      await frontPage(page).getByLabel('Nome').fill('Jorge Prado');
    },
    button: 'Enviar',
    success: says('Autorização registrada'),
  },
  'kit: reservation': {
    request: ['POST', /reserva-produto$/],
    // Payment has to be entered by accepting the offer first, as the order form appears on that
    // road.
    async reach({ page }) {
      await road.acceptOffer(page, checkout.claudia, checkout.alice);
      await page.locator('page-gift-order').getByRole('radio', { name: 'M', exact: true }).check();
    },
    button: 'Continuar',
    success: 'page-payment-method',
    untold: true,
    goesOn: true,
    endsWith: 'back',
  },
} satisfies Decisions;
