import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppConstants } from '../../../core/app-constants';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';

/** A cancellation did not go through; whom to write to. */
@Component({
  selector: 'page-party-pack-cancel-modal',
  imports: [AssetIcon, TranslatePipe],
  template: `
    <div class="sheet-body">
      <button type="button" class="icon-button" aria-label="Fechar" (click)="closeModal()">
        <asset-icon name="closeUi" />
      </button>
      <span class="mark"><asset-icon name="sad" /></span>
      <h1>{{ 'TEXT.partyPack.statusFollow.cancelModal.text1' | translate }}</h1>
      <p>
        {{ 'TEXT.partyPack.statusFollow.cancelModal.text2' | translate }}
        <strong>{{ email }}.</strong>
      </p>
    </div>
  `,
  styleUrl: '../../../shared/components/modal/sheet-close.css',
})
export class PartyPackCancelModalPage {
  private readonly dialog = inject(IonModalToken);

  protected readonly email = AppConstants.CONTACTS.emailSac;

  protected closeModal(): void {
    void this.dialog.dismiss();
  }
}
