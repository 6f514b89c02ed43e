/*
 * Plays the registration through from the phone number to the signed-in menu, for a student and
 * for a responsible, with the ways it can go wrong. The tests act on the pages as a person would,
 * then read from the simulated world which requests came in and which codes were sent. Answers
 * scripted there, or data patched there, have to be in place before the tap that meets them. The
 * code to type is taken from the sent message, so it can be read no earlier than the page that
 * asks for it.
 */
import type { Locator, Page } from '@playwright/test';
import { newcomer } from '../../backend/accounts.ts';
import { STUDENTS_BORN } from '../../backend/world/people.ts';
import {
  doubleTap,
  PASSWORD,
  accounts,
  expect,
  openApp,
  openLogin,
  openPage,
  settled,
  tapAndSettle,
  test,
  button,
} from '../support.ts';
import { acceptTerms, begin, fillStep, typeCode } from './steps.ts';

const heading = (page: Page, name: string): Locator => page.getByRole('heading', { name, exact: true });

// The steps are sent with Enter and the decisive buttons are tapped twice. The requests are
// compared as whole lists at the end, so a second account or a second confirmation would fail the
// test.
test('a student signs up', async ({ page, world }) => {
  await begin(page, newcomer.celular, 'Sou Passageiro');

  await expect(heading(page, 'Se apresenta aí!')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Passo 1 de 4' })).toBeVisible();
  await fillStep(page, 'Nome', 'mariana', 'teles');
  await expect(heading(page, 'Qual é o seu e-mail?')).toBeVisible();
  await fillStep(page, 'E-mail', newcomer.email, newcomer.email);
  await expect(heading(page, 'Legal!')).toBeVisible();
  // The RG is typed with its punctuation, while the requests below must carry newcomer.rg. The
  // date is typed as bare digits: 1403 and the year stand for 14 March.
  await fillStep(page, 'RG', '34.567.890-1', `1403${STUDENTS_BORN}`);

  await expect(heading(page, 'E o contatinho? :P')).toBeVisible();
  await acceptTerms(page);
  await fillStep(page, 'Senha', PASSWORD, PASSWORD);
  await expect(page.getByRole('alertdialog')).toContainText('(11) 9 0000-0099');
  // Going back to correct must leave the form filled, since "Terminar" is tapped again without
  // anything being typed anew.
  await button(page, 'Peraí, quero corrigir').click();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await doubleTap(button(page, 'Terminar'));
  await button(page, 'Sim, certeza').click();
  await doubleTap(button(page, 'SMS'));

  await expect(heading(page, 'Quase lá!')).toBeVisible();
  // One message, although "SMS" was tapped twice.
  const [message, ...more] = await world.sent();
  expect(more).toEqual([]);
  // As the keyboard offers it: the whole code at once.
  await page.getByLabel('Dígito 1 de 4').fill(message!.codigo!);
  await doubleTap(button(page, 'Validar'));
  await expect(page.locator('page-new-menu')).toContainText('Minhas informações');

  expect(await world.requests('/mailer/verify')).toMatchObject([{ auth: 'none', body: { email: newcomer.email } }]);
  const [search] = await world.requests('/pax');
  // Comparing the entries checks their order as well, and that there are no others. Both ends of
  // the range are the same day, so the search is for exactly this birth date.
  expect(Object.entries(search!.query)).toEqual([
    ['nascimentoDataDe', newcomer.nascimentoData],
    ['nascimentoDataAte', newcomer.nascimentoData],
    ['email', newcomer.email],
    ['rg', newcomer.rg],
  ]);
  const accountsCreated = await world.requests('/usuarios', 'POST');
  // The names were typed in small letters and go out in capitals. Nobody typed the paxId: it has
  // to come from the search above. A student is tipo 0, and "S" is the choice of SMS.
  expect(accountsCreated.map(({ auth, body }) => [auth, body])).toEqual([
    [
      'none',
      {
        nome: 'MARIANA',
        sobrenome: 'TELES',
        celular: newcomer.celular,
        senha: '***',
        tipo: 0,
        nascimentoData: newcomer.nascimentoData,
        paxId: newcomer.paxId,
        rg: newcomer.rg,
        email: newcomer.email,
        tipoEnvio: 'S',
      },
    ],
  ]);
  const confirmations = await world.requests('/usuarios/autenticar');
  expect(confirmations.map(({ body }) => body)).toEqual([{ celular: newcomer.celular, codigoAcesso: message!.codigo }]);
});

// Takes the pages one by one, opened directly, and gives each of them bad input. The list at the
// end shows that no search, account or confirmation went out.
test('what is wrong is told beside its field, and nothing is sent', async ({ page, world }) => {
  await world.patch({ version: { dtNascimento: true } });
  await openApp(page);
  await expect(button(page, 'Buscar usuário')).toBeVisible();

  await openPage(page, 'UserNamePage');
  await button(page, 'Continuar').click();
  await expect(page.getByText('campo obrigatório')).toHaveCount(2);

  await openPage(page, 'RegisterUserMailPage');
  // The addresses differ in nothing but the capital M, and that is enough to count as a mismatch.
  await fillStep(page, 'E-mail', 'mariana@escola.invalid', 'Mariana@escola.invalid');
  await expect(page.getByText('confirme seu e-mail')).toBeVisible();
  expect(await world.requests('/mailer/verify')).toEqual([]);
  // The space does not count, so the two addresses now agree. The address itself is then turned
  // down in a modal, not beside the field.
  await page.getByLabel('Confirme o e-mail').fill('mariana@escola. invalid');
  await expect(page.getByText('confirme seu e-mail')).toBeHidden();
  await button(page, 'Continuar').click();
  await expect(page.locator('ion-modal')).toContainText('E-mail inválido');
  await button(page, 'Ok').click();

  await openPage(page, 'TavrinTripPage');
  await button(page, 'Continuar').click();
  // Looked up inside this page, because the same words were shown on a page opened before it.
  await expect(page.locator('page-tavrin-trip').getByText('campo obrigatório')).toHaveCount(1);
  await fillStep(page, 'RG', '12-3', '14032');
  await expect(page.getByText('digite um rg válido')).toBeVisible();
  // With both fields wrong, the focus goes back to the first of them.
  await expect(page.getByLabel('RG')).toBeFocused();
  await expect(page.getByText('digite uma data de nascimento válida')).toBeVisible();
  // As a browser fills it in.
  await page.getByLabel('Data de nascimento').fill(newcomer.nascimentoData);
  // However the value was filled in, it is shown with the day first.
  await expect(page.getByLabel('Data de nascimento')).toHaveValue(`14/03/${STUDENTS_BORN}`);
  await expect(page.getByText('digite uma data de nascimento válida')).toBeHidden();

  await openPage(page, 'LoginDataPage');
  await page.locator('page-login-data').getByLabel('Número de celular').fill(newcomer.celular);
  // The second password has a 2 too many, and the terms are not accepted: both are told at once.
  await fillStep(page, 'Senha', PASSWORD, `${PASSWORD}2`);
  await expect(page.getByText('confirme sua senha')).toBeVisible();
  await expect(page.getByText('Você deve aceitar todos os itens para continuar')).toBeVisible();
  // This time the first field is changed to match the second, so the comparison has to run again
  // whichever of the two is edited.
  await page.getByLabel('Senha', { exact: true }).fill(`${PASSWORD}2`);
  await expect(page.getByText('confirme sua senha')).toBeHidden();

  await openPage(page, 'AccessCodePage');
  const digits = (): Promise<string[]> =>
    page.getByLabel(/Dígito . de 4/).evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value));
  // Several digits put into one field are dealt out from the first field on, even when they arrive
  // in the third.
  await page.getByLabel('Dígito 3 de 4').fill('5678');
  expect(await digits()).toEqual(['5', '6', '7', '8']);
  await typeCode(page, '1234');
  // A digit typed beside the one that is there takes its place.
  await page.getByLabel('Dígito 4 de 4').click();
  // End puts the cursor behind the digit, and Home further down puts it before one. In both places
  // the new digit replaces the old: 1234 becomes 1239, then 1039.
  await page.keyboard.press('End');
  await page.keyboard.type('9');
  await page.getByLabel('Dígito 2 de 4').click();
  await page.keyboard.press('Home');
  await page.keyboard.type('0');
  expect(await digits()).toEqual(['1', '0', '3', '9']);
  await page.getByLabel('Dígito 4 de 4').click();
  // Emptying a field keeps the focus there, so the 5 lands in the fourth place.
  await page.keyboard.press('Backspace');
  await page.keyboard.type('5');
  expect(await digits()).toEqual(['1', '0', '3', '5']);
  // The first Backspace empties the fourth field; the second finds it empty and steps back to the
  // third.
  await page.keyboard.press('Backspace');
  await page.keyboard.press('Backspace');
  await expect(page.getByLabel('Dígito 3 de 4')).toBeFocused();
  await button(page, 'Validar').click();
  await expect(page.getByText('preencha todos os campos')).toBeVisible();

  for (const path of ['/pax', '/usuarios', '/usuarios/autenticar']) expect(await world.requests(path)).toEqual([]);
});

