/*
 * Renders a static sheet that takes no input and makes no request. Its title, text and button
 * labels come from translation keys, and the injected modal token is its one dependency.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../../core/text/texts';

/** A fixed notice about a kit order, which only the server can name. Both buttons just close it. */
@Component({
  selector: 'page-modal-confirm-delivery',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ 'TEXT.gift.modal.title1' | translate }}</h1>
      <p>{{ 'TEXT.gift.modal.text1' | translate }}</p>
      <div>
        <p><strong>01 Camiseta Porto 2019 Tamanho PP</strong></p>
        <p><strong>01 Mochila Tavrin</strong></p>
      </div>
      <button type="button" class="button" (click)="dialog.dismiss()">{{ 'TEXT.gift.modal.btn1' | translate }}</button>
      <button type="button" class="button outlined" (click)="dialog.dismiss()">
        {{ 'TEXT.gift.modal.btn2' | translate }}
      </button>
    </div>
  `,
})
export class ModalConfirmDeliveryPage {
  /**
   * Both buttons dismiss without a value, so the result can't tell the opener which one was
   * tapped.
   */
  protected readonly dialog = inject(IonModalToken);
}
