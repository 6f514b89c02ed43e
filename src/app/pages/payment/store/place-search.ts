/*
 * Filters the sample's places by the text in a form field and lists the matches below it. The
 * control's value is not a signal, so a change signal links it to the computed list. Leaving the
 * field row sets touched, which is never set back: from then on the list follows the typing
 * directly.
 */
import { Component, computed, input, signal } from '@angular/core';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { changesOf } from '../../../shared/components/form-field/field-error';
import { FormField } from '../../../shared/components/form-field/form-field';
import { placesWith } from './sample-places';

/** A search among the sample's places. Its list shows once the field was left. */
@Component({
  selector: 'place-search',
  host: { class: 'stack' },
  template: `
    <div class="field" (focusout)="touched.set(true)">
      <form-field class="grow" autocomplete="off" [label]="label()" [placeholder]="label()" [control]="text" />
      <button type="button" class="icon-button" [attr.aria-label]="'Limpar ' + label()" (click)="text.reset()">
        <asset-icon name="closeUi" />
      </button>
    </div>
    @if (touched() && places().length) {
      <ul class="rows" tabindex="0" [attr.aria-label]="label()">
        @for (place of places(); track place) {
          <li class="row">{{ place }}</li>
        }
      </ul>
    }
  `,
  styles: `
    .field {
      display: flex;
      align-items: end;
      gap: 4px;
    }
    .rows {
      max-height: 210px;
      overflow-y: auto;
    }
  `,
  imports: [AssetIcon, FormField],
})
export class PlaceSearch {
  readonly label = input.required<string>();

  protected readonly text = fieldControl('text', { optional: true });
  protected readonly touched = signal(false);
  private readonly changes = changesOf(() => this.text);
  protected readonly places = computed(() => {
    // Read only for the dependency. Without it the computed list would keep its first result,
    // since reading the control's value notifies no signal.
    this.changes();
    return placesWith(this.text.value);
  });
}
