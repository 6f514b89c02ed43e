/*
 * Gives the shop's tests their common moves, from a single tap to the whole way from the home to
 * the summary. The longer ones are chains of the shorter: they expect the page they start from in
 * front and leave the next one there. Those that hand back a locator have waited for its page
 * first, so that callers can go on at once.
 */
import type { Locator, Page } from '@playwright/test';
import { manuela, roberto } from '../../backend/features/shop/accounts.ts';
import {
  type World,
  doubleTap,
  expect,
  frontModal,
  openAsResponsible,
  settled,
  tapEntry,
  typeExpiry,
  button,
} from '../support.ts';

/**
 * Orders are filed under the passenger, also when the responsible places them.
 */
export const ORDER = `/usuarios/${manuela.id}/pedido-ecommerce`;
/**
 * Can be fixed because every test starts in a fresh world.
 */
export const CART = 600_001;

/** The page with this element name that was opened last. */
export const shopPage = (page: Page, name: string): Locator => page.locator(`page-${name}`).last();

/** Taps a button of such a page, once it is the one in front. */
export async function tapIn(page: Page, pageName: string, name: string): Promise<void> {
  await button(page.locator(`page-${pageName}:visible`).last(), name).click();
}

/** Answers the alert or the sheet that says this. */
export async function answer(page: Page, text: string | RegExp, name = 'Ok'): Promise<void> {
  const modal = page.locator('ion-alert, ion-modal').filter({ hasText: text });
  await button(modal, name).click();
  // Waits until it has gone, or the next tap could meet it and the next question could be mistaken
  // for it.
  await expect(modal).toHaveCount(0);
}

export async function sentOrders(world: World): Promise<Record<string, unknown>[]> {
  return (await world.requests(ORDER)).map(({ body }) => body?.['pedido'] as Record<string, unknown>);
}

/** The product of this name, past its cover if it has one. */
export async function product(page: Page, name: string): Promise<Locator> {
  const shown = page.locator('page-ecommerce-produto').filter({ has: page.locator('h1', { hasText: name }) });
  await expect(shown).toBeVisible();
  await settled(page);
  // A cover that was passed stays in the page as inert. count() does not wait, hence the settling
  // before it: a cover that came later would be missed.
  const cover = shown.locator('banner-component:not([inert])');
  if (await cover.count()) await button(cover, 'Continuar').click();
  await expect(cover).toHaveCount(0);
  return shown;
}

export async function decide(page: Page, name: string, choice = 'Eu quero'): Promise<void> {
  await button(await product(page, name), choice).click();
}

/** From the home to the trip's page. */
export async function openProposal(page: Page): Promise<Locator> {
  await tapEntry(page, 'Proposta', 'Proposta');
  return product(page, 'Porto Seguro');
}

export async function acceptTerms(proposal: Locator): Promise<void> {
  // all() takes the boxes that are there now without waiting, so the page must have loaded. Each
  // click toggles, so the boxes have to be empty at the start.
  for (const box of await proposal.getByRole('checkbox').all()) await box.click();
  await button(proposal, 'Eu quero').click();
}

/** From the home until the trip is in the cart. */
export async function beginPurchase(page: Page): Promise<void> {
  await acceptTerms(await openProposal(page));
  await answer(page, 'Confirmação de Grupo', 'Prosseguir');
}

export async function declineAll(page: Page): Promise<void> {
  // Follows the order in which the shop offers them, so none may have been decided before.
  for (const name of ['Plano de Garantia', 'Kit Exclusivo', 'Passeio de Escuna']) {
    await decide(page, name, 'Não, obrigado');
  }
}

export async function choose(page: Page, pageName: string, ...options: string[]): Promise<void> {
  const groups = page.locator(`page-${pageName}:visible`).last().getByRole('radiogroup');
  // The first option goes to the first group, the second to the next. Groups beyond the options
  // given stay as they are, which tests use to leave one open.
  for (const [index, name] of options.entries()) await groups.nth(index).getByRole('radio', { name }).check();
  await tapIn(page, pageName, 'Continuar');
}

export async function choosePlan(page: Page, kind: 'À vista' | 'Parcelado', plan: string): Promise<void> {
  await tapIn(page, 'metodos-pagamento', kind);
  await choose(page, 'planos-pagamento', plan);
}

export async function toSummary(page: Page): Promise<Locator> {
  await tapIn(page, 'preview-pagamentos', 'Continuar');
  // During the change both pages are in the document; this waits until the preview has gone and
  // one summary is left.
  await expect(page.locator('page-preview-pagamentos')).toHaveCount(0);
  await expect(page.locator('page-resumo-compra')).toHaveCount(1);
  await settled(page);
  return shopPage(page, 'resumo-compra');
}

/** Roberto's summary with the trip alone, paid by PIX. */
export async function openSummary(page: Page): Promise<Locator> {
  await openAsResponsible(page, roberto, manuela);
  return summaryFromHome(page);
}

/**
 * Begins at the home, so that a test can sign in or prepare its world in its own way first.
 */
export async function summaryFromHome(page: Page): Promise<Locator> {
  await beginPurchase(page);
  await declineAll(page);
  await choosePlan(page, 'À vista', 'PIX com');
  return toSummary(page);
}

/** Whoever taps on before the sheet has come orders nothing. */
export async function applyCoupon(page: Page, code: string): Promise<void> {
  const summary = shopPage(page, 'resumo-compra');
  // The second tap goes to the button in the footer, the one that would order.
  await doubleTap(button(summary, 'Inserir cupom?'), summary.locator('.page-footer > .button'));
  await frontModal(page).getByRole('textbox').fill(code);
  await button(frontModal(page), 'Validar').click();
}

export async function removeItem(page: Page, name: string): Promise<void> {
  await shopPage(page, 'resumo-compra').getByRole('button', { name }).click();
  // The sheet's text and its button read the same, hence the name twice.
  await answer(page, 'Remover do carrinho', 'Remover do carrinho');
}

export async function fillCard(card: Locator, number: string): Promise<void> {
  await card.getByLabel('Número do cartão').fill(number);
  await card.getByLabel('Nome impresso').fill('ROBERTO VIEIRA');
  // Typed key by key, unlike the other fields, which are filled at once.
  await typeExpiry(card.getByLabel('Validade'), '12/2039');
  await card.getByLabel('CVV').fill('123');
}
