/*
 * Describes the taps in the shop that change a cart or send an order. An entry names the request
 * to expect, leads to the screen in reach, and gives the button to tap, a confirmation where one
 * is asked for, and what shows success. reach stops short of the deciding tap, which is left to
 * whoever runs the entry. The satisfies clause checks the table against Decisions and keeps its
 * exact keys.
 */
import type { Page } from '@playwright/test';
import * as shoppers from '../../backend/features/shop/accounts.ts';
import { Decision, Decisions, says, named, asks } from '../decision.ts';
import * as road from '../payment/road.ts';
import { frontModal, openAsResponsible, tap } from '../support.ts';
import * as shop from './steps.ts';

const SHOP_ORDER: Decision['request'] = ['POST', /pedido-ecommerce$/];
/**
 * The last segment may be anything, since it varies with the cart; the trip and the products use
 * the same route.
 */
const CART_ITEM: Decision['request'] = ['POST', /adicionar-item\/[^/]*$/];

/**
 * Types the code without sending it, so that Validar can itself be the tap under test.
 */
async function typeCoupon(page: Page, code: string): Promise<void> {
  await shop.openSummary(page);
  await tap(page, 'Inserir cupom?');
  await frontModal(page).getByRole('textbox').fill(code);
}

export const decisions = {
  'shop: order by PIX': {
    request: SHOP_ORDER,
    reach: ({ page }) => shop.openSummary(page),
    button: 'Finalizar compra',
    success: 'page-pagamento-pix',
  },
  'shop: order by card': {
    request: SHOP_ORDER,
    async reach({ page }) {
      await openAsResponsible(page, shoppers.roberto, shoppers.manuela);
      await shop.beginPurchase(page);
      await shop.declineAll(page);
      await shop.choosePlan(page, 'Parcelado', 'Cartão sem juros');
      await shop.choose(page, 'opcoes-parcelamento', '6x');
      // This Continuar leaves the summary; the one named below is on the card page.
      await tap(await shop.toSummary(page), 'Continuar');
      await shop.fillCard(shop.shopPage(page, 'pagamento-cartao'), road.CARD);
    },
    button: 'Continuar',
    success: 'page-pagamento-cartao-finalizado',
  },
  'shop: trip put into the cart': {
    request: CART_ITEM,
    async reach({ page }) {
      await openAsResponsible(page, shoppers.roberto, shoppers.manuela);
      // Ticks the boxes by hand, because beginPurchase would already put the trip into the cart.
      for (const box of await (await shop.openProposal(page)).getByRole('checkbox').all()) await box.click();
    },
    button: 'Eu quero',
    confirm: asks('Prosseguir'),
    success: 'page-ecommerce-produto:has(h1:has-text("Plano de Garantia"))',
  },
  'shop: product put into the cart': {
    request: CART_ITEM,
    async reach({ page }) {
      await openAsResponsible(page, shoppers.roberto, shoppers.manuela);
      await shop.beginPurchase(page);
      // Products come in a fixed order, so the two before the schooner trip are declined first.
      for (const name of ['Plano de Garantia', 'Kit Exclusivo']) await shop.decide(page, name, 'Não, obrigado');
      await shop.product(page, 'Passeio de Escuna');
    },
    button: 'Eu quero',
    success: 'page-ecommerce-produto:visible:not(:has(h1:has-text("Passeio de Escuna"))), page-metodos-pagamento',
  },
  'shop: item taken out of the cart': {
    request: ['DELETE', /excluir-item\/[^/]+$/],
    reach: ({ page }) => shop.openSummary(page),
    button: /Viagem Porto Seguro/,
    // The item's button opens a choice. This picks removal and hands back Sim untapped, as that
    // tap sends the request.
    async confirm(page) {
      await named(page, 'Remover do carrinho').click();
      return named(page, 'Sim');
    },
    success: 'body:not(:has(page-resumo-compra))',
  },
  'shop: coupon applied': {
    request: ['POST', /aplicar-cupom$/],
    reach: ({ page }) => typeCoupon(page, 'CORTESIA'),
    button: 'Validar',
    success: says('Remover cupom'),
  },
  'shop: coupon removed': {
    request: ['DELETE', /carrinho\/cupom$/],
    async reach({ page }) {
      await typeCoupon(page, 'CORTESIA');
      await named(page, 'Validar').click();
      // Without this wait, the button to be tapped might not be there yet.
      await named(page, 'Remover cupom').waitFor();
    },
    button: 'Remover cupom',
    confirm: asks('Sim'),
    success: says('Inserir cupom?'),
  },
} satisfies Decisions;
