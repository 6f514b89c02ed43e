import { Component, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { NoticeBox } from '../notice-box';
import { PageHeader } from '../page-header/page-header';
import { ResultScreen } from '../result-screen';

/** The end of a trip's purchase by bank slip, and of one with nothing left to pay, as the whole of a page. */
@Component({
  selector: 'enrolment-done',
  imports: [IonContent, NoticeBox, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <result-screen heading="TEXT.payment.ticket.downPaymentSent.title">
        @if (!free()) {
          <p>{{ 'TEXT.payment.ticket.downPaymentSent.text' | translate: { name: traveller() } }}</p>
        }
        @if (firstSlipDue()) {
          <notice-box tone="waiting">{{ 'TEXT.payment.ticket.downPaymentSent.textTerms' | translate }}</notice-box>
        }
        @if (firstSlipDue()) {
          <button type="button" class="button" (click)="slipAsked.emit()">Informações boleto</button>
        }
        <button type="button" class="button" [class.outlined]="firstSlipDue()" (click)="stack.backToHome()">
          Home
        </button>
      </result-screen>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class EnrolmentDone {
  protected readonly stack = inject(PageStack);

  readonly traveller = input.required<string>();
  /** There are no slips at all. */
  readonly free = input.required<boolean>();
  /** The place is only held once the first slip is paid. */
  readonly firstSlipDue = input.required<boolean>();
  readonly slipAsked = output();
}
