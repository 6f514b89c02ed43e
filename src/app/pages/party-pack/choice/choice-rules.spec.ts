/*
 * Checks the rules of the purchase page without any Angular: when a free pass is offered, which
 * price columns the lots give, and where the passenger goes after choosing. Small builders make
 * parties and offers, and each table row overrides only what its case is about.
 */
import { PartyItem, PartyPackOffer } from '../../../core/party-pack/party-pack-records';
import { PartyChoice, afterChoice, offersFreePass } from './choice-rules';
import { tierColumns } from './tier-columns';

const party = (id: number, more: Partial<PartyItem> = {}): PartyItem => ({
  id,
  passeioBaladaId: id,
  valorIndividual: 50,
  valorFreepass: 40.1,
  ...more,
});
/**
 * The courtesy lists hold the words 'single' and 'pass' so that a draft shows which of the two it
 * took. Party 9 is an extra, which the cases that lead on to the extras need.
 */
const offer = (parties: PartyItem[], more: Partial<PartyPackOffer> = {}): PartyPackOffer => ({
  checkinId: 1,
  isFreepassAtivo: true,
  pacoteDisponivel: {
    id: 2,
    passeiosBaladas: parties,
    passeiosBaladasAdicionais: [party(9)],
    passeiosBaladasCortesias: ['single'],
    passeiosBaladasCortesiasFreepass: ['pass'],
  },
  ...more,
});
const bought = party(1, { comprada: true });

// The last row differs by its order: that alone keeps the free pass offered, though a party is
// bought and the sale is off.
it.each([
  ['on sale', offer([party(1)]), false, true],
  ['a party is bought', offer([bought, party(2)]), false, false],
  ['not on sale', offer([party(1)], { isFreepassAtivo: false }), false, false],
  ['there is an order for one', offer([bought], { isFreepassAtivo: false }), true, true],
])('whether the free pass is offered: %s', (_, given, ordered, offered) => {
  expect(offersFreePass(given, ordered)).toBe(offered);
});

// The lots may come in any order, as the third row shows. With lots 1 and 2 there is still a
// column for the third, only without a note, and with none on sale the third counts as current.
it.each([
  [[1], 1, ['LOTE ÚNICO']],
  [[1, 2], 1, ['1º LOTE', '2º LOTE até 2', '3º LOTE']],
  [[3, 2, 1], 2, ['2º LOTE', '3º LOTE até 3']],
  [[1, 2, 3], 3, ['3º LOTE']],
  [[1, 2, 3], 0, ['3º LOTE']],
])('the columns of the tiers %j with %i on sale', (numbers, onSale, columns) => {
  const lotes = numbers.map((lote) => ({ lote, ativo: Number(lote === onSale), texto2: `até ${lote}` }));
  // Label and note become one text; trim drops the space that is left where there is no note.
  expect(tierColumns({ lotes }).map(({ label, note = '' }) => `${label} ${note}`.trim())).toEqual(columns);
});

/**
 * Three parties at 40.1 and one courtesy: as a free pass they are worth 120.3, though all four are
 * ordered.
 */
const open = [party(2), party(3), party(4), party(5, { cortesiaFreepass: true })];
const single = { offer: offer([bought, ...open]), freepass: false, ticked: [], approved: false };
const alert = (message: string) => ({ to: 'alert', message });

// With an approved free pass, the option still takes all open parties and the 'pass' courtesies,
// but at single prices, so the selection's freepass is false and individual is true.
it.each<[string, Partial<PartyChoice>, boolean, object]>([
  ['nothing ticked', {}, false, alert('Você não selecionou nenhuma festa!')],
  ['all bought', { offer: offer([bought]), freepass: true }, false, alert('Não há mais festas disponíveis!')],
  ['all bought, extras sold', { offer: offer([bought]) }, true, { to: 'extras', draft: { step: ['F'] } }],
  ['the offer names destination 54', { offer: offer(open, { destinoId: 54 }) }, true, { draft: { step: ['P'] } }],
  [
    'single parties',
    { ticked: [open[1]!] },
    false,
    {
      to: 'summary',
      draft: { individual: true, partyPack: { parties: [open[1]], passeiosBaladasCortesias: ['single'] } },
    },
  ],
  [
    'single parties beside an approved free pass, with the extras that come with it',
    { ticked: [open[1]!], approved: true },
    true,
    { to: 'extras', draft: { individual: true, isfreePasssCompraAprovada: true } },
  ],
  [
    'a free pass holds its courtesy but does not count it',
    { freepass: true, ticked: [open[1]!] },
    false,
    { draft: { individual: false, freepassValue: 120.3, partyPack: { parties: open, freepass: true } } },
  ],
  [
    'after an approved free pass',
    { freepass: true, approved: true },
    false,
    { draft: { individual: true, partyPack: { parties: open, freepass: false, passeiosBaladasCortesias: ['pass'] } } },
  ],
])('after the choice: %s', (_, choice, toggleVendaIngressos, onward) => {
  // Each row changes the base choice, and toMatchObject compares just the fields that the row
  // names.
  expect(afterChoice({ ...single, ...choice }, { toggleVendaIngressos })).toMatchObject(onward);
});
