/*
 * Offers the means of payment that the chosen plan allows, in one list or two, and holds the
 * answers in two form controls. Plan and option come from the cart session when the page is
 * constructed. Continuing passes them on with the answers to the step service, which stores them
 * again and opens the preview; with an answer missing it shows a message instead.
 */
import { Component, inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { DividerComponent } from '../components/divider-component';
import { SalesHelp } from '../components/sales-help';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { onlyOne } from './plan-rules';
import { PulaTelaEcommerceService } from './pula-tela-ecommerce-service';
import { SelectMeioPagamento } from './select-meio-pagamento';

/** How the first installment is paid and, where the plan tells them apart, how the others are. */
@Component({
  selector: 'page-selecao-meio-pagamento',
  imports: [DividerComponent, IonContent, PageHeader, SalesHelp, SelectMeioPagamento],
  template: `
    <page-header salesHelp title="Forma de pagamento" [help]="true" />
    <ion-content>
      <div class="page">
        @if (multiple) {
          <h2>Selecione a forma de pagamento da primeira parcela:</h2>
        } @else {
          <h1>Selecione a forma de pagamento:</h1>
        }
        @if (plan) {
          <select-meio-pagamento
            [label]="multiple ? 'Primeira parcela' : 'Forma de pagamento'"
            [meiosPagamento]="firstMeans"
            [control]="first"
            [none]="'Nenhum meio de pagamento encontrado' + (multiple ? ' para a primeira parcela' : '')"
          />
        }
        @if (otherMeans.length) {
          <divider-component />
        }
        @if (otherMeans.length || multiple) {
          <h2>Selecione a forma de pagamento das demais parcelas:</h2>
          <select-meio-pagamento
            label="Demais parcelas"
            [meiosPagamento]="otherMeans"
            [control]="others"
            none="Nenhum meio de pagamento encontrado para as demais parcelas"
          />
        }
        <div class="page-footer">
          <button type="button" class="button" (click)="validaGotoPagamentos()">Continuar</button>
        </div>
      </div>
    </ion-content>
  `,
})
export class SelecaoMeioPagamentoPage {
  private readonly carrinho = inject(SessionCarrinho);
  private readonly steps = inject(PulaTelaEcommerceService);
  /**
   * Read once and kept, as is the option below. A second round of these pages may set another plan
   * in the session, and on coming back this page still hands in its own.
   */
  protected readonly plan = this.carrinho.getPlanoPagamentoSelecionado();
  private readonly option = this.carrinho.getOpcaoParcelamento();

  /**
   * Makes the second answer compulsory. The second list also appears without this flag if the plan
   * has means for the other installments, but may then stay unanswered.
   */
  protected readonly multiple = !!this.plan?.opcaoPagamento.multiplosMeiosPagamento;
  /**
   * An empty list makes `select-meio-pagamento` show its `none` text in place of the radios.
   */
  protected readonly firstMeans = this.plan?.opcaoPagamento.meiosPagamentoPrimeiraParcela ?? [];
  protected readonly otherMeans = this.plan?.opcaoPagamento.meiosPagamentoDemaisParcelas ?? [];
  /**
   * Starts with what `onlyOne` takes from the list; null leaves the choice to the person.
   */
  protected readonly first = new FormControl(onlyOne(this.firstMeans) ?? null);
  protected readonly others = new FormControl(onlyOne(this.otherMeans) ?? null);

  protected validaGotoPagamentos(): void {
    const { plan, option, first, others } = this;
    // With `multiple` set, a first answer alone leads to the message; without it, the first is
    // enough and `others.value` goes along even if null.
    if (plan && option && first.value && (others.value || !this.multiple)) {
      this.steps.afterMeans(plan, option, first.value, others.value);
    } else {
      this.steps.askFor('Selecione a forma de pagamento');
    }
  }
}
