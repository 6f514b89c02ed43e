/*
 * Drives the pages on which a responsible enters her own data, and compares three things: what the
 * screen shows, which requests reached the scripted server, and what is kept on the device or in
 * the session. Each test signs in first, then opens the form through a notification, the offer or
 * directly, and sends it with "Continuar". The data go out in one PUT and the reached step in a
 * second one, so several tests make one of them fail and look at the other. Scripted answers and
 * patches are set just before the tap that meets them.
 */
import type { Page } from '@playwright/test';
import { enzo, manuela, patricia, ricardo } from '../../backend/features/responsible-data/accounts.ts';
import { PORTO } from '../../backend/world/trips.ts';
import { decryptText } from '../../src/app/core/session/passphrase-cipher.ts';
import { environment } from '../../src/environments/environment.ts';
import { reserveKit } from '../gift/steps.ts';
import { callSession, doubleTap, expect, frontModal, frontPage, openAsResponsible, openPage } from '../support.ts';
import { accounts, choosePassenger, openHome, setSession, stackNames, tapEntry, test, button } from '../support.ts';
import { arriveAt, dismiss, expectFields, field, fill, onDevice, openNotification, tapTo } from './steps.ts';

const FORM = 'ResponsiblePersonalDataPage';
const RESP = `/pax/${manuela.paxId}/resp`;
const STEP = `/usuarios/${patricia.id}`;
const OWN_PHONE = 'O seu número de celular deve ser diferente do número do passageiro.';
const FAILED = 'Desculpe, algo deu errado.';

/**
 * Two layers of JSON lie around the cipher: onDevice parses the stored entry into the encrypted
 * string, and the decrypted text is parsed again into the session object.
 */
async function stored(page: Page): Promise<unknown> {
  return JSON.parse(decryptText((await onDevice(page, 'signedIn')) as string, environment.Storage));
}

test('a responsible completes her data and goes on to the kit', async ({ page, world }) => {
  await openAsResponsible(page, patricia, manuela);
  await openNotification(page, 'complete o seu cadastro', 'PaymentIntroPage');
  await expect(frontPage(page)).toContainText('Agora, vamos cadastrar você como Responsável Legal de Manuela.');
  await tapTo(page, 'Continuar', FORM);
  await expectFields(page, {
    'Nome completo': 'Patrícia Siqueira',
    'E-mail': patricia.email,
    'Número de celular': '(11) 9 0000-3002',
    RG: '',
  });

  // Counts back from the current year so that the age stays below 18 whenever the test runs: in
  // 2030 it types 01012020, a ten-year-old.
  await fill(page, { 'Data de nascimento': `0101${new Date().getFullYear() - 10}` });
  await button(page, 'Continuar').click();
  // A list given to toHaveText fixes number and order too: one alert for the age, one for the
  // empty RG, and none for the fields that came filled in.
  await expect(frontPage(page).getByRole('alert')).toHaveText(['é preciso ter 18 anos ou mais', 'campo obrigatório']);

  await fill(page, { 'Data de nascimento': '17041981', RG: '23.456.789-X', 'Número de celular': manuela.celular });
  await button(page, 'Continuar').click();
  await dismiss(page, OWN_PHONE);
  // The passenger's own number is refused before anything is sent.
  expect(await world.requests(RESP, 'PUT')).toEqual([]);

  await fill(page, { 'Número de celular': patricia.celular });
  // The dropped connection stays in force until unscript below, so no attempt in between can get
  // through.
  await world.script({ method: 'PUT', path: RESP, drop: true, times: 0 });
  await button(page, 'Continuar').click();
  await dismiss(page, FAILED);
  // What she typed survives the failure, in the form's own notation: 23.456.789-X reads back as
  // 23456789X, and 17041981 as 17/04/1981.
  await expectFields(page, { RG: '23456789X', 'Data de nascimento': '17/04/1981' });
  // The step may be noted only after the data are saved, so a failed first PUT must leave this
  // list empty.
  expect(await world.requests(STEP, 'PUT')).toEqual([]);

  await world.unscript();
  // Attempts from the dropped phase may be in the log already. Their number is taken here so that
  // the check below looks only at what follows.
  const before = (await world.requests(RESP, 'PUT')).length;
  // Starts from 2 so that the 1 found at the end can only have been written by sending the form.
  await setSession(page, { paymentOptions: { paymentResp: 2, installments: 10 } });
  // Two quick taps must save once: the list compared below has a single entry, and toMatchObject
  // demands the same length of an array.
  await doubleTap(button(page, 'Continuar'));
  await arriveAt(page, 'GiftOrderPage');
  // Shows what becomes of the fields on their way out: the name in capitals, the date 17/04/1981
  // as 1981-04-17, and the RG 23456789X without its last letter. The same object is compared with
  // the stored session further down.
  const body = {
    nascimentoData: '1981-04-17',
    respTel: patricia.celular,
    parentescoId: 2,
    nome: 'PATRÍCIA SIQUEIRA',
    respEmail: patricia.email,
    rg: '23456789',
    cpf: patricia.cpf,
  };
  expect((await world.requests(RESP, 'PUT')).slice(before)).toMatchObject([{ service: 'Vasku', body, status: 200 }]);
  // The path carries the id of the responsible, the body that of the passenger she answers for.
  expect(await world.requests(STEP, 'PUT')).toMatchObject([{ body: { etapaId: 8, usuarioIdPax: manuela.id } }]);
  expect(await stored(page)).toMatchObject({ responsavel: body, usuario: { etapaId: 8 } });
  expect(await callSession(page, 'getCustom', 'paymentOptions')).toMatchObject({ paymentResp: 1 });
  expect(await callSession(page, 'getCustom', 'reservaBrinde')).toBe(true);
});

