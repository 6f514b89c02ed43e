import { FormArray, FormControl, Validators } from '@angular/forms';
import { formatItensView } from '../../../core/kit/kit-payloads';
import type { KitOption, KitProduct, KitValue } from '../../../core/kit/kit-records';
import type { RadioOption } from '../../../shared/components/radio-group';

/** "PP" and "XXGG" are size codes; anything longer is a word. */
const LONGEST_CODE = 4;

export interface OptionField {
  option: KitOption;
  /** Only where there is something to choose. */
  control?: FormControl<KitValue | null>;
  values: RadioOption<KitValue>[];
}

/** A kit as a form: one required choice for each option that has several values. */
export class KitForm {
  /** Copies, which take the choices: a form that is opened again begins with none. */
  readonly products: KitProduct[];
  readonly blocks: { product: KitProduct; fields: OptionField[] }[];
  readonly controls = new FormArray<FormControl<KitValue | null>>([]);

  constructor(products: readonly KitProduct[] = []) {
    this.products = formatItensView(products.map((product) => ({ ...product })));
    this.blocks = this.products.map((product) => ({
      product,
      fields: (product.opcoes ?? []).map((option) => this.fieldOf(product, option)),
    }));
  }

  private fieldOf(product: KitProduct, option: KitOption): OptionField {
    const values = (option.valores ?? []).map((value) => {
      const label = String(value.descricao ?? '');
      return { value, label, narrow: label.length <= LONGEST_CODE };
    });
    if (values.length < 2) return { option, values };
    const control = new FormControl<KitValue | null>(null, Validators.required);
    control.valueChanges.subscribe((value) => (product[option.opcao.toLowerCase()] = value?.id));
    this.controls.push(control);
    return { option, values, control };
  }
}
