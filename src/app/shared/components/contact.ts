/*
 * Lists the operator's chat, mail and telephone contacts as buttons and hands each tap to a device
 * plugin. The texts come from `AppConstants.CONTACTS`, the two chat numbers being formatted once,
 * when the component is made. The chat plugin is called without a number, while the telephone and
 * mail plugins are given theirs from the same constants.
 */
import { Component, inject } from '@angular/core';
import { AppConstants } from '../../core/app-constants';
import { CallNumberPlugin } from '../../core/device/call-number-plugin';
import { InappBrowserPlugin } from '../../core/device/inapp-browser-plugin';
import { SocialSharingPlugin } from '../../core/device/social-sharing-plugin';
import { TranslatePipe } from '../../core/text/texts';
import { Utils } from '../../core/text/utils';
import { AssetIcon } from './asset-icon';

/** A chat's number without the country code, as people write it. */
const shown = (chat: string): string => Utils.formatCel(chat.slice(2));

/** All ways to reach the operator. Each opens the app of the phone that is made for it. */
@Component({
  selector: 'contact',
  imports: [AssetIcon, TranslatePipe],
  template: `
    <section class="card">
      <h3>Ainda não comprou sua viagem?</h3>
      <button type="button" class="link" (click)="openCallNumberCrm()">
        <asset-icon name="whatsapp" />
        {{ numberCrm }}
      </button>
    </section>
    <section class="card">
      <h3>Já comprou sua viagem?</h3>
      <button type="button" class="link" (click)="openCallNumberSac()">
        <asset-icon name="whatsapp" />
        {{ numberSac }}
      </button>
      <button type="button" class="link" (click)="openEmail()">
        <asset-icon name="mail" />
        {{ 'TEXT.contact-center.mail' | translate }}
      </button>
    </section>
    <section class="card">
      <h3>Atendimento por telefone</h3>
      <button type="button" class="link" (click)="openTel()">
        <asset-icon name="phoneRinging" />
        {{ contacts.numberSac }}
      </button>
    </section>
    <div class="muted">
      <p>{{ 'TEXT.contact-center.txt1' | translate }}</p>
      <p>{{ 'TEXT.contact-center.txt2' | translate }}</p>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: var(--space);
    }
    .link {
      display: flex;
      align-items: center;
      gap: 12px;
      width: 100%;
      padding: 0;
      text-align: start;
      overflow-wrap: anywhere;
    }
  `,
})
export class ContactComponent {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly callNumber = inject(CallNumberPlugin);
  private readonly sharing = inject(SocialSharingPlugin);

  /**
   * Has to stand above the two numbers below, since fields are initialised in the order they are
   * written.
   */
  protected readonly contacts = AppConstants.CONTACTS;
  /**
   * `5511940005678` loses its first two digits, and `11940005678` is formatted as `(11) 9
   * 4000-5678`.
   */
  protected readonly numberCrm = shown(this.contacts.chat.sales);
  /**
   * The chat of the service desk. The template also reads `contacts.numberSac`, which is a
   * different number: the telephone line.
   */
  protected readonly numberSac = shown(this.contacts.chat.service);

  protected openCallNumberCrm(): void {
    this.browser.openWhatsAppCrm();
  }

  protected openCallNumberSac(): void {
    this.browser.openWhatsApp();
  }

  protected openTel(): void {
    // The number dialled and the one on the button are two constants, `1140001234` and `(11)
    // 4000-1234`, so a change of number has to be made in both.
    this.callNumber.openCallNumber(this.contacts.callNumberSac);
  }

  protected openEmail(): void {
    this.sharing.showSharingEmail(this.contacts.emailSac);
  }
}
