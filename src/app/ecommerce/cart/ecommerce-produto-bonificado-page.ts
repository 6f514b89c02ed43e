/*
 * Shows the products granted by a coupon in a sheet whose Ok button closes it without an answer.
 * The rows are drawn by the list component, which gets the input unchanged.
 */
import { Component, input } from '@angular/core';
import { BonusProduct } from '../purchase/occurrence-records';
import { CartSheet } from './cart-sheet';
import { EcommerceProdutosBonificadosList } from './ecommerce-produtos-bonificados-list';

/** What has come into the cart with a coupon. */
@Component({
  selector: 'ecommerce-produto-bonificado',
  imports: [CartSheet, EcommerceProdutosBonificadosList],
  template: `
    <cart-sheet #sheet heading="Este cupom da direito à:">
      <ecommerce-produtos-bonificados-list [produtosBonificados]="produtosBonificados()" />
      <button type="button" class="button" (click)="sheet.close()">Ok</button>
    </cart-sheet>
  `,
})
export class EcommerceProdutoBonificadoPage {
  /**
   * Not required: left out, it passes undefined on, which the list accepts.
   */
  readonly produtosBonificados = input<readonly BonusProduct[]>();
}
