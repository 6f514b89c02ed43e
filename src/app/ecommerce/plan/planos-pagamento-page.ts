/*
 * Lists the plans of the method chosen on the page before and hands the selected one to the step
 * service. Method and plans come from the two sessions and are read once, when the page is built,
 * so both must be filled before navigating here. The selection is held in a signal: the section
 * component sets it and gets the plan's id back to mark it.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { EmptyState } from '../../shared/components/empty-state';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { SalesHelp } from '../components/sales-help';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { MetodoPagamentoEnum, PaymentPlan } from './plan-records';
import { PulaTelaEcommerceService } from './pula-tela-ecommerce-service';
import { SecaoPlanoPagamento } from './secao-plano-pagamento';
import { SessionPlanosPagamento } from './session-planos-pagamento';

/** The plans of the kind that was chosen. */
@Component({
  selector: 'page-planos-pagamento',
  imports: [EmptyState, IonContent, PageHeader, SalesHelp, SecaoPlanoPagamento],
  template: `
    <page-header salesHelp title="Planos de pagamento" [help]="true" />
    <ion-content>
      <div class="page">
        <h1>Selecione o plano de pagamento:</h1>
        @if (section; as section) {
          <secao-plano-pagamento
            icon="wallet"
            [title]="section.title"
            [planosPagamento]="section.plans"
            [planoSelecionado]="chosen()?.opcaoPagamento?.id"
            (eventSelected)="chosen.set($event)"
          />
          @if (!section.plans.length) {
            <empty-state text="Nenhum plano de pagamento está disponível." />
          }
        }
        <div class="page-footer">
          <button type="button" class="button" (click)="goToParcelamentos()">Continuar</button>
        </div>
      </div>
    </ion-content>
  `,
})
export class PlanosPagamentoPage {
  private readonly planos = inject(SessionPlanosPagamento);
  private readonly steps = inject(PulaTelaEcommerceService);

  /**
   * The initializer calls sectionOf, which uses this.planos, so this field must stay below that
   * one.
   */
  protected readonly section = this.sectionOf(inject(SessionCarrinho).getMetodoPagamento());
  protected readonly chosen = signal<PaymentPlan | undefined>(undefined);

  /**
   * Without a selection it only asks for one, so afterPlan can rely on having a plan.
   */
  protected goToParcelamentos(): void {
    const plan = this.chosen();
    if (plan) this.steps.afterPlan(plan);
    else this.steps.askFor('Selecione um plano de pagamento');
  }

  /**
   * Without a method there is no section, and the template leaves out both list and empty message.
   * The code 'V' gives the cash plans under 'À vista', and the other method those under
   * 'Parcelado'.
   */
  private sectionOf(method: MetodoPagamentoEnum | null): { title: string; plans: PaymentPlan[] } | undefined {
    if (!method) return undefined;
    return method === MetodoPagamentoEnum.A_VISTA
      ? { title: 'À vista', plans: this.planos.getPlanosPagamentoAVista() }
      : { title: 'Parcelado', plans: this.planos.getPlanosPagamentoParcelado() };
  }
}
