/*
 * Browser tests that correct passenger and responsible records already on file, or open those
 * pages when there is nothing to correct. Each test signs in, reaches a page by a menu entry or by
 * its name, submits the form steps, and then compares the page stack and the request bodies that
 * the world has recorded. The world also plays the backend: a script replaces an answer, and a
 * patch changes a record while a form is open. Much of the checking concerns what must not happen,
 * such as an SMS, a step update, or an old value written over a newer one.
 */
import { carolina, denise } from '../../backend/features/bank-slips/accounts.ts';
import { clara } from '../../backend/features/registration/accounts.ts';
import { accounts, expect, frontModal, homeOf, leaveModal, openAsResponsible, openHome, openPage } from '../support.ts';
import { setSession, stackNames, tapEntry, test } from '../support.ts';
import { ADDRESS, FREE_CPF, answer, at, bodies, choose, giveStreet, submit } from './steps.ts';

const { family, daughter } = accounts;
/**
 * The stacks expected beneath a correction. They are compared as whole arrays, so a form page left
 * behind after saving fails the test.
 */
const SLIPS = ['NewMenuPage', 'MyTicketListPage'];
const LIST = ['NewMenuPage', 'NewSubMenuPage'];

test('the address that the bank refused is corrected from the slips, unless the record does not load', async ({
  page,
  world,
}) => {
  const { paxId, nome, sobrenome, email, celular, rg, cpf } = carolina;
  const slip = page.locator('page-my-ticket-list').getByRole('button', { name: '7/10' });
  await openAsResponsible(page, denise, carolina);
  await tapEntry(page, 'Boletos');

  await slip.click();
  // Scripted before the tap that loads the record. An empty list is an answer without a passenger,
  // so the correction has nothing to start from and must not open over the slips. The second try
  // below gets the real record with no further setup.
  await world.script({ method: 'GET', path: `/pax/${paxId}`, body: [] });
  await answer(page, 'Atualizar CEP');
  await expect(page.locator('page-request-erro')).toBeVisible();
  await expect.poll(() => stackNames(page)).toEqual(SLIPS);
  await leaveModal(page);

  await slip.click();
  await answer(page, 'Atualizar CEP');
  await expect.poll(() => stackNames(page)).toEqual([...SLIPS, 'PaxContactInformationsPage']);
  // The page is fetched first, because a count of zero would also hold before it was there. The
  // CPF cannot be edited here, yet the PUT below must still carry it, so it has to come from the
  // record.
  await expect((await at(page, 'pax-contact-informations')).getByLabel('CPF')).toHaveCount(0);
  await submit(page, 'pax-contact-informations');
  await answer(page, 'SIM');
  // A town with one code for all brings no street, but neither does the one of the old address move there.
  const street = await at(page, 'pax-specific-address');
  await street.getByLabel('CEP').fill('13390000');
  await expect(street.getByLabel('Rua, avenida')).toHaveValue('');
  await giveStreet(page);
  // He has moved within his state.
  await (await at(page, 'pax-address')).getByRole('button', { name: /^Cidade/ }).click();
  // Replaces the town that came with the street. The expected body repeats this by placing cidade
  // after the spread of ADDRESS, where the later key wins.
  await page.getByRole('button', { name: 'Santos' }).click();
  await submit(page, 'pax-address');

  await expect(frontModal(page)).toContainText('Dados do passageiro atualizados.');
  await expect.poll(() => stackNames(page)).toEqual(SLIPS);
  // Strict equality on the whole list: one PUT, with no field beyond the address and the seven
  // taken from the account.
  expect(await bodies(world, `/pax/${paxId}`, 'PUT')).toEqual([
    { ...ADDRESS, cidade: 'Santos', nome, sobrenome, email, celular, rg, cpf },
  ]);

  await answer(page, 'Ok');
  // The same slip that asked for a new CEP before now opens its details, which shows that the
  // correction lifted the refusal.
  await slip.click();
  await expect(page.locator('page-modal-informacoes-boleto')).toBeVisible();
});

