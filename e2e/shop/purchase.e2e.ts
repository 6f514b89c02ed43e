/*
 * Walks a browser through the shop, from the home to a paid order, and compares what the screen
 * shows with what the backend has logged. The tests go the same way: sign in, put the trip in the
 * cart, decide on the products offered, choose a plan, check the summary and pay. Scripted answers
 * wait in the backend for the next matching request, so each has to be set before the tap that
 * asks for it. Stack names are compared as whole lists, which also proves which pages have gone.
 */
import type { Page } from '@playwright/test';
import { LOCATOR, heitor, manuela, roberto, simone } from '../../backend/features/shop/accounts.ts';
import { Products } from '../../backend/features/shop/catalog.ts';
import { DECLINED_CARD } from '../../backend/features/trip-checkout/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { PORTO } from '../../backend/world/trips.ts';
import { reserveKit } from '../gift/steps.ts';
import { doubleTap, expect, frontModal, homeOf, openAsResponsible, openHome, openPage, settled } from '../support.ts';
import { accounts, stackNames, tapEntry, test, button } from '../support.ts';
import { CART, acceptTerms, answer, beginPurchase, choose, choosePlan, decide, declineAll } from './steps.ts';
import { fillCard, openProposal, product, removeItem, sentOrders, shopPage, tapIn, toSummary } from './steps.ts';

/**
 * The home and the list of its entry, which lie under the shop's pages because openProposal goes
 * through both.
 */
const START = ['NewMenuPage', 'NewSubMenuPage'];
/**
 * Holds only what is added once the cart has an id. The trip itself is added under `null` in that
 * place and so never shows up in these requests.
 */
const ADD = `/compra/carrinho/adicionar-item/${CART}`;

// Triples the time limit, since one test passes through many pages.
test.beforeEach(() => test.slow());

async function acceptGuarantee(page: Page): Promise<void> {
  const terms = page.locator('page-payment-pgc-terms');
  await terms.getByRole('checkbox').click();
  await terms.getByRole('button', { name: 'Continuar' }).click();
}

