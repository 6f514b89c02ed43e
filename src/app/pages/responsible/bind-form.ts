import { FormControl, FormGroup, Validators } from '@angular/forms';

/**
 * Shows a record in a form and writes into it what is typed, so that it outlasts the page. A field that nobody has
 * changed leaves no key behind.
 */
export function bindForm(form: FormGroup, record: object): void {
  const fields = record as Record<string, unknown>;
  for (const [name, control] of Object.entries(form.controls)) {
    control.setValue(fields[name] ?? control.value);
    control.valueChanges.subscribe((value: unknown) => (fields[name] = value));
  }
}

/** A field that only has to be filled; its `form-field` names the kind. */
export function requiredText(): FormControl<string> {
  return new FormControl('', { nonNullable: true, validators: Validators.required });
}
