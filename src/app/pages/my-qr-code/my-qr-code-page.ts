/*
 * Shows the encrypted id of the session's user as a QR code between two texts, with a button back
 * to the home. The code's value is worked out once, when the page is created, and handed to the
 * qr-code component for drawing.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { QrCode } from '../../shared/components/qr-code';

/** The person's own code, for groups and for presence at events. Made on the device, so it works without a network. */
@Component({
  selector: 'page-my-qr-code',
  template: `
    <page-header whose="" />
    <ion-content>
      <div class="page centered">
        <h1>{{ 'TEXT.qrCodeMenu.txt1' | translate }}</h1>
        <qr-code class="card" [value]="hashQrCode" [size]="300" />
        <p>{{ 'TEXT.qrCodeMenu.txt2' | translate }}</p>
        <span class="spring"></span>
        <button type="button" class="button" (click)="returnMenu()">{{ 'TEXT.qrCodeMenu.txt3' | translate }}</button>
      </div>
    </ion-content>
  `,
  imports: [IonContent, PageHeader, QrCode, TranslatePipe],
})
export class MyQrCodePage {
  private readonly stack = inject(PageStack);

  /**
   * Needs a user in the session: the `!` only quiets the compiler, and without a user reading `id`
   * throws while the page is being created. A change of user afterwards does not change the code.
   */
  protected readonly hashQrCode = inject(SecureStorageProvider).encryptId(inject(SessionStore).getSessionUser()!.id);

  protected returnMenu(): void {
    void this.stack.backToHome();
  }
}
