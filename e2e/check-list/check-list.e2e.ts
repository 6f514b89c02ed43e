/*
 * Drives the check-list pages as a passenger, a responsible and a teacher, and checks both what is
 * shown and which requests reached the server. Names are looked up on the list page through item,
 * while answer and giveName work on whichever modal is in front. Most steps wait until the page
 * has settled, since a count of requests taken earlier could miss one. Reopening the app at the
 * root then shows whether the server holds the same as the screen did.
 */
import type { Page } from '@playwright/test';
import { luana, sergio } from '../../backend/features/trip-tools/accounts.ts';
import {
  accounts,
  doubleTap,
  expect,
  frontModal,
  frontPage,
  openAsResponsible,
  openHome,
  openPage,
  settled,
  tapEntry,
  test,
  button,
  tapAndSettle,
} from '../support.ts';

/**
 * Bound to page-checklist, because other pages may lie in the same document and show the same
 * names.
 */
const item = (page: Page, name: string) => page.locator('page-checklist').getByRole('checkbox', { name });

/**
 * The exact match keeps a short answer such as "Sim" from also finding a button whose longer name
 * contains it.
 */
async function answer(page: Page, name: string): Promise<void> {
  await frontModal(page).getByRole('button', { name, exact: true }).click();
  await settled(page);
}

async function giveName(page: Page, name: string, confirm: string): Promise<void> {
  await frontModal(page).getByRole('textbox').fill(name);
  await answer(page, confirm);
}

test('ticks are kept, and taken back when the server refuses', async ({ page, world }) => {
  await openHome(page, luana);
  await tapEntry(page, 'Preparativos', 'Checklist');
  // Two quick taps must count as one: the array below has a single element, and toMatchObject also
  // compares the length of arrays.
  await doubleTap(item(page, 'Tênis'));
  await item(page, 'Bermudas').click();
  await settled(page);
  expect(await world.requests('/checklist/item/marcar')).toMatchObject([{ body: { usuarioId: luana.id, itemId: 8 } }]);
  expect(await world.requests('/checklist/item/desmarcar', 'DELETE')).toMatchObject([{ body: { itemId: 5 } }]);

  // A success told as plain text instead of the usual body must still leave the item ticked and
  // free to be tapped again.
  await world.script({ path: '/checklist/item/marcar', text: 'true' });
  await item(page, 'Toalha').click();
  await settled(page);
  await expect(item(page, 'Toalha')).toHaveAttribute('aria-disabled', 'false');
  await expect(item(page, 'Toalha')).toBeChecked();

  await world.script({ path: '/checklist/item/desmarcar', body: { error: { message: 'Agora não.' } } });
  // Tênis was ticked above, so this tap unticks it. The refusal has to bring the tick back, on the
  // screen as well as after the restart below.
  await item(page, 'Tênis').click();
  await expect(frontModal(page)).toContainText('Agora não.');
  await frontModal(page).getByRole('button').first().click();
  await expect(item(page, 'Tênis')).toBeChecked();

  await page.goto('/');
  await tapEntry(page, 'Preparativos', 'Checklist');
  await expect(item(page, 'Tênis')).toBeChecked();
  await expect(item(page, 'Bermudas')).not.toBeChecked();
});

