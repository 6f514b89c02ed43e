/*
 * Shows the markup of the transfer terms in a sheet. It gets the text from its opener and loads
 * nothing itself.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { CloseButton } from '../../../shared/components/modal/close-button';
import { ServerMarkup } from '../../../shared/components/server-markup';

/** The terms of a transfer, to be read again. */
@Component({
  selector: 'page-transf-trip-termns',
  imports: [CloseButton, ServerMarkup],
  template: `
    <div class="sheet-body">
      <close-button (closed)="closeModal()" />
      <server-markup [html]="contract()" />
    </div>
  `,
})
export class TransfTripTermnsPage {
  private readonly dialog = inject(IonModalToken);

  /** Markup. */
  readonly contract = input<string | null>();

  /**
   * Gives no answer back: reading the terms again changes nothing about the transfer, which is
   * already accepted.
   */
  protected closeModal(): void {
    void this.dialog.dismiss();
  }
}
