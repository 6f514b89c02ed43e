import {
  accounts,
  expect,
  frontModal,
  openAsResponsible,
  openHome,
  openPage,
  stackNames,
  tapEntry,
  test,
} from '../support.ts';
import { ADDRESS, answer, at, bodies, giveStreet, submit } from './steps.ts';

const { family, daughter, step5 } = accounts;
const LIST = ['NewMenuPage', 'NewSubMenuPage'];

test("a passenger's address is corrected, unless his record does not load", async ({ page, world }) => {
  await openHome(page, step5);
  await tapEntry(page, 'Meu pedido');
  await at(page, 'new-sub-menu');

  await world.script({ method: 'GET', path: `/pax/${step5.paxId}`, body: [] });
  await openPage(page, 'PaxNamePage', { params: true });
  await expect(page.locator('page-request-erro')).toBeVisible();
  await expect.poll(() => stackNames(page)).toEqual(LIST);
  await page.keyboard.press('Escape');

  await openPage(page, 'PaxNamePage', { params: true });
  await expect.poll(() => stackNames(page)).toEqual([...LIST, 'PaxContactInformationsPage']);
  await expect((await at(page, 'pax-contact-informations')).getByLabel('CPF')).toHaveCount(0);
  await submit(page, 'pax-contact-informations');
  await giveStreet(page);
  await submit(page, 'pax-address');

  await expect(frontModal(page)).toContainText('Dados do passageiro atualizados.');
  await expect.poll(() => stackNames(page)).toEqual(LIST);
  const { nome, sobrenome, email, celular, rg, cpf } = step5;
  expect(await bodies(world, `/pax/${step5.paxId}`, 'PUT')).toEqual([
    { ...ADDRESS, nome, sobrenome, email, celular, rg, cpf },
  ]);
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
