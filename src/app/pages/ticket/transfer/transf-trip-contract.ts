/*
 * Shows the terms of a transfer and lets them be sent once the box is ticked. The component
 * changes nothing on the server: it tells its parent, which holds the request and does the
 * sending.
 */
import { Component, input, output, signal } from '@angular/core';
import { TranslatePipe } from '../../../core/text/texts';
import { CheckboxComponent } from '../../../shared/components/checkbox';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { TripTransferRequest } from './transf-trip-route';

/** The terms of a pending transfer, with the box that accepts them. */
@Component({
  selector: 'transf-trip-contract',
  imports: [CheckboxComponent, ServerMarkup, TranslatePipe],
  host: { class: 'stack spring' },
  template: `
    <server-markup class="card" [html]="contract().textoSolicitacao" />
    <div class="page-footer">
      <checkbox [(checked)]="termAccept">{{ 'TEXT.transfCheck.text' | translate }}</checkbox>
      @if (!termAccept()) {
        <!-- Made anew at each tap that it holds back, and so read out each time. -->
        @for (tap of [refusals()]; track tap) {
          <p class="error centered" [attr.role]="tap ? 'alert' : null">{{ 'VALIDATORS.justRequired' | translate }}</p>
        }
      }
      <button type="button" class="button" (click)="continue()">{{ 'TEXT.send' | translate }}</button>
    </div>
  `,
  styles: `
    .error {
      margin: 0;
    }
  `,
})
export class TransfTripContract {
  readonly contract = input.required<TripTransferRequest>();
  /**
   * Carries no value, because the parent already has the contract that it passed in.
   */
  readonly accepted = output();

  protected readonly termAccept = signal(false);
  /**
   * Counts the taps that were held back. At 0 the hint is shown without a role; the first such tap
   * makes it 1, which gives the new paragraph the role 'alert'. Ticking the box hides the hint but
   * doesn't reset the count.
   */
  protected readonly refusals = signal(0);

  /**
   * A tap without the tick has to change the count, since the template tracks the paragraph by
   * that number: with an unchanged number the old element would stay.
   */
  protected continue(): void {
    if (this.termAccept()) this.accepted.emit();
    else this.refusals.update((count) => count + 1);
  }
}
