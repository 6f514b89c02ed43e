/*
 * Lists the installment options of the plan chosen earlier and passes the one selected on to the
 * step service, which decides where to go next. The plan is read from the cart session when the
 * page is built, and the selection lives in a form control until the button is pressed.
 */
import { Component, inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { RadioGroup } from '../../shared/components/radio-group';
import { NaoEncontradoComponent } from '../components/nao-encontrado-component';
import { SalesHelp } from '../components/sales-help';
import { SessionCarrinho } from '../purchase/session-carrinho';
import { InstallmentOption } from './plan-records';
import { PulaTelaEcommerceService } from './pula-tela-ecommerce-service';

/** In how many installments the chosen plan is paid. */
@Component({
  selector: 'page-opcoes-parcelamento',
  imports: [IonContent, NaoEncontradoComponent, PageHeader, RadioGroup, SalesHelp],
  template: `
    <page-header salesHelp title="Opções parcelamento" [help]="true" />
    <ion-content>
      <div class="page">
        <h1>Selecione a opção de parcelamento:</h1>
        @if (options) {
          <radio-group label="Opção de parcelamento" [labelHidden]="true" [control]="chosen" [options]="options" />
        } @else if (plan) {
          <nao-encontrado-component mensagem="Nenhuma opção de parcelamento encontrada" />
        }
        <div class="page-footer">
          <button type="button" class="button" (click)="validaGotoMeiosPagamento()">Continuar</button>
        </div>
      </div>
    </ion-content>
  `,
})
export class OpcoesParcelamentoPage {
  protected readonly plan = inject(SessionCarrinho).getPlanoPagamentoSelecionado();
  private readonly steps = inject(PulaTelaEcommerceService);

  /**
   * Reads this.plan and must stay below it. Each radio value is the whole option object, so the
   * control already holds what afterOption needs. A plan without a list gives undefined, which
   * leads to the not-found message; without a plan neither is shown.
   */
  protected readonly options = this.plan?.opcoesParcelamento?.map((value) => ({ value, label: value.descricao }));
  protected readonly chosen = new FormControl<InstallmentOption | null>(null);

  /**
   * The button is never disabled: without a plan or a selection it asks for one and the page
   * stays.
   */
  protected validaGotoMeiosPagamento(): void {
    if (this.plan && this.chosen.value) this.steps.afterOption(this.plan, this.chosen.value);
    else this.steps.askFor('Selecione uma opção de parcelamento');
  }
}
