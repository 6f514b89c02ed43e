import type { Locator, Page } from '@playwright/test';
import { arriveAt } from './responsible/steps.ts';
import type { Stage } from './sample.ts';
import {
  Account,
  choosePhoto,
  expect,
  frontModal,
  frontPage,
  openAsResponsible,
  openHome,
  openPage,
  settled,
  tapEntry,
} from './support.ts';

/** A tap that orders, pays, cancels, refunds, uploads or sends a record. */
export interface Decision {
  /** The request that must not go twice: its method, and the end of its path. */
  request: [method: string | string[], path: RegExp];
  /** How many of them one decision is, where it is several files or steps. */
  parts?: number;
  /** From the app's start, with everything filled in, to the screen that has the button. */
  reach(stage: Stage): Promise<unknown>;
  /** The button's name on that screen. */
  button: string | RegExp;
  /** Goes through the questions that the button asks, up to the button that sends. */
  confirm?(page: Page): Promise<Locator>;
  /** A selector of what only a success shows. */
  success: string;
  /** The server may say no more than `true`. */
  plainYes?: true;
  /** A failure leaves the screen as it was and says nothing. */
  untold?: true;
  /** A failure is meant to hold nobody up: the next page opens all the same, and claims nothing of this request. */
  goesOn?: true;
  /** What is meant to close this screen. The feature's own journey goes that way, and the table leaves it out. */
  endsWith?: 'back' | 'a refusal';
}

/** What `e2e/<family>/decisions.ts` gives to the table. */
export type Decisions = Record<string, Decision>;

export const UPLOAD: Decision['request'] = ['POST', /pax\/\d+\/documentos$/];
export const NEW_PASSWORD = 'mar azul 27';

export const says = (text: string): string => `:text("${text}")`;
export const named = (page: Page, name: string): Locator => page.getByRole('button', { name, exact: true });
export const asks = (name: string) => async (page: Page) => named(page, name);

export async function openAs(
  page: Page,
  [person, child]: [Account, Account?],
  name: string,
  params?: object,
): Promise<void> {
  await (child ? openAsResponsible(page, person, child) : openHome(page, person));
  await openPage(page, name, params);
  await arriveAt(page, name);
}

export async function openEntry(
  page: Page,
  [person, child]: [Account, Account?],
  entry: string,
  sub?: string,
): Promise<void> {
  await (child ? openAsResponsible(page, person, child) : openHome(page, person));
  await tapEntry(page, entry, sub);
  await expect(page.locator(sub ? 'page-new-sub-menu' : 'page-new-menu')).toBeHidden();
  await settled(page);
}

export async function photograph(page: Page, count: number, accept?: string): Promise<void> {
  for (let at = 0; at < count; at++) {
    const card = frontPage(page).locator('photo-card').nth(at);
    await choosePhoto(page, () => card.getByRole('button').first().click());
    if (accept) await named(page, accept).click();
    await expect(card).toContainText('Falta enviar');
  }
}

export async function typeAlterar(page: Page): Promise<Locator> {
  await named(page, 'Prosseguir').click();
  await page.locator('ion-alert, ion-modal').getByRole('textbox').fill('ALTERAR');
  return named(page, 'Alterar forma de pagamento');
}

/** Goes all the way to the button, and gives it. */
export async function buttonOf(stage: Stage, { reach, button }: Decision): Promise<Locator> {
  await reach(stage);
  await settled(stage.page);
  const screen = (await frontModal(stage.page).count())
    ? stage.page.locator('ion-modal').first()
    : frontPage(stage.page);
  return screen.getByRole('button', { name: button, exact: true }).last();
}
