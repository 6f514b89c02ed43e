/*
 * Runs one browser test per entry of a table of purchases, from the first screen to the order
 * booked in the backend. Each entry says what is ticked and which amount must be on screen after
 * each move. The cart is filled first and the contract and payment follow; then the order request,
 * the stored order and the closing page are held against the same entry. Since later totals build
 * on earlier ones, changing one price or extra means going through the rest of its entry too.
 */
import type { Page } from '@playwright/test';
import { igor, lara, mauro, paula, theo, wagner, yasmin } from '../../backend/features/party-purchase/accounts.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import type { State } from '../../backend/world/state.ts';
import { Account, doubleTap, expect, frontModal, frontPage, homeOf, stackNames, test } from '../support.ts';
import { openAsResponsible, openHome, openPage, settled, tapEntry, button } from '../support.ts';
import { acceptRules, applyCoupon, at, choose, confirmChoice, expectTotal, fillCard } from './steps.ts';
import { openRules, orderPath, pickExtras, pickOption, tickContract } from './steps.ts';

/** What a person does, and after each move the amount that the screen shows. */
interface Purchase {
  passenger: Account;
  /**
   * Without a buyer the passenger buys for himself. With one, the order goes to the buyer's
   * address but still carries the passenger's ids.
   */
  buyer?: Account;
  /** Through description and rules, unless said. */
  from?: 'the extras of the home' | 'an approved free pass';
  /** The free pass, where no parties are named. */
  choice?: { parties?: string[]; total: string };
  /**
   * One tuple for each step, in the order the app shows them. The total is the running one, read
   * after the extras have been ticked: 209,70 becomes 299,70 on the first step because the photo
   * pack adds 90,00.
   */
  steps: [heading: string, total: string, ...extras: string[]][];
  /**
   * The total before any coupon.
   */
  summary: string;
  /**
   * The second value is the total once the coupon is in: 354,70 less 20,00 gives 334,70.
   */
  coupon?: [code: string, total: string];
  /**
   * Left out where nothing remains to be paid; the purchase then ends with the contract. The total
   * is the one shown after the option has been picked: PIX has its discount there already, while a
   * slip still shows the full 284,70.
   */
  method?: [name: 'Cartão' | 'Boleto' | 'PIX', total: string];
  /**
   * Left out for PIX, where no instalments page is expected.
   */
  instalments?: [row: string, total: string];
  /** The last screen before the order. */
  finish?: [amount: string, total: string];
  /**
   * Spread over the fields common to all orders and compared strictly, so the ids must stand in
   * the order in which the app sends them. 317 is in each free pass order although no step ticks
   * it, as the teacher's purchase shows.
   */
  order: { freepass: boolean; passeiosBaladas: number[]; dadosPagamento?: object; cupom?: string };
  /** In centavos, as the services have booked it. */
  charged: number;
}

const ALL_PARTIES = [301, 302, 303, 304];

/**
 * The keys become the titles of the tests. The PIX and single slip discount is a tenth of the free
 * pass alone: 209,70 gives 20,97, so 334,70 falls to 313,73 and 284,70 to 263,73. Purchases
 * without a free pass get none, as 279,90 by PIX shows. Three slips of 158,90 round to 52,97 each
 * and show 158,91, while 15_890 centavos are booked.
 */
