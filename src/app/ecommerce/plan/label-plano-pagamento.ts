/*
 * Shows one payment plan: its title if it has one, its description, and a row of icons for the
 * means it takes. Texts go through server-markup because they hold markup.
 */
import { Component, computed, input } from '@angular/core';
import { ServerMarkup } from '../../shared/components/server-markup';
import { IconesMeiosPagamentoComponent } from './icones-meios-pagamento-component';
import { PaymentPlan } from './plan-records';
import { meansShown } from './plan-rules';

/** A plan in the server's words, and the means that it takes. */
@Component({
  selector: 'label-plano-pagamento',
  imports: [IconesMeiosPagamentoComponent, ServerMarkup],
  template: `
    @if (planoPagamento().opcaoPagamento.titulo; as titulo) {
      <server-markup class="title" [html]="titulo" />
    }
    <server-markup [html]="planoPagamento().descricao" />
    <span class="means">
      @for (code of means(); track code) {
        <icones-meios-pagamento-component [meioPagamento]="code" />
      }
    </span>
  `,
  styles: `
    .title {
      font-size: var(--type-17);
      font-weight: 600;
    }
    .means {
      display: flex;
      gap: 10px;
      margin-top: 6px;
    }
  `,
})
export class LabelPlanoPagamento {
  readonly planoPagamento = input.required<PaymentPlan>();

  /**
   * First and later installments count together: 'D' and 'C' first with 'B' later give 'B', 'C'.
   * No code comes twice, so the template can track by it.
   */
  protected readonly means = computed(() => meansShown(this.planoPagamento()));
}
