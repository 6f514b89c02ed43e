/*
 * A tick box that works with a form control or on its own through `checked`. `state` merges the
 * two sources for the template, and the control wins where there is one. A tap inverts that state,
 * writes it back to both and reports it; changes made to the control elsewhere reach the box
 * through `changes`.
 */
import { ChangeDetectorRef, Component, computed, inject, input, model, output } from '@angular/core';
import { FormControl } from '@angular/forms';
import { AssetIcon } from './asset-icon';
import { FieldErrors, changesOf, fieldError, nextFieldId } from './form-field/field-error';
import { guideForm } from './form-field/form-guide';

/**
 * A box to tick, with its statement inside: a tap on the words counts too, but for a link among them. In a form it takes
 * a `control` (`Validators.requiredTrue` where it must be ticked), elsewhere `[(checked)]`.
 */
@Component({
  selector: 'checkbox',
  imports: [AssetIcon],
  host: { '[class.invalid]': 'error()' },
  template: `
    <button
      type="button"
      role="checkbox"
      [id]="boxId"
      [disabled]="state().disabled"
      [attr.aria-checked]="state().checked"
      [attr.aria-invalid]="error() ? true : null"
      [attr.aria-describedby]="error() ? errorId : null"
      (click)="onCheckStateChange()"
    >
      <span class="box">
        @if (state().checked) {
          <asset-icon name="checkbox" />
        }
      </span>
    </button>
    <label [htmlFor]="boxId"><ng-content /></label>
    @if (error(); as error) {
      <p class="error" role="alert" [id]="errorId">{{ error }}</p>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: auto 1fr;
      min-height: var(--touch);
    }
    [role='checkbox'] {
      padding: 4px 12px 4px 0;
      border: 0;
      background: none;
      color: inherit;
      cursor: pointer;
    }
    label {
      align-content: center;
      padding: 4px 0;
      cursor: pointer;
    }
    .box {
      display: grid;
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
    :disabled,
    :disabled + label {
      opacity: 0.55;
      cursor: default;
    }
    .error {
      grid-column: 1 / -1;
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
  readonly onCheckChange = output<boolean>();

  private readonly changes = changesOf(this.control);
  /**
   * The control is no signal and stays the same object when its value changes. Reading `changes`
   * first is what makes this compute again; without it the box would keep showing an old tick or
   * an old disabled state.
   */
  protected readonly state = computed(() => {
    this.changes();
    const control = this.control();
    // A null value counts as not ticked. The `disabled` input matters only without a control,
    // since a control's `false` is not nullish and so wins over it.
    return { checked: control ? !!control.value : this.checked(), disabled: control?.disabled ?? this.disabled() };
  });
  /**
   * Ties the label to the button, so that a tap on the words clicks the box. Each instance takes
   * its own id, as several boxes may share a page.
   */
  protected readonly boxId = nextFieldId();
  protected readonly errorId = nextFieldId();
  protected readonly error = fieldError({ control: this.control, errors: this.errors, afterSubmit: () => false });

  constructor() {
    guideForm();
  }

  /**
   * Starts from the merged `state`, so a null control value turns to true at the first tap.
   */
  protected onCheckStateChange(): void {
    const checked = !this.state().checked;
    const control = this.control();
    // Marked before the value is set, so whoever listens to the value change already finds the
    // control dirty.
    control?.markAsDirty();
    control?.setValue(checked);
    // Set with a control too, which keeps a two-way binding in step. The output comes last, when
    // control and model both hold the new value.
    this.checked.set(checked);
    this.onCheckChange.emit(checked);
    // As a native box does, it says its new state when the tap ends, not a frame later.
    this.view.detectChanges();
  }
}
