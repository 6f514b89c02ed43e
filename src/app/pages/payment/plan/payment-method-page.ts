/*
 * Loads the checkout proposal for the trip and keeps it in one signal, from which the advertised
 * installment is derived. The first load starts in ngOnInit, either directly or after the feature
 * gate has let it pass. Every later return to the page goes through renew, which loads again only
 * when the proposal at hand is outdated. A choice hands the loaded proposal on to the options
 * page, so that page gets the same prices.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../../core/device/app-in-front';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { CentavosPipe } from '../../../core/money/money-pipes';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { ProposalCheckout } from '../../../core/payment/payment-records';
import { PaymentService } from '../../../core/payment/payment-service';
import { SessionStore } from '../../../core/session/session-store';
import { Utils } from '../../../core/text/utils';
import { FeatureGate } from '../../../core/users/feature-gate';
import { CashOrInstallments } from '../../../shared/components/checkout/cash-or-installments';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PriceTag } from '../../../shared/components/price-tag';
import { PaymentChoice } from './payment-choice';
import { advertisedInstallment } from './plan-rules';

/** The trip's two prices: in cash or in installments. */
@Component({
  selector: 'page-payment-method',
  templateUrl: './payment-method-page.html',
  imports: [CashOrInstallments, CentavosPipe, IonContent, NotLoaded, PageHeader, PriceTag],
})
export class PaymentMethodPage implements OnInit, ViewWillEnter {
  private readonly choice = inject(PaymentChoice);
  private readonly errors = inject(PaymentErrorHandler);
  private readonly gate = inject(FeatureGate);
  private readonly payments = inject(PaymentService);
  protected readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);

  /** Whether to ask first if sales are paused. */
  readonly verificarSessaoLiberada = input(false);

  protected readonly proposalCheckout = signal<ProposalCheckout | undefined>(undefined);
  /**
   * Before the first answer the empty object leaves both fields undefined, so the result is
   * undefined too. With a last plan of 990 in total and a qtdAgencia of 10 it is 99.
   */
  protected readonly parcelas = computed(() => advertisedInstallment(this.proposalCheckout() ?? {}));

  constructor() {
    onReturnToPage(() => this.renew());
  }

  ngOnInit(): void {
    void (this.verificarSessaoLiberada() ? this.getSessaoLiberada() : this.loadProposalCheckout());
  }

  ionViewWillEnter(): void {
    // Ionic also calls this on the first entry. While the first load is running there is no
    // proposal yet, so renew does not start a second one.
    this.renew();
  }

  /** Prices hold for their day. */
  private renew(): void {
    // The check for a proposal also keeps a return to the page from loading prices past a gate
    // that has not let it through.
    if (this.proposalCheckout() && this.choice.outdated) void this.loadProposalCheckout();
  }

  protected choose(hasInstallments: boolean): void {
    void this.stack.push('PaymentMethodOptionsPage', { hasInstallments, proposalCheckout: this.proposalCheckout() });
  }

  private async getSessaoLiberada(): Promise<void> {
    // The callback runs this whole method again, so a repeated try has to pass the gate once more
    // before it loads.
    if (await this.gate.pass('pagamento', () => this.getSessaoLiberada())) await this.loadProposalCheckout();
  }

  private async loadProposalCheckout(): Promise<void> {
    await this.requests.load(
      () => this.payments.getProposalCheckout(false),
      (checkout) => {
        // Thrown before anything is stored: the proposal, its day and the destination in the
        // session keep their former values together.
        if (!checkout.aVista) throw new Error('The answer names no price');
        this.proposalCheckout.set(checkout);
        this.choice.pricedOn = Utils.currentDate0();
        this.session.setCustom('destinoId', checkout.destinoId);
      },
      { failed: this.errors.handleError },
    );
  }
}
