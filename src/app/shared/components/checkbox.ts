import { ChangeDetectorRef, Component, computed, inject, input, model, output } from '@angular/core';
import { FormControl } from '@angular/forms';
import { AssetIcon } from './asset-icon';
import { FieldErrors, changesOf, fieldError, nextFieldId } from './form-field/field-error';
import { guideForm } from './form-field/form-guide';

/**
 * A box to tick, with its statement inside: a tap on the words counts too. In a form it takes a `control`
 * (`Validators.requiredTrue` where it must be ticked), elsewhere `[(checked)]`. A `.link` that is put in stands
 * behind the statement and does not tick.
 */
@Component({
  selector: 'checkbox',
  imports: [AssetIcon],
  host: { '[class.invalid]': 'error()' },
  template: `
    <button
      type="button"
      class="check-container"
      role="checkbox"
      [disabled]="state().disabled"
      [attr.aria-checked]="state().checked"
      [attr.aria-invalid]="error() ? true : null"
      [attr.aria-describedby]="error() ? errorId : null"
      [attr.aria-label]="label()"
      (click)="onCheckStateChange()"
    >
      <span class="box">
        @if (state().checked) {
          <asset-icon name="checkbox" />
        }
      </span>
      <span class="statement"><ng-content /></span>
    </button>
    <ng-content select=".link" />
    @if (error(); as error) {
      <p class="error" role="alert" [id]="errorId">{{ error }}</p>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
    }
    .check-container {
      display: flex;
      align-items: center;
      gap: 12px;
      min-height: var(--touch);
      padding: 4px 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      cursor: pointer;
    }
    .box {
      display: grid;
      flex: none;
      place-items: center;
      width: 28px;
      height: 28px;
      border: 2px solid var(--ocean);
      border-radius: 8px;
      background: var(--white);
    }
    [aria-checked='true'] .box {
      background: var(--ocean);
      color: var(--white);
    }
    :host(.invalid) .box {
      border-color: var(--error);
      background: var(--error-pale);
    }
    .check-container:disabled {
      opacity: 0.55;
      cursor: default;
    }
    .error {
      width: 100%;
      margin: 0;
    }
  `,
})
export class CheckboxComponent {
  private readonly view = inject(ChangeDetectorRef);

  readonly control = input<FormControl<boolean> | FormControl<boolean | null>>();
  readonly errors = input<FieldErrors>({});
  readonly checked = model(false);
  readonly disabled = input(false);
  /** For a statement that stands beside the box because it holds a link. */
  readonly label = input<string>();
  readonly onCheckChange = output<boolean>();

  private readonly changes = changesOf(this.control);
  protected readonly state = computed(() => {
    this.changes();
    const control = this.control();
    return { checked: control ? !!control.value : this.checked(), disabled: control?.disabled ?? this.disabled() };
  });
  protected readonly errorId = nextFieldId();
  protected readonly error = fieldError({ control: this.control, errors: this.errors, afterSubmit: () => false });

  constructor() {
    guideForm();
  }

  protected onCheckStateChange(): void {
    const checked = !this.state().checked;
    const control = this.control();
    control?.markAsDirty();
    control?.setValue(checked);
    this.checked.set(checked);
    this.onCheckChange.emit(checked);
    // As a native box does, it says its new state when the tap ends, not a frame later.
    this.view.detectChanges();
  }
}
