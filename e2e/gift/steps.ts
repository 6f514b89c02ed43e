import type { Locator, Page } from '@playwright/test';
import { expect, tapEntry, button } from '../support.ts';

/** Passes the kit's form as a purchase shows it: the trip's, or the shop's. */
export async function reserveKit(page: Page, size = 'M'): Promise<void> {
  const form = page.locator('page-gift-order');
  await form.getByRole('radio', { name: size, exact: true }).check();
  await button(form, 'Continuar').click();
}

/** From the home, past the size table, to the form that orders the kit. */
export async function openKitForm(page: Page): Promise<Locator> {
  await tapEntry(page, 'Preparativos', 'Kit exclusivo');
  await button(page.locator('page-gift-intro'), 'Solicitar kit exclusivo').click();
  await button(page.locator('page-gift-images-slide-itens'), 'Continuar').click();
  return page.locator('page-gift-order');
}

/** From that form to the address step. */
export async function confirmSize(page: Page, size = 'M'): Promise<void> {
  const form = page.locator('page-gift-order');
  await form.getByRole('radio', { name: size, exact: true }).check();
  await button(form, 'Finalizar pedido').click();
  await button(page.locator('page-tamanho-produto'), 'Confirmar').click();
}

/** Ticks every line of the address and gives the button that leads on. */
export async function tickAddress(page: Page): Promise<Locator> {
  const address = page.locator('page-gift-confirm-address');
  await expect(address.getByRole('checkbox').first()).toBeVisible();
  for (const line of await address.getByRole('checkbox').all()) await line.click();
  return button(address, 'Continuar');
}
