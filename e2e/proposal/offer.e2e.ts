/*
 * Follows the offer page from its cover to an order, or to the message that refuses one. The usual
 * road is turnCover, which yields the offer's locator, then acceptTerms, a tap on buyButton and an
 * answer to the group question; what comes next depends on the account and on the state of its
 * orders. `world` sets up the backend's data and failures beforehand and shows afterwards which
 * requests were sent. Tests that count requests depend on that order, since an additional tap or
 * page load would change the count.
 */
import { readFile } from 'node:fs/promises';
import type { Route } from '@playwright/test';
import {
  FLORIPA,
  OLDER_TRIP,
  UPGRADE,
  returning,
  returningParent,
  upgrader,
  upgraderParent,
} from '../../backend/features/proposals/accounts.ts';
import { bruno, sergio } from '../../backend/features/trip-checkout/accounts.ts';
import { PORTO } from '../../backend/world/trips.ts';
import { VERSION, accounts, doubleTap, expect, homeEntry, openAsResponsible, openHome, openPage } from '../support.ts';
import {
  beginAtMessages,
  frontPage,
  secondTapMeets,
  settled,
  stackNames,
  tap,
  tapEntry,
  test,
  button,
} from '../support.ts';
import { choose, declineGuarantee, expectAboveHome, postedOrders, shownTotal, summaryOf } from '../payment/road.ts';
import { accessibilityFaults, tooWide } from '../screen-faults.ts';
import { acceptTerms, answer, buyButton, expectErrorModal, expectInFront, turnCover } from './steps.ts';

/**
 * The answers of this path decide whether a trip can still be bought, so several tests make it
 * fail, delay it or replace its list.
 */
const ORDERS = '/usuarios/viagem/pedidos';

test('a student reads the offer, watches its video, shares it and wants to go', async ({ page, world }) => {
  await world.patch({ trips: { [PORTO]: { surcharge: 8 } } });
  await openHome(page, accounts.step1);
  await tapEntry(page, 'Proposta');
  const offer = await turnCover(page);
  // The cash price and the instalments are separate sums: ten times 303,12 makes 3.031,20, not
  // 2.800,00. The asterisk is escaped because it is part of the shown text.
  await expect(offer.locator('offer-price')).toContainText(
    /R\$\s2\.800,00\s+à vista\s*ou em até 10x\* de\s+R\$\s303,12/,
  );
  await expect(offer.locator('offer-price')).toContainText('(+ taxa de embarque)');
  // A student has no terms to accept; the checkboxes belong to the tests of a responsible or a
  // teacher.
  await expect(offer.getByRole('checkbox')).toHaveCount(0);
  expect(await world.requests(`/usuarios/${accounts.step1.id}/proposta`)).toMatchObject([
    { query: { versao: VERSION, viagemId: String(PORTO) } },
  ]);

  await offer.getByRole('button', { name: 'Festas' }).click();
  await expect(offer.getByText('Noite Neon')).toBeHidden();

  await offer.getByRole('button', { name: 'clique para assistir ao vídeo' }).click();
  await expect(page.locator('page-show-video iframe')).toHaveAttribute('src', /video\?transparent=0$/);
  await expect(page.frameLocator('page-show-video iframe').locator('img')).toHaveCount(3);
  await tap(page, 'Voltar');

  // The wait starts before the tap and is awaited only afterwards, as a download that began before
  // anybody listened would be missed.
  const download = page.waitForEvent('download');
  await offer.getByRole('button', { name: 'Compartilhar' }).click();
  const jpeg = await readFile(await (await download).path(), 'base64');
  // The browser itself decodes the picture to learn its height. The file is read as base64 because
  // only serializable values can be handed to evaluate.
  const height = await page.evaluate(async (data) => {
    const picture = Object.assign(new Image(), { src: `data:image/jpeg;base64,${data}` });
    await picture.decode();
    return picture.height;
  }, jpeg);
  // That is more than 3376 pixels, so a picture of just the visible part would not pass.
  expect(height, 'more than the screen shows').toBeGreaterThan(4 * 844);

  await buyButton(offer).click();
  await expectInFront(page, 'NewPaxPage');
});

