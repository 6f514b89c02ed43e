/*
 * Checks how a new password is asked for, by phone or by a responsible's CPF, and how a
 * responsible enters with CPF and a birth date. Where it matters, the password is read from the
 * messages the test world has sent and used to sign in. Failures are scripted for the path
 * concerned just before the tap that meets them; a scripted answer serves one request, after which
 * the backend replies by itself again.
 */
import { Page } from '@playwright/test';
import { STUDENTS_BORN } from '../../backend/world/people.ts';
import { accounts, expect, leaveModal, openApp, openLogin, openPage, openSignedIn, test } from '../support.ts';

const NEW_PASSWORD = '/usuarios/redefinirSenha';
const ACCESS = '/usuarios/responsavel/acesso';
const LOOKUP = '/pax/resp/login';
/**
 * The CPF is kept as a person would type it, and the birth date as day, month and year. Requests
 * may carry other forms of both.
 */
const HELENA = {
  cpf: '310.211.170-05',
  passenger: { id: 515, usuarioId: accounts.helenasSon.id, birth: `10/08/${STUDENTS_BORN}` },
};

/**
 * Filling and sending only bring up the question; the request leaves once a channel has been
 * picked.
 */
async function askByPhone(page: Page, celular: string, channel: string): Promise<void> {
  await page.locator('page-password-recover').getByLabel('Número de celular').fill(celular);
  await page.getByRole('button', { name: 'Enviar' }).click();
  const question = page.locator('ion-modal');
  await expect(question).toContainText('De qual maneira deseja receber a sua nova senha?');
  await question.getByRole('button', { name: channel }).click();
}

for (const { channel, tipoEnvio } of [
  { channel: 'SMS', tipoEnvio: 'S' },
  { channel: 'WhatsApp', tipoEnvio: 'W' },
]) {
  test(`a forgotten password: a new one by ${channel} signs in`, async ({ page, world }) => {
    const { celular } = accounts.step3;
    await openLogin(page, accounts.step3.celular);
    await page.getByRole('button', { name: 'esqueci minha senha' }).click();
    await askByPhone(page, celular, channel);

    await expect(page.getByRole('heading', { name: 'Nova senha enviada!' })).toBeVisible();
    // Exactly one request, sent without credentials, as nobody is signed in.
    expect(await world.requests(NEW_PASSWORD)).toMatchObject([{ auth: 'none', body: { celular, tipoEnvio } }]);
    await page.locator('page-password-sent').getByRole('button', { name: 'Voltar' }).click();

    // The way back must take both password pages off the stack, not only the last, so that the
    // login is in front again.
    await expect(page.locator('page-password-recover, page-password-sent')).toHaveCount(0);
    const [message] = await world.sent();
    expect(message).toMatchObject({ celular, tipoEnvio });
    // The password comes from the message itself, which proves that the one sent is the one that
    // works.
    await page.getByLabel('Senha').fill(message!.senha!);
    await page.getByRole('button', { name: 'Entrar', exact: true }).click();
    await expect(page.locator('page-new-menu')).toBeVisible();
  });
}

