/*
 * Shows a title and an optional note above buttons that call or write to customer service. Those
 * two hand over to the device plugins and leave the sheet open, so the person can try one and then
 * the other. Only the buttons at the bottom close it, and they answer with a boolean.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppConstants } from '../../../core/app-constants';
import { CallNumberPlugin } from '../../../core/device/call-number-plugin';
import { SocialSharingPlugin } from '../../../core/device/social-sharing-plugin';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../asset-icon';
import { ServerMarkup } from '../server-markup';

/** A note with the ways to customer service. Answers true for its main button and false for the other. */
@Component({
  selector: 'page-info-modal',
  imports: [AssetIcon, ServerMarkup, TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>{{ title() }}</h1>
      @if (info()) {
        <p class="info">{{ info() }}</p>
      }
      <div class="contacts">
        <button type="button" class="row" (click)="openCallNumber()">
          <asset-icon name="oldPhone" />
          <span class="grow">{{ 'TEXT.contact-center.phone' | translate }}</span>
        </button>
        @if (infoEmail()) {
          <server-markup [html]="infoEmail()" />
        }
        <button type="button" class="row" (click)="openEmail()">
          <asset-icon name="mail" />
          <span class="grow">{{ 'TEXT.contact-center.mail' | translate }}</span>
        </button>
      </div>
      <p class="muted small">
        <strong>{{ 'TEXT.contact-center.subtitle2' | translate }}</strong>
        <br />
        {{ 'TEXT.contact-center.txt1' | translate }}
        <br />
        {{ 'TEXT.contact-center.txt2' | translate }}
      </p>
      <button type="button" class="button" (click)="close(true)">{{ buttonTitle() || 'TEXT.ok' | translate }}</button>
      @if (showDismiss()) {
        <button type="button" class="button outlined" (click)="close(false)">{{ destroyButtonTitle() }}</button>
      }
    </div>
  `,
  styles: `
    .info {
      white-space: pre-line;
    }
    .row {
      padding-inline: 0;
      color: var(--ocean);
      font-weight: 600;
    }
    server-markup {
      padding-top: 12px;
    }
  `,
})
export class InfoModalPage {
  private readonly callNumberPlugin = inject(CallNumberPlugin);
  private readonly dialog = inject(IonModalToken);
  private readonly sharing = inject(SocialSharingPlugin);

  /**
   * Drawn as it comes, without the translate pipe, so the opener passes finished text and not a
   * key. The same holds for info and destroyButtonTitle.
   */
  readonly title = input<string>();
  readonly info = input<string>();
  /**
   * Goes through the translate pipe, so a key works here. Missing or empty, it becomes TEXT.ok.
   */
  readonly buttonTitle = input<string>();
  /**
   * Seen only with showDismiss, and it has no fallback: set both together, or the second button
   * comes out blank.
   */
  readonly destroyButtonTitle = input<string>();
  readonly showDismiss = input(false);
  /** Markup that leads over to the e-mail address. */
  readonly infoEmail = input<string>();

  protected openCallNumber(): void {
    // The number comes from the app's constants and not from an input, so it is the same whoever
    // opens the sheet.
    this.callNumberPlugin.openCallNumber(AppConstants.CONTACTS.callNumberSac);
  }

  protected openEmail(): void {
    this.sharing.showSharingEmail(AppConstants.CONTACTS.emailSac);
  }

  /**
   * True comes from the main button and false from the outlined one, which exists only with
   * showDismiss.
   */
  protected close(confirmed: boolean): void {
    void this.dialog.dismiss(confirmed);
  }
}
