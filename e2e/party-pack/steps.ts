import type { Locator, Page } from '@playwright/test';
import {
  doubleTap,
  expect,
  frontModal,
  frontPage,
  openPage,
  settled,
  tapEntry,
  typeExpiry,
  button,
} from '../support.ts';

export const PARTIES = '/usuarios/passeiosBaladas';
export const orderPath = ({ id }: { id: number }): string => `/usuarios/${id}/passeiosBaladas/pedido`;

/** Waits for the page with that element to be in front, with all it loads. */
export async function at(page: Page, element: string): Promise<Locator> {
  await expect(page.locator(element).last()).toBeVisible();
  await settled(page);
  return page.locator(element).last();
}

export async function expectTotal(screen: Locator, amount: string): Promise<void> {
  await expect(screen).toContainText(new RegExp(`Total:?\\s*R\\$\\s${amount}`));
}

/** Reads what the modal or alert in front says, and closes it. */
export async function told(page: Page, text: string): Promise<void> {
  await expect(frontModal(page)).toContainText(text);
  await frontModal(page)
    .getByRole('button', { name: /^(ok|fechar|tentar novamente)/i })
    .first()
    .click();
  await expect(frontModal(page)).toHaveCount(0);
}

export async function openRules(page: Page): Promise<Locator> {
  await tapEntry(page, 'Festas e Opcionais', 'Pacote de festas');
  await button(await at(page, 'page-party-pack-description'), 'Ok, entendi').click();
  return at(page, 'page-purchase-rules');
}

export async function acceptRules(rules: Locator): Promise<void> {
  for (const box of await rules.getByRole('checkbox').all()) await box.click();
  await button(rules, 'Continuar').click();
}

/** With no parties named, the free pass. Gives the page, before its button is tapped. */
export async function choose(page: Page, parties?: readonly string[]): Promise<Locator> {
  const choice = await at(page, 'page-party-pack-purchase');
  if (parties) await button(choice, 'FESTAS AVULSAS').click();
  for (const name of parties ?? []) await choice.getByRole('checkbox', { name }).check();
  return choice;
}

export async function confirmChoice(choice: Locator): Promise<void> {
  await choice.locator('footer').getByRole('button').click();
  await button(frontModal(choice.page()), 'Sim, é isso mesmo').click();
}

/** Ticks these extras on the step with that heading. */
export async function pickExtras(page: Page, heading: string, names: readonly string[] = []): Promise<Locator> {
  await expect(frontPage(page).getByRole('heading', { level: 1, name: heading })).toBeVisible();
  const step = frontPage(page);
  for (const name of names) await step.getByRole('group', { name }).getByRole('checkbox').click();
  await at(page, 'page-ingressos-list');
  return step;
}

/** The shortest way to a summary: a free pass where tours are the only extras. */
export async function igorsSummary(page: Page): Promise<Locator> {
  await openPage(page, 'PartyPackPurchasePage');
  await confirmChoice(await choose(page));
  await button(await pickExtras(page, 'Passeios'), 'Continuar').click();
  return at(page, 'page-party-pack-purchase-summary');
}

/** Whoever taps on before the sheet has come stays, lest he pay the old total. */
export async function applyCoupon(summary: Locator, code: string): Promise<void> {
  await doubleTap(button(summary, 'Inserir cupom?'), button(summary, 'Continuar'));
  const sheet = summary.page().locator('page-cupom');
  await sheet.getByRole('textbox').fill(code);
  await button(sheet, 'Validar').click();
  await expect(sheet).toHaveCount(0);
}

/** Gives the button that accepts it. */
export async function tickContract(page: Page): Promise<Locator> {
  const contract = await at(page, 'page-party-pack-contract');
  await contract.getByRole('checkbox').click();
  return button(contract, 'Continuar');
}

export async function pickOption(page: Page, element: string, name: string): Promise<Locator> {
  await page.locator(element).getByRole('radio', { name }).check();
  return at(page, element);
}

export async function fillCard(form: Locator, number = '4111111111111111'): Promise<void> {
  await form.getByPlaceholder('número do cartão').fill(number);
  await form.getByPlaceholder('nome do titular').fill('MAURO FIGUEIREDO');
  await typeExpiry(form.getByPlaceholder('validade'), '12/2039');
  await form.getByPlaceholder('CVV').fill('123');
}
