import { Utils } from '../text/utils';
import {
  GiftOrderPayload,
  KitAddress,
  KitChoice,
  KitId,
  KitOption,
  KitOrderProduct,
  KitProduct,
  KitValue,
} from './kit-records';

/** What the service says about an address, and does not want to hear back. */
const NOT_SENT_BACK = ['idCheckin', 'paxId', 'enderecoValido', 'permiteEdicao'];
const NOT_AN_OPTION = ['id', 'nome', 'sku'];

/** Where there is only one value, it is chosen already. Changes the products and gives them back. */
export function formatItensView(produtos: KitProduct[]): KitProduct[] {
  for (const product of produtos) {
    for (const { opcao, valores } of product.opcoes ?? []) {
      if (valores?.length === 1) product[opcao.toLowerCase()] = valores[0]!.id;
    }
  }
  return produtos;
}

/** The products of an order, each with what was chosen for it. */
export function formatItensDescriptions(
  produtos: readonly KitOrderProduct[],
): { nome: string; itens: { item: string; value?: string }[] }[] {
  return produtos.map((product) => ({
    nome: product.nome,
    itens: Object.entries(product)
      .filter(([item]) => !NOT_AN_OPTION.includes(item))
      .map(([item, chosen]) => ({ item, value: (chosen as { descricao?: string } | null)?.descricao })),
  }));
}

/** The values of an option that the product holds as its choice. */
export function chosenValues(product: KitProduct, { opcao, valores }: KitOption): KitValue[] {
  return (valores ?? []).filter(({ id }) => String(id) === String(product[opcao.toLowerCase()]));
}

/** The `opcoes` of an order or a reservation. */
export function kitChoices(produtos: readonly KitProduct[]): KitChoice[] {
  return produtos.map((product) => ({
    idModelo: product.idModelo,
    valores: (product.opcoes ?? [])
      .flatMap((option) => chosenValues(product, option))
      .map(({ id, opcao, idOpcao }) => ({ id, opcao, idOpcao })),
  }));
}

export function formatPayloadPost(
  idCheckin: KitId,
  produtos: readonly KitProduct[],
  address?: KitAddress | null,
): GiftOrderPayload {
  const fields = Object.entries(address ?? {}).filter(([field]) => !NOT_SENT_BACK.includes(field));
  const endereco: KitAddress = Object.fromEntries(fields);
  if (endereco.cep) endereco.cep = postalDigits(endereco.cep);
  return { idCheckin, endereco, opcoes: kitChoices(produtos) };
}

/** A postal code that came as a number has lost the zero that those of São Paulo begin with. */
function postalDigits(cep: string | number): string {
  return typeof cep === 'number' ? String(cep).padStart(8, '0') : Utils.clearText(cep);
}