test('a responsible corrects his contact from the home, and nothing else is sent', async ({ page, world }) => {
  await openAsResponsible(page, family, daughter);
  // The pause has to be in place before the entry is tapped. Once it is lifted, the retry button
  // alone must lead on to the contact page, without a second tap on the entry.
  await world.patch({ paused: { cadastroResponsavelPax: 'Voltamos em instantes.' } });
  await tapEntry(page, 'Informações de Sofia', 'Atualizar dados do responsável');
  await expect(frontModal(page)).toContainText('Voltamos em instantes.');
  await world.patch({ paused: { cadastroResponsavelPax: null } });
  await answer(page, 'Tentar novamente');
  await expect.poll(() => stackNames(page)).toEqual([...LIST, 'ContactPersonPage']);
  // Only the e-mail is filled in. Phone and kinship in the PUT below are therefore what the form
  // had loaded.
  await submit(page, 'contact-person', { respEmail: 'novo@exemplo.com.br' });
  await expect(frontModal(page)).toContainText('Deseja confirmar a atualização dos dados de responsável?');
  await answer(page, 'Sim, certeza.');

  await expect(page.locator('page-generic-message')).toContainText('Dados alterados com sucesso.');
  expect(await stackNames(page)).toEqual(LIST);
  // toMatchObject tolerates extra fields in a body but not extra bodies in the list, so this also
  // proves a single PUT.
  expect(await bodies(world, `/pax/${daughter.paxId}/resp`, 'PUT')).toMatchObject([
    { cpf: family.cpf, respEmail: 'novo@exemplo.com.br', respTel: family.celular, parentescoId: 1 },
  ]);
  // Inviting a responsible moves the user's step and sends an SMS. A correction saves through the
  // same PUT and must do neither.
  expect(await bodies(world, `/usuarios/${family.id}`, 'PUT')).toEqual([]);
  expect(await bodies(world, '/drive/comissao/responsavel/sms', 'POST')).toEqual([]);

  // The purchase asks for his data again, and must not put back the old ones.
  await answer(page, 'Ok');
  await openPage(page, 'ResponsiblePersonalDataPage');
  await expect((await at(page, 'responsible-personal-data')).getByLabel('E-mail')).toHaveValue('novo@exemplo.com.br');
});

test('a responsible whose name and CPF are corrected finds both in the purchase', async ({ page }) => {
  // The draft has to exist before the correction, since the test is about stale values in it. Name
  // and CPF must be replaced, while the birth date, which no step here asks for, must survive.
  await openAsResponsible(page, family, daughter);
  // A look at the purchase has left what was on file in its draft.
  await setSession(page, { paymentTemp: { name: family.nome, cpf: family.cpf, birthDate: '01/02/1980' } });
  // With a responsible on file this name leads to the contact step first. Going back from there
  // reaches the documents step, and the three submits then walk forward again to the confirmation.
  await openPage(page, 'RespDocumentsPage', { params: {} });
  await (await at(page, 'contact-person')).getByRole('button', { name: 'Voltar' }).click();
  await submit(page, 'resp-documents', { respName: 'Mário Lima', respCpf: FREE_CPF });
  await submit(page, 'kinship');
  await submit(page, 'contact-person');
  await answer(page, 'Sim, certeza.');
  await answer(page, 'Ok');
  await openPage(page, 'ResponsiblePersonalDataPage');
  const form = await at(page, 'responsible-personal-data');
  await expect(form.getByLabel('Nome completo')).toHaveValue('Mário Lima');
  await expect(form.getByLabel('CPF')).toHaveValue(FREE_CPF);
  // Guards against curing the stale draft by emptying it: the date was only ever in the draft set
  // above.
  await expect(form.getByLabel('Data de nascimento')).toHaveValue('01/02/1980');
});

test('a contact that is corrected by itself keeps the rest of the record, or is not sent', async ({ page, world }) => {
  const file = `/pax/${daughter.paxId}/resp`;
  await openAsResponsible(page, family, daughter);
  // The first load fails, so the page must leave the stack instead of offering an empty form that
  // could be saved over the record.
  await world.script({ method: 'GET', path: file, status: 500, body: null });
  // A message may bring no parameters: it is a correction all the same, as she has nobody to invite.
  await openPage(page, 'ContactPersonPage');
  await expect(page.locator('page-request-erro')).toBeVisible();
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage']);
  await leaveModal(page);

  await openPage(page, 'ContactPersonPage');
  // Waiting for the e-mail proves that the form has loaded the old record. Without it the patch
  // below could land first, and the test would no longer cover a change made while the form is
  // open.
  await expect((await at(page, 'contact-person')).getByLabel('E-mail')).toHaveValue(family.email);
  // Meanwhile the name is corrected on another phone.
  await world.patch({ responsibles: { [family.respId]: { nome: 'Márcio', sobrenome: '' } } });
  await submit(page, 'contact-person', { respEmail: 'novo@exemplo.com.br' });
  await answer(page, 'Sim, certeza.');
  await expect(page.locator('page-generic-message')).toContainText('Dados alterados com sucesso.');
  const [onFile] = await bodies(world, file, 'PUT');
  // Compared strictly: the e-mail is the one typed, the name is the one patched after the form had
  // loaded, and the rest is unchanged.
  expect(onFile).toEqual({
    nome: 'Márcio',
    cpf: family.cpf,
    respEmail: 'novo@exemplo.com.br',
    respTel: family.celular,
    parentescoId: 1,
  });
  expect(await bodies(world, `/usuarios/${family.id}`, 'PUT')).toEqual([]);
});

