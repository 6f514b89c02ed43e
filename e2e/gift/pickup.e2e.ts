/*
 * Checks the authorisation for picking up a passenger: what a responsible may change, what a
 * message shows that names only a check-in, and what the passenger sees. The first test starts
 * from a failed load and follows two changes through to the recorded requests; the others look at
 * the form alone.
 */
import { caio, otavio } from '../../backend/features/kit/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { accounts, doubleTap, expect, leaveModal, openAsResponsible, openHome, openPage } from '../support.ts';
import { tapEntry, test, button } from '../support.ts';

const PICKUP = '/retirada-passageiro';

test('a responsible changes who picks the passenger up, but not before the saved one is seen', async ({
  page,
  world,
}) => {
  await openAsResponsible(page, otavio, caio);
  // Has to be scripted before the entry is tapped, since the form loads the saved authorisation on
  // opening. While that has failed, sending stays disabled, so the saved choice cannot be replaced
  // unseen.
  await world.script({ path: PICKUP, status: 500, body: null });
  await tapEntry(page, 'Preparativos', 'Autorização de desembarque');
  const form = page.locator('page-tipo-retirada');
  const send = button(form, 'Enviar');
  await leaveModal(page);
  await expect(send).toBeDisabled();
  await button(form, 'Tentar novamente').click();
  await expect(form).toContainText('Caso não seja você que irá buscar o Caio no local de desembarque');
  await expect(form.getByLabel('Nome')).toHaveValue('Regina Prado');

  const message = page.locator('page-generic-message');
  await form.getByRole('radio', { name: 'Transporte' }).check();
  await form.getByRole('radio', { name: 'Táxi' }).check();
  await doubleTap(send);
  await expect(message).toContainText('Autorização registrada com sucesso!');
  await button(message, 'Ok').click();
  await expect(form.getByRole('listitem')).toHaveCount(3);

  await form.getByRole('radio', { name: 'Outra pessoa' }).check();
  // After the change to transport the earlier name must not return: the field is empty, not
  // "Regina Prado".
  await expect(form.getByLabel('Nome')).toHaveValue('');
  await form.getByLabel('Nome').fill('Jorge Prado');
  await send.click();
  // The message that it was saved hides the form from screen readers.
  const line = form.getByRole('listitem', { includeHidden: true }).first();
  await expect(line).toContainText('Retirada autorizada para Jorge Prado');

  const ids = { id: placeIdOf(caio), idCheckin: placeIdOf(caio), idUsuarioResponsavel: otavio.id };
  // Asks for POST only, because loading uses the same path. The double tap counts once, and each
  // body carries just the fields of its own type: a taxi has no name, a person no transport.
  expect((await world.requests(PICKUP, 'POST')).map(({ body }) => body)).toEqual([
    { ...ids, tipo: 'E', tipoTransporte: 'T' },
    { ...ids, tipo: 'T', nomeTerceiro: 'Jorge Prado' },
  ]);

  // A message names the check-in alone.
  await leaveModal(page);
  await openPage(page, 'TipoRetiradaPage', { params: { checkinId: placeIdOf(caio) } });
  // The earlier form is still in the document beneath the new one, hence `last`.
  await expect(form.last().getByRole('radio', { name: 'Outra pessoa' })).toBeChecked();
});

test('a message about another child does not name the chosen one', async ({ page }) => {
  const { family, daughter, son } = accounts;
  await openAsResponsible(page, family, daughter);
  // The daughter is chosen but the check-in is the son's, so the text has to say "o passageiro"
  // rather than her name.
  await openPage(page, 'TipoRetiradaPage', { params: { checkinId: placeIdOf(son) } });
  const form = page.locator('page-tipo-retirada');
  await expect(form).toContainText('Caso não seja você que irá buscar o passageiro no local de desembarque');
});

test('who may not change the authorisation still sees it', async ({ page }) => {
  await openHome(page, caio);
  await tapEntry(page, 'Preparativos', 'Autorização de desembarque');
  await expect(page.locator('page-generic-message')).toContainText('Só o seu responsável pode alterar');
  await leaveModal(page);
  const form = page.locator('page-tipo-retirada');
  await expect(form.getByRole('radio', { name: 'Outra pessoa' })).toBeChecked();
  await expect(form.getByRole('listitem')).toHaveCount(2);
  // The saved choice stays visible, but not one input or button inside the form can be used.
  await expect(form.locator('form :is(input, button):enabled')).toHaveCount(0);
  await expect(form).not.toContainText('Caso não seja você');
});
