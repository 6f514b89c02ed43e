import { FieldErrors } from './field-error';

export type FieldType = 'text' | 'tel' | 'email' | 'password';

interface Preset {
  label?: string;
  placeholder?: string;
  type?: FieldType;
  autocomplete?: string;
  /** Each 0 stands for a digit. */
  mask?: string;
  /** By the error keys of the checks in core/forms. */
  errors?: FieldErrors;
}

export type FieldKind = 'text' | 'phone' | 'cpf' | 'date' | 'email' | 'password';

/** What fields of one kind have in common on every form. */
export const FIELD_KINDS: Readonly<Record<FieldKind, Preset>> = {
  text: {},
  phone: {
    label: 'Número de celular',
    placeholder: 'PLACEHOLDERS.numberCel',
    type: 'tel',
    autocomplete: 'tel',
    mask: '(00) 0 0000-0000',
    errors: { phonevalidator: 'VALIDATORS.celValid' },
  },
  cpf: {
    label: 'CPF',
    placeholder: '000.000.000-00',
    type: 'tel',
    mask: '000.000.000-00',
    errors: { cpfvalidator: 'VALIDATORS.cepValid' },
  },
  date: {
    placeholder: 'dd/mm/aaaa',
    type: 'tel',
    mask: '00/00/0000',
    errors: { birthDate: 'VALIDATORS.birthDateValid' },
  },
  email: {
    label: 'E-mail',
    placeholder: 'PLACEHOLDERS.email',
    type: 'email',
    autocomplete: 'email',
    errors: { emailvalidator: 'VALIDATORS.emailValid' },
  },
  password: {
    label: 'Senha',
    placeholder: 'PLACEHOLDERS.password',
    type: 'password',
    errors: { passwordvalidator: 'VALIDATORS.passValid' },
  },
};
