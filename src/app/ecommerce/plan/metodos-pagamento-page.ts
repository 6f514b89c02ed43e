/*
 * Loads the payment plans for the cart and lets the customer choose between paying at once and in
 * installments. The loaded set goes into the plan session, which then names one plan of each kind
 * to highlight. A choice is noted in the cart session and leads to the page of plans, which reads
 * both sessions. If loading fails, the customer is taken back to the start of the purchase.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { CashOrInstallments } from '../../shared/components/checkout/cash-or-installments';
import { EmptyState } from '../../shared/components/empty-state';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../shared/components/server-markup';
import { SalesHelp } from '../components/sales-help';
import { EcommerceProdutoService } from '../purchase/ecommerce-produto-service';
import { ModalErrorService } from '../purchase/modal-error-service';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { TratamentoStackViews } from '../purchase/tratamento-stack-views';
import { MetodoPagamentoEnum, PaymentPlan, PaymentPlanSet } from './plan-records';
import { SessionPlanosPagamento } from './session-planos-pagamento';

/** At once or in installments. */
@Component({
  selector: 'page-metodos-pagamento',
  imports: [CashOrInstallments, EmptyState, IonContent, PageHeader, SalesHelp, ServerMarkup],
  template: `
    <page-header salesHelp [help]="true" />
    <ion-content>
      <cash-or-installments
        [cash]="!!cash()"
        [installments]="!!installments()"
        (cashChosen)="choose(methods.A_VISTA)"
        (installmentsChosen)="choose(methods.PARCELADO)"
      >
        <server-markup slot="cash" [html]="cash()?.descricaoDestaque" />
        <server-markup slot="installments" [html]="installments()?.descricaoDestaque" />
        @if (listed() && !cash() && !installments()) {
          <empty-state text="Nenhuma forma de pagamento está disponível." />
        }
      </cash-or-installments>
    </ion-content>
  `,
})
export class MetodosPagamentoPage implements OnInit {
  private readonly carrinho = inject(SessionCarrinho);
  private readonly errors = inject(ModalErrorService);
  private readonly planos = inject(SessionPlanosPagamento);
  private readonly requests = pageRequests();
  private readonly shop = inject(EcommerceProdutoService);
  private readonly stack = inject(PageStack);
  private readonly views = inject(TratamentoStackViews);

  readonly removerTelaAnterior = input(false);

  protected readonly methods = MetodoPagamentoEnum;
  /**
   * Turns true once plans have come, so the message that nothing is available doesn't appear while
   * they are still loading.
   */
  protected readonly listed = signal(false);
  /** The best plan of each kind. */
  protected readonly cash = signal<PaymentPlan | undefined>(undefined);
  protected readonly installments = signal<PaymentPlan | undefined>(undefined);

  ngOnInit(): void {
    // Clears the session's plan before the new request goes out, so an earlier choice isn't
    // carried into this one.
    this.planos.limparPlanoPagamentoCompra();
    // Inputs aren't set yet in the constructor, so this one is read here. The removal isn't
    // awaited and doesn't hold up the load.
    if (this.removerTelaAnterior()) void this.stack.removeBelow('EcommerceProdutoPage');
    void this.requests.load(
      () => this.shop.getPlanosPagamento(),
      (plans) => this.show(plans),
      {
        // Waits for the way back to finish before opening the error, so that the message appears
        // over the page the customer ends on.
        failed: async (failure) => {
          await this.views.voltarInicioCompra();
          this.errors.open(failure);
        },
      },
    );
  }

  /**
   * The method must be set before the push: PlanosPagamentoPage reads it once, while it is being
   * built.
   */
  protected choose(method: MetodoPagamentoEnum): void {
    this.carrinho.setMetodoPagamento(method);
    void this.stack.push('PlanosPagamentoPage');
  }

  /**
   * The two getters take no plans and answer from the session, so the set has to be stored first.
   * Either may give undefined, and that kind is then not offered.
   */
  private show(plans: PaymentPlanSet): void {
    this.planos.setPlanosPagamentoCompra(plans);
    this.listed.set(true);
    this.cash.set(this.planos.getPlanoAvistaMenorValor());
    this.installments.set(this.planos.getPlanoParceladoMaiorParcelamento());
  }
}
