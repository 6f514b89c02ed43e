import { Component, computed, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { DigitMask } from '../../../core/forms/digit-mask';
import { ValidatorWrapClass } from '../../../core/ids';
import { TranslatePipe } from '../../../core/text/texts';
import { FieldErrors, fieldError, nextFieldId } from './field-error';
import { CONTROL_KINDS, FIELD_KINDS, FieldKind, FieldType } from './field-kinds';
import { guideForm } from './form-guide';

export type { FieldErrors } from './field-error';

/** A text in a form: label, input, and what is wrong with it. Its kind brings what such fields share. */
@Component({
  selector: 'form-field',
  imports: [DigitMask, ReactiveFormsModule, TranslatePipe],
  template: `
    @let kind = preset();
    @let describedBy = error() || hint() ? id + '-note' : noteId();
    @let invalid = error() || wrong();
    <div [class]="invalid ? wrapInvalid : 'validator-wrap'">
      @if (!labelHidden()) {
        <label [for]="id">{{ label() ?? kind.label | translate }}</label>
      }
      @if (kind.rows) {
        <textarea
          [id]="id"
          [name]="fieldName()"
          [rows]="kind.rows"
          [formControl]="control()"
          [attr.maxlength]="maxlength()"
          [attr.placeholder]="placeholder() | translate"
          [attr.aria-label]="labelHidden() ? (label() | translate) : null"
          [attr.aria-invalid]="invalid ? true : null"
          [attr.aria-describedby]="describedBy"
          spellcheck="true"
        ></textarea>
      } @else {
        @if (kind.prefix) {
          <span class="prefix">{{ kind.prefix }}</span>
        }
        <input
          [id]="id"
          [name]="fieldName()"
          [type]="type() ?? kind.type ?? 'text'"
          [formControl]="control()"
          [digitMask]="kind.mask"
          [tidy]="kind.tidy"
          [attr.inputmode]="kind.mask || kind.numeric ? 'numeric' : null"
          [attr.autocomplete]="autocomplete() ?? kind.autocomplete ?? 'off'"
          [attr.autocapitalize]="autocapitalize() ?? kind.autocapitalize ?? 'off'"
          [attr.maxlength]="maxlength()"
          [attr.placeholder]="placeholder() ?? kind.placeholder | translate"
          [attr.aria-label]="labelHidden() ? (label() | translate) : null"
          [attr.aria-invalid]="invalid ? true : null"
          [attr.aria-describedby]="describedBy"
          spellcheck="false"
        />
      }
      @if (error(); as error) {
        <p class="error" role="alert" [id]="describedBy">{{ error }}</p>
      } @else if (hint()) {
        <p class="hint muted small" [id]="describedBy">{{ hint() | translate }}</p>
      }
    </div>
  `,
  styleUrl: './field.css',
  styles: `
    :host {
      display: block;
      min-width: 0;
    }
    .hint {
      margin-top: 6px;
      white-space: pre-line;
    }
    .prefix {
      position: absolute;
      padding-inline-start: 16px;
      color: var(--muted);
      line-height: 54px;
      pointer-events: none;
    }
    .prefix + input {
      padding-inline-start: 44px;
    }
  `,
})
export class FormField {
  readonly control = input.required<FormControl<string> | FormControl<string | null>>();
  /** For a control that `fieldControl` did not make. */
  readonly kind = input<FieldKind>();
  /** Where it is not the control's name in its group. */
  readonly name = input<string>();
  readonly label = input<string>();
  /** Where a heading above asks it already: only screen readers get the label. */
  readonly labelHidden = input(false);
  readonly placeholder = input<string>();
  /** A line below the field, for as long as nothing is wrong. */
  readonly hint = input<string>();
  readonly type = input<FieldType>();
  readonly autocomplete = input<string>();
  readonly autocapitalize = input<string>();
  readonly maxlength = input<number>();
  /** What failed checks say, beside what the kind says of its own. */
  readonly errors = input<FieldErrors>({});
  readonly afterSubmit = input(false);
  /** For a page that checks the field itself: the id of what it says below, and whether that is a fault. */
  readonly noteId = input<string>();
  readonly wrong = input(false);

  protected readonly preset = computed(() => FIELD_KINDS[this.kind() ?? CONTROL_KINDS.get(this.control()) ?? 'text']);
  protected readonly id = nextFieldId();
  protected readonly fieldName = computed(() => {
    const siblings = Object.entries(this.control().parent?.controls ?? {});
    return this.name() ?? siblings.find(([, control]) => control === this.control())?.[0] ?? this.id;
  });
  protected readonly wrapInvalid = ValidatorWrapClass.Class;
  protected readonly error = fieldError({
    control: this.control,
    errors: () => ({ ...this.preset().errors, ...this.errors() }),
    afterSubmit: this.afterSubmit,
  });

  constructor() {
    guideForm();
  }
}
