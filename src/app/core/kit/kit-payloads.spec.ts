/*
 * Follows a kit from the products offered, through the choices stored on them, to the order that
 * is posted, and back to the texts shown for an order.
 */
import { formatItensDescriptions, formatItensView, formatPayloadPost } from './kit-payloads';
import { KitProduct } from './kit-records';

const size = (id: number) => ({ id, opcao: 'TAMANHO', idOpcao: 1 });
const colour = { id: 12, opcao: 'COR', idOpcao: 2 };
/**
 * A new object for each call, since `formatItensView` writes the choices into the products it is
 * given.
 */
const shirt = (): KitProduct => ({
  idModelo: 5,
  nome: 'CAMISETA',
  opcoes: [
    { opcao: 'TAMANHO', valores: [size(11), { ...size(12), descricao: 'M' }] },
    { opcao: 'COR', valores: [colour] },
  ],
});

describe('the order of a kit', () => {
  // The text '12' matches the number 12 because ids are compared as texts. The size of the second
  // shirt has two values and none chosen, so only its colour goes out.
  it('holds for each product its own choices; a single value is chosen already', () => {
    const [chosen, untouched] = formatItensView([shirt(), shirt()]);
    chosen!['tamanho'] = '12';
    expect(formatPayloadPost(9, [chosen!, untouched!])).toEqual({
      idCheckin: 9,
      endereco: {},
      opcoes: [
        { idModelo: 5, valores: [size(12), colour] },
        { idModelo: 5, valores: [colour] },
      ],
    });
  });

  // The number is padded to eight digits, 1310100 to 01310100. The frozen address makes any write
  // to the caller's object throw.
  it.each(['01310-100', 1310100])('goes to the postal code %s, without what the service said about it', (cep) => {
    const address = { cep, uf: 'SP', referencia: 'Praça', idCheckin: 9, paxId: 4, enderecoValido: true };
    const { endereco } = formatPayloadPost(9, [], Object.freeze({ ...address, permiteEdicao: true }));
    expect(endereco).toEqual({ cep: '01310100', uf: 'SP', referencia: 'Praça' });
  });

  it('is shown with its options by name', () => {
    expect(formatItensDescriptions([{ id: 1, nome: 'Boné', sku: 'B1', Cor: { descricao: 'Azul' } }])).toEqual([
      { nome: 'Boné', itens: [{ item: 'Cor', value: 'Azul' }] },
    ]);
  });
});
