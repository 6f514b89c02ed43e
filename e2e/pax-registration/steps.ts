/*
 * Provides the moves that the registration tests are built from. `at` finds a page and waits for
 * it, and `submit` and `choose` rest on it before they press the button that leads on. Modals are
 * answered through `answer`, and `bodies` reads back what the app sent.
 */
import type { Locator, Page } from '@playwright/test';
import { World, expect, frontModal, settled, tapEntry } from '../support.ts';

export const FREE_CPF = '123.456.789-09';
export const ADDRESS = {
  cep: '13010041',
  logradouro: 'Rua Barão de Jaguara',
  numero: '25',
  complemento: 'Fundos',
  bairro: 'Centro',
  cidade: 'Campinas',
  estado: 'SP',
};

/** The page, once it has come to rest. */
export async function at(page: Page, name: string): Promise<Locator> {
  const shown = page.locator(`page-${name}`);
  await expect(shown).toBeVisible();
  await settled(page);
  return shown;
}

export const goOn = (step: Locator): Promise<void> => step.getByRole('button', { name: 'Continuar' }).click();

/**
 * `exact` is needed because Playwright otherwise matches a name as a case-insensitive substring,
 * so a short answer could hit a longer label.
 */
export const answer = (page: Page, name: string): Promise<void> =>
  frontModal(page).getByRole('button', { name, exact: true }).click();

/** From the home through the class's offer to its buy button. */
export async function wantToGo(page: Page): Promise<void> {
  await tapEntry(page, 'Proposta');
  const offer = await at(page, 'trip-offer');
  await goOn(offer.locator('section').first());
  await settled(page);
  // `all()` does not wait for elements to appear, which is why the page has to settle first;
  // otherwise the loop could run over an empty list.
  for (const box of await offer.getByRole('checkbox').all()) await box.check();
  await goOn(offer.locator('footer'));
}

/** Fills fields by their names, and goes on. */
export async function submit(page: Page, name: string, values: Record<string, string> = {}): Promise<Locator> {
  const step = await at(page, name);
  // Fields that are not named in `values` keep their content, so a call without values confirms
  // the page as it stands.
  for (const [field, value] of Object.entries(values)) await step.locator(`input[name=${field}]`).fill(value);
  await goOn(step);
  return step;
}

export async function choose(page: Page, name: string, option: string): Promise<void> {
  const step = await at(page, name);
  await step.getByRole('radio', { name: option }).check();
  await goOn(step);
}

/** The postal code comes last: its lookup must leave number and complement alone. */
export async function giveStreet(page: Page): Promise<void> {
  const step = await at(page, 'pax-specific-address');
  await step.getByLabel('Número').fill(ADDRESS.numero);
  await step.getByLabel('Complemento').fill(ADDRESS.complemento);
  await step.getByLabel('CEP').fill(ADDRESS.cep);
  // Waits for the lookup to fill in the street; going on earlier would submit the page without it.
  await expect(step.getByLabel('Rua, avenida')).toHaveValue(ADDRESS.logradouro);
  await submit(page, 'pax-specific-address');
}

export async function giveAnotherNumber(page: Page, celular: string): Promise<void> {
  await frontModal(page).getByLabel('Novo número de celular').fill(celular);
  await answer(page, 'Alterar número');
}

export async function bodies(world: World, path: string, method: string): Promise<unknown[]> {
  return (await world.requests(path, method)).map(({ body }) => body);
}

export async function expectStep(home: Locator, step: number): Promise<void> {
  await expect(home.getByRole('img', { name: `Etapa ${step} de 4` })).toBeVisible();
}
