/*
 * Has the stack cut back as it opens, then waits for the button, which leads on to
 * RespDocumentsPage with the paxId that came in. Nothing is read from the server or written to it
 * here. Both moves on the stack are started without waiting for their end, so no code here learns
 * whether they worked.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';

/** Tells a registered passenger that the responsible comes next. */
@Component({
  selector: 'page-responsibles-data',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header [help]="true" (helped)="openHelp()" />
    <ion-content>
      <result-screen heading="TEXT.responsibleData.title" icon="responsibles" tone="neutral">
        <p>{{ 'TEXT.responsibleData.text' | translate }}</p>
        <button class="button" type="button" (click)="begin()">{{ 'TEXT.responsibleData.btn' | translate }}</button>
      </result-screen>
    </ion-content>
  `,
})
export class ResponsiblesDataPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  /**
   * Stays undefined when the page is opened without it; begin() hands it on as it stands, with no
   * check.
   */
  readonly paxId = input<number>();

  ngOnInit(): void {
    // The passenger has been sent: his steps are no way back any more.
    void this.stack.keepFirst(2);
  }

  protected begin(): void {
    void this.stack.push('RespDocumentsPage', { paxId: this.paxId() });
  }

  protected openHelp(): void {
    this.modals.openModalInformation();
  }
}