test('a new password that cannot be had: the reason is told, the number stays', async ({ page, world }) => {
  await openLogin(page, accounts.step3.celular);
  await page.getByRole('button', { name: 'primeiro acesso' }).click();
  const recover = page.locator('page-password-recover');
  const modal = page.locator('ion-modal');

  // An empty field and a number that is too short are both stopped by the form, each with its own
  // text.
  await recover.getByRole('button', { name: 'Enviar' }).click();
  await expect(recover.getByRole('alert')).toHaveText('campo obrigatório');
  await recover.getByLabel('Número de celular').fill('1190');
  await expect(recover.getByRole('alert')).toHaveText('digite um celular válido');

  await recover.getByLabel('Número de celular').fill(accounts.step3.celular);
  await recover.getByRole('button', { name: 'Enviar' }).click();
  await expect(modal).toBeVisible();
  // Leaving the question without picking a channel counts as no request at all.
  await leaveModal(page);
  await expect(modal).toBeHidden();
  expect(await world.requests(NEW_PASSWORD)).toHaveLength(0);

  // The first two rows are refused by the backend itself. The last two are scripted: a dropped
  // connection and an error without a message, which get the same general text.
  for (const { celular, answer, told } of [
    { celular: '11955554444', told: 'Não encontramos nenhum usuário vinculado a esse número' },
    { celular: accounts.unconfirmed.celular, told: 'Confirme primeiro o seu celular com o código de acesso.' },
    { celular: accounts.step3.celular, answer: { drop: true }, told: 'Desculpe, algo deu errado.' },
    { celular: accounts.step3.celular, answer: { status: 500, body: {} }, told: 'Desculpe, algo deu errado.' },
  ]) {
    if (answer) await world.script({ path: NEW_PASSWORD, ...answer });
    await askByPhone(page, celular, 'SMS');
    await expect(modal).toContainText(told);
    await modal.getByRole('button', { name: 'Ok' }).click();
    await expect(modal).toBeHidden();
    // The field shows the number in its mask, so 11955554444 must still read (11) 9 5555-4444
    // after the failure.
    await expect(recover.getByLabel('Número de celular')).toHaveValue(/^\(11\) 9 \d{4}-\d{4}$/);
  }
  expect(await world.sent()).toEqual([]);
});

test('from another screen the number comes along, and the way back leads there', async ({ page, world }) => {
  await openApp(page);
  // Waits for the first screen, so that the page opened next comes on top of it.
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
  await openPage(page, 'PasswordRecoverPage', { params: accounts.step3.celular });
  const field = page.locator('page-password-recover').getByLabel('Número de celular');
  await expect(field).toHaveValue('(11) 9 0000-0003');
  // The first round gets the backend's own answer, the others a plain text and an empty one. All
  // three must count as success, and the way back must lead to the same form for the next round.
  for (const text of [undefined, 'OK', '']) {
    if (text !== undefined) await world.script({ path: NEW_PASSWORD, text });
    await page.getByRole('button', { name: 'Enviar' }).click();
    await page.locator('ion-modal').getByRole('button', { name: 'SMS' }).click();
    await page.locator('page-password-sent').getByRole('button', { name: 'Voltar' }).click();
    await expect(page.getByRole('heading', { name: 'Sem problemas' })).toBeVisible();
  }
  // Scripted answers take the backend's place, so only the first round has sent a message.
  expect(await world.sent()).toHaveLength(1);
});

test('the parameters of a message are not taken for a phone', async ({ page }) => {
  await openApp(page);
  await expect(page.getByRole('button', { name: 'Buscar usuário' })).toBeVisible();
  // The parameter is an object here, where the test above passes a number as text. The password
  // page must then start with an empty field.
  await openPage(page, 'UserExistingPage', { params: { viagemId: 901 } });
  await expect(page.locator('ion-modal')).toContainText('Parece que este número já foi cadastrado no app.');
  await page.getByRole('button', { name: 'Quero uma nova senha' }).click();
  await expect(page.locator('page-password-recover').getByLabel('Número de celular')).toHaveValue('');
});

