import { Component, computed, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { DigitMask } from '../../../core/forms/digit-mask';
import { ValidatorWrapClass } from '../../../core/ids';
import { TranslatePipe } from '../../../core/text/texts';
import { FieldErrors, fieldError, nextFieldId } from './field-error';
import { FIELD_KINDS, FieldKind, FieldType } from './field-kinds';

export type { FieldErrors } from './field-error';

/** One line of text in a form: label, input, and what is wrong with it. Its kind brings what such fields share. */
@Component({
  selector: 'form-field',
  imports: [DigitMask, ReactiveFormsModule, TranslatePipe],
  template: `
    <div [class]="error() ? wrapInvalid : 'validator-wrap'">
      <label [for]="id">{{ label() ?? preset().label | translate }}</label>
      <input
        [id]="id"
        [name]="name()"
        [type]="type() ?? preset().type ?? 'text'"
        [formControl]="control()"
        [digitMask]="mask()"
        [attr.inputmode]="mask() ? 'numeric' : null"
        [attr.autocomplete]="autocomplete() ?? preset().autocomplete ?? 'off'"
        [attr.autocapitalize]="autocapitalize()"
        [attr.maxlength]="maxlength()"
        [attr.placeholder]="placeholder() ?? preset().placeholder | translate"
        [attr.enterkeyhint]="enterkeyhint()"
        [attr.aria-invalid]="error() ? true : null"
        [attr.aria-describedby]="error() ? id + '-error' : null"
        spellcheck="false"
      />
      @if (error(); as error) {
        <p class="error" role="alert" [id]="id + '-error'">{{ error | translate }}</p>
      }
    </div>
  `,
  styleUrl: './field.css',
  styles: ':host { display: block }',
})
export class FormField {
  readonly control = input.required<FormControl<string> | FormControl<string | null>>();
  /** The field's name in the form. */
  readonly name = input.required<string>();
  readonly kind = input<FieldKind>();
  readonly label = input<string>();
  readonly placeholder = input<string>();
  readonly type = input<FieldType>();
  readonly autocomplete = input<string>();
  readonly autocapitalize = input('off');
  readonly enterkeyhint = input<string>();
  readonly maxlength = input<number>();
  /** What failed checks say, beside what the kind says of its own. */
  readonly errors = input<FieldErrors>({});
  readonly afterSubmit = input(false);

  protected readonly preset = computed(() => FIELD_KINDS[this.kind() ?? 'text']);
  protected readonly mask = computed(() => this.preset().mask);
  protected readonly id = nextFieldId();
  protected readonly wrapInvalid = ValidatorWrapClass.Class;
  protected readonly error = fieldError({
    control: this.control,
    errors: () => ({ ...this.preset().errors, ...this.errors() }),
    afterSubmit: this.afterSubmit,
  });
}
