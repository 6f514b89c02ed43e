/*
 * Shows a fixed apology with the customer service address and a button that closes the dialog; it
 * takes no input and asks nothing of the server.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppConstants } from '../../../core/app-constants';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { CloseButton } from '../../../shared/components/modal/close-button';

/** A cancellation did not go through; whom to write to. */
@Component({
  selector: 'page-party-pack-cancel-modal',
  imports: [AssetIcon, CloseButton, TranslatePipe],
  template: `
    <div class="sheet-body">
      <close-button (closed)="closeModal()" />
      <span class="mark"><asset-icon name="sad" /></span>
      <h1>{{ 'TEXT.partyPack.statusFollow.cancelModal.text1' | translate }}</h1>
      <p>
        {{ 'TEXT.partyPack.statusFollow.cancelModal.text2' | translate }}
        <strong>{{ email }}.</strong>
      </p>
    </div>
  `,
})
export class PartyPackCancelModalPage {
  private readonly dialog = inject(IonModalToken);

  /**
   * A template reads only members of its class, so the constant is copied into a field.
   */
  protected readonly email = AppConstants.CONTACTS.emailSac;

  protected closeModal(): void {
    // Dismissed without data, so whoever opened the dialog learns nothing from its closing.
    void this.dialog.dismiss();
  }
}