test('all open pages follow what is added, renamed and deleted, and read the list anew only after a no', async ({
  page,
  world,
}) => {
  await openHome(page, luana);
  await tapEntry(page, 'Preparativos', 'Checklist');
  await tapAndSettle(page, 'Categorias');
  await tapAndSettle(page, 'Adicionar Categoria');
  // Confirmed with nothing filled in. The message opens over the sheet, so one modal must be left
  // once it is closed, ready for the next name.
  await answer(page, 'Adicionar');
  await expect(frontModal(page)).toContainText('Informe o título da categoria');
  await frontModal(page).getByRole('button').first().click();
  await expect(page.locator('ion-modal')).toHaveCount(1);
  // Roupas already exists. This refusal comes from the server, which is why the name also appears
  // among the requests counted below.
  await giveName(page, 'Roupas', 'Adicionar');
  await expect(frontModal(page)).toContainText('Já existe uma categoria com este título.');
  await frontModal(page).getByRole('button').first().click();
  await expect(page.locator('ion-modal')).toHaveCount(1);
  // Has to be attached before the name is confirmed: it submits the form again just after the
  // sheet starts to close, which is too quick to do from outside the page.
  await frontModal(page).evaluate((sheet) =>
    sheet.addEventListener('ionModalWillDismiss', () => setTimeout(() => sheet.querySelector('form')?.requestSubmit())),
  );
  await giveName(page, 'Festa', 'Adicionar');
  await expect(page.locator('ion-modal')).toHaveCount(0);
  // The one more Enter, while the sheet was closing, sent nothing.
  expect((await world.requests('/checklist/categoria')).map(({ body }) => body)).toEqual([
    { titulo: 'Roupas', usuarioId: luana.id },
    { titulo: 'Festa', usuarioId: luana.id },
  ]);

  // The name is followed by ticked and total items, so a new category reads 0/0.
  await tapAndSettle(page, /^Festa\s*0\/0$/);
  await tapAndSettle(page, 'Adicionar itens');
  // Glitter goes in twice and one of the two is taken out again. What is left must go out in one
  // request, despite the double tap, with Fantasia ahead of Glitter.
  for (const name of ['Glitter', 'Fantasia', 'Glitter']) {
    await frontPage(page).getByRole('textbox').fill(name);
    await page.keyboard.press('Enter');
  }
  await button(page, 'excluir Glitter').nth(1).press('Enter');
  await doubleTap(button(page, 'Salvar'));
  await expect(page.locator('page-add-checklist-item')).toHaveCount(0);
  expect(await world.requests('/checklist/item')).toMatchObject([{ body: { itens: ['Fantasia', 'Glitter'] } }]);

  // The button exists but lies outside the visible area, and after the renaming it must be there
  // again.
  await expect(button(page, 'editar Glitter')).not.toBeInViewport();
  await tapAndSettle(page, 'editar Glitter');
  await giveName(page, 'Purpurina', 'Atualizar');
  await expect(button(page, 'editar Purpurina')).not.toBeInViewport();
  await tapAndSettle(page, 'Editar categoria');
  await giveName(page, 'Baladas', 'Atualizar');
  await expect(frontPage(page).getByRole('heading', { name: 'Baladas' })).toBeVisible();
  // A key press focuses the button itself and needs no pointer, so this is the way of somebody
  // using the keyboard.
  await button(page, 'excluir Fantasia').press('Enter');
  await expect(frontModal(page)).toContainText('Tem certeza que deseja excluir o item Fantasia?');
  await answer(page, 'Sim');
  // The focused button vanished with its item, so the focus must land on the list and not get
  // lost.
  await expect(frontPage(page).getByRole('list')).toBeFocused();
  await tapAndSettle(page, 'Voltar');
  // Two items were saved, one was renamed and one deleted: one is left, not ticked, hence 0/1.
  await expect(button(page, /^Baladas\s*0\/1$/)).toBeVisible();

  await tapAndSettle(page, /^Praia/);
  await tapAndSettle(page, 'Excluir categoria');
  // Declining must leave the category open, or the button could not be tapped a second time.
  await answer(page, 'Não');
  await tapAndSettle(page, 'Excluir categoria');
  await answer(page, 'Sim');
  await expect(page.locator('page-checklist-items')).toHaveCount(0);
  await tapAndSettle(page, 'Voltar');

  const list = page.locator('page-checklist ion-content');
  // Praia is gone, and Festa stands last under its new name.
  await expect(list.getByRole('heading')).toHaveText(['Documentos', 'Roupas', 'Eletrônicos', 'Baladas']);
  await expect(list.locator('section').last().getByRole('checkbox')).toHaveText(['Purpurina']);
  // The second time was after the refusal: the name may have stood there since a try whose answer was lost.
  expect(await world.requests(`/checklist/usuarios/${luana.id}`)).toHaveLength(2);
  // The text put together from local changes is compared with what a fresh start reads from the
  // server. If the pages had drifted from the stored data, the two would differ.
  const shown = await list.textContent();
  await page.goto('/');
  await tapEntry(page, 'Preparativos', 'Checklist');
  await expect(list).toHaveText(shown!);
});

test('a responsible cannot tick, but adds for the passenger, also when cancelling too late', async ({
  page,
  world,
}) => {
  await openAsResponsible(page, sergio, luana);
  await tapEntry(page, 'Preparativos', 'Checklist');
  // A dispatched event skips the checks of a normal click, which would wait for an enabled
  // element. It shows that the handler itself refuses to tick.
  await item(page, 'Tênis').dispatchEvent('click');
  await tapAndSettle(page, 'Categorias');
  expect(await world.requests('/checklist/item/marcar')).toEqual([]);

  // The executor of a promise runs at once, so release is set before anything calls it; the
  // exclamation mark tells TypeScript so.
  let release!: () => void;
  const released = new Promise<void>((resolve) => (release = resolve));
  // Holds the request back until release is called. Cancelling thus falls for certain between
  // sending and answering, and the category must still turn up afterwards.
  await page.route('**/checklist/categoria', (route) => released.then(() => route.continue()));
  await tapAndSettle(page, 'Adicionar Categoria');
  await frontModal(page).getByRole('textbox').fill('Remédios');
  await page.keyboard.press('Enter');
  await frontModal(page).getByRole('button', { name: 'Cancelar' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  release();
  await expect(button(page, /^Remédios/)).toBeVisible();
  // The list belongs to the passenger, and the responsible is named beside her as the one who
  // acted.
  expect(await world.requests('/checklist/categoria')).toMatchObject([
    { body: { titulo: 'Remédios', usuarioId: luana.id, usuarioResponsavelId: sergio.id } },
  ]);
});

test('a teacher sees the list of the number that she travels by, and cannot tick', async ({ page, world }) => {
  const { teacher } = accounts;
  // Must come before the app is opened, so that the number is there when she signs in. The list is
  // then asked for under 9011, not under her own id.
  await world.patch({ users: { [teacher.id]: { paxId: 9011 } } });
  await openHome(page, teacher);
  await openPage(page, 'ChecklistPage');
  await item(page, 'Tênis').dispatchEvent('click');
  await settled(page);
  await expect(item(page, 'Tênis')).not.toBeChecked();
  expect(await world.requests('/checklist/usuarios/9011')).toHaveLength(1);
  expect(await world.requests('/checklist/item/marcar')).toEqual([]);
});
