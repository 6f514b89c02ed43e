/*
 * Follows the choice of who pays for the trip, from the notification to the order. The data of
 * another person are gathered on two pages and sent from the second. The list of requests then
 * shows whether a payer was created with POST or changed with PUT. The session keeps the choice
 * for the payment pages that follow. The tests repeat, interrupt and reverse these steps, and
 * there must still be one payer.
 */
import { enzo, manuela, patricia, ricardo } from '../../backend/features/responsible-data/accounts.ts';
import { PORTO } from '../../backend/world/trips.ts';
import { choose, declineGuarantee, expectAboveHome, ordersOf, postedOrders } from '../payment/road.ts';
import { shownTotal, summaryOf, totalText } from '../payment/road.ts';
import {
  callSession,
  doubleTap,
  expect,
  frontPage,
  openAsResponsible,
  openPage,
  stackNames,
  test,
  button,
} from '../support.ts';
import { arriveAt, dismiss, expectFields, fill, openNotification, tapTo } from './steps.ts';

const DOCS = 'FinancialRespDocsPage';
const CONTACT = 'FinancialResponsibleInfoPage';
const EXPLANATION = 'PaymentExplanationPage';

test('another person pays, and is recorded once however often the form is sent', async ({ page, world }) => {
  const path = `/pax/${manuela.paxId}/respFinanceiro`;
  // Looked up in whichever page is in front, so it serves both forms.
  const alerts = frontPage(page).getByRole('alert');
  await openAsResponsible(page, patricia, manuela);
  await openNotification(page, 'Cadastre um 2º responsável', 'AddSndRespPage');
  await tapTo(page, 'Pular', 'PaymentResponsiblePage');
  await tapTo(page, 'Outra pessoa', DOCS);
  await button(page, 'Continuar').click();
  // One for each empty field: name, RG and CPF.
  await expect(alerts).toHaveCount(3);
  await fill(page, { 'Nome completo': 'Jorge Siqueira', RG: '11.222.333-X', CPF: '52998224725' });
  await tapTo(page, 'Continuar', CONTACT);

  await fill(page, { 'E-mail': 'jorge@correio.invalid', 'Número de celular': '11987651234' });
  await button(page, 'Enviar').click();
  // A single message, so the phone was accepted and only the address is at fault.
  await expect(alerts).toHaveText(['digite um e-mail válido']);
  await fill(page, { 'E-mail': 'jorge@exemplo.com.br' });
  // Going back to the first page and forward again must not lose what was typed on the second.
  await tapTo(page, 'Voltar', DOCS);
  await tapTo(page, 'Continuar', CONTACT);
  await expectFields(page, { 'E-mail': 'jorge@exemplo.com.br', 'Número de celular': '(11) 9 8765-1234' });

  // Bound to POST, so that the GETs on the same path are answered as usual.
  await world.script({ method: 'POST', path, status: 500 });
  await button(page, 'Enviar').click();
  await dismiss(page, 'Desculpe, algo deu errado.');
  // Until the payer is recorded, the session must not say that someone else pays.
  expect(await callSession(page, 'getCustom', 'paymentOptions')).toBeFalsy();

  await doubleTap(button(page, 'Enviar'));
  await arriveAt(page, EXPLANATION);
  await tapTo(page, 'Voltar', CONTACT);
  // The payer is known by now, so sending the form again has to change the record, not add
  // another.
  await tapTo(page, 'Enviar', EXPLANATION);
  const body = {
    celular: '11987651234',
    nome: 'Jorge Siqueira',
    email: 'jorge@exemplo.com.br',
    rg: '11222333',
    cpf: '52998224725',
    propostaId: PORTO,
  };
  // The first GET looks for a recorded payer. After the failed POST a second GET asks again,
  // because a failure does not tell whether anything was recorded. After the success no GET is
  // needed, and the repeated sending is a PUT. The RG lost its dots and its X: 11.222.333-X went
  // out as 11222333.
  expect(await world.requests(path)).toMatchObject([
    { method: 'GET', query: { propostaId: String(PORTO) } },
    { method: 'POST', status: 500 },
    { method: 'GET' },
    { method: 'POST', status: 200, body },
    { method: 'PUT', status: 200, body },
  ]);
  expect(await callSession(page, 'getCustom', 'paymentOptions')).toMatchObject({ paymentResp: 2 });
  expect(await callSession(page, 'getCustom', 'paymentCache')).toMatchObject({ financialResp: body });
});