test('a responsible buys the trip with the kit and an outing by PIX', async ({ page, world }) => {
  await openAsResponsible(page, roberto, manuela);
  const proposal = await openProposal(page);
  // `\s` also matches a no-break space between the sign and the amount. Ten times 289,00 is the
  // 2.890,00 that later totals show for the trip alone.
  await expect(proposal).toContainText(/10x de R\$\s289,00/);
  await expect(proposal).toContainText('(+ taxa de embarque já incluída)');
  const section = proposal.getByRole('button', { name: 'O que está incluso' });
  // Folds this section only: its text goes while that of the other section stays. The second tap
  // below undoes it before the test moves on.
  await section.click();
  await expect(proposal.getByText('Monitores 24 horas')).toBeHidden();
  await expect(proposal.getByText('Uma programação diferente')).toBeVisible();
  await section.click();

  // Reading the contract is apart from accepting it: the box of the same name still has to be
  // ticked after the way back.
  await button(proposal, 'termos de contrato').click();
  await expect(shopPage(page, 'resp-signature-terms').locator('server-markup').first()).toBeVisible();
  await tapIn(page, 'resp-signature-terms', 'Voltar');
  await proposal.getByRole('checkbox', { name: 'termos de contrato' }).click();
  await proposal.getByRole('checkbox', { name: 'SMS' }).click();
  // Two of the three boxes are ticked here, so the tap must bring the message and not the question
  // about the group.
  await button(proposal, 'Eu quero').click();
  await expect(proposal).toContainText('Você deve aceitar todos os itens para continuar');
  await proposal.getByRole('checkbox', { name: 'Estou ciente da saída de São Paulo' }).click();
  // Both taps reach the button before the screen can change. The single request under `null`,
  // checked below, shows that the trip went into the cart once.
  await doubleTap(button(proposal, 'Eu quero'));
  await answer(page, 'Deseja prosseguir a inscrição para o grupo 3º B do Colégio Monte Verde?', 'Prosseguir');

  await decide(page, 'Plano de Garantia', 'Não, obrigado');
  await decide(page, 'Kit Exclusivo');
  // The shop still hears the kit's form after another page has covered it.
  await tapIn(page, 'gift-order', 'Dúvidas?');
  await tapIn(page, 'faq-kit-viagem', 'Voltar');
  await reserveKit(page);
  await doubleTap(button(await product(page, 'Passeio de Escuna'), 'Eu quero'));
  // A bonus has no price, and with a cover it still has its button.
  await decide(page, 'Álbum Digital', 'Avançar');
  // Five products have been in view by now, the trip among them, yet only two product pages may be
  // left under the payment methods. Polled, because a push takes its time.
  await expect
    .poll(() => stackNames(page))
    .toEqual([...START, 'EcommerceProdutoPage', 'EcommerceProdutoPage', 'MetodosPagamentoPage']);
  // There is no cart yet, hence `null` where its id stands later. An array in toMatchObject must
  // also agree in length, so a second request would fail this.
  expect(await world.requests('/compra/carrinho/adicionar-item/null')).toMatchObject([
    { query: { idUsuario: String(manuela.id) }, body: { id: LOCATOR, tipo: 'L' } },
  ]);
  // Exact and in order: the declined guarantee has left nothing, the outing tapped twice is there
  // once, and the bonus names the outing that it comes with.
  expect((await world.requests(ADD)).map(({ body }) => body)).toEqual([
    { id: Products.KIT, tipo: 'P' },
    { id: Products.SCHOONER, tipo: 'P' },
    { id: Products.PHOTOS, tipo: 'P', idProdutoComplementado: Products.SCHOONER },
  ]);

  // The trip's 2.890,00 and 150,05 for what was added to it. The `s` flag lets the pattern run
  // across line breaks.
  await expect(shopPage(page, 'metodos-pagamento')).toContainText(/3\.040,05 à vista.*12x de/s);
  await tapIn(page, 'metodos-pagamento', 'À vista');
  // Going on with no plan chosen must bring the alert and leave the page as it is, so that the
  // choice can still be made.
  await tapIn(page, 'planos-pagamento', 'Continuar');
  await answer(page, 'Selecione um plano de pagamento');
  await choose(page, 'planos-pagamento', 'PIX com');
  await expect(shopPage(page, 'preview-pagamentos')).toContainText(/À vista.*3\.040,05\sno PIX/s);
  const summary = await toSummary(page);
  // The products and the payment pages are all gone from under the summary. No poll is needed, as
  // toSummary returns only when the app has settled.
  expect(await stackNames(page)).toEqual([...START, 'ResumoCompraPage']);
  await expect(summary).toContainText('Beneficiário: Manuela Vieira');
  await expect(summary).toContainText(/Total\sR\$\s3\.040,05/);

  await doubleTap(button(summary, 'Finalizar compra'));
  await expect(shopPage(page, 'pagamento-pix').locator('qr-code')).toBeVisible();
  await expect.poll(() => stackNames(page)).toEqual([...START, 'PagamentoPixPage']);
  // One entry, although the button was tapped twice. The kit's reservation travels inside the
  // order, with the passenger and the trip it is for.
  expect(await sentOrders(world)).toEqual([
    {
      idSessaoCompra: CART,
      localizador: LOCATOR,
      pix: true,
      reservaKit: { idPax: manuela.paxId, idViagem: PORTO, opcoes: expect.any(Array) },
      listaEspera: false,
    },
  ]);

  await tapIn(page, 'pagamento-pix', 'Voltar para a Home');
  await expect(homeOf(page)).toBeVisible();
  await settled(page);
  // After the order the home's entry is looked up as 'Meu pedido', no longer as 'Proposta', while
  // the entry in its list keeps its name.
  await tapEntry(page, 'Meu pedido', 'Proposta');
  const ordered = await product(page, 'Porto Seguro');
  await expect(ordered).toContainText('Pedido pendente');
  // The three boxes come back ticked and locked, so the same proposal cannot be ordered again from
  // here.
  await expect(ordered.getByRole('checkbox', { checked: true, disabled: true })).toHaveCount(3);
  await expect(button(ordered, 'Eu quero')).toBeDisabled();
});

