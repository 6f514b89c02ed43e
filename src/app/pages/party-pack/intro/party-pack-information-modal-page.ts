/*
 * Offers two ways to get help from a small dialog: a chat with the attendants, or the page of
 * common questions. The close button and the link to the questions share closeModal, whose
 * argument says whether that page is opened too; opening the chat leaves the dialog standing.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { CloseButton } from '../../../shared/components/modal/close-button';

/** Help with the parties: the attendants, or the common questions. */
@Component({
  selector: 'page-party-pack-information-modal',
  imports: [CloseButton],
  template: `
    <div class="sheet-body">
      <close-button (closed)="closeModal(false)" />
      <h1>Precisa de ajuda?</h1>
      <p>Clique abaixo para falar com nossos atendentes.</p>
      <button type="button" class="button" (click)="openWhatsApp()">Ir para o WhatsApp</button>
      <button type="button" class="link" (click)="closeModal(true)">Ver FAQ</button>
    </div>
  `,
})
export class PartyPackInformationModalPage {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly dialog = inject(IonModalToken);
  private readonly stack = inject(PageStack);

  protected openWhatsApp(): void {
    this.browser.openWhatsApp();
  }

  protected readonly closeModal = singleRun(async (toQuestions: boolean) => {
    // With false, the first entry is a plain false, which Promise.all takes as already settled.
    // With true, the push and the dismissal start together and both are awaited.
    await Promise.all([toQuestions && this.stack.push('FaqInfoPage'), this.dialog.dismiss()]);
  });
}