test('a recorded payer is completed, and the responsible can still pay himself', async ({ page, world }) => {
  // Takes two values out of the recorded payer, so that each of the two pages has a gap to fill.
  await world.patch({ financialResponsibles: { 3001: { cpf: null, celular: null } } });
  await openAsResponsible(page, ricardo, enzo);
  await openNotification(page, 'Diga quem vai pagar', 'PaymentResponsiblePage');
  await tapTo(page, 'Outra pessoa', DOCS);
  await expectFields(page, { 'Nome completo': 'Antônio Tavares', RG: '112233445', CPF: '' });
  await fill(page, { CPF: '52998224725' });
  await tapTo(page, 'Continuar', CONTACT);
  await fill(page, { 'Número de celular': '11987651234' });
  await tapTo(page, 'Enviar', EXPLANATION);
  // The e-mail was not typed in this test: it has to come from the record and go back with the
  // rest.
  expect(await world.requests(`/pax/${enzo.paxId}/respFinanceiro`)).toMatchObject([
    { method: 'GET' },
    { method: 'PUT', status: 200, body: { email: 'antonio.tavares@exemplo.com.br', cpf: '52998224725' } },
  ]);

  for (const below of [CONTACT, DOCS, 'PaymentResponsiblePage']) await tapTo(page, 'Voltar', below);
  // The responsible's own data are not asked for: this leads straight to the explanation, and
  // paymentResp turns from 2 to 1.
  await tapTo(page, 'Eu', EXPLANATION);
  expect(await callSession(page, 'getCustom', 'paymentOptions')).toMatchObject({ paymentResp: 1 });
  await tapTo(page, 'Ok, entendi.', 'PaymentMethodPage');
});

test('a payer whose answer was lost is not recorded twice, and the order follows', async ({ page, world }) => {
  const path = `/pax/${manuela.paxId}/respFinanceiro`;
  await openAsResponsible(page, patricia, manuela);
  await openNotification(page, 'Cadastre um 2º responsável', 'AddSndRespPage');
  await tapTo(page, 'Pular', 'PaymentResponsiblePage');
  await tapTo(page, 'Outra pessoa', DOCS);
  await fill(page, { 'Nome completo': 'Jorge Siqueira', RG: '11222333', CPF: '52998224725' });
  await tapTo(page, 'Continuar', CONTACT);
  await fill(page, { 'E-mail': 'jorge@exemplo.com.br', 'Número de celular': '11987651234' });
  // The POST reaches the server and is recorded, but its answer is thrown away, so the app sees a
  // failure. This happens once; the next try is let through.
  await page.route(`**${path}`, (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await button(page, 'Enviar').click();
  await dismiss(page, 'Desculpe, algo deu errado.');
  await tapTo(page, 'Enviar', EXPLANATION);
  // The second GET finds the payer that the app believed lost, hence a PUT where a POST would have
  // made a second one.
  expect((await world.requests(path)).map(({ method }) => method)).toEqual(['GET', 'POST', 'GET', 'PUT']);

  await tapTo(page, 'Ok, entendi.', 'PaymentMethodPage');
  await choose(page, 'À vista', /^Boleto$/);
  await declineGuarantee(page);
  // Read before the tap, because the summary is left behind with it. The recorded order must come
  // to the same total.
  const shown = await shownTotal(summaryOf(page));
  await button(page, 'Continuar').click();
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  expect(await postedOrders(world, manuela)).toMatchObject([{ respPagamento: 1, propostaId: PORTO }]);
  expect((await ordersOf(world, manuela)).map((order) => totalText(order))).toEqual([shown]);
});

test('without the first step, the second opens the first', async ({ page }) => {
  await openAsResponsible(page, patricia, manuela);
  await openPage(page, CONTACT);
  // The contact page does not stay in the stack, so going back from the first step leads to the
  // menu.
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage', DOCS]);
});
