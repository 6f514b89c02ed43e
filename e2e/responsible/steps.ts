/*
 * Small steps shared by these tests and the room list's. Those that change the page end in
 * arriveAt, so the caller may act on the new page at once.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, frontModal, frontPage, settled, stackNames, button } from '../support.ts';

/**
 * Looks only in the page in front, as pages beneath it may carry the same labels. The exact match
 * keeps a short label such as RG from finding a longer one.
 */
export const field = (page: Page, label: string): Locator => frontPage(page).getByLabel(label, { exact: true });

export async function fill(page: Page, values: Record<string, string>): Promise<void> {
  for (const [label, value] of Object.entries(values)) await field(page, label).fill(value);
}

export async function expectFields(page: Page, values: Record<string, string>): Promise<void> {
  for (const [label, value] of Object.entries(values)) await expect(field(page, label)).toHaveValue(value);
}

/** Waits until the page of that name is in front and has loaded. */
export async function arriveAt(page: Page, name: string): Promise<void> {
  // Polled because the stack changes some time after the tap. Only the topmost page counts.
  await expect.poll(async () => (await stackNames(page)).at(-1)).toBe(name);
  await settled(page);
}

export async function tapTo(page: Page, name: string, next: string): Promise<void> {
  await button(page, name).click();
  await arriveAt(page, next);
}

export async function openNotification(page: Page, text: string, next: string): Promise<void> {
  await page.getByRole('button', { name: 'Notificações' }).click();
  await page.locator('page-notification').getByRole('button', { name: text }).click();
  await arriveAt(page, next);
}

/** Reads the message in front and closes it. */
export async function dismiss(page: Page, text: string): Promise<void> {
  await expect(frontModal(page)).toContainText(text);
  await page.keyboard.press('Escape');
  // Waits for the message to be gone, since one still closing could catch the next tap.
  await expect(page.locator('ion-modal, ion-alert')).toHaveCount(0);
}

/**
 * Gives null for a key that is not there. The entry has to be JSON, or the parsing throws.
 */
export const onDevice = (page: Page, key: string): Promise<unknown> =>
  page.evaluate((key) => JSON.parse(localStorage.getItem(key) ?? 'null') as unknown, key);
