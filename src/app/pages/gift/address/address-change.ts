import { Injectable, inject } from '@angular/core';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { GiftAlert } from '../gift-alert';

/** Where the wish to change the delivery address leads. */
@Injectable({ providedIn: 'root' })
export class AddressChange {
  private readonly alerts = inject(GiftAlert);
  private readonly modals = inject(ModalInjectable);

  /** To the form where the address may be changed in the app, else to customer service. */
  begin(edit: boolean | undefined): void {
    if (edit) this.modals.presentOnce('GiftUdpateAddressPage', { params: 'TEXT.gift.theorder.txt8' });
    else void this.alerts.alertSac();
  }
}
