import { carolina, denise } from '../../backend/features/bank-slips/accounts.ts';
import { accounts, expect, frontModal, leaveModal, openAsResponsible, stackNames, tapEntry, test } from '../support.ts';
import { ADDRESS, answer, at, bodies, giveStreet, submit } from './steps.ts';

const { family, daughter } = accounts;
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
  await world.script({ method: 'GET', path: `/pax/${paxId}`, body: [] });
  await answer(page, 'Atualizar CEP');
  await expect(page.locator('page-request-erro')).toBeVisible();
  await expect.poll(() => stackNames(page)).toEqual(SLIPS);
  await leaveModal(page);

  await slip.click();
  await answer(page, 'Atualizar CEP');
  await expect.poll(() => stackNames(page)).toEqual([...SLIPS, 'PaxContactInformationsPage']);
  await expect((await at(page, 'pax-contact-informations')).getByLabel('CPF')).toHaveCount(0);
  await submit(page, 'pax-contact-informations');
  await answer(page, 'SIM');
  await giveStreet(page);
  await submit(page, 'pax-address');

  await expect(frontModal(page)).toContainText('Dados do passageiro atualizados.');
  await expect.poll(() => stackNames(page)).toEqual(SLIPS);
  expect(await bodies(world, `/pax/${paxId}`, 'PUT')).toEqual([
    { ...ADDRESS, nome, sobrenome, email, celular, rg, cpf },
  ]);

  await answer(page, 'Ok');
  await slip.click();
  await expect(page.locator('page-modal-informacoes-boleto')).toBeVisible();
});

test('a responsible corrects his contact from the home, and nothing else is sent', async ({ page, world }) => {
  await openAsResponsible(page, family, daughter);
  await world.patch({ paused: { cadastroResponsavelPax: 'Voltamos em instantes.' } });
  await tapEntry(page, 'Informações de Sofia', 'Atualizar dados do responsável');
  await expect(frontModal(page)).toContainText('Voltamos em instantes.');
  await world.patch({ paused: { cadastroResponsavelPax: null } });
  await answer(page, 'Tentar novamente');
  await expect.poll(() => stackNames(page)).toEqual([...LIST, 'ContactPersonPage']);
  await submit(page, 'contact-person', { respEmail: 'novo@exemplo.com.br' });
  await expect(frontModal(page)).toContainText('Deseja confirmar a atualização dos dados de responsável?');
  await answer(page, 'Sim, certeza.');

  await expect(page.locator('page-generic-message')).toContainText('Dados alterados com sucesso.');
  expect(await stackNames(page)).toEqual(LIST);
  expect(await bodies(world, `/pax/${daughter.paxId}/resp`, 'PUT')).toMatchObject([
    { cpf: family.cpf, respEmail: 'novo@exemplo.com.br', respTel: family.celular, parentescoId: 1 },
  ]);
  expect(await bodies(world, `/usuarios/${family.id}`, 'PUT')).toEqual([]);
  expect(await bodies(world, '/drive/comissao/responsavel/sms', 'POST')).toEqual([]);
});