test('a down payment and slips; a kit that was taken out is not reserved', async ({ page, world }) => {
  await openAsResponsible(page, roberto, manuela);
  await beginPurchase(page);
  await decide(page, 'Plano de Garantia', 'Não, obrigado');
  await decide(page, 'Kit Exclusivo');
  // Set after the trip is in and just before the kit is reserved, so it is the kit's request that
  // fails. The text to show lies one level deeper than usual, in `message.message`.
  await world.script({ path: ADD, status: 500, body: { message: { message: 'Estoque indisponível.' } } });
  await reserveKit(page);
  await answer(page, 'Estoque indisponível.');
  // The refusal leads back to the kit's page, so the decision and the reservation are both made
  // again.
  await decide(page, 'Kit Exclusivo');
  await reserveKit(page);
  await decide(page, 'Passeio de Escuna', 'Não, obrigado');

  await choosePlan(page, 'Parcelado', 'Entrada + parcelas');
  await tapIn(page, 'opcoes-parcelamento', 'Continuar');
  await answer(page, 'Selecione uma opção de parcelamento');
  await choose(page, 'opcoes-parcelamento', '3x');
  // The page has two groups, one for the down payment and one for the slips. One option fills only
  // the first, so the alert must come; the next call fills both.
  await choose(page, 'selecao-meio-pagamento', 'Boleto');
  await answer(page, /Atenção.*Selecione a forma de pagamento/s);
  await choose(page, 'selecao-meio-pagamento', 'Boleto', 'Boleto');
  // The down payment counts as a part: with '3x' there are four, from (1/4) to (4/4).
  await expect(shopPage(page, 'preview-pagamentos')).toContainText(/Entrada.*\(1\/4\).*Parcelas.*\(4\/4\)/s);
  // One request only: the attempts that ended in an alert have sent nothing. 'B' stands in both
  // fields because the slip was chosen in both groups.
  expect(await world.requests(`/compra/plano-pagamento/${CART}`)).toMatchObject([
    {
      body: {
        idOpcaoPagamento: 64,
        numeroParcela: 6404,
        meioPagamentoPrimeiraParcela: 'B',
        meioPagamentoDemaisParcelas: 'B',
      },
    },
  ]);

  const summary = await toSummary(page);
  // The trip cannot leave the cart while something added to it is still there. The removal is
  // confirmed first and refused after that.
  await removeItem(page, 'Viagem Porto Seguro');
  await answer(page, /Ops!.*Remova os adicionais/s);
  await removeItem(page, 'Kit Exclusivo');
  await expect(summary).toContainText(/Total\sR\$\s2\.890,00/);
  // A first order goes out also while nobody can say whether there is another.
  await world.script({ path: '/compra/proposta-localizador-novo', status: 500 });
  await button(summary, 'Finalizar compra').click();
  await expect(shopPage(page, 'pagamento-boleto')).toContainText('contar os dias com Manuela Vieira');
  // The kit was reserved earlier in this test, but it has left the cart, so the order must not
  // carry the reservation.
  expect(await sentOrders(world)).toMatchObject([{ pix: false, reservaKit: null }]);

  // A success without `data` has nothing to show and must end in the general message, not in an
  // empty sheet.
  await world.script({ path: '/sv/pagamentos', body: {} });
  await tapIn(page, 'pagamento-boleto', 'Informações boleto');
  await answer(page, 'Desculpe, algo deu errado.');
  // The bank has refused the slip: there is nothing to show yet.
  const refused = { etapaPagamento: 'M', mensagem: 'O banco não aceitou o CEP.' };
  await world.script({ path: '/sv/pagamentos', body: { data: refused } });
  await tapIn(page, 'pagamento-boleto', 'Informações boleto');
  await answer(page, 'O banco não aceitou o CEP.');
  await world.script({ path: '/sv/pagamentos', body: { data: { etapaPagamento: 'I', valor: 'R$ 1,00' } } });
  await tapIn(page, 'pagamento-boleto', 'Informações boleto');
  await expect(frontModal(page)).toContainText('R$ 1,00');
  await button(frontModal(page), 'Fechar').click();
  // Asks the backend again: the scripted 1,00 is used up, and its own amount of 578,00 must appear
  // in place of the earlier one.
  await tapIn(page, 'pagamento-boleto', 'Informações boleto');
  await expect(frontModal(page)).toContainText('578,00');
});

