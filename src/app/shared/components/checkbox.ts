import { Component, input, model, output } from '@angular/core';
import { AssetIcon } from './asset-icon';

/** A box to tick, with its statement inside: a tap on the words counts too. */
@Component({
  selector: 'checkbox',
  imports: [AssetIcon],
  template: `
    <button
      type="button"
      class="check-container"
      role="checkbox"
      [attr.aria-checked]="checked()"
      [attr.aria-label]="label()"
      (click)="onCheckStateChange()"
    >
      <span class="box">
        @if (checked()) {
          <asset-icon name="checkbox" />
        }
      </span>
      <span class="statement"><ng-content /></span>
    </button>
  `,
  styles: `
    .check-container {
      display: flex;
      align-items: center;
      gap: 12px;
      width: 100%;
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
      color: var(--ocean);
    }
  `,
})
export class CheckboxComponent {
  readonly checked = model(false);
  /** For a statement that stands beside the box because it holds a link. */
  readonly label = input<string>();
  readonly onCheckChange = output<boolean>();

  protected onCheckStateChange(): void {
    this.checked.update((checked) => !checked);
    this.onCheckChange.emit(this.checked());
  }
}
