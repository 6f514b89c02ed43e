/*
 * Drives the trip contract and the terms document in a real page against the test backend, then
 * checks both what the screen shows and what was posted. A purchase is put into the app's session
 * first, by `openWithChoice` or `beginPurchase`, because the pages opened directly take their trip
 * and choices from it. The backend's log of requests is the second witness: it tells a repeated
 * fetch or a stray order from a screen that merely looks right.
 */
import { UPGRADE } from '../../backend/features/proposals/accounts.ts';
import { alice, claudia } from '../../backend/features/trip-checkout/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { pricesOf } from '../../backend/world/prices.ts';
import { GRAMADO, PORTO, trip } from '../../backend/world/trips.ts';
import { expect, frontPage, homeOf, openAsResponsible, openPage, setSession, settled, test, tap } from '../support.ts';
import { beginPurchase, dismiss, expectAboveHome, openWithChoice, ordersOf, postedOrders } from './road.ts';
import { shownTotal, sign, summaryOf } from './road.ts';

const proposalCheckout = pricesOf(trip(PORTO));
const documents = `/pax/${alice.paxId}/documentos`;

test('the contract is read, signed and sent once', async ({ page, world }) => {
  await openWithChoice(page, 'RespSignaturePage', { paymentMethodId: 8 }, { proposalCheckout });
  const contract = page.locator('page-resp-signature');
  const clauses = page.locator('page-resp-signature-terms');
  // Two visits but one request further down: the text must be kept after the first reading, not
  // fetched again.
  for (let visit = 0; visit < 2; visit++) {
    await tap(contract, 'Ler o contrato');
    await expect(clauses.locator('section h2')).toHaveText([/^1\./, /^2\./, /^3\./, /^4\./]);
    await tap(clauses, 'Voltar');
    await expect(clauses).toHaveCount(0);
  }
  expect(await world.requests('/juridico/contrato/vigente')).toHaveLength(1);

  // Three gates in order: sending without a signature, confirming an empty pad, then a real
  // signature. The refused confirmation leaves the pad open, and `sign` relies on that, since it
  // draws without opening the pad itself.
  await tap(contract, 'Enviar');
  await dismiss(page, 'Você deve assinar o contrato');
  await tap(contract, 'Clique aqui para assinar');
  await tap(page.locator('page-resp-signature-sign'), 'Confirmar');
  await dismiss(page, 'você deve escrever sua assinatura antes');
  await sign(page);
  // The refusal answers one upload. The next tap on Enviar goes through with the same signature,
  // so nothing has to be drawn again.
  await world.script({ method: 'POST', path: documents, body: { error: { message: 'Arquivo recusado.' } } });
  await tap(contract, 'Enviar');
  await dismiss(page, 'Arquivo recusado.');
  await expect(contract.getByRole('button', { name: 'Assinatura' })).toBeEnabled();

  await tap(contract, 'Enviar');
  await expectAboveHome(page, 'PaymentServiceVoucherPage');
  expect(await ordersOf(world)).toMatchObject([{ means: 'voucher' }]);
  const upload = { body: { tipoId: '1077', file: { type: 'image/jpeg' } } };
  // One refused and one accepted upload make two posts, while only the accepted one led to an
  // order.
  expect(await world.requests(documents, 'POST')).toMatchObject([upload, upload]);

  // Another trip has its own contract, and finds the signature among the documents.
  await setSession(page, { upgradeProposal: { id: GRAMADO } });
  await openPage(page, 'RespSignaturePage');
  // An address starting with http shows that the image comes from the stored documents, not from a
  // drawing made on this visit.
  await expect(contract.getByAltText('Assinatura')).toHaveAttribute('src', /^http/);
  await tap(contract, 'Ler o contrato');
  await expect(clauses.locator('h1')).toContainText('Gramado');
});

test('a message asks for a signature, and orders nothing', async ({ page, world }) => {
  await openWithChoice(page, 'PurchaseSummaryPage', { paymentMethodId: 7, installments: 3 });
  await shownTotal(summaryOf(page));
  await tap(summaryOf(page), 'Voltar');
  await expectAboveHome(page);
  // Starts the purchase again after leaving the summary: `beginPurchase` fills in `installments:
  // 1`, so the earlier choice of 3 is gone.
  await beginPurchase(page, { paymentMethodId: 7 });
  await page.getByRole('button', { name: 'Notificações' }).click();
  await page.getByRole('button', { name: 'Assine o contrato pelo app' }).click();

  const contract = page.locator('page-resp-signature');
  await tap(contract, 'Clique aqui para assinar');
  await sign(page);
  await tap(contract, 'Enviar');
  await dismiss(page, 'Assinatura recebida');
  await expect(homeOf(page)).toBeVisible();
  expect(await world.requests(documents, 'POST')).toHaveLength(1);
  // The session holds a purchase all along, yet signing from the message must upload the document
  // and stop there.
  expect(await postedOrders(world)).toEqual([]);
});

test('the terms document, or why there is none', async ({ page, world }) => {
  await openAsResponsible(page, claudia, alice);
  await openPage(page, 'RespTermsDocumentPage');
  await expect(frontPage(page)).toContainText('Autorizo Alice Menezes');
  await tap(frontPage(page), 'Voltar');
  await expectAboveHome(page);
  // With the place on the waiting list the same page gives a reason in place of the text.
  await world.patch({ places: { [placeIdOf(alice)]: { listaEspera: true } } });
  await openPage(page, 'RespTermsDocumentPage');
  await dismiss(page, 'O termo ficará disponível');
  await tap(frontPage(page), 'Voltar');
  await expectAboveHome(page);

  // A message opens it above the offer of an upgrade, which has terms of its own.
  await setSession(page, { upgradeProposal: { id: UPGRADE } });
  await openPage(page, 'RespTermsDocumentPage');
  // Nothing on the screen is checked for this last opening, so the requests have to finish before
  // the log is read.
  await settled(page);
  const asked = (await world.requests('/exibirTermos')).map(({ query }) => Number(query['viagemId']));
  // The second PORTO is the opening on the waiting list: the earlier text must not be reused
  // there.
  expect(asked).toEqual([PORTO, PORTO, UPGRADE]);
});
