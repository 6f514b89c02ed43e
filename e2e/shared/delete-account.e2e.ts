/*
 * Checks how the app takes the server's answer to deleting an account. A table of answers gives
 * one test each: either the person is signed out, or a message is shown in the modal and the
 * person stays. A last test loses the first answer on the way and tries again. The requests the
 * world has recorded show what was really sent.
 */
import { doubleTap, Script, accounts, expect, openPage, openSignedIn, test } from '../support.ts';

const DELETE = `/usuarios/desativar/${accounts.step3.id}`;

// Success does not hang on a status of 200 alone: an empty body and a bare 'OK' count, a page of
// HTML does not, and a body with status 2 is a refusal.
for (const { name, answer, gone } of [
  { name: 'a success', answer: { body: { status: 1 } }, gone: true },
  { name: 'a success without a word', answer: { status: 200, text: '' }, gone: true },
  { name: 'a success in a word', answer: { text: 'OK' }, gone: true },
  { name: 'a refusal', answer: { body: { status: 2 } }, gone: false },
  { name: 'an error', answer: { status: 500, body: {} }, gone: false },
  { name: 'a page of some network in between', answer: { text: '<html>Wi-Fi</html>' }, gone: false },
  { name: 'no answer', answer: { drop: true }, gone: false },
] satisfies { name: string; answer: Omit<Script, 'path'>; gone: boolean }[]) {
  test(`deleting the account: ${name} ${gone ? 'signs out' : 'is told, and the person stays'}`, async ({
    page,
    world,
  }) => {
    await openSignedIn(page, accounts.step3);
    await expect(page.locator('page-new-menu')).toContainText('Minhas informações');
    await world.script({ method: 'DELETE', path: DELETE, ...answer });
    await openPage(page, 'QuitPage', { desativarConta: true });
    const modal = page.locator('ion-modal');
    await expect(modal).toContainText('Tem certeza que deseja deletar sua conta?');
    await doubleTap(modal.getByRole('button', { name: 'Sim, certeza' }));

    if (gone) await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
    else await expect(modal).toContainText('Desculpe, algo deu errado.');
    // The double tap on the confirmation must send one request only.
    expect(await world.requests(DELETE)).toHaveLength(1);
    // A failed deletion must not end the session on the server either.
    expect(await world.requests('/usuarios/logout')).toHaveLength(gone ? 1 : 0);
  });
}

test('deleting the account: a second try finds it gone when only the answer to the first was lost', async ({
  page,
  world,
}) => {
  await openSignedIn(page, accounts.step3);
  await expect(page.locator('page-new-menu')).toContainText('Minhas informações');
  const modal = page.locator('ion-modal');
  const remove = async (): Promise<void> => {
    await openPage(page, 'QuitPage', { desativarConta: true });
    await modal.getByRole('button', { name: 'Sim, certeza' }).click();
  };
  // The server carries out the deletion, but its answer never reaches the app.
  await page.route(`**${DELETE}`, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await remove();
  await expect(modal).toContainText('Desculpe, algo deu errado.');
  await modal.getByRole('button').first().click();
  await expect(modal).toBeHidden();

  // Removed so that the answer to the second try gets through.
  await page.unroute(`**${DELETE}`);
  await remove();
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
  // The second try meets an account that no longer exists, and the app takes that 404 as done.
  expect((await world.requests(DELETE)).map(({ status }) => status)).toEqual([200, 404]);
});
