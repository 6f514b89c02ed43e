import { AppConstants } from '../../core/app-constants';
import type { DialogParagraph } from '../../core/feedback/dialog';
import { chosenValues } from '../../core/kit/kit-payloads';
import type { KitProduct } from '../../core/kit/kit-records';

export interface ChosenValue {
  /** The product's. */
  nome: string;
  opcao: string;
  descricao?: string;
}

/** What was chosen, product by product and option by option. */
export function formatText(products: readonly KitProduct[]): ChosenValue[] {
  return products.flatMap((product) =>
    (product.opcoes ?? []).flatMap((option) =>
      chosenValues(product, option).map(({ descricao }) => ({ nome: product.nome, opcao: option.opcao, descricao })),
    ),
  );
}

/** Each product that lacks a choice, followed by the options that do. */
export function formatItensRequired(products: readonly KitProduct[]): DialogParagraph[] {
  return products.flatMap((product) => {
    const open = (product.opcoes ?? []).map(({ opcao }) => opcao.toLowerCase()).filter((name) => !product[name]);
    return open.length ? [{ heading: product.nome }, ...open] : [];
  });
}

/** How and when customer service is reached. */
export function formatTextSacPost(): DialogParagraph[] {
  return [
    { strong: AppConstants.CONTACTS.numberSac },
    { strong: AppConstants.CONTACTS.emailSac },
    { heading: 'TEXT.TextGift.sachors.txt1' },
    'TEXT.TextGift.sachors.txt2',
    'TEXT.TextGift.sachors.txt3',
  ];
}

export function formatTextSac(): DialogParagraph[] {
  return ['TEXT.TextGift.sac', ...formatTextSacPost()];
}
