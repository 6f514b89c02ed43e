/*
 * Shows the picture at the given url and closes the sheet with an object that tells which button
 * was tapped. A picture that fails to load opens the error modal; this code does not close the
 * sheet for it.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { TranslatePipe } from '../../../core/text/texts';

/** Shows the photo of a document before it is used: is everything on it, and can it be read? */
@Component({
  selector: 'page-confirm-image',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <p>{{ 'TEXT.paxScanDocumentConfirmation.txt' | translate }}</p>
      @if (url()) {
        <img alt="camera" [src]="url()" (error)="modals.openModalErro()" />
      }
      <button type="button" class="button" (click)="setImage(true, url())">
        {{ 'TEXT.paxScanDocumentConfirmation.useThis' | translate }}
      </button>
      <button type="button" class="button outlined" (click)="setImage(false)">
        {{ 'TEXT.paxScanDocumentConfirmation.repeat' | translate }}
      </button>
    </div>
  `,
  styles: `
    img {
      /* The buttons below it stay in sight. */
      max-height: 52vh;
      border-radius: var(--radius);
      object-fit: contain;
    }
  `,
})
export class ConfirmImagePage {
  protected readonly modals = inject(ModalInjectable);
  private readonly dialog = inject(IonModalToken);

  /**
   * Until it is set no picture is drawn, and the first button's answer carries an undefined url.
   */
  readonly url = input<string>();

  /**
   * Using the photo gives confirm true with its url, repeating gives confirm false with url
   * undefined, so read confirm first.
   */
  protected setImage(confirm: boolean, url?: string): void {
    void this.dialog.dismiss({ confirm, url });
  }
}
