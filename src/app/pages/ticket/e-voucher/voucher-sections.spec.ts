/*
 * Runs a table of vouchers through `sectionsOf` and compares each result as one flat list of
 * strings.
 */
import { EVoucherResponse } from './e-voucher-route';
import { sectionsOf } from './voucher-sections';

describe('the sections of a voucher', () => {
  it.each<[string, EVoucherResponse, string[]]>([
    [
      'a passenger without group and hotel',
      { dadosPassageiro: { nome: 'Ana', id: 7, apresentacao: '5h', destino: 'Gramado', grupo: null }, transportes: [] },
      ['pax', 'Nome: Ana', 'ID: 7', 'Apresentação: 5h', 'Destino: Gramado'],
    ],
    [
      'a flight there',
      { transportes: [{ voo: true, indo: true, embarque: { local: 'GRU' }, codigo: '12' }] },
      ['airplane', 'Embarque: GRU', 'Voo: 12'],
    ],
    ['a bare way back by road', { transportes: [{ embarque: null }] }, ['van inverted']],
    ['nothing', {}, []],
  ])('%s', (_, voucher, expected) => {
    // A section gives its icon, marked when inverted, then one string per line. The leg with only
    // `embarque: null` gives just "van inverted", since all its lines are dropped for want of a
    // value.
    const shown = sectionsOf(voucher).flatMap(({ icon, invert, lines }) => [
      invert ? `${icon} inverted` : icon,
      ...lines.map(({ label, value }) => `${label} ${value}`),
    ]);
    expect(shown).toEqual(expected);
  });
});