const PURCHASES: Record<string, Purchase> = {
  'a free pass with extras and a coupon, by PIX': {
    passenger: lara,
    choice: { total: '209,70' },
    steps: [
      ['Fotos', '299,70', 'Pacote de fotos'],
      ['Acesso VIP', '299,70'],
      // Unlimited access takes the place of the single ride.
      ['Atrações', '354,70', 'Tirolesa', 'Atrações ilimitadas'],
      ['Passeios', '354,70'],
    ],
    summary: '354,70',
    coupon: ['MENOS20', '334,70'],
    method: ['PIX', '313,73'],
    finish: ['R$ 313,73', '313,73'],
    order: {
      freepass: true,
      passeiosBaladas: [...ALL_PARTIES, 311, 317, 313],
      dadosPagamento: { valorTotal: 354.7, pagamentoTipoId: 1505, qtdeParcelas: 1 },
      cupom: 'MENOS20',
    },
    charged: 31_373,
  },
  'single parties by a responsible’s card': {
    passenger: lara,
    buyer: mauro,
    choice: { parties: ['Baile de despedida', 'Festa das cores', 'Noite neon'], total: '269,70' },
    steps: [
      ['Fotos', '269,70'],
      ['Acesso VIP', '269,70'],
      ['Atrações', '269,70'],
      ['Passeios', '269,70'],
    ],
    summary: '269,70',
    method: ['Cartão', '269,70'],
    instalments: ['3x de R$ 89,90', '269,70'],
    finish: ['3x de R$ 89,90', '269,70'],
    order: {
      freepass: false,
      passeiosBaladas: [302, 303, 304],
      dadosPagamento: {
        pagamentoTipoId: 392,
        numero: '**** 1111',
        cvv: '***',
        validade: '12 / 39',
        valorTotal: 269.7,
        nome: 'MAURO FIGUEIREDO',
        qtdeParcelas: 3,
      },
    },
    charged: 26_970,
  },
  'a free pass where there are only tours, by one slip': {
    passenger: igor,
    choice: { total: '209,70' },
    steps: [['Passeios', '284,70', 'Passeio de escuna']],
    summary: '284,70',
    method: ['Boleto', '284,70'],
    instalments: ['1x de R$ 263,73', '263,73'],
    finish: ['R$ 263,73', '263,73'],
    order: {
      freepass: true,
      passeiosBaladas: [...ALL_PARTIES, 316, 317],
      dadosPagamento: { valorTotal: 284.7, pagamentoTipoId: 18, qtdeParcelas: 1, valorParcela: 263.73 },
    },
    charged: 26_373,
  },
  'one party of the second tier and the store, with a coupon, by three slips': {
    passenger: yasmin,
    choice: { parties: ['Festa das cores'], total: '104,90' },
    steps: [
      ['Fotos', '104,90'],
      ['Acesso VIP', '104,90'],
      ['Passeios', '104,90'],
      ['Loja da Tavrin', '163,90', 'Camiseta da turma'],
      ['Transfer', '163,90'],
      ['Entrega', '178,90', 'Entrega no hotel'],
    ],
    summary: '178,90',
    coupon: ['MENOS20', '158,90'],
    method: ['Boleto', '158,90'],
    instalments: ['3x de R$ 52,97', '158,91'],
    finish: ['3x R$ 52,97', '158,91'],
    order: {
      freepass: false,
      passeiosBaladas: [302, 318, 322],
      dadosPagamento: { valorTotal: 158.9, pagamentoTipoId: 18, qtdeParcelas: 3, valorParcela: '52.97' },
      cupom: 'MENOS20',
    },
    charged: 15_890,
  },
  'the ninth grade’s extras, with a coupon that leaves nothing': {
    passenger: theo,
    from: 'the extras of the home',
    steps: [
      ['Fotos', '0,00'],
      ['Loja da Tavrin', '39,00', 'Copo térmico'],
      ['Frete', '58,90', 'Frete'],
    ],
    summary: '58,90',
    coupon: ['FESTA100', '0,00'],
    order: { freepass: false, passeiosBaladas: [319, 320], cupom: 'FESTA100' },
    charged: 0,
  },
  'what an approved free pass did not hold, at single prices': {
    passenger: paula,
    from: 'an approved free pass',
    choice: { total: '99,90' },
    steps: [
      ['Fotos', '99,90'],
      ['Acesso VIP', '279,90', 'Camarote'],
      ['Atrações', '279,90'],
      ['Passeios', '279,90'],
    ],
    summary: '279,90',
    method: ['PIX', '279,90'],
    finish: ['R$ 279,90', '279,90'],
    order: {
      freepass: false,
      passeiosBaladas: [304, 312],
      dadosPagamento: { valorTotal: 279.9, pagamentoTipoId: 1505, qtdeParcelas: 1 },
    },
    charged: 27_990,
  },
  'from the home, extras that are for those with a free pass': {
    passenger: paula,
    from: 'the extras of the home',
    steps: [
      ['Fotos', '0,00'],
      ['Acesso VIP', '180,00', 'Camarote'],
      ['Atrações', '180,00'],
      ['Passeios', '180,00'],
    ],
    summary: '180,00',
    method: ['PIX', '180,00'],
    finish: ['R$ 180,00', '180,00'],
    order: {
      freepass: false,
      passeiosBaladas: [312],
      dadosPagamento: { valorTotal: 180, pagamentoTipoId: 1505, qtdeParcelas: 1 },
    },
    charged: 18_000,
  },
  'a teacher’s free pass, which is a gift': {
    passenger: wagner,
    choice: { total: '0,00' },
    steps: [
      ['Fotos', '0,00'],
      ['Acesso VIP', '0,00'],
      ['Atrações', '0,00'],
      ['Passeios', '0,00'],
    ],
    summary: '0,00',
    order: { freepass: true, passeiosBaladas: [...ALL_PARTIES, 317] },
    charged: 0,
  },
};

