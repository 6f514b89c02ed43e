import { Component, OnInit, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { SecureStorageProvider } from '../../core/session/secure-storage-provider';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { QrCode } from '../../shared/components/qr-code';

/** In place of the group, for who has none: the code that a leader scans to add him. */
@Component({
  selector: 'page-qrcode-add',
  imports: [IonContent, PageHeader, QrCode, TranslatePipe],
  template: `
    <page-header whose="" />
    <ion-content>
      <div class="page centered">
        <h1>{{ 'TEXT.qrcodeAdd.title' | translate }}</h1>
        <p>{{ 'TEXT.qrcodeAdd.text' | translate }}</p>
        <qr-code class="card" [value]="hashQrCode" [size]="300" />
      </div>
    </ion-content>
  `,
})
export class QrcodeAddPage implements OnInit {
  private readonly stack = inject(PageStack);
  private readonly userId = inject(SessionStore).getSessionUser()?.id;

  protected readonly hashQrCode = this.userId ? inject(SecureStorageProvider).encryptId(this.userId) : '';

  ngOnInit(): void {
    // Going back to the empty group would only open this page again.
    void this.stack.removeBelow('MyGroupPage');
  }
}