test('a responsible asks for a password by CPF and signs in with it', async ({ page, world }) => {
  const { celular } = accounts.newPassword;
  // The page is opened while signed in, so that the test can see when the session ends.
  await openSignedIn(page, accounts.newPassword);
  await expect(page.locator('page-my-pax')).toBeVisible();
  await openPage(page, 'CreateResponsiblePasswordPage');
  const cpf = page.getByLabel('CPF do responsável');
  const modal = page.locator('ion-modal');

  // Differs from the CPF used further down only in its last check digit, so the form rejects it
  // before any request.
  await cpf.fill('31021117004');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByRole('alert')).toHaveText('digite um cpf válido');
  expect(await world.requests(NEW_PASSWORD)).toHaveLength(0);

  // This one has correct check digits but belongs to no responsible, so it passes the form and is
  // refused by the backend.
  await cpf.fill('52998224725');
  // The answer's own message is shown when there is one. An answer that is not JSON, or none at
  // all, falls back to the general text.
  for (const { answer, told } of [
    { told: 'Não encontramos um responsável com este CPF.' },
    { answer: { body: { error: { mensagem: 'Tente amanhã.' } } }, told: 'Tente amanhã.' },
    { answer: { status: 409, text: '<html>' }, told: 'Desculpe, algo deu errado.' },
    { answer: { drop: true }, told: 'Desculpe, algo deu errado.' },
  ]) {
    if (answer) await world.script({ path: NEW_PASSWORD, ...answer });
    await page.getByRole('button', { name: 'Continuar' }).click();
    await expect(modal).toContainText(told);
    await modal.getByRole('button', { name: 'Ok' }).click();
    await expect(modal).toBeHidden();
  }
  // Failed attempts must not sign anybody out; only the success below does.
  expect(await page.evaluate(() => localStorage.getItem('signedIn'))).toBeTruthy();

  await cpf.fill(HELENA.cpf);
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByRole('heading', { name: 'Nova senha enviada!' })).toBeVisible();
  // Typed with dots and a dash, but sent as digits alone.
  expect((await world.requests(NEW_PASSWORD)).at(-1)).toMatchObject({ auth: 'none', body: { cpf: '31021117005' } });
  // Success ends the session: the stored sign-in, the menu button and the page beneath are all
  // gone.
  expect(await page.evaluate(() => localStorage.getItem('signedIn'))).toBeNull();
  await expect(page.getByRole('button', { name: 'Mais opções' })).toBeHidden();
  await expect(page.locator('page-my-pax')).toHaveCount(0);

  await page.locator('page-password-sent').getByRole('button', { name: 'Voltar' }).click();
  await page.getByLabel('Número de celular').fill(celular);
  await page.getByRole('button', { name: 'Buscar usuário' }).click();
  // The failed attempts sent nothing, so the first message is the one for this CPF.
  await page.getByLabel('Senha').fill((await world.sent())[0]!.senha!);
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  await expect(page.locator('page-my-pax')).toBeVisible();
});