for (const [name, purchase] of Object.entries(PURCHASES)) {
  test(name, async ({ page, world }) => {
    // Triples the time limit, as one purchase goes through a dozen or so screens.
    test.slow();
    const { passenger, buyer = passenger, method } = purchase;
    // The default makes both names the same object, so comparing references is enough to tell
    // whether somebody else pays.
    await (buyer === passenger ? openHome(page, buyer) : openAsResponsible(page, buyer, passenger));
    await fillCart(page, purchase);
    await pay(page, purchase);

    // Slips and PIX end on a page that offers a code or document; a card, or nothing to pay, ends
    // on the plain one.
    const byCode = method && method[0] !== 'Cartão';
    const end = await at(page, byCode ? 'generic-bank-slip-payment-success' : 'page-payment-sent');
    // With nothing to pay there is no payment to wait for, so the page must not speak of approval.
    if (!method) await expect(end).not.toContainText('aprovação');
    // Polled, since the pages of the purchase may leave the stack only after the last one has
    // appeared.
    await expect.poll(async () => (await stackNames(page)).length).toBe(2);
    const sent = await world.requests(orderPath(buyer));
    // The list must hold exactly one order. As the sending buttons are tapped twice, a second
    // request would fail here.
    expect(sent.map(({ body }) => body?.['pedido'])).toEqual([
      {
        checkinId: placeIdOf(passenger),
        paxId: passenger.paxId,
        passeioBaladaPacoteId: expect.any(Number),
        passeiosBaladasCortesias: expect.arrayContaining([301]),
        ...purchase.order,
      },
    ]);
    // Takes the last order on record, so that orders already in the world do not matter.
    const order = Object.values((await world.records<State>()).orders).at(-1)!;
    expect(order).toMatchObject({ kind: 'party', placeId: placeIdOf(passenger), total: purchase.charged });

    if (method?.[0] === 'PIX') {
      // Has to come before the copying, or the browser may refuse to read the clipboard back.
      await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
      await button(end, 'Copiar código PIX').click();
      await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(order.pixCode);
    }
    if (method?.[0] === 'Boleto') {
      // The two amounts belong to the two slip purchases in the table. Another one needs its own:
      // 15_890 centavos make three slips of 5_296 with 2 left over, hence 52,98 for the first.
      await button(end, 'Ver boleto').click();
      // The first slip takes what does not divide.
      await expect(frontModal(page)).toContainText(order.instalments === 1 ? '263,73' : '52,98');
      await page.keyboard.press('Escape');
      await expect(frontModal(page)).toHaveCount(0);
    }
    await end.getByRole('button', { name: /Home/i }).click();
    await expect(homeOf(page)).toBeVisible();
    // Only slips are looked up again from the menu afterwards.
    if (method?.[0] !== 'Boleto') return;
    await settled(page);
    await tapEntry(page, 'Meu pedido', 'Boletos');
    await expect(frontPage(page)).toContainText('Festas e opcionais');
  });
}

async function fillCart(page: Page, { passenger, from, choice, steps, summary, coupon }: Purchase): Promise<void> {
  // The home's extras skip both rules and choice, and an approved free pass opens the choice
  // directly. Only the usual way goes through description and rules.
  if (from === 'the extras of the home')
    await homeOf(page)
      .getByRole('button', { name: /^Opcionais/ })
      .click();
  else if (from) await openPage(page, 'PartyPackPurchasePage');
  else {
    const rules = await openRules(page);
    // The rules name the passenger, also when a responsible is buying.
    await expect(rules).toContainText(`Confirmo que ${passenger.nome} tem autorização`);
    await acceptRules(rules);
  }
  // Those who come for extras alone have no choice of parties to make.
  if (choice) {
    const screen = await choose(page, choice.parties);
    await expectTotal(screen, choice.total);
    await confirmChoice(screen);
  }
  // pickExtras waits for the heading, so a step that is missing, added or out of order stops the
  // test here.
  for (const [heading, total, ...extras] of steps) {
    const step = await pickExtras(page, heading, extras);
    await expectTotal(step, total);
    await button(step, 'Continuar').click();
  }
  const screen = await at(page, 'page-party-pack-purchase-summary');
  await expectTotal(screen, summary);
  if (coupon) {
    await applyCoupon(screen, coupon[0]);
    await expectTotal(screen, coupon[1]);
  }
  await button(screen, 'Continuar').click();
}

/** Every tap that sends something is a double one. */
async function pay(page: Page, { passenger, method, instalments, finish }: Purchase): Promise<void> {
  // The box is ticked first; what comes back is the button that accepts.
  const accept = await tickContract(page);
  await expect(page.getByText(`do passageiro ${passenger.nome} e estou de acordo`)).toBeVisible();
  // For purchases with nothing to pay, this tap is the one that sends the order.
  await doubleTap(accept);
  if (!method || !finish) return;
  // The order of the keys is the order of the pages: method first, then instalments.
  const choices = { 'generic-payment-method': method, 'generic-installments-payment': instalments };
  for (const [element, choice] of Object.entries(choices)) {
    if (!choice) continue;
    const screen = await pickOption(page, element, choice[0]);
    await expectTotal(screen, choice[1]);
    await button(screen, 'Continuar').click();
  }
  const byCard = method[0] === 'Cartão';
  // PIX shares the last page with slips; only cards have a form to fill.
  const last = await at(page, byCard ? 'generic-credit-card-payment' : 'generic-bank-slip-payment');
  await expect(last).toContainText(finish[0]);
  await expectTotal(last, finish[1]);
  if (byCard) await fillCard(last);
  await doubleTap(last.locator('footer').getByRole('button'));
}
