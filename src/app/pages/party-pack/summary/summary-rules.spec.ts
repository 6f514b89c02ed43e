/*
 * Checks the rules of the summary as pure functions, with small tables of cases and no Angular
 * set-up. The helpers build a minimal purchase, and each case overrides just the fields its rule
 * looks at.
 */
import { PartyItem, PurchasedPack } from '../../../core/party-pack/party-pack-records';
import { PartyPackSelection } from '../../../core/party-pack/party-purchase';
import { Purchase, isOrdered, isOutdated, nothingToPay, paymentData, summaryRows } from './summary-rules';

/**
 * One number serves as both id and passeioBaladaId, so rows can be compared by id while the rules
 * match by passeioBaladaId.
 */
const item = (id: number, more: Partial<PartyItem> = {}): PartyItem => ({ id, passeioBaladaId: id, ...more });
const gift = item(9, { cortesiaInidividual: true });
const pay = () => Promise.resolve({});

/**
 * The selection's freepass also sets individual to its opposite, so the two can't contradict each
 * other. The offer holds the gift as its one party.
 */
function purchase(selection: Partial<PartyPackSelection>): Purchase {
  const partyPack = { parties: [], checkinId: 1, passeioBaladaPacoteId: 1, freepass: false, ...selection };
  const baladas = { checkinId: 1, pacoteDisponivel: { id: 1, passeiosBaladas: [gift] } };
  return { partyPack, baladas, individual: !partyPack.freepass, freepassValue: 100 };
}

// In the first case 3 leads with place 0, then 2 and 4 share place 5 and keep their given order, 1
// has no place, and the gift 9 is appended. In the second the gift was chosen already; being the
// same object, it appears once and stays first. A free pass gets no gifts appended.
it.each([
  [
    false,
    [item(1), item(2, { ordemCortesia: 5 }), item(3, { ordemCortesia: 0 }), item(4, { ordemCortesia: 5 })],
    [3, 2, 4, 1, 9],
  ],
  [false, [gift, item(1)], [9, 1]],
  [true, [item(1)], [1]],
])('the order of the rows (%#)', (freepass, parties, ids) => {
  expect(summaryRows(purchase({ freepass, parties })).map((row) => row.item.id)).toEqual(ids);
});

// The card takes its 6 instalments from cartao for a free pass and its 3 from cartaoIndividual for
// single parties. The slip has no entry in parcelas and falls back to 0.
it.each([
  [{ cartao: true, pix: true }, true, ['392 in 6', '1505 in 1']],
  [{ cartao: true, boleto: true }, false, ['392 in 3', '18 in 0']],
  [{}, false, []],
])('the methods of %j', (offered, freepass, expected) => {
  const paymentForms = { ...offered, parcelas: { cartao: 6, cartaoIndividual: 3, pix: 1 } };
  const { methods } = paymentData(purchase({ paymentForms, freepass }), undefined, pay);
  expect(methods.map(({ id, installments }) => `${id} in ${installments}`)).toEqual(expected);
});

/**
 * Extra 7 has to be paid and extra 8 comes free with the pass.
 */
const ingressos = [item(7), item(8, { cortesiaFreepass: true })];
const present = { freepass: true, cortesiaTotal: true, ingressos };

// Extra 7 alone makes a gift cost something, yet a coupon value of 0 outweighs even that. The text
// "0" doesn't count, as the comparison is strict.
it.each<[string, Partial<PartyPackSelection>, unknown, boolean]>([
  ['a gift with a free extra', { ...present, parties: [item(1), item(8)] }, undefined, true],
  ['a gift with a paid extra', { ...present, parties: [item(7)] }, undefined, false],
  ['single parties of such a pack', { ...present, freepass: false }, undefined, false],
  ['a coupon that leaves 0', { ...present, parties: [item(7)] }, 0, true],
  ['a coupon that leaves the text "0"', {}, '0', false],
])('nothing to pay: %s', (_, selection, novoValor, nothing) => {
  expect(nothingToPay(paymentData(purchase(selection), { novoValor: novoValor as number }, pay))).toBe(nothing);
});

// With freepass false the individual price decides: 45 instead of 40 for the free pass changes
// nothing, 60 instead of 50 does.
it.each([
  ['the price that was shown', { valorIndividual: 50, valorFreepass: 45 }, false],
  ['another price', { valorIndividual: 60, valorFreepass: 40 }, true],
])('a party at %s', (_, now, outdated) => {
  const offer = { checkinId: 1, pacoteDisponivel: { id: 1, passeiosBaladas: [item(1, now)] } };
  const shown = { valorIndividual: 50, valorFreepass: 40 };
  expect(isOutdated({ freepass: false, parties: [item(1, shown)] }, offer)).toBe(outdated);
  // Party 2 isn't in the offer, which makes it outdated whatever its price.
  expect(isOutdated({ freepass: false, parties: [item(2, shown)] }, offer)).toBe(true);
});

const holding = (passeioBaladaComercial: string, cortesia = false) => [{ passeioBaladaComercial, cortesia }];

// The base order has status 859, which counts as standing; 860 is the cancelled one. A gift of the
// same name doesn't block single parties, but two free passes clash even when their items are all
// gifts.
it.each<[string, boolean, Partial<PurchasedPack>, boolean]>([
  ['one of the parties', false, { passeiosBaladas: holding('Neon') }, true],
  ['one of the parties, cancelled', false, { passeiosBaladas: holding('Neon'), status: 860 }, false],
  ['another party', false, { passeiosBaladas: holding('Baile') }, false],
  ['the same gift', false, { passeiosBaladas: holding('Luau', true) }, false],
  ['an earlier free pass', false, { freepass: true }, false],
  ['a free pass made of gifts', true, { freepass: true, passeiosBaladas: holding('Neon', true) }, true],
])('is it ordered already, with an order of %s', (_, freepass, order, ordered) => {
  const parties = ['Luau', 'Neon'].map((passeioBaladaComercial, id) => item(id, { passeioBaladaComercial }));
  const { partyPack } = purchase({ freepass, parties });
  // Pending and approved orders have to count alike, so each case runs once with either list.
  for (const list of ['pacotesPendentes', 'pacotesAprovados']) {
    expect(isOrdered(partyPack, { [list]: [{ id: 1, status: 859, ...order }] })).toBe(ordered);
  }
});
