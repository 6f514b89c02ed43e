/*
 * Reads a day count from the parameters its opener hands over, offers it to the template and
 * dismisses the modal around it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AssetIcon } from '../../shared/components/asset-icon';

/** Counts the last days of a promotion. */
@Component({
  selector: 'page-modal-programacao-porto',
  templateUrl: './modal-programacao-porto-page.html',
  styleUrl: './modal-programacao-porto-page.css',
  imports: [AssetIcon],
})
export class ModalProgramacaoPortoPage {
  private readonly dialog = inject(IonModalToken);

  readonly params = input<{ modalPromocao?: { diasPromocao?: number } }>();

  /**
   * Falls back to 0 when any level of the parameters is missing.
   */
  protected readonly days = computed(() => this.params()?.modalPromocao?.diasPromocao ?? 0);

  protected close(): void {
    void this.dialog.dismiss();
  }
}