test('what nobody touches goes out as it came or as it was corrected meanwhile, and what was emptied goes out empty', async ({
  page,
  world,
}) => {
  // The mobile number is stored with a leading 55 that the form does not show: it reads (11) 9
  // 0000-5006. As nobody edits it, the PUT must carry the stored form, 55 included.
  const phones = { celular: `55${carolina.celular}`, fone: '11987650000' };
  // The code is looked up, and has no street.
  const address = { cep: '13390-000', logradouro: 'Rua Sete', complemento: 'Apto 42' };
  await world.patch({ passengers: { [carolina.paxId]: { ...phones, ...address, rg: '12.345.678-9' } } });
  await openAsResponsible(page, denise, carolina);
  await openPage(page, 'PaxNamePage', { params: {} });
  const contacts = await at(page, 'pax-contact-informations');
  await expect(contacts.getByLabel('Nº de cel')).toHaveValue('(11) 9 0000-5006');
  await expect(contacts.getByLabel('Telefone residencial')).toHaveValue('(11) 9 8765-0000');
  // The record gets the RG with punctuation, since the later key wins in the patch, while
  // corrected keeps the bare digits expected in the PUT: 98.765.432-1 goes out as 987654321. The
  // surname's small first letter must survive as well.
  const corrected = { rg: '987654321', sobrenome: 'de Bastos' };
  await world.patch({ passengers: { [carolina.paxId]: { ...corrected, rg: '98.765.432-1' } } });
  await submit(page, 'pax-contact-informations');
  await answer(page, 'SIM');
  // Cleared by hand before the submit. An emptied field has to travel as an empty string, because
  // leaving it out of the body could keep the old value on file.
  await (await at(page, 'pax-specific-address')).getByLabel('Complemento').clear();
  await submit(page, 'pax-specific-address');
  await submit(page, 'pax-address');

  await expect(frontModal(page)).toContainText('Dados do passageiro atualizados.');
  expect(await bodies(world, `/pax/${carolina.paxId}`, 'PUT')).toMatchObject([
    { ...phones, ...corrected, ...address, cep: '13390000', complemento: '' },
  ]);
  // Looks past the request at the stored record, to see that the empty value was really taken
  // over.
  const { passengers } = await world.records<{ passengers: Record<number, { complemento: string }> }>();
  expect(passengers[carolina.paxId]!.complemento).toBe('');
});

test('a step opened by its name gives way to the first one, which knows the person', async ({ page }) => {
  await openAsResponsible(page, family, daughter);
  // The address step is asked for, but the contact step must appear, filled with the daughter's
  // data.
  await openPage(page, 'PaxAddressPage', { params: {} });
  const step = await at(page, 'pax-contact-informations');
  await expect(step.getByLabel('E-mail')).toHaveValue(daughter.email);

  // What is wrong with the last field can be read above the keyboard.
  await submit(page, 'pax-contact-informations', { numberPhone: '1' });
  await expect(step.getByLabel('Telefone residencial')).toBeFocused();
  // The lower viewport imitates an open keyboard. A ratio of 1 demands that the whole message is
  // visible, not just its edge.
  await page.setViewportSize({ width: 390, height: 400 });
  await expect(step.getByRole('alert')).toBeInViewport({ ratio: 1 });
});

test('with nothing on file a page that was to correct it begins the registration', async ({ page, world }) => {
  const { step2 } = accounts;
  await openHome(page, step2);
  await openPage(page, 'ContactPersonPage', { params: {} });
  // This account has no responsible yet, so the contact page gives way to the first step of naming
  // one.
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'RespDocumentsPage']);
  await submit(page, 'resp-documents', { respName: 'Lúcia Menezes', respCpf: '52998224725' });
  await choose(page, 'kinship', 'Mãe');
  await submit(page, 'contact-person', { respNumberCel: '11987654321', respEmail: 'lucia@exemplo.com.br' });
  // Only the SMS fails. The responsible has been saved by then, which leaves the half-finished
  // state that the second part starts from.
  await world.script({ path: '/drive/comissao/responsavel/sms', status: 500 });
  await answer(page, 'Sim, certeza.');
  await expect(page.locator('page-request-erro')).toBeVisible();

  // He is on file now, and still has to be invited.
  await page.goto('/');
  await expect(homeOf(page)).toBeVisible();
  await openPage(page, 'ContactPersonPage', { params: {} });
  await submit(page, 'contact-person');
  // This is the question of an invitation, not the one about updating data: being on file does not
  // yet count as having been invited.
  await expect(frontModal(page)).toContainText('Tem certeza que esse é o celular do seu Responsável?');
  await answer(page, 'Sim, certeza.');
  await at(page, 'just-wait');
  expect(await world.sent()).toMatchObject([{ celular: '11987654321' }]);
});

test('whoever is not registered yet begins with himself', async ({ page }) => {
  await openHome(page, clara);
  for (const name of ['ContactPersonPage', 'RespDocumentsPage', 'PaxNamePage']) {
    await openPage(page, name, { params: {} });
    // Each of the three names must end on the same first step, with nothing else between it and
    // the home.
    await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'PaxNamePage']);
    await (await at(page, 'pax-name')).getByRole('button', { name: 'Voltar' }).click();
    // Waits until the page is gone. Otherwise the next round's check of the stack could be met by
    // the page of this round.
    await expect(page.locator('page-pax-name')).toHaveCount(0);
  }
});
