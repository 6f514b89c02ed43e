import { Component } from '@angular/core';
import { CartSheet } from './cart-sheet';

/** The question before a purchase is given up, as a sheet. The summary asks it in an alert. */
@Component({
  selector: 'confirm-abandornar-compra',
  imports: [CartSheet],
  template: `
    <cart-sheet #sheet heading="Deseja realmente abandonar a compra?">
      <button type="button" class="button" (click)="sheet.close(true)">Sim</button>
      <button type="button" class="button outlined" (click)="sheet.close(false)">Não</button>
    </cart-sheet>
  `,
})
export class ConfirmAbandornarCompra {}
