/*
 * Leads to the WhatsApp chat from a sheet with two faces, chosen by whether a record was handed
 * in. Without one it shows a general offer of help; with one it shows the server's message and a
 * second button for the postal code.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { CloseButton } from '../../../shared/components/modal/close-button';

/** The way to the chat. With a message of the server also to the address: it then answers true. */
@Component({
  selector: 'page-modal-informacoes-whats',
  imports: [AssetIcon, CloseButton],
  template: `
    <div class="sheet-body">
      <close-button (closed)="closeModal()" />
      @if (params(); as params) {
        <span class="mark"><asset-icon name="gps" /></span>
        <p>{{ params.mensagem }}</p>
      } @else {
        <h1>Precisa de ajuda?</h1>
        <p>Clique abaixo para falar com nossos atendentes.</p>
      }
      <button type="button" class="button" (click)="openWhatsApp()">
        <asset-icon name="whatsapp" />
        Ir para o WhatsApp
      </button>
      @if (params()) {
        <button type="button" class="button outlined" (click)="atualizarDadosPax()">Atualizar CEP</button>
      }
    </div>
  `,
})
export class ModalInformacoesWhatsPage {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly dialog = inject(IonModalToken);

  /**
   * The record itself picks the face, not its message: an empty object still brings the button for
   * the postal code, above which the paragraph stays blank.
   */
  readonly params = input<{ mensagem?: string } | null>();

  /**
   * Leaves the sheet open, so the user finds it again on coming back from the chat.
   */
  protected openWhatsApp(): void {
    this.browser.openWhatsApp();
  }

  protected atualizarDadosPax(): void {
    void this.dialog.dismiss(true);
  }

  /**
   * Closes without a value, which keeps it apart from the true of the address button.
   */
  protected closeModal(): void {
    void this.dialog.dismiss();
  }
}
