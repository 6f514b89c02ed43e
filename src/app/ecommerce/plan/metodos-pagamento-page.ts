import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../shared/components/server-markup';
import { SalesHelp } from '../components/sales-help';
import { EcommerceProdutoService } from '../purchase/ecommerce-produto-service';
import { ModalErrorService } from '../purchase/modal-error-service';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { TratamentoStackViews } from '../purchase/tratamento-stack-views';
import { MetodoPagamentoEnum, PaymentPlan, PaymentPlanSet } from './plan-records';
import { SessionPlanosPagamento } from './session-planos-pagamento';

interface Offer {
  readonly method: MetodoPagamentoEnum;
  readonly name: string;
  /** The best plan of its kind. */
  readonly plan?: PaymentPlan;
}

/** At once or in installments. */
@Component({
  selector: 'page-metodos-pagamento',
  imports: [AssetIcon, IonContent, PageHeader, SalesHelp, ServerMarkup],
  template: `
    <page-header salesHelp [help]="true" />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="wallet" /></span>
        <h1>Como deseja realizar o pagamento?</h1>
        @for (offer of offers(); track offer.method) {
          @if (offer.plan) {
            <section class="card stack centered">
              <div>
                <server-markup [html]="offer.plan.descricaoDestaque" />
                <p class="muted small">(taxas incluídas)</p>
              </div>
              <button type="button" class="button" (click)="choose(offer)">{{ offer.name }}</button>
            </section>
          }
        }
      </div>
    </ion-content>
  `,
  styles: `
    server-markup {
      font-size: 20px;
    }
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

  protected readonly offers = signal<readonly Offer[]>([]);

  ngOnInit(): void {
    this.planos.limparPlanoPagamentoCompra();
    if (this.removerTelaAnterior()) void this.stack.removeBelow('EcommerceProdutoPage');
    void this.requests.load(
      () => this.shop.getPlanosPagamento(),
      (plans) => this.show(plans),
      {
        failed: async (failure) => {
          await this.views.voltarInicioCompra();
          this.errors.open(failure);
        },
      },
    );
  }

  protected choose({ method }: Offer): void {
    this.carrinho.setMetodoPagamento(method);
    void this.stack.push('PlanosPagamentoPage');
  }

  private show(plans: PaymentPlanSet): void {
    this.planos.setPlanosPagamentoCompra(plans);
    this.offers.set([
      { method: MetodoPagamentoEnum.A_VISTA, name: 'À vista', plan: this.planos.getPlanoAvistaMenorValor() },
      {
        method: MetodoPagamentoEnum.PARCELADO,
        name: 'Parcelado',
        plan: this.planos.getPlanoParceladoMaiorParcelamento(),
      },
    ]);
  }
}