test('between the offer and the payment the data are asked for once', async ({ page, world }) => {
  // Goes from the menu to the confirmed offer but does not wait for the page after it, because
  // that page is what the two calls differ in: the form the first time, the kit the second.
  const acceptOffer = async (): Promise<void> => {
    await tapEntry(page, 'Proposta');
    await arriveAt(page, 'TripOfferPage');
    // Cover and footer each have a "Continuar", so both taps are narrowed to their part of the
    // page.
    await frontPage(page).locator('.cover').getByRole('button', { name: 'Continuar' }).click();
    // Waits until the offer has practically filled the view. The next line depends on it, as all()
    // takes the checkboxes present at that moment and does not wait for more.
    await expect(frontPage(page).locator('.offer')).toBeInViewport({ ratio: 0.99 });
    for (const box of await frontPage(page).getByRole('checkbox').all()) await box.click();
    await frontPage(page).locator('footer').getByRole('button', { name: 'Continuar' }).click();
    await frontModal(page).getByRole('button', { name: 'Prosseguir' }).click();
  };
  await openAsResponsible(page, patricia, manuela);
  await openPage(page, FORM);
  await expectFields(page, { 'E-mail': patricia.email });
  await tapTo(page, 'Voltar', 'NewMenuPage');
  // The address is corrected on another phone, and she does not touch it.
  const respEmail = 'nova@exemplo.com.br';
  // Her session already holds the old address, as the visit to the form above showed. Finding the
  // new one after the offer proves that the form does not rely on the data from sign-in.
  await world.patch({ responsibles: { [patricia.respId]: { respEmail } } });
  await acceptOffer();
  await arriveAt(page, FORM);
  await expectFields(page, { 'E-mail': respEmail });
  await fill(page, { 'Data de nascimento': '17041981', RG: '23456789' });
  await tapTo(page, 'Continuar', 'GiftOrderPage');
  await reserveKit(page);
  await arriveAt(page, 'PaymentMethodPage');

  // Loading the app anew drops what it held in memory, so skipping the form now has to rest on
  // what was saved.
  await page.goto('/');
  await choosePassenger(page, manuela);
  await acceptOffer();
  await arriveAt(page, 'GiftOrderPage');
});

test('a teacher answers for herself, and her step is noted under her own id', async ({ page, world }) => {
  const { teacher } = accounts;
  await openHome(page, teacher);
  await openPage(page, FORM);
  await arriveAt(page, FORM);
  await expect(frontPage(page)).toContainText('Responsável Legal de Renata.');
  // She has to type her CPF as well, which the tests with Patrícia leave as the form fills it in.
  await fill(page, { 'Data de nascimento': '17041981', RG: teacher.rg, CPF: teacher.cpf });
  await tapTo(page, 'Continuar', 'GiftOrderPage');
  // Both places name the same person here: her id stands in the path and again as usuarioIdPax,
  // where a parent's request carries the child's.
  expect(await world.requests(`/usuarios/${teacher.id}`, 'PUT')).toMatchObject([
    { body: { usuarioIdPax: teacher.id } },
  ]);
});

