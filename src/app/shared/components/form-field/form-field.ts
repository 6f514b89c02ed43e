import { Component, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { DigitMask } from '../../../core/forms/digit-mask';
import { ValidatorWrapClass } from '../../../core/ids';
import { TranslatePipe } from '../../../core/text/texts';
import { FieldErrors, fieldError, nextFieldId } from './field-error';

export type { FieldErrors } from './field-error';

/** One line of text in a form: label, input, and what is wrong with it. */
@Component({
  selector: 'form-field',
  imports: [DigitMask, ReactiveFormsModule, TranslatePipe],
  template: `
    <div [class]="error() ? wrapInvalid : 'validator-wrap'">
      <label [for]="id">{{ label() | translate }}</label>
      <input
        [id]="id"
        [name]="name()"
        [type]="type()"
        [formControl]="control()"
        [digitMask]="mask()"
        [attr.inputmode]="mask() ? 'numeric' : null"
        [attr.autocomplete]="autocomplete()"
        [attr.autocapitalize]="autocapitalize()"
        [attr.maxlength]="maxlength()"
        [attr.placeholder]="placeholder() | translate"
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
  readonly label = input.required<string>();
  readonly placeholder = input('');
  readonly type = input<'text' | 'tel' | 'email' | 'password'>('text');
  readonly autocomplete = input('off');
  readonly autocapitalize = input('off');
  readonly enterkeyhint = input<string>();
  readonly maxlength = input<number>();
  /** Each 0 stands for a digit: "(00) 0 0000-0000". */
  readonly mask = input<string>();
  readonly errors = input<FieldErrors>({});
  readonly afterSubmit = input(false);

  protected readonly id = nextFieldId();
  protected readonly wrapInvalid = ValidatorWrapClass.Class;
  protected readonly error = fieldError(this);
}
