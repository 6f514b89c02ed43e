import { Component, computed, effect, inject, input, signal } from '@angular/core';
import { AbstractControl, FormControl, FormGroupDirective, ReactiveFormsModule } from '@angular/forms';
import { DigitMask } from '../../../core/forms/digit-mask';
import { ValidatorWrapClass } from '../../../core/ids';
import { TranslatePipe } from '../../../core/text/texts';

/** What a failed check says, by the check's error key. The first that applies is shown. */
export type FieldErrors = Readonly<Record<string, string>>;

const REQUIRED: FieldErrors = { required: 'VALIDATORS.justRequired' };

/**
 * One line of text in a form: label, input, and what is wrong with it. The error shows once the person has left the
 * field or tried to send the form; with `afterSubmit` only the latter.
 */
@Component({
  selector: 'form-field',
  imports: [DigitMask, ReactiveFormsModule, TranslatePipe],
  template: `
    <div [id]="name()" [class]="error() ? wrapInvalid : 'validator-wrap'">
      <label [for]="inputId()">{{ label() | translate }}</label>
      <input
        [id]="inputId()"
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
        [attr.aria-describedby]="error() ? inputId() + '-error' : null"
        spellcheck="false"
      />
      @if (error(); as error) {
        <p class="error" role="alert" [id]="inputId() + '-error'">{{ error | translate }}</p>
      }
    </div>
  `,
  styleUrl: './form-field.css',
})
export class FormField {
  readonly control = input.required<FormControl<string> | FormControl<string | null>>();
  /** The field's name in the form; the wrapper carries it as its id. */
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

  private readonly form = inject(FormGroupDirective, { optional: true });
  private readonly changes = signal(0);

  protected readonly wrapInvalid = ValidatorWrapClass.Class;
  protected readonly inputId = computed(() => `${this.name()}-input`);
  protected readonly error = computed(() => {
    this.changes();
    const control: AbstractControl = this.control();
    const due = this.form?.submitted || (!this.afterSubmit() && control.touched);
    if (!due || !control.errors) return null;
    const texts = { ...REQUIRED, ...this.errors() };
    const failed = Object.keys(texts).find((key) => control.hasError(key));
    return failed ? texts[failed] : null;
  });

  constructor() {
    effect((onCleanup) => {
      const changed = (): void => this.changes.update((count) => count + 1);
      const own = this.control().events.subscribe(changed);
      const whole = this.form?.form.events.subscribe(changed);
      onCleanup(() => {
        own.unsubscribe();
        whole?.unsubscribe();
      });
    });
  }
}
