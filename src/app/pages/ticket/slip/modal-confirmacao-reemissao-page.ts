import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { CloseButton } from '../../../shared/components/modal/close-button';

/** A yes or no to a reissue. Only a message opens it, and then nobody acts on the answer: so it names the place. */
@Component({
  selector: 'page-modal-confirmassao-reemissao',
  imports: [CloseButton],
  template: `
    <div class="sheet-body">
      <close-button (closed)="dismiss(false)" />
      <h1>Reemissão de boleto</h1>
      <p>Para gerar um novo boleto, abra a parcela na sua lista de boletos.</p>
      <button type="button" class="button" (click)="dismiss(true)">Confirmar</button>
      <button type="button" class="button outlined" (click)="dismiss(false)">Cancelar</button>
    </div>
  `,
})
export class ModalConfirmacaoReemissaoPage {
  private readonly dialog = inject(IonModalToken);

  protected dismiss(confirmed: boolean): void {
    void this.dialog.dismiss(confirmed);
  }
}
