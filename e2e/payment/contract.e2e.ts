import { alice, claudia } from '../../backend/features/trip-checkout/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { GRAMADO, PORTO } from '../../backend/world/trips.ts';
import { expect, frontPage, openAsResponsible, openPage, setSession, test } from '../support.ts';
import { dismiss, enterCoupon, expectAboveHome, openWithChoice, ordersOf, postedOrders } from './road.ts';
import { shownTotal, sign, summaryOf, tap, totalText } from './road.ts';

const documents = `/pax/${alice.paxId}/documentos`;

test('the contract is read, signed and sent once', async ({ page, world }) => {
  await openWithChoice(page, 'RespSignaturePage', { paymentMethodId: 1 });
  const contract = page.locator('page-resp-signature');
  const clauses = page.locator('page-resp-signature-terms');
  for (let visit = 0; visit < 2; visit++) {
    await tap(contract, 'Ler o contrato');
    await expect(clauses.locator('section h2')).toHaveText([/^1\./, /^2\./, /^3\./, /^4\./]);
    await tap(clauses, 'Voltar');
    await expect(clauses).toHaveCount(0);
  }
  expect(await world.requests('/juridico/contrato/vigente')).toHaveLength(1);

  await tap(contract, 'Enviar');
  await dismiss(page, 'Você deve assinar o contrato');
  await tap(contract, 'Clique aqui para assinar');
  await tap(page.locator('page-resp-signature-sign'), 'Confirmar');
  await dismiss(page, 'você deve escrever sua assinatura antes');
  await sign(page);
  await world.script({ method: 'POST', path: documents, body: { error: { message: 'Arquivo recusado.' } } });
  await tap(contract, 'Enviar');
  await dismiss(page, 'Arquivo recusado.');
  await expect(contract.getByRole('button', { name: 'Assinatura' })).toBeEnabled();

  // A card needs the prices, which this page was not given.
  await tap(contract, 'Enviar');
  await dismiss(page, 'Erro ao buscar dados da sessão');
  await expect(contract.getByRole('button', { name: 'Assinatura' })).toBeDisabled();
  await tap(contract, 'Voltar');
  await expectAboveHome(page);
  await setSession(page, { paymentOptions: { paymentMethodId: 8, installments: 1 } });
  await openPage(page, 'RespSignaturePage');
  await shownTotal(contract);
  await tap(contract, 'Enviar');
  await expectAboveHome(page, 'PaymentServiceVoucherPage');
  expect(await ordersOf(world)).toMatchObject([{ means: 'voucher' }]);
  const upload = { body: { tipoId: '1077', file: { type: 'image/jpeg' } } };
  expect(await world.requests(documents, 'POST')).toMatchObject([upload, upload]);

  // Another trip has its own contract, and finds the signature among the documents.
  await setSession(page, { upgradeProposal: { id: GRAMADO } });
  await openPage(page, 'RespSignaturePage');
  await expect(contract.getByAltText('Assinatura')).toHaveAttribute('src', /^http/);
  await tap(contract, 'Ler o contrato');
  await expect(clauses.locator('h1')).toContainText('Gramado');
});

test('opened by a message, the contract shows the price that it orders for', async ({ page, world }) => {
  await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 7, installments: 3 });
  await enterCoupon(page, 'TURMA10');
  await expect(summaryOf(page)).toContainText('Desconto da turma');
  const agreed = await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Voltar');
  await page.getByRole('button', { name: 'Notificações' }).click();
  await page.getByRole('button', { name: 'Assine o contrato pelo app' }).click();

  const contract = page.locator('page-resp-signature');
  await expect(contract).toContainText('Viagem de Alice');
  expect(await shownTotal(contract)).toBe(agreed);
  await tap(contract, 'Clique aqui para assinar');
  await sign(page);
  await tap(contract, 'Enviar');
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  expect((await ordersOf(world)).map((order) => totalText(order, 'Entrada em boleto:'))).toEqual([agreed]);
});

test('a contract whose price did not come orders nothing until it has', async ({ page, world }) => {
  await world.script({ path: `/propostas/${PORTO}/checkout`, body: { error: { message: 'Preços em revisão.' } } });
  await openWithChoice(page, 'RespSignaturePage', { paymentMethodId: 7, pgc: true });
  await dismiss(page, 'Preços em revisão.');
  const contract = page.locator('page-resp-signature');
  await tap(contract, 'Clique aqui para assinar');
  await sign(page);
  await tap(contract, 'Enviar');
  expect(await shownTotal(contract)).toBe('Total R$ 3.079,00');
  expect(await postedOrders(world)).toEqual([]);
  await tap(contract, 'Enviar');
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  expect(await ordersOf(world)).toMatchObject([{ total: 307_900 }]);
});

test('the terms document, or why there is none', async ({ page, world }) => {
  await openAsResponsible(page, claudia, alice);
  await openPage(page, 'RespTermsDocumentPage');
  await expect(frontPage(page)).toContainText('Autorizo Alice Menezes');
  await tap(frontPage(page), 'Voltar');
  await expectAboveHome(page);
  await world.patch({ places: { [placeIdOf(alice)]: { listaEspera: true } } });
  await openPage(page, 'RespTermsDocumentPage');
  await dismiss(page, 'O termo ficará disponível');
});
