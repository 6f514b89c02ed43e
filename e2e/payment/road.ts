import type { Locator, Page } from '@playwright/test';
import { alice, claudia } from '../../backend/features/trip-checkout/accounts.ts';
import { moneyText } from '../../backend/world/money.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import type { Order, Slip, State } from '../../backend/world/state.ts';
import { PORTO } from '../../backend/world/trips.ts';
import { reserveKit } from '../gift/steps.ts';
import { acceptTerms, buyButton, turnCover } from '../proposal/steps.ts';
import { tapEntry, typeExpiry } from '../support.ts';
import {
  Account,
  World,
  callSession,
  expect,
  frontModal,
  openAsResponsible,
  openPage,
  setSession,
  stackNames,
  tap,
} from '../support.ts';

export const CARD = '4111111111111111';

export const summaryOf = (page: Page): Locator => page.locator('page-purchase-summary');
export const cardPageOf = (page: Page): Locator => page.locator('page-payment-credit-card');

/** The pages above the home. */
export const expectAboveHome = (page: Page, ...names: string[]): Promise<void> =>
  expect.poll(async () => (await stackNames(page)).slice(1)).toEqual(names);

/** Reads a message and closes it. */
export async function dismiss(page: Page, text: string | RegExp): Promise<void> {
  const modal = page.locator('ion-modal', { hasText: text });
  await expect(modal).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(modal).toHaveCount(0);
}

/** From the home through an offer and its terms. */
export async function buyOffer(page: Page, entry = 'Proposta'): Promise<void> {
  await tapEntry(page, entry);
  const offer = await turnCover(page);
  await acceptTerms(offer);
  await buyButton(offer).click();
}

/** Payments in instalments cost more than cash here: no mix-up of the two prices stays hidden. */
async function tellPricesApart(page: Page): Promise<void> {
  await page.request.post('/backend/patch', { data: { trips: { [PORTO]: { surcharge: 8 } } } });
}

/** Signs in and goes past the offer's last question. */
export async function acceptOffer(page: Page, responsible: Account, passenger: Account): Promise<void> {
  await tellPricesApart(page);
  await openAsResponsible(page, responsible, passenger);
  await buyOffer(page);
  await tap(frontModal(page), 'Prosseguir');
}

/** Through the offer and the kit to the choice between cash and installments. */
export async function openCheckout(page: Page, responsible = claudia, passenger = alice): Promise<void> {
  await acceptOffer(page, responsible, passenger);
  await reserveKit(page);
}

/** As if the pages before had been passed: the purchase of the chosen passenger's trip, with these choices. */
export async function beginPurchase(page: Page, choice: object): Promise<void> {
  const { id: propostaId } = (await callSession(page, 'getProposal')) as { id: number };
  const { paxId } = (await callSession(page, 'getCustom', 'passenger')) as { paxId: number };
  const first = { paymentResp: 1, installments: 1, aliquota: 0, pgc: false };
  await setSession(page, { paymentOptions: { ...first, ...choice, propostaId, paxId } });
}

/** Opens a page of Alice's purchase as if the choice had been made. */
export async function openWithChoice(page: Page, name: string, choice: object, params?: object): Promise<void> {
  await tellPricesApart(page);
  await openAsResponsible(page, claudia, alice);
  await beginPurchase(page, choice);
  await openPage(page, name, params);
}

export async function pick(screen: Locator, name: RegExp): Promise<void> {
  await screen.getByRole('radio', { name }).check();
  await tap(screen, 'Continuar');
}

/** From the two prices to the guarantee's offer. */
export async function choose(page: Page, mode: 'À vista' | 'Parcelado', method: RegExp, plan?: RegExp): Promise<void> {
  await tap(page.locator('page-payment-method'), mode);
  await pick(page.locator('page-payment-method-options'), method);
  if (plan) await pick(page.locator('page-payment-installment'), plan);
}

export const declineGuarantee = (page: Page): Promise<void> => tap(page.locator('page-payment-pgc'), 'Não, obrigado');

export async function fillCard(card: Locator, number = CARD): Promise<void> {
  await card.getByLabel('Número do cartão').fill(number);
  await card.getByLabel('Nome impresso no cartão').fill('CLAUDIA MENEZES');
  await typeExpiry(card.getByLabel('Validade'), '12/2031');
  await card.getByLabel('CVV').fill('123');
}

export async function enterCoupon(page: Page, code: string): Promise<void> {
  if (!(await page.locator('page-cupom').count())) await tap(summaryOf(page), 'Inserir cupom?');
  await page.getByLabel('código do cupom').fill(code);
  await tap(frontModal(page), 'Validar');
}

/** Draws a line on the pad and confirms it. */
export async function sign(page: Page): Promise<void> {
  const pad = page.locator('page-resp-signature-sign');
  await pad.locator('canvas').hover({ position: { x: 40, y: 150 } });
  await page.mouse.down();
  await pad.locator('canvas').hover({ position: { x: 250, y: 100 } });
  await page.mouse.up();
  await tap(pad, 'Confirmar');
  await expect(pad).toHaveCount(0);
}

/** What the screen says is to be paid in all, and by which plan. */
export async function shownTotal(screen: Locator): Promise<string> {
  const total = screen.locator('order-total').locator('.total, .plan');
  await expect(total.first()).toBeVisible();
  return (await total.allInnerTexts()).join(' ').replace(/\s+/g, ' ');
}

type Placed = Order & { slips: Slip[] };

/** The passenger's orders as the services keep them, oldest first. */
export async function ordersOf(world: World, passenger: Account = alice): Promise<Placed[]> {
  const { orders, slips } = await world.records<State>();
  return Object.values(orders)
    .filter(({ placeId }) => placeId === placeIdOf(passenger))
    .map((order) => ({ ...order, slips: Object.values(slips).filter(({ orderId }) => orderId === order.id) }));
}

/** An order in the words of `shownTotal`. */
export function totalText({ total, slips }: Placed, label = ''): string {
  const plan = [
    label,
    moneyText(slips[0]?.amount ?? 0),
    `+ ${slips.length - 1}x de`,
    moneyText(slips.at(-1)?.amount ?? 0),
  ];
  return [`Total ${moneyText(total)}`, ...(slips.length > 1 ? plan : [])].filter(Boolean).join(' ');
}

/** What was in the envelopes that were posted. */
export async function postedOrders(world: World, passenger: Account = alice): Promise<unknown[]> {
  return (await world.requests(`/usuarios/${passenger.id}/pedido`, 'POST')).map(({ body }) => body?.['pedido']);
}

/** Keeps such requests waiting until the function that it gives is called. */
export async function holdBack(page: Page, address: RegExp): Promise<() => void> {
  let release!: () => void;
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(address, (route) => released.then(() => route.continue()));
  return release;
}
