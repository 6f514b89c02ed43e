/*
 * Holds the products of the kit and derives two things from them: the offer with complete picture
 * links, and the items of an order from the buyer's choices. Since both read the same list, a
 * product added there appears in the offer and becomes required in orders at once. Which
 * destination has a kit is decided here as well. Nothing is written to the state.
 */
import { environment } from '../../../src/environments/environment.ts';
import { tablePath } from '../../files/paths.ts';
import type { Call } from '../../http/service.ts';
import { type Shape, WHOLE, TEXT } from '../../http/shapes.ts';

/** Porto Seguro comes with a kit; no other destination does. */
const WITH_KIT = 1;

/**
 * This is a path and not a full link; offer completes it with call.url for the request at hand.
 */
const SIZES = tablePath('Medidas da camiseta (cm)', [
  ['Tamanho', 'Largura', 'Altura'],
  ['PP', '46', '64'],
  ['P', '49', '67'],
  ['M', '52', '70'],
  ['G', '55', '73'],
  ['GG', '58', '76'],
]);

function option(
  idOpcao: number,
  opcao: string,
  names: string[],
  more: { table?: string; valorReembolso?: string } = {},
) {
  const { table, valorReembolso } = more;
  // A value's id is the option number times ten plus its position: option 1 gives 10 to 14, so
  // size M is 12. Reordering the names changes their ids, and an eleventh value would run into the
  // ids of the next option.
  const valores = names.map((descricao, at) => ({ id: idOpcao * 10 + at, descricao, opcao, idOpcao, valorReembolso }));
  return { opcao, valores, table };
}

const PRODUCTS = [
  {
    idModelo: 301,
    nome: 'CAMISETA PORTO SEGURO',
    sku: 'CAM-301',
    pictures: ['camiseta-frente', 'camiseta-costas'],
    opcoes: [option(1, 'TAMANHO', ['PP', 'P', 'M', 'G', 'GG'], { table: SIZES, valorReembolso: '89.90' })],
  },
  {
    idModelo: 302,
    nome: 'MOCHILA TAVRIN',
    sku: 'MOC-302',
    pictures: ['mochila'],
    opcoes: [option(2, 'COR', ['Coral'])],
  },
];

/**
 * The fields that itemsOf reads. The shape below also demands opcao and idOpcao, but they have no
 * influence on the order.
 */
export interface Choice {
  idModelo: number;
  valores: { id: number }[];
}

export const CHOICES: Shape = [{ idModelo: WHOLE, valores: [{ id: WHOLE, opcao: TEXT, idOpcao: WHOLE }] }];

/** A product of an order: each option stands under its own name. */
export type OrderedItem = Record<string, string | number | { descricao: string }>;

export const hasKit = (destinoId: number): boolean => destinoId === WITH_KIT;

/** The kit on offer, as every list of products answers it. */
export function offer(call: Call) {
  // The pictures and table fields are taken out of the copies, because the answer carries them as
  // complete links under urls.
  const produtos = PRODUCTS.map(({ pictures, opcoes, ...product }) => ({
    ...product,
    urls: pictures.map((name) => ({ url: call.url(`${environment.Tormi}/brindes/imagens/${name}`) })),
    opcoes: opcoes.map(({ table, ...rest }) => ({
      ...rest,
      urls: table ? [{ url: call.url(table), descricao: 'Ver tabela de medidas', funcao: 'T' }] : [],
    })),
  }));
  const textos = {
    textoUm: 'Faz parte do seu kit',
    textoDois: 'Reserve agora e garanta o seu.',
    textoTres: 'O endereço de entrega você confirma depois da compra.',
  };
  return { data: { produtos }, textos };
}

/** What the choices come to; nothing unless each option of each product has exactly one of its values. */
export function itemsOf(choices: readonly Choice[]): OrderedItem[] | undefined {
  // Together with the search by idModelo this shuts out extra and doubled products: two choices
  // for 301 have the right length, but 302 then finds no ids and the order fails.
  if (choices.length !== PRODUCTS.length) return undefined;
  const items: OrderedItem[] = [];
  for (const { idModelo, nome, sku, opcoes } of PRODUCTS) {
    const ids = choices.find((choice) => choice.idModelo === idModelo)?.valores.map(({ id }) => id) ?? [];
    const item: OrderedItem = { id: idModelo, nome, sku };
    for (const { opcao, valores } of opcoes) {
      // Asking for two matches tells none, one and several apart: [12] gives M, [] leaves value
      // unset, and [11, 12] sets another. Ids that belong to no value of the product are ignored,
      // and the description is taken from the catalog, not from the request.
      const [value, another] = valores.filter(({ id }) => ids.includes(id));
      if (!value || another) return undefined;
      item[opcao] = { descricao: value.descricao };
    }
    items.push(item);
  }
  return items;
}