test('two cards pay, after one was declined and the price has changed', async ({ page, world }) => {
  await openAsResponsible(page, roberto, manuela);
  await beginPurchase(page);
  await declineAll(page);
  await choosePlan(page, 'Parcelado', 'Cartão sem juros');
  await choose(page, 'opcoes-parcelamento', '6x');
  await expect(shopPage(page, 'preview-pagamentos')).toContainText(/\(1 à 6\).*no CARTÃO DE CRÉDITO 6 parcelas/s);
  const summary = await toSummary(page);
  // With a card the summary leads on to another page, so its button says 'Continuar' and no order
  // goes out yet.
  await button(summary, 'Continuar').click();

  // Locators look their element up anew at each use, so `cards` and `summary` still serve after
  // the card page has been left and opened again.
  const cards = shopPage(page, 'pagamento-cartao');
  await expect(cards).toContainText(/Viagem Porto Seguro para Manuela Vieira.*2\.890,00.*6x de/s);
  // The expiry is entered and left empty, the CVV is left too short. The locator below must find
  // one field, so it fails if the untouched expiry is marked as well.
  await cards.getByLabel('Validade').click();
  await cards.getByLabel('CVV').fill('12');
  await expect(cards.locator('.invalid').getByRole('textbox')).toHaveValue('12');
  await fillCard(cards, DECLINED_CARD);
  await button(cards, 'Continuar').click();
  await answer(page, 'Pagamento recusado pela operadora do cartão.');
  // A refusal keeps what was typed, so the next attempt needs no new input.
  await expect(cards.getByLabel('Número do cartão')).toHaveValue('4000 0000 0000 0002');

  // The price is in cents: 294_901 is the 2.949,01 that the summary shows once the cart has been
  // updated.
  await world.patch({ trips: { [PORTO]: { price: 294_901 } } });
  // The first update of the cart fails. The card page then stays, and trying to leave it brings
  // the same question again; only the second update closes the page and gives the new total.
  await world.script({ path: '/compra/atualizar-carrinho', status: 503, body: { message: 'Tente mais tarde.' } });
  await button(cards, 'Continuar').click();
  await answer(page, 'O preço da viagem mudou.', 'Atualizar carrinho');
  await answer(page, 'Tente mais tarde.');
  await tapIn(page, 'pagamento-cartao', 'Voltar');
  await answer(page, 'O preço da viagem mudou.', 'Atualizar carrinho');
  await expect(cards).toHaveCount(0);
  await expect(summary).toContainText(/Total\sR\$\s2\.949,01/);

  await button(summary, 'Continuar').click();
  await cards.getByLabel('Quero pagar com dois cartões').check();
  await fillCard(cards.locator('credit-card').first(), '4111111111111111');
  await fillCard(cards.locator('credit-card').last(), '5555555555554444');
  // Digits are read as cents: 100015 becomes 1.000,15, and the second card takes the rest,
  // 2.949,01 - 1.000,15 = 1.948,86.
  await cards.getByLabel('Valor cartão 1').fill('100015');
  await expect(cards.getByLabel('Valor cartão 2')).toHaveValue('1.948,86');
  await doubleTap(button(cards, 'Continuar'));
  await expect.poll(() => stackNames(page)).toEqual([...START, 'PagamentoCartaoFinalizadoPage']);
  // Three attempts were sent: the declined one, the one that met the new price, which is skipped
  // here, and the one that was taken. An empty `more` shows that the double tap paid once.
  const [declined, , taken, ...more] = await sentOrders(world);
  expect(more).toEqual([]);
  // An order with one card names no second card and no partial amount; those belong to a payment
  // that is split.
  expect(declined).not.toHaveProperty('cartaoDois');
  expect(declined).not.toHaveProperty('cartao.valorParcial');
  // The expiry typed as 12/2039 is sent with a short year, and the amounts go as reais with
  // decimals, not as cents.
  expect(taken).toMatchObject({
    pix: false,
    cartao: { nome: 'ROBERTO VIEIRA', validade: '12 / 39', valorParcial: 1000.15 },
    cartaoDois: { valorParcial: 1948.86 },
  });
});