test('nothing about the kit keeps the trip from being paid', async ({ page, world }) => {
  await openAsResponsible(page, ricardo, enzo);
  await openPage(page, FORM);
  await arriveAt(page, FORM);
  // Three ways of having no kit: an answer without one, an error told in the body, and a failing
  // server.
  const noKits = [{ body: { data: {} } }, { body: { errors: true, message: 'Sem kit.' } }, { status: 500 }];
  // These two bring a path of their own. It replaces the kit's path in the loop, because the
  // answer is spread after it.
  const noTrips = [
    { path: `/propostas/${PORTO}`, status: 500 },
    { path: `/propostas/${PORTO}`, body: [] },
  ];
  // Five rounds on the same form: each one must reach the payment, and going back puts the form in
  // front for the next answer.
  for (const answer of [...noKits, ...noTrips]) {
    await world.script({ path: '/brindes/viagem', ...answer });
    await tapTo(page, 'Continuar', 'PaymentMethodPage');
    await tapTo(page, 'Voltar', FORM);
  }
  expect(await callSession(page, 'getCustom', 'reservaBrinde')).toBeFalsy();
  // Five submissions, and still no step noted: that request must not go out on this way.
  expect(await world.requests(`/usuarios/${ricardo.id}`, 'PUT')).toEqual([]);
});

test('a paused registration fills in later, and never over what was typed', async ({ page, world }) => {
  await openAsResponsible(page, ricardo, enzo);
  // Plants a draft with nothing but an RG, which the data arriving later must leave alone.
  await setSession(page, { paymentTemp: { rg: '99887766' } });
  await openPage(page, 'PaymentResponsiblePage');
  await openPage(page, 'PaymentIntroPage', { medical: true });
  // The page opened in between has to be gone from the stack, or "Voltar" at the end of this test
  // would not lead to the menu. Polled, since the stack changes only as the transition ends.
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', 'PaymentIntroPage']);

  await world.patch({ paused: { cadastroResponsavel: 'Voltamos às 14h.' } });
  await button(page, 'Continuar').click();
  await expect(frontModal(page)).toContainText('Voltamos às 14h.');
  // Behind the message the form is still empty: while the registration is paused, no data are
  // filled in.
  await expectFields(page, { CPF: '' });
  // Lets the retry through although the world itself stays paused, by answering the permission
  // check alone.
  await world.script({ path: '/verificarPermissao', body: { ativo: true }, times: 0 });
  await frontModal(page).getByRole('button', { name: 'Tentar novamente' }).click();
  // The CPF is the sign that the late data have arrived. Without this wait the next check could
  // pass before they had any chance to overwrite the RG.
  await expect(field(page, 'CPF')).not.toHaveValue('');
  await expectFields(page, { RG: '99887766', 'Nome completo': '' });

  await fill(page, { 'Nome completo': 'Ricardo Tavares' });
  await tapTo(page, 'Voltar', 'PaymentIntroPage');
  // Going back one page and forward again keeps the typed name, as the draft outlives the form.
  await tapTo(page, 'Continuar', FORM);
  await expectFields(page, { 'Nome completo': 'Ricardo Tavares' });
  await tapTo(page, 'Voltar', 'PaymentIntroPage');
  await tapTo(page, 'Voltar', 'NewMenuPage');
  // Leaving for the menu ends the draft, unlike the step back to the intro page above.
  expect(await callSession(page, 'getCustom', 'paymentTemp')).toBeNull();
});

test('opened by the shop, the form saves and leaves; the next one begins with what was saved', async ({
  page,
  world,
}) => {
  await openAsResponsible(page, patricia, manuela);
  // With this flag the form returns to the menu after saving. It neither asks for the trip's offer
  // nor sets payment options, which the three checks after the tap confirm along with the one
  // noted step.
  await openPage(page, FORM, { isFluxoVelmor: true });
  await arriveAt(page, FORM);
  const corrected = {
    'Nome completo': 'PATRÍCIA LIMA',
    'E-mail': 'patricia@trabalho.com.br',
    'Número de celular': '(21) 9 8765-4321',
  };
  // The name is in capitals already, the way the first test sees names sent, so one object serves
  // both for typing and for the comparison at the end.
  await fill(page, { ...corrected, 'Data de nascimento': '17041981', RG: '23456789' });
  await tapTo(page, 'Continuar', 'NewMenuPage');
  expect(await world.requests(STEP, 'PUT')).toHaveLength(1);
  expect(await world.requests(`/propostas/${PORTO}`)).toEqual([]);
  expect(await callSession(page, 'getCustom', 'paymentOptions')).toBeFalsy();

  await openPage(page, FORM);
  await arriveAt(page, FORM);
  await expectFields(page, corrected);
});