test("a second tap on the cover's button does not pass over the offer", async ({ page }) => {
  await openHome(page, accounts.step1);
  await tapEntry(page, 'Proposta');
  // The second tap, at the same spot, must land on the bare body and not on a control of the offer
  // that has just appeared.
  expect(await secondTapMeets(button(page, 'Continuar'))).toBe('body');
});

test('a responsible accepts the terms, confirms the group and goes on to his own data', async ({ page, world }) => {
  await openAsResponsible(page, accounts.family, accounts.daughter);
  await tapEntry(page, 'Proposta');
  const offer = await turnCover(page);
  const warning = offer.getByText('Você deve aceitar todos os itens para continuar');
  await buyButton(offer).click();
  await expect(warning).toBeInViewport();
  await expect(warning).toHaveRole('alert');
  // The test of every page sees only the cover.
  await page.setViewportSize({ width: 320, height: 640 });
  // Waits until practically the whole offer is in view, since the two checks after it measure once
  // and do not retry.
  await expect(offer.locator('.offer')).toBeInViewport({ ratio: 0.99 });
  // Both lists of faults are joined, so that one failure reports everything found.
  expect([...(await accessibilityFaults(offer)), ...(await tooWide(offer.locator('.offer')))]).toEqual([]);
  await offer.getByRole('button', { name: 'termos de contrato' }).click();
  await expectInFront(page, 'RespSignatureTermsPage');
  await tap(page, 'Voltar');

  await offer.getByRole('checkbox', { name: 'termos de contrato' }).check();
  const last = offer.getByRole('checkbox', { name: 'Estou ciente da saída de Guarulhos' });
  // The position is taken while the warning is showing. Ticking the next box hides the warning,
  // and the last box must not move by that, or a quick tap would hit something else.
  const place = await last.boundingBox();
  await offer.getByRole('checkbox', { name: 'SMS' }).check();
  await expect(warning).toBeHidden();
  expect(await last.boundingBox(), 'nothing moves under the next tap').toEqual(place);
  // One box is still open, so the warning returns as an alert and the proposal is not requested,
  // which the empty list below confirms.
  await buyButton(offer).click();
  await expect(warning).toHaveRole('alert');
  await last.check();
  expect(await world.requests(`/propostas/${PORTO}`), 'not without the airport').toEqual([]);

  // Two quick taps must lead to one question and one request for the proposal. Answering
  // 'Cancelar' leaves the offer as it was, ready for the next tap.
  await doubleTap(buyButton(offer));
  await answer(page, 'Deseja prosseguir a inscrição para o grupo Colégio Monte Verde 3º B - Porto Seguro?', 'Cancelar');
  expect(await world.requests(`/propostas/${PORTO}`)).toHaveLength(1);
  await buyButton(offer).click();
  await expect(page.locator('ion-alert')).toBeVisible();
  // The stack is noted while the question is open and compared after going back. settled comes in
  // between, because a page still on its way out could be counted.
  const pages = await stackNames(page);
  await page.goBack();
  await settled(page);
  expect(await stackNames(page), 'back takes no page from under a question that must be answered').toEqual(pages);
  await answer(page, 'Confirmação de Grupo', 'Prosseguir');
  await expectInFront(page, 'ResponsiblePersonalDataPage');
});

test('a cancelled trip is bought again: with its kit, or straight to the payment where there is none', async ({
  page,
  world,
}) => {
  await openAsResponsible(page, returningParent, returning);
  await tapEntry(page, 'Proposta');
  const offer = await turnCover(page);
  await expect(offer).toContainText('Pedido cancelado');
  await acceptTerms(offer);
  await buyButton(offer).click();
  await answer(page, 'Confirmação de Grupo', 'Prosseguir');
  await expectInFront(page, 'GiftOrderPage');
  const [asked] = await world.requests('/brindes/viagem');
  // The range depends on dates, so only their form is checked: ten characters of digits and
  // hyphens. toEqual also rules out further parameters.
  expect(asked?.query).toEqual({
    destinoId: '1',
    de: expect.stringMatching(/^[\d-]{10}$/),
    ate: expect.stringMatching(/^[\d-]{10}$/),
  });

  await tap(page, 'Voltar');
  // With no kit to choose, the same tap has to go past GiftOrderPage to the payment. The terms are
  // not accepted again, as the offer keeps them while another page lies over it.
  await world.script({ path: '/brindes/viagem', body: { data: {} } });
  await buyButton(offer).click();
  await answer(page, 'Confirmação de Grupo', 'Prosseguir');
  await choose(page, 'À vista', /^Boleto$/);
  await declineGuarantee(page);
  await summaryOf(page).getByRole('button', { name: 'Continuar' }).click();
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  expect(await postedOrders(world, returning)).toMatchObject([{ propostaId: PORTO }]);
});

