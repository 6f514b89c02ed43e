/*
 * Checks the three functions of the size rules: which T-shirts need their size confirmed, which
 * size belongs to which product, and which picture is the size table. Small factories build the
 * kits.
 */
import { KitProduct } from '../../../core/kit/kit-records';
import { sizeCheck, sizeTable, sizesOf } from './size-rules';

const value = (id: number, descricao: string) => ({ id, descricao, opcao: 'TAMANHO', idOpcao: 1, valorReembolso: id });
/**
 * The choice is stored under the option's name in lower case, where KitForm writes it too:
 * 'TAMANHO' with 11 gives tamanho: 11, which stands for 'P'.
 */
const product = (nome: string, tamanho: number | string, opcao = 'TAMANHO'): KitProduct => ({
  idModelo: 1,
  nome,
  opcoes: [{ opcao, valores: [value(11, 'P'), value(12, 'G')] }],
  [opcao.toLowerCase()]: tamanho,
});

describe('the sizes to confirm', () => {
  it.each<[string, KitProduct[], string[] | undefined]>([
    ['no T-shirt', [product('BERMUDA', 11), product('camiseta', 11)], undefined],
    ['a T-shirt without a size', [product('CAMISETA', 11, 'COR')], undefined],
    ['an id that was kept as text', [product('CAMISETA', '12')], ['G']],
    ['two T-shirts of one name', [product('CAMISETA', 11), product('CAMISETA', 12)], ['P', 'G']],
    ['a size only on the second', [product('CAMISETA', 11, 'COR'), product('CAMISETA', 12)], ['G']],
  ])('%s', (_, products, shown) => {
    const check = sizeCheck(products);
    expect(check && sizesOf(check.params, check.tamanho)).toEqual(shown);
  });

  it('the amount that is not refunded is that of the first T-shirt', () => {
    const check = sizeCheck([product('BONÉ', 11), product('CAMISETA A', 12), product('CAMISETA B', 11)]);
    expect(check?.tamanhoReal).toEqual([value(12, 'G')]);
  });

  // The sizes for B and A arrive in the opposite order and still find their products. No product
  // is called '?', so C finds no namesake and takes the size at its own index 2, 'M'.
  it('a size goes by the name of its product before its position', () => {
    const size = (nome: string, descricao: string) => ({ nome, descricao, opcao: 'TAMANHO' });
    const products = ['A', 'B', 'C'].map((nome) => product(nome, 11));
    expect(sizesOf(products, [size('B', 'G'), size('A', 'P'), size('?', 'M')])).toEqual(['P', 'G', 'M']);
  });
});

it('the size table is the first of the last option that has one', () => {
  // The first letter of each address doubles as its funcao, so 'T3' is a size table and 'F2' is
  // not.
  const option = (...urls: string[]) => ({ opcao: 'X', urls: urls.map((url) => ({ url, funcao: url[0] })) });
  // The options yield T1, T3 and nothing. T4 is passed over as the second table of its option, and
  // T3 wins as the last one found.
  const opcoes = [option('T1'), option('F2', 'T3', 'T4'), option('F5')];
  expect(sizeTable([{ idModelo: 1, nome: 'CAMISETA', opcoes }])).toBe('T3');
});
