import { Injectable, inject } from '@angular/core';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { MeioPagamentoEnum } from '../../core/ids';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { PaginaEcommerceEnum } from '../purchase/shop-tables';
import { InstallmentOption, PaymentPlan } from './plan-records';
import { PlanStep, stepAfterOption, stepAfterPlan } from './plan-rules';

/**
 * Leads from one choice of the payment to the next that has something to choose. Each page hands in all that was chosen
 * up to it: an occurrence can lay a second round of these pages over the first, to which the person may come back.
 */
@Injectable({ providedIn: 'root' })
export class PulaTelaEcommerceService {
  private readonly carrinho = inject(SessionCarrinho);
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  afterPlan(plan: PaymentPlan): void {
    this.go(plan, stepAfterPlan(plan));
  }

  afterOption(plan: PaymentPlan, option: InstallmentOption): void {
    this.go(plan, stepAfterOption(plan, option));
  }

  afterMeans(
    plan: PaymentPlan,
    option: InstallmentOption,
    firstMeans: MeioPagamentoEnum,
    otherMeans: MeioPagamentoEnum | null,
  ): void {
    this.go(plan, { page: PaginaEcommerceEnum.PREVIEW_PAGAMENTOS, option, firstMeans }, otherMeans);
  }

  askFor(missing: string): void {
    this.modals.presentOnce('AlertMessageComponent', { title: 'Atenção', message: missing });
  }

  private go(plan: PaymentPlan, { page, option, firstMeans }: PlanStep, otherMeans?: MeioPagamentoEnum | null): void {
    this.carrinho.setPlanoPagamento(plan);
    this.carrinho.setOpcaoParcelamentoSelecionado(option ?? null);
    this.carrinho.setMeiosPagamento(firstMeans ?? null, otherMeans);
    void this.stack.push(page);
  }
}