test('the guarantee plan is added only once its terms are accepted', async ({ page, world }) => {
  await openAsResponsible(page, roberto, manuela);
  await beginPurchase(page);
  await decide(page, 'Plano de Garantia');
  // Going back from the terms is no consent: the product stays undecided and nothing has been
  // added, so it can be chosen again below.
  await button(page.locator('page-payment-pgc-terms page-header'), 'Voltar').click();
  await expect(page.locator('page-payment-pgc-terms')).toHaveCount(0);
  expect(await world.requests(ADD)).toEqual([]);

  await decide(page, 'Plano de Garantia');
  await acceptGuarantee(page);
  await decide(page, 'Kit Exclusivo');
  // The shop still waits for the kit after a look at its questions.
  await tapIn(page, 'gift-order', 'Dúvidas?');
  await tapIn(page, 'faq-kit-viagem', 'Voltar');
  await reserveKit(page);
  await decide(page, 'Passeio de Escuna', 'Não, obrigado');
  await choosePlan(page, 'À vista', 'Boleto ou cartão');
  await choose(page, 'selecao-meio-pagamento', 'Boleto');
  await expect(await toSummary(page)).toContainText(/Plano de Garantia.*Kit Exclusivo.*Total\sR\$\s3\.208,90/s);
  await tapIn(page, 'resumo-compra', 'Finalizar compra');
  await expect(shopPage(page, 'pagamento-boleto')).toBeVisible();
  // The guarantee is there once, from the second visit to its terms, and names the trip as what it
  // complements.
  expect(await world.requests(ADD)).toMatchObject([
    { body: { id: Products.GUARANTEE, idProdutoComplementado: PORTO } },
    { body: { id: Products.KIT } },
  ]);
});

test('a product without a price can only be declined, also behind a cover that is swiped away', async ({
  page,
  world,
}) => {
  await openAsResponsible(page, roberto, manuela);
  const template = { imagemCapa: '/assets/icons/pix.svg', descricao: '<h1>Sem preço</h1>' };
  // The answer has a cover and a heading but no price at all, which is the case under test.
  await world.script({ path: `/compra/produto/${Products.GUARANTEE}`, body: { bonificado: 'N', template } });
  await beginPurchase(page);
  // Found by its text and not through product(), which would tap the cover away before it can be
  // swiped.
  const unpriced = shopPage(page, 'ecommerce-produto').filter({ hasText: 'Sem preço' });
  // The wheel acts where the mouse is, so the mouse goes over the cover first, and the page has to
  // rest before it is turned.
  await unpriced.locator('banner-component').hover();
  await settled(page);
  await page.mouse.wheel(400, 0);
  await expect(unpriced).toContainText('Ops! Nenhum plano de pagamento disponível');
  await expect(button(unpriced, 'Eu quero')).toBeDisabled();
  await button(unpriced, 'Não, obrigado').click();

  await product(page, 'Kit Exclusivo');
  await tapIn(page, 'ecommerce-produto', 'Voltar');
  // Pages lower in the stack stay in the document, so being there proves nothing; the button has
  // to be on the screen after the way back.
  await expect(button(unpriced, 'Não, obrigado')).toBeInViewport();
});