// Three failures lie on the way: the e-mail check, the creation of the account, and the
// confirmation with its sign-in. After each one the person must be able to go on without starting
// over.
test('a responsible signs up, and finds the way when the sign-in after it fails', async ({ page, world }) => {
  await begin(page, '11955554444', 'Sou Pai e/ou Responsável');
  await expect(heading(page, 'Qual seu nome?')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Passo 1 de 3' })).toBeVisible();
  await fillStep(page, 'Nome', 'José', 'da Silva');
  await world.script({ path: '/mailer/verify', status: 503 });
  await fillStep(page, 'E-mail', 'jose@exemplo.com.br', 'jose@exemplo.com.br');
  await page.locator('ion-modal').getByRole('button', { name: 'Ok' }).click();
  await button(page, 'Continuar').click();
  await expect(heading(page, 'Contato e Login')).toBeVisible();
  // There is no step for the RG and the birth date here, hence three steps where a student has
  // four.
  await expect(page.getByRole('img', { name: 'Passo 3 de 3' })).toBeVisible();
  await acceptTerms(page);
  // The refusal comes in the body, and its own text has to reach the person. It answers one
  // request: the second try below goes through.
  await world.script({ path: '/usuarios', body: { error: true, mensagem: 'Cadastros pausados.' } });
  await fillStep(page, 'Senha', PASSWORD, PASSWORD);
  await button(page, 'Sim, certeza').click();
  await button(page, 'WhatsApp').click();
  await expect(page.getByText('Cadastros pausados.')).toBeVisible();
  await button(page, 'Ok').click();
  await page.locator('page-login-data button[type=submit]').click();
  await button(page, 'Sim, certeza').click();
  await button(page, 'WhatsApp').click();

  await expect(heading(page, 'Quase lá!')).toBeVisible();
  // The first POST is the one that was refused, so the second is looked at. It has tipo 1 and "W"
  // for WhatsApp, and no paxId, RG or birth date, which a responsible is not asked for.
  const [, account] = await world.requests('/usuarios', 'POST');
  expect(account!.body).toEqual({
    nome: 'JOSÉ',
    sobrenome: 'DA SILVA',
    celular: '11955554444',
    senha: '***',
    tipo: 1,
    email: 'jose@exemplo.com.br',
    tipoEnvio: 'W',
  });
  // Each answer waits for its own path, so the order of these two lines does not matter. The
  // confirmation is refused first; once it succeeds, the sign-in that follows it fails.
  await world.script({ path: '/usuarios/login', status: 500 });
  await world.script({ path: '/usuarios/autenticar', body: { error: 'Código vencido.' } });
  const [message] = await world.sent();
  await typeCode(page, message!.codigo!);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Código vencido.')).toBeVisible();
  await button(page, 'Ok').click();
  // The modal must be gone before the button beneath it is tapped.
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.locator('page-access-code button[type=submit]').click();
  await button(page, 'Ok').click();

  await expect(heading(page, 'Entrar como Responsável')).toBeVisible();
  // The account exists and is confirmed by now, so phone and password are carried over to the
  // sign-in, where one tap is left to do.
  await expect(page.getByLabel('Número de celular')).toHaveValue('(11) 9 5555-4444');
  await expect(page.getByLabel('Senha')).toHaveValue(PASSWORD);
  await button(page, 'Voltar').click();
  await expect(button(page, 'Buscar usuário')).toBeVisible();
  // The way back skips the registration: it ends at the start page, which has nothing behind it.
  await expect(button(page, 'Voltar')).toBeHidden();
});

// The three ways are correcting the number, going to the sign-in and recovering the password.
test('a phone that has an account already leads on three ways', async ({ page, world }) => {
  await begin(page, '11955554444', 'Sou Pai e/ou Responsável');
  await fillStep(page, 'Nome', 'José', 'da Silva');
  await fillStep(page, 'E-mail', 'jose@exemplo.com.br', 'jose@exemplo.com.br');
  const phone = page.locator('page-login-data').getByLabel('Número de celular');
  // The registration began with a free number; the taken one is put in at the last step, so it is
  // found out when the account is sent.
  await phone.fill(accounts.family.celular);
  await acceptTerms(page);
  await fillStep(page, 'Senha', PASSWORD, PASSWORD);

  // Leads from the question about the number to the modal that says it is taken. The form must
  // have been sent just before.
  const finish = async (): Promise<void> => {
    await button(page, 'Sim, certeza').click();
    await button(page, 'SMS').click();
    await expect(page.locator('ion-modal')).toContainText('O telefone (11) 9 0000-0009 já existe');
  };
  await finish();
  await button(page, 'O número contém um erro de digitação, quero corrigi-lo').click();
  await expect(page.locator('ion-modal')).toBeHidden();
  // Nothing is cleared, so a wrong digit can be corrected without typing the password again.
  await expect(phone).toHaveValue('(11) 9 0000-0009');
  await expect(page.getByLabel('Senha', { exact: true })).toHaveValue(PASSWORD);

  await button(page, 'Terminar').click();
  await finish();
  await button(page, 'Ir para a tela inicial').click();
  await expect(heading(page, 'Entrar como Responsável')).toBeVisible();
  await button(page, 'Voltar').click();
  await expect(heading(page, 'Área do Responsável')).toBeVisible();
  await button(page, 'Voltar').click();
  await expect(heading(page, 'Crie sua conta')).toBeVisible();
  await expect(button(page, 'Voltar')).toBeHidden();

  // Opened directly, with the parameters that the sample of this page has too.
  await openPage(page, 'PhoneRegisterConfirmationPage', { phone: '(11) 9 0000-0009', isResponsible: true });
  await button(page, 'Quero recuperar minha senha').click();
  await expect(heading(page, 'Sem problemas')).toBeVisible();
  // The number is not carried over to the recovery.
  await expect(page.getByLabel('Número de celular')).toHaveValue('');
  await button(page, 'Voltar').click();
  await expect(heading(page, 'Entrar como Responsável')).toBeVisible();
  expect(await world.sent()).toEqual([]);
});

// Here the right password does not lead to the menu but to the page for the code, because the
// account is still unconfirmed.
test('a phone that was never confirmed is confirmed at the sign-in, with a code sent again', async ({
  page,
  world,
}) => {
  const { celular } = accounts.unconfirmed;
  await openApp(page);
  await page.getByLabel('Número de celular').fill(celular);
  await button(page, 'Buscar usuário').click();
  await fillStep(page, 'Senha', PASSWORD);
  await expect(heading(page, 'Quase lá!')).toBeVisible();

  await button(page, 'Enviar novamente').click();
  await expect(heading(page, 'Confirme o seu n° de celular')).toBeVisible();
  const phone = page.locator('page-phone-verification').getByPlaceholder('nº de cel com ddd');
  await button(page, 'Enviar').click();
  await expect(page.getByText('campo obrigatório')).toBeVisible();
  // A number without an account is refused by the server, after the choice of SMS; the form stays
  // open for the right one.
  await phone.fill('11955554444');
  await button(page, 'Enviar').click();
  await button(page, 'SMS').click();
  await expect(page.locator('ion-modal')).toContainText('Usuário não encontrado');
  await button(page, 'Ok').click();
  await phone.fill(celular);
  await doubleTap(button(page, 'Enviar'));
  await doubleTap(button(page, 'WhatsApp'));
  // The page of the first code still lies below, and would be taken for the new one until that has come.
  await tapAndSettle(page, 'Digitar código');

  const codes = await world.sent();
  expect(codes.map(({ tipoEnvio }) => tipoEnvio)).toEqual(['S', 'W']);
  const right = codes.at(-1)!.codigo!;
  // Makes sure that the code is wrong: 0000, or 0001 should 0000 happen to be the right one.
  await typeCode(page, right === '0000' ? '0001' : '0000');
  await button(page, 'Validar').click();
  await expect(page.locator('ion-modal')).toContainText('Código de acesso inválido');
  await button(page, 'Ok').click();
  // The wrong digits are still in the fields; typing from the first one on replaces them.
  await typeCode(page, right);
  await button(page, 'Validar').click();
  await expect(page.locator('page-new-menu')).toContainText('Minhas informações');
  // The refused request counts too. The double taps on "Enviar" and "WhatsApp" added just one
  // more.
  expect((await world.requests('/usuarios/reenviarCodigoAcesso')).map(({ auth, body }) => [auth, body])).toEqual([
    ['service', { celular: '11955554444', tipoEnvio: 'S' }],
    ['service', { celular, tipoEnvio: 'W' }],
  ]);
});

// Someone else's confirmed number and one's own get the same answer from the server, but only
// one's own may lead on to the menu.
test('a phone whose confirmation got no answer signs in when its code is asked for again', async ({ page, world }) => {
  const { id, celular } = accounts.unconfirmed;
  await openLogin(page, celular);
  await fillStep(page, 'Senha', PASSWORD);
  await button(page, 'Enviar novamente').click();
  const typed = page.locator('page-phone-verification').getByLabel('Número de celular');
  const sendAgain = async (phone: string): Promise<void> => {
    await typed.fill(phone);
    await button(page, 'Enviar').click();
    await button(page, 'SMS').click();
    await expect(page.locator('ion-modal')).toContainText('Usuário ja está autenticado');
    await button(page, 'Ok').click();
  };
  await sendAgain(accounts.family.celular);
  // Gives a page change the time to happen; without it the next check could pass just before the
  // form was left.
  await settled(page);
  await expect(typed, 'a slip that can be corrected').toHaveValue('(11) 9 0000-0009');
  // Confirms the account behind the app's back, as when the confirmation was recorded but its
  // answer got lost.
  await world.patch({ users: { [id]: { confirmado: true } } });
  // This is the number the sign-in began with, so it goes through with the password typed back
  // then.
  await sendAgain(celular);
  await expect(page.locator('page-new-menu')).toContainText('Minhas informações');
});
