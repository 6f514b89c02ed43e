import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TipoEnvio } from '../../../core/feedback/modal-injectable';
import { CloseButton } from './close-button';

/** Asks how a code or a password is to be sent; the answer is what the server calls that way. */
@Component({
  selector: 'page-tipo-envio-modal',
  imports: [CloseButton],
  template: `
    <div class="sheet-body">
      <close-button (closed)="selecionarTipoEnvio()" />
      @if (texto()) {
        <h1>{{ texto() }}</h1>
      }
      <button type="button" class="button" (click)="selecionarTipoEnvio('S')">SMS</button>
      <button type="button" class="button outlined" (click)="selecionarTipoEnvio('W')">WhatsApp</button>
    </div>
  `,
})
export class TipoEnvioModalPage {
  private readonly dialog = inject(IonModalToken);

  readonly texto = input<string>();

  protected selecionarTipoEnvio(code?: TipoEnvio): void {
    void this.dialog.dismiss(code);
  }
}