test('a registered teacher buys for himself', async ({ page, world }) => {
  // The stage has to be patched before the home opens. With 6 the teacher gets to the kit; without
  // this patch the same account is taken to NewPaxPage, as a later test shows.
  await world.patch({ users: { [accounts.teacher.id]: { etapaId: 6 } } });
  await openHome(page, accounts.teacher);
  await tapEntry(page, 'Proposta');
  const offer = await turnCover(page);
  await acceptTerms(offer);
  await buyButton(offer).click();
  await answer(page, 'Confirmação de Grupo', 'Prosseguir');
  await expectInFront(page, 'GiftOrderPage');
});

test('an upgrade asks for no contract, and is ordered at the price of its offer', async ({ page, world }) => {
  await openAsResponsible(page, upgraderParent, upgrader);
  await tapEntry(page, 'Comprar upgrade');
  const offer = await turnCover(page);
  await expect(offer.locator('offer-price .cash')).toHaveText(/R\$\s690,00/);
  await expect(offer.getByText('termos de contrato')).toHaveCount(0);
  await acceptTerms(offer);
  await expect(offer.getByText('Você deve aceitar')).toBeVisible();
  await buyButton(offer).click();
  // Neither the group question nor the kit comes between an upgrade's offer and its payment.
  await choose(page, 'À vista', /^Boleto$/);
  // The summary must repeat the 690,00 of the offer, so the price cannot change between the two
  // pages.
  expect(await shownTotal(summaryOf(page))).toBe('Total R$ 690,00');
  await summaryOf(page).getByRole('button', { name: 'Continuar' }).click();
  await expectAboveHome(page, 'SubscriptionCompletedPage');
  expect(await postedOrders(world, upgrader)).toMatchObject([{ propostaId: UPGRADE, pgc: false }]);
});

test('a message that opens another proposal than that of the home sells nothing', async ({ page }) => {
  test.slow();
  // Kept as a function because the same refusal is expected after each attempt to buy or to read
  // the contract.
  const refused = () => answer(page, 'Esta proposta não é a da viagem selecionada');
  await openAsResponsible(page, upgraderParent, upgrader);
  for (const viagemId of [FLORIPA, UPGRADE]) {
    await openPage(page, 'TripOfferPage', { params: { viagemId } });
    const offer = await turnCover(page);
    await acceptTerms(offer);
    await buyButton(offer).click();
    await refused();
    // Only this offer has a link to the contract; that of the upgrade shows none.
    if (viagemId === FLORIPA) {
      await offer.getByRole('button', { name: 'termos de contrato' }).click();
      await refused();
    }
    await offer.getByRole('button', { name: 'Fechar' }).click();
    // The closed offer must have left the document before the next round, or the locator would
    // match two pages at once.
    await expect(offer).toHaveCount(0);
  }

  // The trip of the home is paid, which says nothing of this one.
  await openPage(page, 'ProposalPage', { params: { viagemId: OLDER_TRIP } });
  await tap(page, /Comprar viagem do Bernardo/);
  await refused();
  await expectAboveHome(page, 'ProposalPage');
});

test('a teacher registers from any proposal', async ({ page }) => {
  await openHome(page, accounts.teacher);
  // For a teacher who is not registered yet, a proposal other than that of the home is not refused
  // but leads to the registration.
  await openPage(page, 'TripOfferPage', { params: { viagemId: FLORIPA } });
  const offer = await turnCover(page);
  await acceptTerms(offer);
  await buyButton(offer).click();
  await expectInFront(page, 'NewPaxPage');
  await openPage(page, 'ProposalPage', { params: { viagemId: OLDER_TRIP } });
  await page.locator('page-proposal .button').click();
  await expectInFront(page, 'PaxNamePage');
});

