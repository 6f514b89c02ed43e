import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** Where signing up begins: is the account for a passenger or for a responsible? */
@Component({
  selector: 'page-profile-selection',
  imports: [AssetIcon, IonContent, PageHeader, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="openInfoModal()" />
    <ion-content>
      <div class="page">
        <h1>Crie sua conta</h1>
        <div class="card stack centered">
          <span class="mark"><asset-icon name="registerPax" /></span>
          <button type="button" class="button" (click)="onPassengerClick()">
            {{ 'TEXT.authentication.i_am_passenger' | translate }}
          </button>
        </div>
        <div class="card stack centered">
          <span class="mark"><asset-icon name="responsibles" /></span>
          <button type="button" class="button" (click)="onResponsibleClick()">
            {{ 'TEXT.authentication.i_am_responsible' | translate }}
          </button>
        </div>
      </div>
    </ion-content>
  `,
})
export class ProfileSelectionPage {
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  protected onPassengerClick(): void {
    void this.stack.push('AccountTypePage', { isResponsible: false });
  }

  protected onResponsibleClick(): void {
    void this.stack.push('AccountTypePage', { isResponsible: true });
  }

  protected openInfoModal(): void {
    this.modals.openModalInformationCrm();
  }
}
