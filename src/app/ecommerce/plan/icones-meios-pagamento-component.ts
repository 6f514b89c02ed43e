/*
 * Draws the icon of one means of payment, with its name as the label for screen readers. The code
 * that comes in is looked up in MEANS.
 */
import { Component, computed, input } from '@angular/core';
import { MeioPagamentoEnum } from '../../core/ids';
import { AssetIcon } from '../../shared/components/asset-icon';
import { MEANS } from './plan-rules';

@Component({
  selector: 'icones-meios-pagamento-component',
  imports: [AssetIcon],
  template: `
    @if (means(); as means) {
      <span role="img" [attr.aria-label]="means.name"><asset-icon [name]="means.icon" /></span>
    }
  `,
  styles: `
    span {
      display: flex;
      color: var(--ocean);
    }
  `,
})
export class IconesMeiosPagamentoComponent {
  readonly meioPagamento = input.required<MeioPagamentoEnum>();

  /**
   * A code without an entry in MEANS gives undefined, and the template then draws nothing.
   */
  protected readonly means = computed(() => MEANS[this.meioPagamento()]);
}
