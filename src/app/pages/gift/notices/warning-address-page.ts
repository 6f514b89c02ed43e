/*
 * Renders a sheet with the customer service number, e-mail and opening hours. The contacts come
 * from the app's constants and the hours are literal text in the template, so the two are changed
 * in different places.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppConstants } from '../../../core/app-constants';
import { TranslatePipe } from '../../../core/text/texts';
import { CloseButton } from '../../../shared/components/modal/close-button';

/** Sends whoever wants another delivery address to customer service. */
@Component({
  selector: 'page-warning-address',
  imports: [CloseButton, TranslatePipe],
  template: `
    <div class="sheet-body">
      <close-button (closed)="dialog.dismiss()" />
      <h1>{{ 'TEXT.ops' | translate }}</h1>
      <p>{{ 'TEXT.TextGift.sac' | translate }}</p>
      <div>
        <p>
          <strong>{{ contacts.numberSac }}</strong>
        </p>
        <p>
          <strong>{{ contacts.emailSac }}</strong>
        </p>
      </div>
      <div>
        <p>Horário de atendimento</p>
        <p class="muted">Segunda a sexta das 9h às 19h</p>
        <p class="muted">Sábados das 9h às 13h</p>
      </div>
    </div>
  `,
})
export class WarningAddressPage {
  protected readonly dialog = inject(IonModalToken);
  /**
   * A template reaches only the members of its own class, so the imported constant has to be
   * exposed as a field.
   */
  protected readonly contacts = AppConstants.CONTACTS;
}
