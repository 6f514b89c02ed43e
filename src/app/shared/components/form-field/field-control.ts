import { FormControl, ValidatorFn, Validators } from '@angular/forms';
import {
  birthDate,
  cepvalidator,
  cpfvalidator,
  emailvalidator,
  namevalidator,
  passwordvalidator,
  phonevalidator,
  rgvalidator,
  streetvalidator,
} from '../../../core/forms/validators';
import { CONTROL_KINDS, FieldKind } from './field-kinds';

const CHECKS: Readonly<Partial<Record<FieldKind, ValidatorFn>>> = {
  name: namevalidator,
  surname: namevalidator,
  fullName: namevalidator,
  phone: phonevalidator,
  landline: phonevalidator,
  cpf: cpfvalidator,
  rg: rgvalidator,
  date: birthDate,
  email: emailvalidator,
  password: passwordvalidator,
  zipCode: cepvalidator,
  street: streetvalidator,
  cvv: Validators.minLength(3),
};

interface Options {
  value?: string | null;
  optional?: boolean;
  /** Beside the check of the kind. */
  validators?: readonly ValidatorFn[];
}

/** A required control with the check of its kind. The `form-field` that shows it takes all else from that kind. */
export function fieldControl(kind: FieldKind, { value, optional, validators = [] }: Options = {}): FormControl<string> {
  const checks = [optional ? undefined : Validators.required, CHECKS[kind], ...validators];
  const control = new FormControl(value ?? '', {
    nonNullable: true,
    validators: checks.filter((check) => check !== undefined),
  });
  CONTROL_KINDS.set(control, kind);
  return control;
}
