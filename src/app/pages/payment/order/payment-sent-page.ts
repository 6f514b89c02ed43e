import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { PartnerCoupon } from '../../../core/menu/partner-coupon';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentService } from '../../../core/payment/payment-service';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { CardAwaited } from '../../../shared/components/checkout/card-awaited';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';

/** The end of an order, whoever placed it: its only way leads to the home. */
@Component({
  selector: 'page-payment-sent',
  templateUrl: './payment-sent-page.html',
  imports: [CardAwaited, IonContent, PageHeader, ResultScreen, TranslatePipe],
})
export class PaymentSentPage implements OnInit {
  private readonly partnerCoupon = inject(PartnerCoupon);
  private readonly payments = inject(PaymentService);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);

  /** The order costs nothing in cash. */
  readonly descontoTotal = input(false);
  /** No card has to be approved: mostly a coupon has paid. */
  readonly cupom = input(false);
  /** A text or its key. */
  readonly customMessage = input<string>();

  protected readonly hasPassenger = !!this.session.getCustom('passenger');

  ngOnInit(): void {
    void this.stack.keepFirst();
    this.partnerCoupon.showInfoCupom();
  }

  protected goHome(): void {
    this.payments.clearCache();
    void this.stack.backToHome();
  }
}
