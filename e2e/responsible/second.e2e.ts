/*
 * Follows a second responsible from the first entry to the saved record, and then the shorter way
 * that leads on to the payment. An unfinished entry is kept on the device and a finished one comes
 * from the saved data, so the tests leave the form, come back and compare the same fields each
 * time.
 */
import { enzo, manuela, patricia, ricardo } from '../../backend/features/responsible-data/accounts.ts';
import { choosePassenger, expect, frontPage, openAsResponsible, stackNames } from '../support.ts';
import { tapEntry, tapSubEntry, test, button } from '../support.ts';
import { arriveAt, dismiss, expectFields, field, fill, onDevice, openNotification, tapTo } from './steps.ts';

const FORM = 'SndRespNameContactPage';
const ENTRY = 'Cadastrar 2º Responsável';

test('a second responsible is begun, left, taken up again and saved', async ({ page, world }) => {
  const path = `/segundoResp/${manuela.paxId}`;
  // As the form displays the values. The phone is typed as 11987651234, shown as (11) 9 8765-1234,
  // and sent as bare digits again.
  const shown = {
    'Nome completo': 'Jorge Siqueira',
    'Número de celular': '(11) 9 8765-1234',
    'E-mail': 'jorge@exemplo.com.br',
  };
  await openAsResponsible(page, patricia, manuela);
  await tapEntry(page, 'Informações de Manuela', ENTRY);
  await arriveAt(page, FORM);
  await button(page, 'Continuar').click();
  await expect(frontPage(page).getByRole('alert')).toHaveCount(3);
  await fill(page, { ...shown, 'Número de celular': '11987651234' });
  // Enter, and once more while the next page is on its way in.
  await frontPage(page)
    .locator('form')
    .evaluate((form: HTMLFormElement) => {
      // Submits a second time just as the page change begins. If that opened the kinship page
      // twice, the first "Voltar" further down would not land on the form.
      form.closest('ion-nav')!.addEventListener('ionNavWillChange', () => form.requestSubmit(), { once: true });
      form.requestSubmit();
    });
  await arriveAt(page, 'RespKinshipPage');
  // The declaration of being the legal guardian, which the first responsible must tick, is not
  // asked here.
  await expect(frontPage(page).getByRole('checkbox')).toHaveCount(0);
  await field(page, 'Pai').check();
  // A refusal told in the body. It is met once, so the same entry goes through later on.
  await world.script({ path, body: { error: { message: 'Este celular já está em uso.' } } });
  await button(page, 'Continuar').click();
  await dismiss(page, 'Este celular já está em uso.');

  await tapTo(page, 'Voltar', FORM);
  await tapTo(page, 'Voltar', 'NewSubMenuPage');
  await tapSubEntry(page, ENTRY);
  await arriveAt(page, FORM);
  await expectFields(page, shown);
  await tapTo(page, 'Continuar', 'RespKinshipPage');
  await expect(field(page, 'Pai')).toBeChecked();
  await tapTo(page, 'Continuar', 'SndRespAddedPage');
  // Form and kinship page have left the stack, so going back cannot reopen a finished entry.
  expect(await stackNames(page)).toEqual(['NewMenuPage', 'SndRespAddedPage']);
  // The refused attempt is in the log too, hence only the last request is compared. "Pai" goes out
  // as 1.
  expect((await world.requests(path)).at(-1)).toMatchObject({
    status: 200,
    body: {
      resp2Celular: '11987651234',
      resp2GrauParentescoId: 1,
      resp2Nome: 'Jorge Siqueira',
      resp2Email: 'jorge@exemplo.com.br',
    },
  });
  // With the name gone from the draft, the filled form in the next visit must draw on the saved
  // data.
  expect(await onDevice(page, 'sndRespTemp')).not.toHaveProperty('name');

  await tapTo(page, 'Voltar para a Home', 'NewMenuPage');
  await tapEntry(page, 'Informações de Manuela', ENTRY);
  await arriveAt(page, FORM);
  await expectFields(page, shown);

  // The same check after a fresh start, when nothing held in memory can help.
  await page.goto('/');
  await choosePassenger(page, manuela);
  await tapEntry(page, 'Informações de Manuela', ENTRY);
  await arriveAt(page, FORM);
  await expectFields(page, shown);
});

test('on the way to paying, the question of who pays follows with only the messages below', async ({ page, world }) => {
  // Hands the notification to Ricardo, so that it appears in his list.
  await world.patch({ notifications: { 3003: { usuarioId: ricardo.id } } });
  await openAsResponsible(page, ricardo, enzo);
  await openNotification(page, 'Cadastre um 2º responsável', 'AddSndRespPage');
  await tapTo(page, 'Adicionar agora', FORM);
  await expectFields(page, { 'Nome completo': 'Cláudia Tavares', 'Número de celular': '(11) 9 8765-0001' });
  await tapTo(page, 'Continuar', 'RespKinshipPage');
  await expect(field(page, 'Mãe')).toBeChecked();
  await tapTo(page, 'Continuar', 'PaymentResponsiblePage');
  // One step back leads from the payment question to the messages, past both pages of the entry.
  await tapTo(page, 'Voltar', 'NotificationPage');
  await expect(page.getByRole('navigation', { name: 'Principal' })).toBeVisible();
});
