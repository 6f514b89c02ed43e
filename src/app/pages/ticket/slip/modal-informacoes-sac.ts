/*
 * Offers a phone number, an e-mail address and a WhatsApp number in a sheet, as far as the opener
 * has given them. A tap on a row goes to a device plugin: both numbers to the dialler, the address
 * to the sharing plugin. Neither closes the sheet, so the other ways stay at hand afterwards. The
 * opening hours come as markup and are drawn through the server-markup component.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { CallNumberPlugin } from '../../../core/device/call-number-plugin';
import { SocialSharingPlugin } from '../../../core/device/social-sharing-plugin';
import { TranslatePipe } from '../../../core/text/texts';
import { SacContacts } from '../../../core/ticket/ticket-records';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { CloseButton } from '../../../shared/components/modal/close-button';
import { ServerMarkup } from '../../../shared/components/server-markup';

/** The ways to customer service that the opener names, for what cannot be settled in the app. */
@Component({
  selector: 'modal-informacoes-sac',
  imports: [AssetIcon, CloseButton, ServerMarkup, TranslatePipe],
  template: `
    @let sac = params() ?? {};
    <div class="sheet-body">
      <close-button (closed)="dismiss()" />
      <h2>{{ sac.textoFichaMedica || ('TEXT.payment.ticket.modal.txt1' | translate) }}</h2>
      <div>
        @if (sac.telefone; as telefone) {
          <button type="button" class="row" (click)="openCallNumber(telefone)">
            <asset-icon name="oldPhone" />
            <span class="grow">{{ telefone }}</span>
          </button>
        }
        @if (sac.email; as email) {
          <button type="button" class="row" (click)="openEmail(email)">
            <asset-icon name="mail" />
            <span class="grow">{{ email }}</span>
          </button>
        }
        @if (sac.zap; as zap) {
          <button type="button" class="row" (click)="openCallNumber(zap)">
            <asset-icon name="whatsapp" />
            <span class="grow">{{ zap }}</span>
          </button>
        }
      </div>
      @if (sac.horarioAtendimento) {
        <div>
          <h3>{{ 'TEXT.contact-center.subtitle2' | translate }}</h3>
          <server-markup class="muted" [html]="sac.horarioAtendimento" />
        </div>
      }
    </div>
  `,
  styles: `
    h2 {
      padding-top: 12px;
    }
    .row {
      padding-inline: 0;
      color: var(--ocean);
      font-weight: 600;
    }
  `,
})
export class ModalInformacoeSac {
  private readonly callNumber = inject(CallNumberPlugin);
  private readonly dialog = inject(IonModalToken);
  private readonly sharing = inject(SocialSharingPlugin);

  /**
   * May be missing or null: the template then works on an empty object, which leaves the
   * translated standard title and the close button. A field that is an empty string counts as
   * absent too, since the rows test for truth and the title falls back with || instead of ??. With
   * just telefone set, one row appears and the block with the hours is left out.
   */
  readonly params = input<SacContacts | null>();

  /** The WhatsApp number takes calls too, and is dialled like the other. */
  protected openCallNumber(number: string): void {
    this.callNumber.openCallNumber(number);
  }

  /**
   * Gets the address from the row that was tapped, which exists just when an address was given, so
   * no check for an empty one is needed here.
   */
  protected openEmail(address: string): void {
    this.sharing.showSharingEmail(address);
  }

  /**
   * Closes without a value, as the sheet has no choice to report.
   */
  protected dismiss(): void {
    void this.dialog.dismiss();
  }
}
