import type { Page } from '@playwright/test';

/** Passes the kit's form as a purchase shows it: the trip's, or the shop's. */
export async function reserveKit(page: Page, size = 'M'): Promise<void> {
  const form = page.locator('page-gift-order');
  await form.getByRole('radio', { name: size, exact: true }).check();
  await form.getByRole('button', { name: 'Continuar' }).click();
}
