/*
 * Draws a help sheet from a fixed list of three pieces, each a sample text beside its caption, and
 * offers two actions: closing the sheet or opening WhatsApp. It keeps no state that changes, and
 * dismisses itself without a result, so whoever opened it gets nothing back to act on.
 */
import { Component, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { CloseButton } from '../../../shared/components/modal/close-button';

/** Shows on a sample how a full name divides into the three fields. */
@Component({
  selector: 'page-modal-fill-full-name-doubts',
  imports: [AssetIcon, CloseButton, TranslatePipe],
  template: `
    <div class="sheet-body">
      <close-button (closed)="closeModal()" />
      <div>
        <h1>{{ 'TEXT.fillFullNameDoubts.example' | translate }}</h1>
        <p class="muted">{{ 'TEXT.fillFullNameDoubts.fullName' | translate }}</p>
      </div>
      @for (piece of pieces; track piece.caption) {
        <p class="piece">
          <strong>{{ piece.text | translate }}</strong>
          <span>{{ piece.caption }}</span>
        </p>
      }
      <div class="help">
        <h2>{{ 'TEXT.fillFullNameDoubts.needHelp' | translate }}</h2>
        <p>{{ 'TEXT.fillFullNameDoubts.clickHere' | translate }}</p>
      </div>
      <button type="button" class="button" (click)="openWhats()">
        <asset-icon name="whatsapp" />
        {{ 'TEXT.fillFullNameDoubts.whatsapp' | translate }}
      </button>
    </div>
  `,
  styles: `
    .piece {
      display: grid;
      grid-template-columns: 1fr 1fr;
      align-items: center;
      gap: 12px;
    }
    strong {
      padding: 8px 12px;
      border-radius: var(--radius);
      background: var(--ocean-pale);
      color: var(--ocean-deep);
      text-align: center;
    }
    .help {
      padding-top: var(--space);
      border-top: 1px solid var(--line);
    }
  `,
})
export class ModalFillFullNameDoubtsPage {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly dialog = inject(IonModalToken);

  /**
   * The order is that of the fields in the name step: name, middlename, lastname. The text is a
   * key for the translate pipe, while the caption is printed as it stands and also serves as the
   * track key of the loop, so two pieces must not share one.
   */
  protected readonly pieces = [
    { text: 'TEXT.fillFullNameDoubts.firstName', caption: 'primeiro nome' },
    { text: 'TEXT.fillFullNameDoubts.middleName', caption: 'nomes do meio' },
    { text: 'TEXT.fillFullNameDoubts.lastName', caption: 'último nome' },
  ];

  protected closeModal(): void {
    void this.dialog.dismiss();
  }

  /**
   * Does not dismiss the sheet; that stays with closeModal().
   */
  protected openWhats(): void {
    this.browser.openWhatsApp();
  }
}
