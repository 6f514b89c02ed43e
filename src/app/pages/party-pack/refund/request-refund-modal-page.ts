/*
 * Shows how to reach customer service when a refund has already been requested. `RefundSender`
 * opens it in place of the success page; it takes no input and asks nothing of the server.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppConstants } from '../../../core/app-constants';
import { TranslatePipe } from '../../../core/text/texts';
import { CloseButton } from '../../../shared/components/modal/close-button';
import { NoticeBox } from '../../../shared/components/notice-box';

/** The refund was asked for already; how to reach customer service. */
@Component({
  selector: 'page-request-refund-modal',
  imports: [CloseButton, NoticeBox, TranslatePipe],
  template: `
    <div class="sheet-body">
      <close-button (closed)="closeModal()" />
      <h1>{{ 'TEXT.partyPack.requestRefund.modal.text1' | translate }}</h1>
      <p>{{ 'TEXT.partyPack.requestRefund.modal.text2' | translate }}</p>
      <p class="muted">{{ 'TEXT.partyPack.requestRefund.modal.text3' | translate }}</p>
      <notice-box icon="oldPhone">
        <p>{{ contacts.numberSac }}</p>
        <p>{{ contacts.emailSac }}</p>
      </notice-box>
      <p class="muted small">
        <strong>{{ 'TEXT.partyPack.requestRefund.modal.text4' | translate }}</strong>
        <br />
        {{ 'TEXT.partyPack.requestRefund.modal.text5' | translate }}
        <br />
        {{ 'TEXT.partyPack.requestRefund.modal.text6' | translate }}
      </p>
    </div>
  `,
})
export class RequestRefundModalPage {
  /**
   * The handle of the modal that this component is shown in. Without a provider for it the
   * component cannot be created.
   */
  private readonly dialog = inject(IonModalToken);

  /**
   * Templates see only members of the class, so the constant is made one here.
   */
  protected readonly contacts = AppConstants.CONTACTS;

  protected closeModal(): void {
    // Passes no value, as there is nothing to decide in this modal.
    void this.dialog.dismiss();
  }
}
