import { Component, computed, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { InappBrowserPlugin } from '../../../core/device/inapp-browser-plugin';
import { NetworkPlugin } from '../../../core/device/network-plugin';
import { HttpFailure, failureBody } from '../../../core/http/http-interceptor';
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
      <p>{{ text() | translate }}</p>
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
    if (this.offline) return 'TEXT.requesterro.txt6';
    return messageOf(this.params()) ?? 'TEXT.requesterro.txt2';
  });

  protected dismiss(): void {
    void this.dialog.dismiss();
  }

  protected openWhatsApp(): void {
    this.browser.openWhatsApp();
  }
}

/** The text that a caller or the server meant for people. An exception's own message is not one. */
function messageOf(failure: unknown): string | undefined {
  if (typeof failure === 'string') return failure || undefined;
  const record = failure instanceof HttpFailure ? failureBody<{ message: unknown }>(failure) : failure;
  if (!record || typeof record !== 'object' || record instanceof Error || !('message' in record)) return undefined;
  return typeof record.message === 'string' && record.message ? record.message : undefined;
}