test('a proposal that does not repeat its id is shown with what there is', async ({ page, world }) => {
  await openHome(page, accounts.step1);
  const titles = [{ title: 'Rumo ao mar', template: 'programacao', titulo: 'Rumo ao mar' }];
  // The answer has templates but no id and no price. It is prepared twice, once for each of the
  // two pages opened in the loop.
  await world.script({ path: `/usuarios/${accounts.step1.id}/proposta`, body: { templates: titles }, times: 2 });
  // Each page has its own wording for the price, which must appear although the scripted answer
  // has none.
  for (const [name, price] of Object.entries({ TripOfferPage: 'à vista', ProposalPage: 'Em até' })) {
    await openPage(page, name, { params: { viagemId: PORTO } });
    await expect(frontPage(page)).toContainText('Rumo ao mar');
    await expect(frontPage(page)).toContainText(price);
  }
});

test('a trip can be bought while its orders cannot be had, and no more once it is paid', async ({ page, world }) => {
  await openAsResponsible(page, accounts.family, accounts.daughter);
  // Scripts of one path are used in order: first a failure, then a list with a paid order (859)
  // and a cancelled one (860). The paid order has to win, whatever the other says.
  await world.script({ path: ORDERS, status: 500 }, { path: ORDERS, body: [{ statusId: 859 }, { statusId: 860 }] });
  await tapEntry(page, 'Proposta');
  await expectErrorModal(page);
  const offer = await turnCover(page);
  await acceptTerms(offer);
  await buyButton(offer).click();
  // Getting as far as the group question shows that missing orders do not block this family.
  // Cancelling keeps the offer open for the retry below.
  await answer(page, 'Confirmação de Grupo', 'Cancelar');

  await offer.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(offer).toContainText('Compra concluída');
  await expect(buyButton(offer)).toBeDisabled();
  // Once paid, the three terms stay ticked and can no longer be changed.
  await expect(offer.getByRole('checkbox', { checked: true, disabled: true })).toHaveCount(3);
});

test('who has ordered a trip is not led to buy it again while its orders cannot be had', async ({ page, world }) => {
  await openAsResponsible(page, sergio, bruno);
  // The first failure meets the opening of the page and the second meets the first tap. Only the
  // next tap gets the real orders, and then the offer names the existing one instead of going on
  // to a purchase.
  await world.script({ path: ORDERS, status: 500, times: 2 });
  await openPage(page, 'TripOfferPage', { params: { viagemId: PORTO } });
  await expectErrorModal(page);
  const offer = await turnCover(page);
  await acceptTerms(offer);
  await buyButton(offer).click();
  await expectErrorModal(page);
  await buyButton(offer).click();
  await expect(offer).toContainText('Pedido relizado na agência');
  await expectAboveHome(page, 'TripOfferPage');
});