test('the same data in three steps: kinship, contact, papers', async ({ page, world }) => {
  // A locator is looked up anew at each use, so this one follows whichever page is in front
  // through all three steps.
  const alerts = frontPage(page).getByRole('alert');
  await openAsResponsible(page, patricia, manuela);
  await openNotification(page, 'Confirme o seu parentesco', 'RespKinshipPage');
  await button(page, 'Continuar').click();
  await expect(alerts).toHaveText(['campo obrigatório', 'campo obrigatório']);
  await field(page, 'Outro').check();
  await expect(frontPage(page)).toContainText('Qualquer necessidade, entraremos em contato.');
  await button(page, 'Continuar').click();
  // The kinship is answered, and the alert that remains belongs to the unticked declaration.
  await expect(alerts).toHaveCount(1);
  await frontPage(page).getByRole('checkbox', { name: 'Declaro que sou o Responsável Legal de Manuela' }).click();
  await tapTo(page, 'Continuar', 'RespContactInformationPage');

  await fill(page, { 'E-mail': 'patricia@correio.invalid', 'Número de celular': manuela.celular });
  await button(page, 'Continuar').click();
  // Only the address is marked. The passenger's phone number passes the field's own check and is
  // refused in a message once the rest is valid.
  await expect(alerts).toHaveText(['digite um e-mail válido']);
  await fill(page, { 'E-mail': patricia.email });
  await expect(alerts).toHaveCount(0);
  await button(page, 'Continuar').click();
  await expect(frontModal(page)).toContainText(OWN_PHONE);
  // Set on the context and not on the page, because the chat opens in a window of its own. The
  // stub keeps the test off the real service.
  await page.context().route(`${environment.contacts.chat.host}/**`, (route) => route.fulfill({ body: 'chat' }));
  // The wait for the popup has to start before the click, or a window that opens quickly would be
  // missed.
  const [chat] = await Promise.all([
    page.waitForEvent('popup'),
    frontModal(page).getByRole('button', { name: 'Entrar em contato' }).click(),
  ]);
  expect(chat.url()).toContain(environment.contacts.chat.service);
  await chat.close();
  await fill(page, { 'Número de celular': patricia.celular });
  // The delay leaves a second in which the busy button can be seen. The error itself must not hold
  // her up: she still arrives at the papers.
  await world.script({ path: '/mailer/verify', body: { error: 'Serviço indisponível' }, delay: 1000 });
  await button(page, 'Continuar').click();
  await expect(button(page, 'Continuar')).toHaveAttribute('aria-busy', 'true');
  await arriveAt(page, 'RespDocsPage');
  // Until the last step the answers live only in this draft: "Outro" as 35, the phone still in its
  // written form.
  expect(await onDevice(page, 'paymentTemp')).toMatchObject({ kinshipId: 35, cellphone: '(11) 9 0000-3002' });

  await fill(page, { RG: '23.456.789-X', CPF: manuela.cpf });
  await button(page, 'Enviar').click();
  await dismiss(page, 'O seu CPF deve ser diferente do CPF do passageiro.');
  expect(await world.requests(RESP, 'PUT')).toEqual([]);
  await fill(page, { CPF: patricia.cpf });
  // The data are saved and only the step fails. A second "Enviar" sends both again, which is why
  // the same body is expected twice below.
  await world.script({ method: 'PUT', path: STEP, status: 500 });
  await button(page, 'Enviar').click();
  await dismiss(page, FAILED);
  await tapTo(page, 'Enviar', 'PaymentMethodPage');

  const body = {
    respTel: patricia.celular,
    parentescoId: 35,
    respEmail: patricia.email,
    rg: '23456789',
    cpf: patricia.cpf,
  };
  expect((await world.requests(RESP, 'PUT')).map((request) => request.body)).toEqual([body, body]);
  // What the three steps don't ask stays as it was.
  expect(await stored(page)).toMatchObject({ responsavel: { ...body, nome: 'Patrícia' }, usuario: { etapaId: 8 } });
  // The draft checked after the second step is cleared once everything is sent.
  expect(await onDevice(page, 'paymentTemp')).toBeNull();
});
