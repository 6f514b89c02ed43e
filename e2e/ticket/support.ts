import { Locator, Page } from '@playwright/test';
import { expect, frontModal, settled, tapEntry, button } from '../support.ts';

/** Keeps the addresses that the app hands to the system from now on, and gives the way to read them. */
export async function watchOpened(page: Page): Promise<() => Promise<string[]>> {
  await page.evaluate('window.opened = []; window.open = (address) => void opened.push(address)');
  return () => page.evaluate<string[]>('opened');
}

/** Closes the only modal by one of its buttons, once it says this. */
export async function closeModal(page: Page, text: string, name = 'Ok'): Promise<void> {
  await expect(frontModal(page)).toContainText(text);
  await button(frontModal(page), name).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
}

export async function closeErrorModal(page: Page): Promise<void> {
  await expect(page.locator('page-request-erro')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-modal')).toHaveCount(0);
}

/** The home of a frozen account shows the slips itself. */
export async function openSlips(page: Page, { frozen = false } = {}): Promise<Locator> {
  await (frozen ? tapEntry(page, 'Boletos') : tapEntry(page, 'Meu pedido', 'Boletos'));
  await expect(page.locator('list-ticket')).toBeVisible();
  await settled(page);
  return page.locator('page-my-ticket-list');
}
