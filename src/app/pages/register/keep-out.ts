import { FormControl } from '@angular/forms';

/** Takes signs that do not belong into a field out of it at once, whether they were typed, pasted or filled in. */
export function keepOut(unwanted: RegExp, ...controls: FormControl<string>[]): void {
  for (const control of controls) {
    control.valueChanges.subscribe((text) => {
      const clean = text.replace(unwanted, '');
      if (clean !== text) control.setValue(clean);
    });
  }
}
