import { FormControl, FormGroup, Validators } from '@angular/forms';
import { CardShares } from '../../../core/payment/card-split';
import { CardModel } from '../../../core/payment/payment-records';
import { fieldControl } from '../form-field/field-control';

const NAME_MINIMUM_LENGTH = 3;
export const NAME_MAXIMUM_LENGTH = 70;
/** Both count the blanks of their masks. */
const NUMBER_MINIMUM_LENGTH = 15;
const EXPIRY_LENGTH = 'mm / yy'.length;

export type CardForm = FormGroup<Record<'number' | 'name' | 'expiry' | 'cvv', FormControl<string>>>;

interface CardOptions {
  /** Where only the server asks for it. */
  expiryOptional?: boolean;
}

/** The form of one card, for `credit-card`. */
export function cardForm(card: CardModel = {}, { expiryOptional }: CardOptions = {}): CardForm {
  return new FormGroup({
    number: fieldControl('cardNumber', {
      value: card.number,
      validators: [Validators.minLength(NUMBER_MINIMUM_LENGTH)],
    }),
    name: fieldControl('cardName', {
      value: card.name,
      validators: [Validators.minLength(NAME_MINIMUM_LENGTH), Validators.maxLength(NAME_MAXIMUM_LENGTH)],
    }),
    expiry: fieldControl('expiry', {
      value: card.expiry,
      optional: expiryOptional,
      validators: [Validators.minLength(EXPIRY_LENGTH)],
    }),
    cvv: fieldControl('cvv', { value: card.cvv }),
  });
}

/** The card as its fields hold it. One that nobody has typed in is absent. */
export function cardOf(form: CardForm): CardModel {
  const typed = Object.entries(form.controls).filter(([, { dirty, value }]) => dirty || value);
  return Object.fromEntries(typed.map(([field, { value }]) => [field, value]));
}

export type CardPaymentForm = FormGroup<{
  cartaoUm: CardForm;
  /** Disabled while one card pays. */
  cartaoDois: CardForm;
  /** The first card's share as it is typed; invalid while that is below the minimum. */
  valorCartaoUm: FormControl<string>;
  /** Null while one card pays. */
  shares: FormControl<CardShares | null>;
}>;

/** The form of one card or two, for `card-payment`. */
export function cardPaymentForm(options?: CardOptions): CardPaymentForm {
  const form = new FormGroup({
    cartaoUm: cardForm({}, options),
    cartaoDois: cardForm({}, options),
    valorCartaoUm: fieldControl('amount', { optional: true }),
    shares: new FormControl<CardShares | null>(null),
  });
  form.controls.cartaoDois.disable();
  return form;
}

/** The one card without a share, or both with theirs. */
export function cardsOf({ controls: { cartaoUm, cartaoDois, shares } }: CardPaymentForm): [CardModel, CardModel?] {
  if (!shares.value) return [cardOf(cartaoUm)];
  return [
    { ...cardOf(cartaoUm), valorParcial: shares.value[0] },
    { ...cardOf(cartaoDois), valorParcial: shares.value[1] },
  ];
}
