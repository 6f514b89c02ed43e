import { FormControl, Validators } from '@angular/forms';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FieldErrors } from '../../../shared/components/form-field/field-error';

export const LONGEST = 100;

const REQUIRED = 'VALIDATORS.justRequired';

/** Whatever is wrong with a line of an address, it says the same. */
export const JUST_REQUIRED: FieldErrors = { cepvalidator: REQUIRED, maxlength: REQUIRED, pattern: REQUIRED };

/** A required line of an address; blanks alone are none. */
export function addressLine(): FormControl<string> {
  return fieldControl('text', { validators: [Validators.maxLength(LONGEST), Validators.pattern(/\S/)] });
}
