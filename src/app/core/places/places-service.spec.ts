/*
 * Checks what `PlacesService` makes of the server's answers, with `fetch` replaced by a fake
 * server whose answer is set before the service is asked.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../testing/fake-server';
import { PlacesService, foundOver } from './places-service';

describe('PlacesService', () => {
  const answer = (given: unknown) => {
    const server = fakeServer(() => given);
    vi.spyOn(globalThis, 'fetch').mockImplementation(server.fetch);
    return server.requests;
  };

  it('finds the address of a postal code', async () => {
    const street = { tipoLogradouro: 'Rua', logradouro: 'das Flores', bairro: 'Centro' };
    const requests = answer([{ ...street, uf: 'SP', municipio: 'Campinas', cep: '12345678' }]);
    expect(await TestBed.inject(PlacesService).getZipCode('12345-678')).toEqual({
      status: 1,
      neighborhood: 'Rua das Flores',
      street: 'Centro',
      state: 'SP',
      city: 'Campinas',
      zipCode: '12345-678',
    });
    expect(requests).toMatchObject([{ query: { termo: '12345678' }, headers: {} }]);
  });

  // Each row is a list of arguments: the first passes an empty list, the second null. Both leave
  // no first street.
  it.each([[[]], [null]])('has no address for the answer %o', async (given) => {
    answer(given);
    expect(await TestBed.inject(PlacesService).getZipCode('00000-000')).toEqual({ status: 0 });
  });

  // 'Rua Um' goes only when nothing was found and it equals `before`. With 'Rua Dois' before, it
  // was typed since, and stays.
  it.each([
    ['Rua Um', 'Rua Dois', undefined, 'Rua Dois'],
    ['Rua Um', '', undefined, 'Rua Um'],
    ['Rua Um', '', 'Rua Dois', 'Rua Um'],
    ['Rua Um', '', 'Rua Um', ''],
    [undefined, '', undefined, ''],
  ])('where %o stands, %o was found, and %o before: %o', (current, found, before, street) =>
    expect(foundOver(current, found, before)).toBe(street),
  );

  it('sorts cities as people look for them', async () => {
    // By character codes 'Águas da Prata' would come last. The pt-BR collation reads its first
    // letter as an A, and "g" stands before "r" in 'Araras'.
    answer(['Santos', 'Águas da Prata', 'Araras', 'São Paulo'].map((nome) => ({ nome })));
    const cities = await TestBed.inject(PlacesService).getCities('SP');
    expect(cities.map(({ nome }) => nome)).toEqual(['Águas da Prata', 'Araras', 'Santos', 'São Paulo']);
  });
});
