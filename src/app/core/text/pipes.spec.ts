/*
 * Calls the pipes directly, without Angular's injector, and fixes their output for ordinary,
 * missing and malformed input.
 */
import { CapitalizeNamePipe, GenderPipe, MomentDatePipe, ObjectFilterPipe, TextFilterPipe } from './pipes';

describe('pipes', () => {
  // Texts with an offset are printed in UTC: 22:05:09-03:00 becomes 01:05:09 on the next day. A
  // day that does not exist, such as 31 February, gives an empty text.
  it.each([
    ['2024-03-08T01:00:00Z', undefined, '8 de mar. de 2024'],
    ['2024-03-08', 'DD/MM/YYYY', '08/03/2024'],
    ['2024-03-08T23:30:00', 'DD/MM/YYYY HH:mm', '08/03/2024 23:30'],
    ['2024-03-05T14:30:00Z', 'DD/MM/YYYY[, às] HH[h]mm', '05/03/2024, às 14h30'],
    ['2024-03-08T22:05:09-03:00', 'dddd, D [de] MMMM YY, HH:mm:ss', 'sábado, 9 de março 24, 01:05:09'],
    [new Date('2024-03-08T01:00:00Z'), 'ddd D MMM', 'sex. 8 mar.'],
    ['2024-02-31', undefined, ''],
    [null, undefined, ''],
    [undefined, undefined, ''],
  ])('momentDate writes %j with %j as %j', (value, format, text) =>
    expect(new MomentDatePipe().transform(value, format)).toBe(text),
  );

  // One matching field is enough: with both filters item 1 stays for its side although its type
  // differs. Item 4 has none of the filtered fields and stays throughout.
  it.each([
    [{ type: ['pax', 'all'] }, [1, 2, 4]],
    [{ type: 'resp' }, [3, 4]],
    [{ type: 'resp', side: 'left' }, [1, 3, 4]],
    [{}, [1, 2, 3, 4]],
  ])('objectFilter with %j keeps the items %j', (filter, ids) => {
    const items = [{ id: 1, type: 'pax', side: 'left' }, { id: 2, type: 'all' }, { id: 3, type: 'resp' }, { id: 4 }];
    expect(new ObjectFilterPipe().transform(items, filter).map(({ id }) => id)).toEqual(ids);
  });

  it('capitalizeName leaves the small words small', () => {
    expect(new CapitalizeNamePipe().transform('ÉRICA DA SILVA DOS SANTOS')).toBe('Érica da Silva dos Santos');
  });

  // The text '2' is not taken for the number 2.
  it.each([
    [1, 'masculino'],
    [2, 'feminino'],
    ['2', 'não definido'],
    [null, 'não definido'],
  ])('gender of %j is %s', (sexo, text) => expect(new GenderPipe().transform(sexo)).toBe(text));

  // The flag decides only what an empty query finds. A null name is not read as the text "null",
  // so that query finds nothing.
  it.each([
    ['via', false, ['MINHA VIAGEM']],
    ['VIAGEM', true, ['MINHA VIAGEM']],
    ['null', false, []],
    ['', true, []],
    ['', false, ['MINHA VIAGEM', 'Pagar', null]],
  ])('textFilter finds with %j (%s)', (query, emptyFindsNone, names) => {
    const items = [{ name: 'MINHA VIAGEM' }, { name: 'Pagar' }, { name: null }];
    expect(new TextFilterPipe().transform(items, query, 'name', emptyFindsNone).map(({ name }) => name)).toEqual(names);
  });
});
