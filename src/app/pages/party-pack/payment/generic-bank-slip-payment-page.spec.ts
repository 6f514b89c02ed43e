/*
 * Checks which page an order leads to, by clicking the real button and looking at what OrderEnding
 * is told. A slip ends on the success page even with an empty answer, whereas PIX needs its code
 * for that.
 */
import { TestBed } from '@angular/core/testing';
import { GenericPaymentData } from '../../../core/party-pack/party-purchase';
import { OrderEnding } from '../../../core/payment/order-ending';
import { PartyPaymentType } from '../payment-types';
import { GenericBankSlipPaymentPage } from './generic-bank-slip-payment-page';

const { PIX, SLIP } = PartyPaymentType;

it.each([
  [SLIP, {}, 'GenericBankSlipPaymentSuccess'],
  [PIX, { pedidoPIX: { pixCopiaECola: '000201' } }, 'GenericBankSlipPaymentSuccess'],
  [PIX, {}, 'PaymentSentPage'],
])('an order by %i that is answered %j ends with %s', async (id, answer, end) => {
  const finish = vi.fn(async () => true);
  TestBed.configureTestingModule({ providers: [{ provide: OrderEnding, useValue: { finish } }] });
  const page = TestBed.createComponent(GenericBankSlipPaymentPage);
  // The method answers with the row's own data, so no server is involved.
  const method = { id, installments: 1, selected: true, payMethod: async () => answer };
  const metadata = { parties: [], freepass: false };
  page.componentRef.setInput('data', { methods: [method], totalValue: 10, metadata } as unknown as GenericPaymentData);
  // The footer button is drawn only once the bill is there, so rendering must settle before the
  // click.
  await page.whenStable();
  (page.nativeElement as HTMLElement).querySelector<HTMLButtonElement>('footer button')!.click();
  // The click does not wait for the order to be placed, hence the polling.
  await vi.waitFor(() => expect(finish).toHaveBeenCalledWith(expect.objectContaining({ page: end })));
});