test('what cannot be had is told, and the purchase goes on without it', async ({ page, world }) => {
  const guarantee = `/compra/produto/${Products.GUARANTEE}`;
  const template = { descricao: '<h1>Kit</h1>' };
  const gift = { id: String(Products.KIT), codigoCategoria: 'KITP3', bonificado: 'S', template };
  await openAsResponsible(page, roberto, manuela);
  // Answers for the same path are used in the order given: the guarantee fails once with 503, then
  // `times: 0` makes it sold out for every later request. The kit's trip is first cut off and then
  // refused in the same manner.
  await world.script(
    { path: guarantee, status: 503 },
    { path: guarantee, status: 404, body: { message: 'Produto esgotado.' }, times: 0 },
    { path: `/compra/produto/${Products.KIT}`, body: gift, times: 0 },
    { path: '/brindes-velmor/viagem', drop: true },
    { path: '/brindes-velmor/viagem', body: { errors: true, message: 'Esta viagem não tem kit.' }, times: 0 },
  );
  await beginPurchase(page);
  // Without a clear answer nobody knows whether it can be had.
  await answer(page, 'Desculpe, algo deu errado.');
  await tapIn(page, 'ecommerce-produto', 'Tentar novamente');
  await answer(page, 'Produto esgotado.');
  // After a lost connection the kit is offered again, while the clear refusal that follows lets
  // the purchase go on to the outing.
  await decide(page, 'Kit', 'Avançar');
  await answer(page, 'Desculpe, algo deu errado.');
  await decide(page, 'Kit', 'Avançar');
  await answer(page, 'Esta viagem não tem kit.');
  await decide(page, 'Passeio de Escuna');
  // Waits until the outing's own request is through. Scripted any earlier, the lost connection
  // would hit the outing and not the album.
  await product(page, 'Álbum Digital');
  const soldOut = { ocorrencias: [{ codigo: 'COMPRA005', descricao: 'O álbum esgotou.' }] };
  await world.script({ path: ADD, drop: true }, { path: ADD, body: soldOut });
  await decide(page, 'Álbum Digital', 'Avançar');
  await answer(page, 'Desculpe, algo deu errado.');
  await decide(page, 'Álbum Digital', 'Avançar');
  await answer(page, 'O álbum esgotou.', 'Atualizar carrinho');
  await choosePlan(page, 'À vista', 'PIX com');
  // The trip and the outing: the guarantee, the kit and the album have all been left out.
  await expect((await toSummary(page)).getByRole('listitem')).toHaveCount(2);
});

test('products that stall hold the purchase up for a few seconds only', async ({ page, world }) => {
  await openAsResponsible(page, roberto, manuela);
  await world.script(
    { path: '/compra/produto-sugerido', delay: 50_000 },
    { path: `/compra/produto/${Products.GUARANTEE}`, delay: 50_000 },
  );
  // The clock has to be in place before the purchase starts, or the app's timers would run in real
  // time. The delays of 50 seconds pass in the backend, which this clock does not move.
  await page.clock.install();
  // Listening starts before the taps, as the request could otherwise be over before anyone waits
  // for it. Time moves on only once it has been sent.
  const asked = page.waitForRequest('**/compra/produto-sugerido?*');
  await beginPurchase(page);
  await asked;
  await page.clock.fastForward(15_000);
  await answer(page, 'Desculpe, algo deu errado.');
  // The guarantee is still loading, yet it can be declined. With no suggestions to offer, the shop
  // goes straight to the payment methods.
  await expect(shopPage(page, 'ecommerce-produto').getByRole('status', { name: 'Carregando' })).toBeVisible();
  await tapIn(page, 'ecommerce-produto', 'Não, obrigado');
  await expect(button(shopPage(page, 'metodos-pagamento'), 'À vista')).toBeVisible();
});

