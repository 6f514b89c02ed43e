/*
 * Shows the number it is given and closes with the answer as the dialog's result.
 * ContactPersonPage opens it before sending and goes on after a yes; otherwise its form stays open
 * for another number.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../../core/text/texts';

/** A last look at the responsible's number. Answers true when it is right. */
@Component({
  selector: 'page-modal-confirm-responsible-cellphone',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      @if (atualizacao()) {
        <h1>Deseja confirmar a atualização dos dados de responsável?</h1>
      } @else {
        <h1>{{ 'TEXT.modalConfirmResponsibleCellphone.title' | translate }}</h1>
      }
      <p class="number amount centered">{{ params() }}</p>
      <button type="button" class="button" (click)="answer(true)">
        {{ 'TEXT.modalConfirmResponsibleCellphone.btn1' | translate }}
      </button>
      <button type="button" class="button outlined" (click)="answer(false)">
        {{ 'TEXT.modalConfirmResponsibleCellphone.btn2' | translate }}
      </button>
    </div>
  `,
  styles: `
    .number {
      padding: var(--space);
      border-radius: var(--radius);
      background: var(--ocean-pale);
      color: var(--ocean-deep);
    }
  `,
})
export class ModalConfirmResponsibleCellphonePage {
  private readonly dialog = inject(IonModalToken);

  /** The number, with its mask. */
  readonly params = input<string>();
  /**
   * Chooses the heading: true asks whether the data on file shall be updated, while the default
   * false asks about the number of a responsible who is yet to be invited.
   */
  readonly atualizacao = input(false);

  /**
   * The value passed to dismiss is what the caller's present resolves to, so it has to stay a
   * plain boolean.
   */
  protected answer(right: boolean): void {
    void this.dialog.dismiss(right);
  }
}
