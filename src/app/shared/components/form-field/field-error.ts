import { Signal, computed, effect, inject, signal } from '@angular/core';
import { AbstractControl, FormGroupDirective } from '@angular/forms';

/** What a failed check says, by the check's error key. The first that applies is shown. */
export type FieldErrors = Readonly<Record<string, string>>;

const REQUIRED: FieldErrors = { required: 'VALIDATORS.justRequired' };

interface Field {
  control: () => AbstractControl | null | undefined;
  errors: () => FieldErrors;
  afterSubmit: () => boolean;
}

/**
 * What is wrong with a field, for the line below it. It shows once the person has left the field or tried to send the
 * form; with `afterSubmit` only the latter. To be called while the field is constructed.
 */
export function fieldError({ control, errors, afterSubmit }: Field): Signal<string | null> {
  const form = inject(FormGroupDirective, { optional: true });
  const changes = signal(0);

  effect((onCleanup) => {
    const changed = (): void => changes.update((count) => count + 1);
    const own = control()?.events.subscribe(changed);
    const whole = form?.form.events.subscribe(changed);
    onCleanup(() => {
      own?.unsubscribe();
      whole?.unsubscribe();
    });
  });

  return computed(() => {
    changes();
    const field = control();
    if (!field?.errors || !(form?.submitted || (!afterSubmit() && field.touched))) return null;
    const texts = { ...REQUIRED, ...errors() };
    const failed = Object.keys(texts).find((key) => field.hasError(key));
    return failed ? texts[failed]! : null;
  });
}

let fields = 0;

/** Ties a label to its field. The pages below in the stack may hold a field of the same name. */
export function nextFieldId(): string {
  return `field-${++fields}`;
}
