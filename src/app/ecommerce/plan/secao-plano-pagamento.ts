/*
 * Draws a titled radio group with one radio per plan and an "ou" between them. The component
 * stores no selection: the parent names the checked plan by its id and hears of a change through
 * the output.
 */
import { Component, input, output } from '@angular/core';
import { AssetIcon } from '../../shared/components/asset-icon';
import { nextFieldId } from '../../shared/components/form-field/field-error';
import { LabelPlanoPagamento } from './label-plano-pagamento';
import { PaymentPlan } from './plan-records';

/** The plans of one kind, to choose from. Looks like a `radio-group`, whose options can hold no markup. */
@Component({
  selector: 'secao-plano-pagamento',
  imports: [AssetIcon, LabelPlanoPagamento],
  template: `
    <h2>
      <asset-icon [name]="icon()" />
      {{ title() }}
    </h2>
    <div role="radiogroup" [attr.aria-label]="title()">
      @for (plan of planosPagamento(); track $index) {
        @if (!$first) {
          <p class="muted centered">ou</p>
        }
        <label>
          <input
            type="radio"
            [name]="group"
            [value]="plan.opcaoPagamento.id"
            [checked]="plan.opcaoPagamento.id === planoSelecionado()"
            (change)="eventSelected.emit(plan)"
          />
          <label-plano-pagamento class="grow" [planoPagamento]="plan" />
        </label>
      }
    </div>
  `,
  styleUrl: '../../shared/components/radio-group.css',
  styles: `
    h2 {
      display: flex;
      align-items: center;
      gap: 10px;
      margin-bottom: 12px;
    }
  `,
})
export class SecaoPlanoPagamento {
  readonly icon = input.required<string>();
  readonly title = input.required<string>();
  /**
   * Compared by `===` with the plan's id, so the string '3' would not check the radio of the
   * number 3.
   */
  readonly planoSelecionado = input<number | string>();
  readonly planosPagamento = input.required<readonly PaymentPlan[]>();
  /**
   * Carries the whole plan, since the radio's own value would come back from the DOM as a string.
   */
  readonly eventSelected = output<PaymentPlan>();

  /**
   * Taken once per instance: the radios of a section need one shared name for the browser to let
   * just one of them be checked.
   */
  protected readonly group = nextFieldId();
}
