import type { Page } from '@playwright/test';
import { openApp, button } from '../support.ts';

/** From the start page to the first step. */
export async function begin(page: Page, celular: string, profile: string): Promise<void> {
  await openApp(page);
  await page.getByLabel('Número de celular').fill(celular);
  await button(page, 'Buscar usuário').click();
  await button(page, profile).click();
  await button(page, 'Cadastrar').click();
}

/** Enter leads from field to field and sends the step from the last one. */
export async function fillStep(page: Page, firstField: string, ...values: string[]): Promise<void> {
  await page.getByLabel(firstField, { exact: true }).click();
  for (const value of values) {
    await page.keyboard.type(value);
    await page.keyboard.press('Enter');
  }
}

export async function acceptTerms(page: Page): Promise<void> {
  await page.getByRole('checkbox', { name: 'li e concordo com os' }).click();
}

export async function typeCode(page: Page, code: string): Promise<void> {
  await page.getByLabel('Dígito 1 de 4').last().click();
  await page.keyboard.type(code);
}
