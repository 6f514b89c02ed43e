import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { NetworkPlugin } from '../../../core/device/network-plugin';
import { brokeDown, failureText } from '../../../core/http/answers';
import { TranslatePipe } from '../../../core/text/texts';

/** Something went wrong: without a connection, or as the given text says, or for no reason that could be told. */
@Component({
  selector: 'page-request-erro',
  imports: [TranslatePipe],
  template: `
    <div class="sheet-body">
      <h1>
        {{ 'TEXT.ops' | translate }}
        @if (!offline || !params()) {
          <br />
          {{ 'TEXT.requesterro.subtitle' | translate }}
        }
      </h1>
      @if (text(); as text) {
        <p>{{ text | translate }}</p>
      }
      <button type="button" class="button" (click)="dismiss()">{{ 'TEXT.TextGift.tryagain' | translate }}</button>
      <button type="button" class="button outlined" (click)="openWhatsApp()">
        {{ 'TEXT.fillFullNameDoubts.whatsapp' | translate }}
      </button>
    </div>
  `,
})
export class RequestErroPage {
  private readonly browser = inject(InappBrowserPlugin);
  private readonly dialog = inject(IonModalToken);

  /** What failed: a text, a failed request, or nothing. */
  readonly params = input<unknown>();

  /** Decided once: a connection that comes back does not rewrite what the person is reading. */
  protected readonly offline = (inject(NetworkPlugin).getStatusNetWork() ?? 'online') !== 'online';
  protected readonly text = computed(() => {
    const failure = this.params();
    if (this.offline) return failure ? 'TEXT.requesterro.txt6' : undefined;
    return (brokeDown(failure) ? undefined : failureText(failure)) ?? 'TEXT.requesterro.txt2';
  });

  protected dismiss(): void {
    void this.dialog.dismiss();
  }

  protected openWhatsApp(): void {
    this.browser.openWhatsApp();
  }
}
