import type { KitProduct, KitValue } from '../../../core/kit/kit-records';
import { ChosenValue, formatText } from '../gift-format-text';

export const SIZE = 'TAMANHO';

export interface SizeCheck {
  /** The T-shirts. */
  params: KitProduct[];
  tamanho: ChosenValue[];
  /** The first T-shirt's size, as the kit describes it. */
  tamanhoReal: KitValue[];
}

/** What there is to confirm before the address; nothing for a kit without a T-shirt that has a size. */
export function sizeCheck(products: readonly KitProduct[]): SizeCheck | undefined {
  const shirts = products
    .filter(({ nome }) => nome?.includes('CAMISETA'))
    .flatMap((product) => {
      const size = formatText([product]).find(({ opcao }) => opcao === SIZE);
      return size ? [{ product, size }] : [];
    });
  const [first] = shirts;
  if (!first) return undefined;
  const sizes = first.product.opcoes?.find(({ opcao }) => opcao === SIZE)?.valores ?? [];
  return {
    params: shirts.map(({ product }) => product),
    tamanho: shirts.map(({ size }) => size),
    tamanhoReal: sizes.filter(({ descricao }) => descricao === first.size.descricao),
  };
}

/** Each product's own size: by its name, where namesakes take theirs in turn, else by its position. */
export function sizesOf(products: readonly KitProduct[], tamanho: readonly ChosenValue[]): (string | undefined)[] {
  return products.map(({ nome }, index) => {
    const namesakesBefore = products.slice(0, index).filter((product) => product.nome === nome).length;
    return (tamanho.filter((size) => size.nome === nome)[namesakesBefore] ?? tamanho[index])?.descricao;
  });
}

/** The picture of the last option that has a size table. */
export function sizeTable(products: readonly KitProduct[]): string | undefined {
  return products
    .flatMap(({ opcoes }) => opcoes ?? [])
    .flatMap(({ urls }) => urls?.find(({ funcao }) => funcao === 'T') ?? [])
    .at(-1)?.url;
}
