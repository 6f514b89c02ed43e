/*
 * Describes the points at which buying, cancelling or refunding parties sends its request: how to
 * get there, which button sends it, what request to expect and which page follows. Each `reach`
 * walks the app up to that button and leaves it unpressed. The walks build on one another:
 * partyContract leads to partyPayment, which the orders by PIX, card and slip carry further.
 */
import type { Locator, Page } from '@playwright/test';
import * as partyOrders from '../../backend/features/party-orders/accounts.ts';
import { igor } from '../../backend/features/party-purchase/accounts.ts';
import { Decision, Decisions, openAs, openEntry, typeAlterar } from '../decision.ts';
import { fill, tapTo } from '../responsible/steps.ts';
import type { Stage } from '../sample.ts';
import { Account, frontPage, openHome, tap } from '../support.ts';
import * as party from './steps.ts';

/**
 * Shared by the orders by PIX, card and slip and the one for nothing. The `$` keeps out longer
 * paths such as pedido/cancelar.
 */
const PARTY_ORDER: Decision['request'] = ['POST', /passeiosBaladas\/pedido$/];

async function partyContract({ page }: Stage): Promise<Locator> {
  await openAs(page, [igor], 'PartyPackPurchasePage');
  await party.confirmChoice(await party.choose(page));
  await tap(await party.pickExtras(page, 'Passeios'), 'Continuar');
  await tap(await party.at(page, 'page-party-pack-purchase-summary'), 'Continuar');
  // Returns the button of the contract page still unpressed, so the function serves as a `reach`
  // of its own and partyPayment can press it to go on.
  return party.tickContract(page);
}

async function partyPayment(stage: Stage, method: string): Promise<void> {
  await (await partyContract(stage)).click();
  await tap(await party.pickOption(stage.page, 'generic-payment-method', method), 'Continuar');
}

/**
 * The common start of the decisions about orders that exist already: the cancellation and both
 * refunds.
 */
const partyHub = (page: Page, account: Account): Promise<void> =>
  openEntry(page, [account], 'Festas e Opcionais', 'Pedidos de festas');

/**
 * `satisfies` checks the entries against Decisions and still keeps their exact keys in the type.
 */
export const decisions = {
  'parties: contract accepted': {
    request: ['POST', /passeiosBaladas\/contrato$/],
    reach: partyContract,
    button: 'Continuar',
    success: 'generic-payment-method',
  },
  'parties: order by PIX': {
    request: PARTY_ORDER,
    // PIX goes from the method straight to the last page. Its button is given by a pattern that
    // takes a name not beginning with 'Voltar', so the label may differ between PIX and slip.
    reach: (stage) => partyPayment(stage, 'PIX').then(() => party.at(stage.page, 'generic-bank-slip-payment')),
    button: /^(?!Voltar)/,
    success: 'generic-bank-slip-payment-success',
  },
  'parties: order by card': {
    request: PARTY_ORDER,
    async reach(stage) {
      // The card has the instalments between the method and the form. The form is filled in but
      // not sent.
      await partyPayment(stage, 'Cartão');
      await tap(await party.pickOption(stage.page, 'generic-installments-payment', '2x'), 'Continuar');
      await party.fillCard(await party.at(stage.page, 'generic-credit-card-payment'));
    },
    button: 'Continuar',
    success: 'page-payment-sent',
    plainYes: true,
  },
  'parties: order cancelled': {
    request: ['PUT', /passeiosBaladas\/pedido\/cancelar$/],
    async reach({ page }) {
      await partyHub(page, partyOrders.renata);
      await tapTo(page, 'Acompanhar status', 'PartyPackStatusPage');
    },
    button: 'Cancelar pedido',
    confirm: typeAlterar,
    success: 'page-my-parties',
    plainYes: true,
  },
  'parties: refund': {
    request: ['POST', /passeiosBaladas\/reembolso$/],
    async reach({ page }) {
      await partyHub(page, partyOrders.davi);
      await tapTo(page, 'Solicitar reembolso', 'PartyPackAvailableRefundPage');
      await tapTo(page, 'Continuar', 'PartyPackAvailableDataRefundPage');
      // getByLabel ignores case and matches substrings, so these lower-case keys will do. 'Conta'
      // would also match the radio 'conta poupança' and is left to `fill`.
      const typed = { banco: 'Banco do Litoral', agência: '0123', 'nome completo': 'Ana Lima', cpf: '01234567890' };
      for (const [label, text] of Object.entries(typed)) await frontPage(page).getByLabel(label).fill(text);
      await fill(page, { Conta: '12345-6' });
      await frontPage(page).getByRole('radio', { name: 'conta poupança' }).check();
    },
    button: 'Continuar',
    success: 'page-party-pack-refund-success',
  },
  'parties: rules accepted': {
    request: ['POST', /permissoes\/aceitar$/],
    parts: 2,
    async reach({ page }) {
      await openAs(page, [igor], 'PurchaseRulesPage');
      // `all()` doesn't wait, it takes the boxes that are there at that moment, so the page has to
      // be showing them by then.
      for (const box of await frontPage(page).getByRole('checkbox').all()) await box.click();
    },
    button: 'Continuar',
    success: 'page-party-pack-purchase',
  },
  'parties: order by slip': {
    request: PARTY_ORDER,
    async reach(stage) {
      await partyPayment(stage, 'Boleto');
      await tap(await party.pickOption(stage.page, 'generic-installments-payment', '2x'), 'Continuar');
      await party.at(stage.page, 'generic-bank-slip-payment');
    },
    button: /^(?!Voltar)/,
    success: 'generic-bank-slip-payment-success',
  },
  'parties: order for nothing': {
    request: PARTY_ORDER,
    async reach({ page }) {
      await openHome(page, igor);
      const summary = await party.igorsSummary(page);
      // The coupon brings the total down to nothing, so no payment method is asked for and the
      // contract page itself sends the order.
      await party.applyCoupon(summary, 'FESTA100');
      await tap(summary, 'Continuar');
      await party.tickContract(page);
    },
    button: 'Continuar',
    success: 'page-payment-sent',
    plainYes: true,
  },
  'parties: refund to the card': {
    request: ['POST', /passeiosBaladas\/reembolso$/],
    async reach({ page }) {
      await partyHub(page, partyOrders.renata);
      // This refund needs no bank details: the first refund page already holds the button that
      // sends it.
      await tapTo(page, 'Solicitar reembolso', 'PartyPackAvailableRefundPage');
    },
    button: 'Continuar',
    success: 'page-party-pack-refund-success',
  },
} satisfies Decisions;
