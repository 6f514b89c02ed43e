/*
 * Works the trip offer and the dialogs that come over it. The cover has to be turned first, and
 * the locator this gives back is what the terms and the buy button are then looked up in. The
 * remaining helpers start from the page as a whole and act on the page, message or question that
 * is in front.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, frontModal, settled, stackNames } from '../support.ts';

/** From the offer's cover to the offer itself. */
export async function turnCover(page: Page): Promise<Locator> {
  const offer = page.locator('page-trip-offer');
  await offer.locator('.cover').getByRole('button', { name: 'Continuar' }).click();
  // The click returns before the offer has come, so its place on the screen is what is waited for.
  await expect(offer.locator('.offer')).toBeInViewport({ ratio: 0.99 });
  await settled(page);
  return offer;
}

/**
 * The cover has a "Continuar" too; looking in the footer keeps the two apart.
 */
export const buyButton = (offer: Locator): Locator =>
  offer.locator('footer').getByRole('button', { name: 'Continuar' });

export async function acceptTerms(offer: Locator): Promise<void> {
  // all() does not wait: it takes the boxes that are there at this moment, so the offer must be
  // shown already.
  for (const box of await offer.getByRole('checkbox').all()) await box.check();
}

export async function expectInFront(page: Page, name: string): Promise<void> {
  await expect.poll(async () => (await stackNames(page)).at(-1)).toBe(name);
  await settled(page);
}

/** Reads the message or the question in front, and answers it. */
export async function answer(page: Page, text: string, button: string | RegExp = /^ok$/i): Promise<void> {
  const modal = page.locator('ion-modal, ion-alert').filter({ hasText: text });
  await modal.getByRole('button', { name: button }).click();
  await expect(modal).toHaveCount(0);
}

export async function openMessage(page: Page, text: string): Promise<void> {
  await page.getByRole('navigation').getByRole('button').last().click();
  await page.getByRole('button', { name: text }).click();
}

export async function expectErrorModal(page: Page): Promise<void> {
  await expect(frontModal(page).locator('page-request-erro')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-modal')).toHaveCount(0);
}
