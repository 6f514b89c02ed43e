import { Signal, computed, effect, inject, signal } from '@angular/core';
import { AbstractControl, FormGroupDirective } from '@angular/forms';
import { Texts } from '../../../core/text/texts';

/** What the checks tell beside their key. */
export interface FailedCheck {
  readonly requiredLength?: number;
  readonly status?: number;
  readonly limiteUltrapassado?: boolean;
}

/** What a failed check says, by the check's error key. The first that applies is shown. */
export type FieldErrors = Readonly<Record<string, string | ((failed: FailedCheck) => string)>>;

const COMMON: FieldErrors = {
  required: 'VALIDATORS.justRequired',
  minlength: 'VALIDATORS.minStringLengthInvalid',
  maxlength: 'VALIDATORS.maxStringLengthInvalid',
};

interface Field {
  control: () => AbstractControl | null | undefined;
  errors: () => FieldErrors;
  afterSubmit: () => boolean;
}

/** Counts what happens to a control, so that a `computed` can follow it. To be called while the field is constructed. */
export function changesOf(control: () => AbstractControl | null | undefined): Signal<number> {
  const changes = signal(0);
  effect((onCleanup) => {
    const events = control()?.events.subscribe(() => changes.update((count) => count + 1));
    onCleanup(() => events?.unsubscribe());
  });
  return changes;
}

/**
 * What is wrong with a field, for the line below it; a check without a text of its own gets a general one. It shows once
 * the person has emptied or left the field, or tried to send the form; with `afterSubmit`, only leaving it empty counts
 * beside that, or a mark by `validateInputs`. To be called while the field is constructed.
 */
export function fieldError({ control, errors, afterSubmit }: Field): Signal<string | null> {
  const form = inject(FormGroupDirective, { optional: true });
  const texts = inject(Texts);
  const ownChanges = changesOf(control);
  const formChanges = changesOf(() => form?.form);

  return computed(() => {
    ownChanges();
    formChanges();
    const field = control();
    if (!field?.errors) return null;
    const due = afterSubmit()
      ? field.touched && field.dirty && !field.value
      : field.touched || (field.dirty && field.value === '');
    if (!due && !form?.submitted) return null;

    const [key, text] = Object.entries({ ...COMMON, ...errors() }).find(([key]) => field.hasError(key)) ?? [];
    if (!key || !text) return texts.of('VALIDATORS.fieldInvalid');
    const failed = field.getError(key) as FailedCheck;
    return texts.of(typeof text === 'string' ? text : text(failed), { length: failed.requiredLength });
  });
}

let fields = 0;

/** Ties a label to its field. The pages below in the stack may hold a field of the same name. */
export function nextFieldId(): string {
  return `field-${++fields}`;
}
