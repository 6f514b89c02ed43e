import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { EventBus } from '../../../core/feedback/event-bus';
import { OrderStatus } from '../../../core/ids';
import { TranslatePipe } from '../../../core/text/texts';
import { CloseButton } from './close-button';

interface HelpText {
  title: string;
  paragraphs: readonly string[];
}

const HELP: Readonly<Record<string, HelpText>> = {
  common: { title: 'TEXT.needhelp', paragraphs: ['TEXT.atendents.txt1'] },
  passenger: {
    title: 'TEXT.passenger',
    paragraphs: ['TEXT.areaLoginPassenger.txt1', 'TEXT.areaLoginPassenger.txt2', 'TEXT.areaLoginPassenger.txt3'],
  },
  responsible: {
    title: 'TEXT.responsible',
    paragraphs: [
      'TEXT.areaLoginResponsible.txt1',
      'TEXT.areaLoginResponsible.txt2',
      'TEXT.areaLoginResponsible.txt3',
      'TEXT.needhelpContact',
    ],
  },
  voucher: {
    title: 'TEXT.serviceVoucher.txt4',
    paragraphs: ['TEXT.serviceVoucher.txt5'],
  },
};

/** Says where the person is and leads to the attendants; over a store voucher it asks how to go on instead. */
@Component({
  selector: 'page-information',
  imports: [CloseButton, TranslatePipe],
  template: `
    <div class="sheet-body">
      <close-button (closed)="dismiss()" />
      @if (help(); as help) {
        <h1>{{ help.title | translate }}</h1>
        @for (paragraph of help.paragraphs; track paragraph) {
          <p>{{ paragraph | translate }}</p>
        }
        @if (typeUser() === 'voucher') {
          @if (!keepsCoupon()) {
            <p>{{ 'TEXT.serviceVoucher.noCoupon' | translate }}</p>
          }
          <button type="button" class="button" (click)="publish(events.CANCEL_VOUCH)">
            {{ 'TEXT.serviceVoucher.txt6' | translate }}
          </button>
          <button type="button" class="button outlined" (click)="publish(events.GENERT_VOUCH)">
            {{ 'TEXT.serviceVoucher.txt7' | translate }}
          </button>
        } @else {
          <button type="button" class="button" (click)="openWhatsApp()">{{ 'TEXT.openWhatsApp' | translate }}</button>
        }
      }
    </div>
  `,
})
export class InformationPage {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly bus = inject(EventBus);
  private readonly dialog = inject(IonModalToken);

  /** "passenger", "responsible", "voucher", or nothing for the common help. */
  readonly params = input<string>();
  /** Leads to the sales team instead of customer service. */
  readonly isCrm = input(false);
  /** A new voucher has the coupon of the one before. */
  readonly keepsCoupon = input(false);

  protected readonly events = OrderStatus.VOUCHER_EVENTS;
  protected readonly typeUser = computed(() => this.params() || 'common');
  protected readonly help = computed(() => (Object.hasOwn(HELP, this.typeUser()) ? HELP[this.typeUser()] : undefined));

  protected dismiss(): void {
    void this.dialog.dismiss();
  }

  protected openWhatsApp(): void {
    if (this.isCrm()) this.browser.openWhatsAppCrm();
    else this.browser.openWhatsApp();
  }

  /** The voucher screen acts on the choice, so it must be in front again. Only the tap that closed the sheet counts. */
  protected async publish(event: string): Promise<void> {
    if (await this.dialog.dismiss()) this.bus.publish(event);
  }
}
