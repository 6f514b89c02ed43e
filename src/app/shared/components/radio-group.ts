import { Component, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from './asset-icon';
import { FieldErrors, fieldError, nextFieldId } from './form-field/field-error';
import { guideForm } from './form-field/form-guide';

/** The texts may be keys. */
export interface RadioOption<T> {
  readonly value: T;
  /** A line break in it holds. */
  readonly label: string;
  /** Below the label; a line break in it holds. */
  readonly detail?: string | null;
  readonly icon?: string;
  /** At the end of the row, such as a price. */
  readonly trailing?: string | null;
  /** Above this option and those that follow it: the name of a section, or an "ou". */
  readonly heading?: string | null;
  /** Below this option, as the end of a section. */
  readonly note?: string | null;
  readonly disabled?: boolean;
  /** A short code, such as a size: it shares its line with its neighbours. */
  readonly narrow?: boolean;
}

/** One choice among a few, each a card to tap. */
@Component({
  selector: 'radio-group',
  imports: [AssetIcon, ReactiveFormsModule, TranslatePipe],
  template: `
    <div
      role="radiogroup"
      [class.invalid]="error()"
      [attr.aria-label]="label() | translate"
      [attr.aria-invalid]="error() || wrong() ? true : null"
      [attr.aria-describedby]="error() ? id + '-error' : noteId()"
    >
      @if (!labelHidden()) {
        <p class="label" aria-hidden="true">{{ label() | translate }}</p>
      }
      @for (option of options(); track $index) {
        @if (option.heading) {
          <p class="heading muted">{{ option.heading | translate }}</p>
        }
        <!-- The control enables its own inputs; only a fieldset can hold one of them back. -->
        <fieldset role="none" [class.narrow]="option.narrow" [disabled]="option.disabled">
          <label>
            <input
              type="radio"
              [name]="id"
              [attr.name]="id"
              [value]="option.value"
              [formControl]="control()"
              (change)="chosen.emit(option.value)"
            />
            @if (option.icon) {
              <asset-icon [name]="option.icon" />
            }
            <span class="texts">
              <span class="grow">
                <strong>{{ option.label | translate }}</strong>
                @if (option.detail) {
                  <span class="detail muted">{{ option.detail | translate }}</span>
                }
              </span>
              @if (option.trailing) {
                <strong class="trailing">{{ option.trailing | translate }}</strong>
              }
            </span>
          </label>
        </fieldset>
        @if (option.note) {
          <p class="heading muted">{{ option.note | translate }}</p>
        }
      }
      @if (error(); as error) {
        <p class="error" role="alert" [id]="id + '-error'">{{ error }}</p>
      }
    </div>
  `,
  styleUrl: './radio-group.css',
})
export class RadioGroup<T> {
  readonly control = input.required<FormControl<T | null> | FormControl<T>>();
  readonly options = input.required<readonly RadioOption<T>[]>();
  /** What is asked. */
  readonly label = input.required<string>();
  /** Where the page's heading asks it already: only screen readers get the label. */
  readonly labelHidden = input(false);
  readonly errors = input<FieldErrors>({});
  /** For a page that checks the choice itself: the id of what it says below, and whether that is a fault. */
  readonly noteId = input<string>();
  readonly wrong = input(false);
  /** The person's choice; the control holds it already. */
  readonly chosen = output<T>();

  protected readonly id = nextFieldId();
  protected readonly error = fieldError({ control: this.control, errors: this.errors, afterSubmit: () => false });

  constructor() {
    guideForm();
  }
}
