/*
 * Asks in a sheet whether the coupon should go, and lists the bonus products from the impact
 * passed in, if there are some. Sim closes with true and Não with false, while the cross gives no
 * answer, so a caller that tests for truth takes the cross as a no. The removal itself is the
 * caller's work.
 */
import { Component, input } from '@angular/core';
import { CouponRemovalImpact } from '../purchase/occurrence-records';
import { BONUS_LEAVES } from '../purchase/occurrences';
import { CartSheet } from './cart-sheet';
import { EcommerceProdutosBonificadosList } from './ecommerce-produtos-bonificados-list';

/** Asks before a coupon goes, and says what goes with it. */
@Component({
  selector: 'confirmacao-remover-cupom',
  imports: [CartSheet, EcommerceProdutosBonificadosList],
  template: `
    <cart-sheet #sheet heading="Deseja realmente remover o cupom?">
      @let bonus = confirmacaoRemocaoCupom().produtosBonificados;
      @if (bonus?.length) {
        <p>{{ bonusLeaves }}</p>
        <ecommerce-produtos-bonificados-list [produtosBonificados]="bonus" />
      }
      <button type="button" class="button" (click)="sheet.close(true)">Sim</button>
      <button type="button" class="button outlined" (click)="sheet.close(false)">Não</button>
    </cart-sheet>
  `,
})
export class ConfirmacaoRemoverCupom {
  readonly confirmacaoRemocaoCupom = input.required<CouponRemovalImpact>();

  protected readonly bonusLeaves = BONUS_LEAVES;
}
