/*
 * Shows a sentence with the passenger's name and leads on to the responsible's data. The name
 * comes from the session at once, so the heading has its text from the start, and is then replaced
 * by the one in secure storage. The header's way back clears the payment flow and leaves the page,
 * while the button keeps the flow and goes forward.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { PaymentModel } from '../../../core/payment/payment-model';
import { SecureStorageProvider } from '../../../core/session/secure-storage-provider';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ProgressLineComponent } from '../../../shared/components/progress-line';
import { ResultScreen } from '../../../shared/components/result-screen';
import { passengerName, passengerOf } from '../signed-in-passenger';

/** The first screen on the way to paying: tells the responsible that his own data come next. */
@Component({
  selector: 'page-payment-intro',
  imports: [IonContent, PageHeader, ProgressLineComponent, ResultScreen, TranslatePipe],
  template: `
    <page-header [onBack]="dropFlow" />
    <ion-content>
      <div class="page">
        <progress-line type="resp" [indexStep]="1" [totalStep]="4" />
        <result-screen
          tone="neutral"
          icon="responsibles"
          [heading]="'TEXT.payment.intro.text' | translate: { nome: nome() }"
        >
          <button type="button" class="button" (click)="goOn()">{{ 'TEXT.continue' | translate }}</button>
        </result-screen>
      </div>
    </ion-content>
  `,
  styles: `
    result-screen {
      flex: 1;
      width: 100%;
      min-height: 0;
      padding: 0;
    }
  `,
})
export class PaymentIntroPage implements OnInit {
  private readonly errors = inject(PaymentErrorHandler);
  private readonly flow = inject(PaymentModel);
  private readonly requests = pageRequests();
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly stack = inject(PageStack);

  /** Reached through the medical record, whose pages are not to be gone back to. */
  readonly medical = input(false);

  /**
   * `inject` works in a field initialiser because that runs while Angular creates the page; the
   * same call from ngOnInit would throw.
   */
  protected readonly nome = signal(passengerName(inject(SessionStore)));

  ngOnInit(): void {
    if (this.medical()) void this.stack.keepFirst();
    // `nome.set` can be passed without a wrapper, since a signal's setter does not depend on
    // `this`. `handleError` is handed over bare as well and so must work without its object.
    void this.requests.load(() => this.loadPassengerName(), this.nome.set, { failed: this.errors.handleError });
  }

  protected goOn(): void {
    void this.stack.push('ResponsiblePersonalDataPage');
  }

  /** The header's way back gives the flow up; the phone's own key keeps it. */
  protected readonly dropFlow = (): Promise<unknown> =>
    Promise.all([this.flow.clearSessionStorage(), this.stack.back()]);

  /**
   * `||` and not `??`, so that an empty name counts as none: with '' in the storage and 'Ana' from
   * the session, the heading stays at 'Ana'. The fallback is read after the storage has answered,
   * from the signal itself.
   */
  private async loadPassengerName(): Promise<string> {
    return passengerOf(await this.secureStorageProvider.storageDecrypt()).nome || this.nome();
  }
}
