/*
 * Follows a teacher's requests for trips through the list, the detail and the form. The world is
 * patched before the pages open, and its log of requests is compared after the taps, so the tests
 * check both what is shown and what was sent. The list is fetched again on the way back from
 * another page, which the first test counts and the last one uses to make a fetch fail.
 */
import { doubleTap, accounts, expect, leaveModal, openHome, openPage, openSignedIn, test } from '../support.ts';

const REQUESTS = '/professor/solicitacao';

test('a teacher asks for access to a trip and follows the request', async ({ page, world }) => {
  // Record 1 gets only a date and a note, and keeps its other fields, such as the name shown
  // later. Record 2 is new and has a status outside the known ones.
  await world.patch({
    teacherRequests: {
      1: { dataCriacao: '2024-03-05T02:30:00-03:00', observacao: 'Documento conferido.' },
      2: { id: 2, idUsuarioApp: accounts.teacher.id, idProposta: 77, status: 'X', dataCriacao: '2024-03-06T10:00:00Z' },
    },
  });
  await openSignedIn(page, accounts.teacher);
  await expect(page.locator('page-new-menu')).toContainText('Sou professor');
  await openPage(page, 'SouProfessorPage');

  const list = page.locator('page-sou-professor');
  const rows = list.getByRole('listitem');
  await expect(rows).toHaveCount(2);
  // A status that this version does not know is left out.
  await expect(rows.first()).toHaveText(/^\s*Proposta #77\s*Dia: 06\/03\/2024 10:00\s*$/);
  // Dates are shown in UTC: 02:30 at -03:00 becomes 05:30.
  await expect(rows.last()).toContainText('Dia: 05/03/2024 05:30');
  await expect(rows.last()).toContainText('Status: Aprovado');
  // The array must match in length too, so the list was fetched exactly once so far.
  expect(await world.requests(REQUESTS)).toMatchObject([
    { auth: 'bearer', query: { pagina: '1', idUsuarioApp: String(accounts.teacher.id) } },
  ]);

  await rows.last().getByRole('button').click();
  const detail = page.locator('page-sou-professor-view');
  await expect(detail).toContainText('Nome: Renata Lopes');
  await expect(detail).toContainText('Data solicitação: 05/03/2024 05:30');
  await expect(detail).toContainText('Data atualização:');
  await expect(detail).toContainText('Observação: Documento conferido.');
  await detail.getByRole('button', { name: 'Voltar' }).click();
  // Coming back from the detail fetches the list a second time.
  await expect.poll(async () => (await world.requests(REQUESTS)).length).toBe(2);

  await list.getByRole('button', { name: 'Solicitar' }).click();
  const form = page.locator('page-sou-professor-list');
  const send = form.getByRole('button', { name: 'Enviar' });
  await send.click();
  await expect(form.getByText('campo obrigatório')).toHaveCount(3);

  await form.getByLabel('Nome').fill('Renata Lopes');
  await form.getByLabel('ID da viagem').fill('5');
  // Eleven equal digits fill the field but are no valid CPF, so one of the three complaints stays
  // and nothing is posted.
  await form.getByLabel('CPF').fill('11111111111');
  await send.click();
  await expect(form.getByText('campo obrigatório')).toHaveCount(1);
  expect(await world.requests(REQUESTS, 'POST')).toEqual([]);

  await form.getByLabel('CPF').fill('31021228761');
  // The field shows the number with its punctuation, while the body sent further down has the bare
  // digits.
  await expect(form.getByLabel('CPF')).toHaveValue('310.212.287-61');
  await send.click();
  const message = page.locator('ion-modal');
  // Trip 5 passes the form and is refused by the server. The form stays filled, so only the trip
  // has to be typed again.
  await expect(message.getByRole('heading')).toHaveText('Não encontramos esta viagem. Confira o ID.');
  await message.getByRole('button', { name: 'Ok' }).click();
  await expect(message).toBeHidden();
  await expect(form.getByLabel('Nome')).toHaveValue('Renata Lopes');

  await form.getByLabel('ID da viagem').fill('902');
  // The reply is held back for 300 ms, so the second tap comes while the first request is still
  // under way.
  await world.script({ method: 'POST', path: REQUESTS, delay: 300 });
  await doubleTap(send);
  await expect(message).toContainText('Solicitação enviada.');
  await message.getByRole('button', { name: 'Ok' }).click();
  await expect(rows).toHaveCount(3);
  await expect(rows.first()).toContainText('Proposta #902');
  await expect(rows.first()).toContainText('Status: Pendente');
  const sent = await world.requests(REQUESTS, 'POST');
  // One post was the refused trip 5 and the other is trip 902; the double tap added no third.
  expect(sent).toHaveLength(2);
  expect(sent[1]).toMatchObject({
    auth: 'bearer',
    body: {
      nome: 'Renata Lopes',
      idViagem: '902',
      documento: '31021228761',
      idUsuarioApp: accounts.teacher.id,
      tipoDocumento: 'C',
    },
  });
});

test('a request without its date shows what there is', async ({ page, world }) => {
  // `dataCriacao` is left out, so the row goes straight from the trip to the status and the detail
  // has no line for the request's date.
  const request = { id: 2, idUsuarioApp: accounts.teacher.id, idProposta: 77, status: 'P' };
  await world.patch({ teacherRequests: { 2: request } });
  await openHome(page, accounts.teacher);
  await openPage(page, 'SouProfessorPage');
  const row = page.locator('page-sou-professor').getByRole('button', { name: 'Proposta #77' });
  await expect(row).toHaveText(/^\s*Proposta #77\s*Status:\s*Pendente\s*$/);
  await row.click();
  const detail = page.locator('page-sou-professor-view');
  await expect(detail).toContainText('Status: Pendente');
  await expect(detail).not.toContainText('Data solicitação');
});

test('a failure without words keeps the list', async ({ page, world }) => {
  await openSignedIn(page, accounts.teacher);
  await expect(page.locator('page-new-menu')).toContainText('Sou professor');
  await openPage(page, 'SouProfessorPage');
  const list = page.locator('page-sou-professor');
  await expect(list.getByRole('listitem')).toHaveCount(1);

  // Set only after the list has loaded, so the failure falls on the fetch made when the form is
  // left. The body is HTML and holds no message to show, so the modal falls back on its own words.
  await world.script({ path: REQUESTS, status: 502, text: '<html>' });
  await list.getByRole('button', { name: 'Solicitar' }).click();
  await page.locator('page-sou-professor-list').getByRole('button', { name: 'Voltar' }).click();
  await expect(page.locator('ion-modal')).toContainText('Ops');
  await leaveModal(page);
  await expect(list.getByRole('listitem')).toHaveCount(1);
});
