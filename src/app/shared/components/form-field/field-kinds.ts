/*
 * Holds a table of what fields of the same sort share, such as label, keyboard, mask and error
 * texts, and a note of which control was made for which sort. `FieldKind` is read off the table's
 * keys, so table and type cannot drift apart. `fieldControl` writes each control it makes into
 * `CONTROL_KINDS`; `FormField` looks it up there unless the page names a kind, falls back to
 * 'text', and takes the preset from `FIELD_KINDS`. The map is weak, so an entry does not keep a
 * discarded control alive.
 */
import { AbstractControl } from '@angular/forms';
import { Tidy, amountFromTheRight, dayFirst, shortYear, without } from '../../../core/forms/tidy';
import { FieldErrors } from './field-error';

export type FieldType = 'text' | 'tel' | 'email' | 'password';

/**
 * Every member may be left out. What a page sets on `form-field` goes before the preset, and where
 * neither says anything the template has its own default, such as 'off' for `autocomplete`.
 */
export interface Preset {
  label?: string;
  placeholder?: string;
  type?: FieldType;
  autocomplete?: string;
  autocapitalize?: string;
  /** Each 0 stands for a digit. */
  mask?: string;
  tidy?: Tidy;
  /** The keyboard of digits, for a field without a mask. */
  numeric?: boolean;
  /** Stands in the field before what is typed. */
  prefix?: string;
  /** Makes it a text area of so many lines. */
  rows?: number;
  /** By the error keys of the checks in core/forms. */
  errors?: FieldErrors;
}

/**
 * Spread first, so that what an entry adds after it wins. The spread is shallow: the `errors` of
 * `surname` replace these as a whole.
 */
const NAME = { autocapitalize: 'words', errors: { namevalidator: 'VALIDATORS.nameValid' } } as const;
const BIRTH_DATE = 'VALIDATORS.birthDateValid';

/**
 * `satisfies` checks every entry against `Preset` but keeps the exact keys, which an annotation as
 * a `Record` would widen to string. In `fieldError` the common texts are merged ahead of these, so
 * an empty required field says that it is required before anything else.
 */
const KINDS = {
  text: { errors: { textvalidator: 'VALIDATORS.valorinvalid' } },
  textarea: { rows: 5, autocapitalize: 'sentences', errors: { textvalidator: 'VALIDATORS.valorinvalid' } },
  digits: { type: 'tel', numeric: true, tidy: without(/\D/g) },
  name: { ...NAME, label: 'Nome', placeholder: 'PLACEHOLDERS.name', autocomplete: 'given-name' },
  surname: {
    ...NAME,
    label: 'Sobrenome',
    placeholder: 'PLACEHOLDERS.surname',
    autocomplete: 'family-name',
    errors: { namevalidator: 'VALIDATORS.surnameValid' },
  },
  fullName: { ...NAME, label: 'Nome completo', placeholder: 'PLACEHOLDERS.respName', autocomplete: 'name' },
  phone: {
    label: 'Número de celular',
    placeholder: 'PLACEHOLDERS.numberCel',
    type: 'tel',
    autocomplete: 'tel',
    mask: '(00) 0 0000-0000',
    errors: { phonevalidator: 'VALIDATORS.celValid' },
  },
  landline: {
    label: 'Telefone residencial',
    placeholder: 'PLACEHOLDERS.numberPhone',
    type: 'tel',
    mask: '(00) 0000-0000',
    errors: { phonevalidator: 'VALIDATORS.landlineValid' },
  },
  cpf: {
    label: 'CPF',
    placeholder: '000.000.000-00',
    type: 'tel',
    mask: '000.000.000-00',
    errors: { cpfvalidator: 'VALIDATORS.cepValid' },
  },
  rg: {
    label: 'RG',
    placeholder: 'PLACEHOLDERS.RG',
    autocapitalize: 'characters',
    tidy: without(/\W/g),
    errors: { rgvalidator: 'VALIDATORS.rgValidation' },
  },
  date: {
    placeholder: 'dd/mm/aaaa',
    type: 'tel',
    mask: '00/00/0000',
    tidy: dayFirst,
    label: 'Data de nascimento',
    errors: {
      birthDate: BIRTH_DATE,
      datevalidator: BIRTH_DATE,
      // When `birthDate` or `datevalidator` fails as well, its text is shown instead, since the
      // keys are tried in the order written here.
      datevalidatorresp: ({ status }) => (status === 3 ? 'VALIDATORS.adultRequired' : BIRTH_DATE),
    },
  },
  email: {
    label: 'E-mail',
    placeholder: 'PLACEHOLDERS.email',
    type: 'email',
    autocomplete: 'email',
    tidy: without(/\s/g),
    errors: { emailvalidator: 'VALIDATORS.emailValidation' },
  },
  password: {
    label: 'Senha',
    placeholder: 'PLACEHOLDERS.password',
    type: 'password',
    errors: { passwordvalidator: 'VALIDATORS.passValid' },
  },
  zipCode: {
    label: 'CEP',
    placeholder: 'PLACEHOLDERS.zipCode',
    type: 'tel',
    autocomplete: 'postal-code',
    mask: '00000-000',
    errors: { cepvalidator: 'VALIDATORS.zipCodeValid' },
  },
  street: {
    label: 'Endereço',
    placeholder: 'PLACEHOLDERS.street',
    autocomplete: 'address-line1',
    autocapitalize: 'words',
    errors: {
      // One error key covers two faults, and the flag tells them apart: "Rua " eleven times over,
      // 44 characters, gets the text for too long.
      streetvalidator: ({ limiteUltrapassado }) =>
        limiteUltrapassado ? 'VALIDATORS.streetTooLong' : 'VALIDATORS.streetValid',
    },
  },
  cardNumber: {
    label: 'Número do cartão',
    placeholder: '0000 0000 0000 0000',
    type: 'tel',
    autocomplete: 'cc-number',
    mask: '0000 0000 0000 0000000',
  },
  cardName: { label: 'Nome impresso no cartão', autocomplete: 'cc-name', autocapitalize: 'characters' },
  expiry: {
    label: 'Validade',
    placeholder: 'mm / aa',
    type: 'tel',
    autocomplete: 'cc-exp',
    mask: '00 / 00',
    tidy: shortYear,
  },
  cvv: {
    label: 'CVV',
    type: 'tel',
    autocomplete: 'cc-csc',
    mask: '0000',
    errors: { minlength: 'VALIDATORS.minNumberLengthInvalid' },
  },
  /** The control holds reais as they are shown: "1.234,56". */
  amount: { label: 'Valor', placeholder: '0,00', type: 'tel', numeric: true, prefix: 'R$', tidy: amountFromTheRight },
} satisfies Record<string, Preset>;

/**
 * A new key in `KINDS` is a kind at once. `CHECKS` in `field-control.ts` is partial, so the
 * compiler does not ask for a check to go with it.
 */
export type FieldKind = keyof typeof KINDS;

/** What fields of one kind have in common on every form. */
export const FIELD_KINDS: Readonly<Record<FieldKind, Preset>> = KINDS;

/** The kinds that controls were made with by `fieldControl`. */
export const CONTROL_KINDS = new WeakMap<AbstractControl, FieldKind>();