// Each row makes a test of its own: 860 must lead on to the group question, 859 to the notice that
// the purchase is complete. `as const` keeps the rows as tuples, so each part has its own type.
for (const [state, statusId, text] of [
  ['cancelled', 860, 'Deseja prosseguir a inscrição para o grupo'],
  ['paid', 859, 'Compra concluída'],
] as const) {
  test(`a tap waits for the orders on their way, asks anew after a failure, and finds the trip ${state}`, async ({
    page,
    world,
  }) => {
    await world.patch({ users: { [returningParent.id]: { etapas: { [returning.id]: 9 } } } });
    await openAsResponsible(page, returningParent, returning);
    // Installed before the offer is opened, so that the timers it starts can be moved forward by
    // the test.
    await page.clock.install();
    const asked: Route[] = [];
    // The requests are only collected here, and each one stays open until the test fulfils it.
    // That makes the time before an answer as long as needed.
    await page.route(`**${ORDERS}?*`, (route) => void asked.push(route));
    await tapEntry(page, 'Proposta');
    const offer = page.locator('page-trip-offer');
    await offer.locator('.cover').getByRole('button', { name: 'Continuar' }).click();
    await expect(offer.locator('.offer')).toBeInViewport({ ratio: 0.99 });
    await acceptTerms(offer);
    // Waits until exactly `count` requests have gone out, lets five seconds pass and taps. The
    // loading sign must then show, which means that the tap is held back until the orders arrive.
    const tapBeforeAnswer = async (count: number): Promise<void> => {
      await expect.poll(() => asked.length).toBe(count);
      await page.clock.fastForward(5_000);
      await buyButton(offer).click();
      await expect(page.locator('loading-component')).toHaveCount(1);
    };
    await tapBeforeAnswer(1);
    await asked[0]!.fulfill({ status: 500 });
    await expectErrorModal(page);
    // After the failure this tap sends the second request. The helper then taps once more while it
    // is open, and the count of 2 at the end shows that no third one was sent.
    await buyButton(offer).click();
    await tapBeforeAnswer(2);
    await asked[1]!.fulfill({ json: [{ statusId }] });
    await expect(page.getByText(text)).toBeVisible();
    // The stack is read only after the transitions have ended, so a page that the held taps might
    // have opened would be seen.
    await settled(page);
    await expectAboveHome(page, 'TripOfferPage');
    expect(asked).toHaveLength(2);
  });
}

test('a waiting student sees the prices of the presented proposal, however late the others come', async ({
  page,
  world,
}) => {
  await openHome(page, accounts.step3);
  // This answer comes 800 ms late with a price of 111 and no discount. The offer must keep the
  // prices that came with the proposal itself, 1.980,00 in place of 2.180,00.
  const late = { aVista: { valorTotal: 111 }, desconto: 0 };
  await world.script({ path: `/propostas/${FLORIPA}/checkout`, body: late, delay: 800 });
  await openPage(page, 'TripOfferPage', { params: { viagemId: FLORIPA } });
  const offer = await turnCover(page);
  await expect(offer.locator('offer-price s')).toHaveText(/R\$\s2\.180,00/);
  await expect(offer.locator('offer-price')).toContainText(/R\$\s1\.980,00/);
  await expect(offer.getByRole('heading', { name: 'Aguardando responsável' })).toBeVisible();
  // A student who waits for the responsible sees that heading instead of a button to buy.
  await expect(buyButton(offer)).toHaveCount(0);
});

test('an offer that cannot be shown closes and says why; a paused one waits', async ({ page, world }) => {
  await openHome(page, accounts.step1);
  const path = `/usuarios/${accounts.step1.id}/proposta`;
  // Each failure stands beside the check of what the user is told. The checks are functions, so
  // they run only after the tap that brings the message up.
  const failures = [
    [{ status: 409, body: { codigo: 409 } }, () => answer(page, 'você ainda não tem uma proposta')],
    [{ status: 412, body: { codigo: 412 } }, () => answer(page, 'Você precisa atualizar o app', 'Voltar para Home')],
    [{ status: 502, text: 'Bad Gateway' }, () => expectErrorModal(page)],
  ] as const;
  for (const [failure, told] of failures) {
    await world.script({ path, ...failure });
    await homeEntry(page, 'Proposta').click();
    await told();
    // The page is removed by a transition, so the stack is polled until only the home remains.
    await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage']);
  }
  beginAtMessages(page);
  // The same failure is used again for an offer that is opened directly and not from the home's
  // entry.
  await world.script({ path, ...failures[1][0] });
  await openPage(page, 'TripOfferPage');
  await failures[1][1]();
  await expect.poll(() => stackNames(page)).toEqual(['NewMenuPage']);

  await world.patch({ paused: { proposta: 'Voltamos às 14h.' } });
  await openPage(page, 'TripOfferPage');
  await expect(page.getByText('Voltamos às 14h.')).toBeVisible();
  // Three failures from the loop and one from the direct opening make four, so the paused page has
  // asked for nothing.
  expect(await world.requests(path)).toHaveLength(failures.length + 1);
  // The pause must end before the retry is tapped, or the same notice would simply come back.
  await world.patch({ paused: { proposta: null } });
  await answer(page, 'Voltamos às 14h.', 'Tentar novamente');
  await expect(await turnCover(page)).toContainText('à vista');
});
