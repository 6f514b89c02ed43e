/*
 * Offers two ways to add somebody: scanning a code or typing a phone number. Each button pushes
 * the page for it by name and hands on the commission id as it was received.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ResultScreen } from '../../shared/components/result-screen';

/** The two ways to add a friend to the group. */
@Component({
  selector: 'page-add-pax',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header whose="" />
    <ion-content>
      <result-screen tone="neutral" icon="addPax" heading="TEXT.addPax.title">
        <button type="button" class="button" (click)="openQrScanner()">{{ 'TEXT.addPax.txt1' | translate }}</button>
        <button type="button" class="button outlined" (click)="openPhoneAdd()">
          {{ 'TEXT.addPax.txt2' | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class AddPaxPage {
  private readonly stack = inject(PageStack);

  /**
   * Stays undefined when the opener gives none. MyGroupPage passes its own id, which is null until
   * a group has been loaded.
   */
  readonly comissionId = input<number>();

  protected openQrScanner(): void {
    // The push is not waited for; void marks that its promise is dropped on purpose.
    void this.stack.push('QrScannerPage', { comissionId: this.comissionId() });
  }

  protected openPhoneAdd(): void {
    void this.stack.push('PhoneAddPage', { comissionId: this.comissionId() });
  }
}
