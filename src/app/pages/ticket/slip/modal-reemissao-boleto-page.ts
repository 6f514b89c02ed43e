/*
 * Shows the old and the new amount of an overdue instalment and asks whether a new slip should be
 * issued. The sheet sends no request itself: it hands the answer to its opener through the
 * dialogue.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { BankSlipInfo } from '../../../core/ticket/ticket-records';
import { CloseButton } from '../../../shared/components/modal/close-button';
import { ValueLine } from '../../../shared/components/value-line';

/** What a new slip for an overdue instalment would cost. Answers true when it is wanted. */
@Component({
  selector: 'page-modal-reemissao-boleto',
  imports: [CloseButton, ValueLine],
  template: `
    <div class="sheet-body">
      <close-button (closed)="dismiss()" />
      <h1>Parcela vencida</h1>
      <p class="texto-multa">{{ params()?.mensagem }}</p>
      <value-line label="Valor anterior da parcela">{{ params()?.valorAnterior }}</value-line>
      <value-line label="Valor atualizado" [total]="true">{{ params()?.valorAtualizado }}</value-line>
      <button type="button" class="button" (click)="emitirNovaParcela()">Emitir nova parcela</button>
      <button type="button" class="button outlined" (click)="dismiss()">Cancelar</button>
    </div>
  `,
})
export class ModalReemissaoBoletoPage {
  private readonly dialog = inject(IonModalToken);

  /**
   * The amounts and the message are shown as they come, with no calculation here. When the record
   * is null the texts stay blank, but both buttons still answer.
   */
  readonly params = input<BankSlipInfo | null>();

  protected emitirNovaParcela(): void {
    void this.dialog.dismiss(true);
  }

  /**
   * Serves the close button and the cancel button alike. Both answer an explicit false, not an
   * empty result.
   */
  protected dismiss(): void {
    void this.dialog.dismiss(false);
  }
}
