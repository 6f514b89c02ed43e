/*
 * Holds the moves that the medical record tests share: waiting for a page, answering a question,
 * opening the editor, closing messages, and reading what the simulated world has stored. Most of
 * the screen helpers return or take a Playwright locator, which is looked up at each use and so
 * follows the page in front. Helpers that open or close something wait until that is done, so
 * calls can simply follow one another.
 */
import type { Locator, Page } from '@playwright/test';
import type { MedicalRecord } from '../../backend/features/medical-record/records.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { Account, World, expect, frontPage, openAsResponsible, settled, stackNames } from '../support.ts';

export const pathOf = ({ paxId }: Account): string => `/pax/${paxId}/saude`;

export async function onFile(world: World, passenger: Account): Promise<MedicalRecord | undefined> {
  // Records are keyed by the passenger's place, not by the paxId in the request path. Without a
  // record the result is undefined.
  return (await world.records<{ medicalRecords: Record<string, MedicalRecord> }>()).medicalRecords[
    placeIdOf(passenger)
  ];
}

/** The step writes for one user, as their bodies. */
export async function stepsOf(world: World, { id }: Account): Promise<unknown[]> {
  return (await world.requests(`/usuarios/${id}`, 'PUT')).map(({ body }) => body);
}

/** The other parent, on a phone of his own. */
export async function otherParent(
  { world, anotherPhone }: { world: World; anotherPhone: () => Promise<Page> },
  person: Account,
  child: Account,
): Promise<Page> {
  // The child is tied to this person first, since the app is then opened as this person for that
  // child.
  await world.patch({ responsibles: { [person.respId]: { paxIds: [child.paxId] } } });
  const phone = await anotherPhone();
  await openAsResponsible(phone, person, child);
  return phone;
}

export async function inFront(page: Page, name: string): Promise<Locator> {
  // The name is checked only here. The locator returned is simply the front page and will follow a
  // later change of page.
  await expect.poll(async () => (await stackNames(page)).at(-1)).toBe(name);
  await settled(page);
  return frontPage(page);
}

export const question = (screen: Locator, title: string): Locator =>
  screen.locator('question-card').filter({ hasText: title });

export async function choose(screen: Locator, title: string, name: 'Sim' | 'Não', note?: string): Promise<void> {
  await question(screen, title).getByRole('radio', { name }).click();
  // An empty note clears the text box, while leaving the note out does not touch it.
  if (note !== undefined) await question(screen, title).getByRole('textbox').fill(note);
}

/** The modal in which a section or a step is changed. */
export const editor = (page: Page): Locator => page.locator('ion-modal').filter({ has: page.locator('question-card') });

export async function edit(page: Page, block: number): Promise<Locator> {
  // block counts from zero over the Editar buttons of the front page.
  await frontPage(page).getByRole('button', { name: 'Editar' }).nth(block).click();
  await expect(editor(page)).toBeVisible();
  return editor(page);
}

/** What the review shows for a question: the answer, and the note. */
export const shown = (page: Page, title: string): Locator =>
  frontPage(page).locator('dl > div').filter({ hasText: title }).locator('dd');

/** Reads a message or the declaration, and answers it. */
export async function answer(page: Page, text: string, button: string | RegExp = /^ok$/i): Promise<void> {
  const modal = page.locator('ion-modal, ion-alert').filter({ hasText: text });
  // The default button is Ok in any casing, as the whole label. Waiting for the modal to go keeps
  // the next step from hitting it.
  await modal.getByRole('button', { name: button }).click();
  await expect(modal).toHaveCount(0);
}

export const declare = (page: Page): Promise<void> => answer(page, 'Declaro que todas as informações', 'Confirmar');

export async function closeError(page: Page): Promise<void> {
  const error = page.locator('page-request-erro');
  await error.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(error).toHaveCount(0);
}
