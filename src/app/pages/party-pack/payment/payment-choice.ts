/*
 * Lays out a heading, a group of radio buttons, a total and a button, for the pages that ask one
 * question before payment. It holds no state: the choice lives in the caller's control, and the
 * caller works out the total from it and passes it back in.
 */
import { Component, input, output } from '@angular/core';
import { FormControl } from '@angular/forms';
import { Reais } from '../../../core/money/money';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { EmptyState } from '../../../shared/components/empty-state';
import { RadioGroup, RadioOption } from '../../../shared/components/radio-group';
import { ValueLine } from '../../../shared/components/value-line';

/** One choice on the way to paying, with what it makes the total, as the whole of an `ion-content`. */
@Component({
  selector: 'payment-choice',
  imports: [EmptyState, RadioGroup, ReaisPipe, TranslatePipe, ValueLine],
  host: { class: 'page' },
  template: `
    <h1>{{ heading() | translate }}</h1>
    <radio-group [label]="heading()" [labelHidden]="true" [control]="control()" [options]="options()" />
    @if (!options().length) {
      <empty-state [text]="emptyText()" />
    }
    <footer class="page-footer">
      <value-line label="Total:" aria-live="polite" [total]="true">{{ total() | reais }}</value-line>
      <button type="button" class="button" (click)="continued.emit()">
        {{ 'TEXT.purchaseSummary.continue' | translate }}
      </button>
    </footer>
  `,
})
export class PaymentChoice<T> {
  readonly heading = input.required<string>();
  /**
   * Owned by the caller, which reads the choice from it, as the event below carries no value.
   */
  readonly control = input.required<FormControl<T | null>>();
  /**
   * An empty list adds the empty text, but the total and the button stay.
   */
  readonly options = input.required<readonly RadioOption<T>[]>();
  readonly emptyText = input.required<string>();
  readonly total = input.required<Reais>();
  /**
   * Emitted on every tap, even with nothing chosen, so the caller has to check its control before
   * going on.
   */
  readonly continued = output();
}
