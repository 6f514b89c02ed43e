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
        <p class="error centered">{{ 'VALIDATORS.justRequired' | translate }}</p>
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
  readonly accepted = output();

  protected readonly termAccept = signal(false);

  protected continue(): void {
    if (this.termAccept()) this.accepted.emit();
  }
}