test.describe('a responsible of the older access', () => {
  // Fills the whole form each time, so each attempt stands by itself whatever the last one left
  // behind.
  async function lookUp(page: Page, cpf: string, birth: string): Promise<void> {
    const form = page.locator('page-responsible-access');
    await form.getByLabel('CPF do responsável').fill(cpf);
    await form.getByLabel('Data de nascimento do passageiro').fill(birth);
    await form.getByRole('button', { name: 'Continuar' }).click();
  }

  test('enters with CPF and birth date', async ({ page, world }) => {
    await openLogin(page, accounts.newPassword.celular);
    await page.getByRole('button', { name: 'entrar com o meu CPF' }).click();

    await lookUp(page, HELENA.cpf, '');
    await expect(page.getByRole('alert')).toHaveText('campo obrigatório');
    // A day that does not exist, a year of two digits and a missing year.
    for (const birth of ['31/02/2009', '10/08/20', '10/08']) {
      await lookUp(page, HELENA.cpf, birth);
      await expect(page.getByRole('alert')).toHaveText('digite uma data de nascimento válida');
    }
    // None of the dates refused by the form has reached the backend.
    expect(await world.requests(LOOKUP)).toHaveLength(0);

    const modal = page.locator('ion-modal');
    // One day off: the date is valid, so the form lets it through and the backend finds no
    // passenger.
    await lookUp(page, HELENA.cpf, `11/08/${STUDENTS_BORN}`);
    await expect(modal).toContainText('Não encontramos nenhum passageiro registrado nesse cpf.');
    await modal.getByRole('button', { name: 'Ok' }).click();
    await expect(modal).toBeHidden();

    // An answer without a passenger or an error must be told as a failure rather than lead to an
    // empty choice.
    await world.script({ path: LOOKUP, body: {} });
    await lookUp(page, HELENA.cpf, HELENA.passenger.birth);
    await expect(modal).toContainText('Desculpe, algo deu errado.');
    await modal.getByRole('button', { name: 'Ok' }).click();
    await expect(modal).toBeHidden();

    await lookUp(page, HELENA.cpf, HELENA.passenger.birth);
    // With a single passenger found, he is chosen already and needs no tap.
    await expect(page.getByRole('radio', { name: 'Davi' })).toBeChecked();
    // The lookup carries the CPF as digits and the date in the form the account holds, not as
    // typed.
    expect((await world.requests(LOOKUP)).at(-1)).toMatchObject({
      auth: 'service',
      body: { cpf: '31021117005', dataPaxNascimento: accounts.helenasSon.nascimentoData },
    });
    await page.locator('page-pax-verify').getByRole('button', { name: 'Continuar' }).click();
    await expect(page.locator('page-my-pax')).toBeVisible();
    const [access] = await world.requests(ACCESS);
    expect(access).toMatchObject({ auth: 'service' });
    // The whole body is compared. Unlike the lookup, this request keeps the dots and dash of the
    // CPF, and in a browser the fields about the device have fixed values.
    expect(access!.body).toEqual({
      paxId: HELENA.passenger.id,
      paxUsuarioId: HELENA.passenger.usuarioId,
      cpf: HELENA.cpf,
      deviceId: '000',
      fcmToken: 'Browser',
      modelo: 'Browser',
      os: 'Browser',
      ip: '0.0.0.0.0',
    });

    // The session must survive a reload, which shows that it was stored and not just held in
    // memory.
    await page.reload();
    await expect(page.locator('page-my-pax')).toBeVisible();
  });

  test('chooses between twins, and is told when the access is refused', async ({ page, world }) => {
    // In this world a passenger's id is the account's id plus 400; the last check relies on the
    // two being different.
    const son = accounts.son.id + 400;
    // Gives the son his sister's birth date, so that one lookup finds both.
    await world.patch({ passengers: { [son]: { nascimentoData: accounts.daughter.nascimentoData } } });
    await openLogin(page, accounts.family.celular);
    await page.getByRole('button', { name: 'entrar com o meu CPF' }).click();
    await lookUp(page, '31021005380', `10/06/${STUDENTS_BORN}`);

    const verify = page.locator('page-pax-verify');
    const next = verify.getByRole('button', { name: 'Continuar' });
    // With two passengers none is chosen beforehand, so going on at once is refused and asks for
    // no access.
    await next.click();
    await expect(verify.getByRole('alert')).toHaveText('campo obrigatório');
    expect(await world.requests(ACCESS)).toHaveLength(0);
    await verify.getByText('Theo').click();

    const modal = page.locator('ion-modal');
    // Only an error with a message is told in its own words. An empty error, no body, a user with
    // nothing but an id and a bare status 500 all get the general text.
    for (const { answer, told } of [
      { answer: { body: { error: { mensagem: 'Acesso suspenso.' } } }, told: 'Acesso suspenso.' },
      { answer: { body: { error: {} } }, told: 'Desculpe, algo deu errado.' },
      { answer: { body: null }, told: 'Desculpe, algo deu errado.' },
      { answer: { body: { usuario: { id: accounts.family.id } } }, told: 'Desculpe, algo deu errado.' },
      { answer: { status: 500, text: '' }, told: 'Desculpe, algo deu errado.' },
    ]) {
      await world.script({ path: ACCESS, ...answer });
      await next.click();
      await expect(modal).toContainText(told);
      await modal.getByRole('button', { name: 'Ok' }).click();
      await expect(modal).toBeHidden();
    }
    // None of the refused answers, not even the one that names a user, may leave a session behind.
    expect(await page.evaluate(() => localStorage.getItem('signedIn'))).toBeNull();

    // The choice of Theo has outlasted the failures, and with no script left the backend grants
    // the access.
    await next.click();
    await expect(page.locator('page-my-pax')).toBeVisible();
    expect((await world.requests(ACCESS)).at(-1)!.body).toMatchObject({ paxId: son, paxUsuarioId: accounts.son.id });
  });
});
