/*
 * Shows a sheet titled with the item's name and offers to view the item, if it permits that, or to
 * remove it. A button only closes the sheet with its code; acting on the code is left to whoever
 * opened it.
 */
import { Component, computed, input } from '@angular/core';
import { nameText } from '../../core/text/pipes';
import { CartItem } from './cart-records';
import { CartSheet } from './cart-sheet';

/**
 * Constant and type share a name, so one import serves both; the type comes out as 'T' | 'E'.
 */
export const ModalAcoesEnum = { TEMPLATE: 'T', EXCLUIR: 'E' } as const;
export type ModalAcoesEnum = (typeof ModalAcoesEnum)[keyof typeof ModalAcoesEnum];

/** What can be done with an item of the cart. */
@Component({
  selector: 'acoes-produto',
  imports: [CartSheet],
  template: `
    <cart-sheet #sheet [heading]="name()">
      @if (item().permiteVisualizar === 'S') {
        <button type="button" class="button" (click)="sheet.close(actions.TEMPLATE)">Visualizar</button>
      }
      <button type="button" class="button outlined" (click)="sheet.close(actions.EXCLUIR)">Remover do carrinho</button>
    </cart-sheet>
  `,
})
export class AcoesProduto {
  readonly item = input.required<CartItem>();

  protected readonly actions = ModalAcoesEnum;
  protected readonly name = computed(() => nameText(this.item().nomeComercial));
}