test('a responsible who has not given her data does so first, and the purchase goes on', async ({ page }) => {
  await openAsResponsible(page, simone, heitor);
  // Not beginPurchase, because here the page for her data comes where that helper expects the
  // question about the group.
  await acceptTerms(await openProposal(page));
  // Waits until the known data has arrived in the form, so that it is not sent on empty.
  await expect(page.locator('page-responsible-personal-data').getByLabel('CPF')).not.toHaveValue('');
  await tapIn(page, 'responsible-personal-data', 'Continuar');
  await product(page, 'Plano de Garantia');
  // The page for her data has left the stack, so the way back from the guarantee leads to the
  // trip.
  expect(await stackNames(page)).toEqual([...START, 'EcommerceProdutoPage', 'EcommerceProdutoPage']);
});

test('a purchase that began with a typed locator ends above that page', async ({ page, world }) => {
  await openAsResponsible(page, roberto, manuela);
  // Opens only the list, so that the page for the locator lies directly above it.
  await tapEntry(page, 'Proposta');
  await settled(page);
  await openPage(page, 'AddProposalPage');
  await shopPage(page, 'add-proposal').getByLabel('ID da proposta').fill(LOCATOR);
  await tapIn(page, 'add-proposal', 'Validar');
  await acceptTerms(await product(page, 'Porto Seguro'));
  await answer(page, 'Confirmação de Grupo', 'Prosseguir');
  await declineAll(page);
  await choosePlan(page, 'À vista', 'PIX com');
  await button(await toSummary(page), 'Finalizar compra').click();
  // The purchase clears the stack down to the page it began on, here the one for the locator and
  // not the list.
  await expect.poll(() => stackNames(page)).toEqual([...START, 'AddProposalPage', 'PagamentoPixPage']);
  expect(await sentOrders(world)).toMatchObject([{ localizador: LOCATOR }]);
});

test('a passenger sees the trip, and waits for the responsible', async ({ page }) => {
  await openHome(page, manuela);
  const proposal = await openProposal(page);
  // This text has to be awaited first: the two counts of zero below would also hold on a page that
  // has not loaded.
  await expect(proposal).toContainText('Aguardando responsável');
  await expect(proposal.getByRole('checkbox')).toHaveCount(0);
  await expect(button(proposal, 'Eu quero')).toHaveCount(0);
});

// Makes one test for each pair. `as const` keeps the pairs as tuples, so `account` and `next` each
// have their own type.
for (const [account, next] of [
  [accounts.step1, 'NewPaxPage'],
  [accounts.step2, 'ResponsiblesDataPage'],
] as const) {
  test(`a passenger whose registration is not complete is led to ${next}`, async ({ page, world }) => {
    // Without a locator in the place there would be no proposal to open. It is set before the home
    // loads.
    await world.patch({ places: { [placeIdOf(account)]: { localizador: LOCATOR } } });
    await openHome(page, account);
    // No box is ticked before this tap: an incomplete registration comes before the terms.
    await button(await openProposal(page), 'Eu quero').click();
    await expect.poll(async () => (await stackNames(page)).at(-1)).toBe(next);
  });
}

test('a teacher accepts the terms and buys for herself, also where the home could not renew her record', async ({
  page,
  world,
}) => {
  const { teacher } = accounts;
  const place = { id: placeIdOf(teacher), usuarioId: teacher.id, viagemId: PORTO, localizador: LOCATOR };
  await world.patch({ places: { [place.id]: place }, users: { [teacher.id]: { etapaId: 6 } } });
  // Fails every reading of her record, from the home on, so the purchase has to work with what the
  // login gave. Limited to GET and to this exact path, it leaves her order alone.
  await world.script({ method: 'GET', path: `/usuarios/${teacher.id}`, status: 500, body: null, times: 0 });
  await openHome(page, teacher);
  await beginPurchase(page);
  await declineAll(page);
  await choosePlan(page, 'À vista', 'PIX com');
  await expect(await toSummary(page)).toContainText('Beneficiário: Renata Lopes');
  await tapIn(page, 'resumo-compra', 'Finalizar compra');
  await expect(shopPage(page, 'pagamento-pix')).toContainText('Sucesso!');
  // sentOrders reads the orders of Manuela's path, so the teacher's are looked up under her own
  // id.
  expect(await world.requests(`/usuarios/${teacher.id}/pedido-ecommerce`)).toHaveLength(1);
});
