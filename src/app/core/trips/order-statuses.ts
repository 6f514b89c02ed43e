import { Injectable, inject } from '@angular/core';
import { OrderStatus } from '../ids';
import { SessionStore } from '../session/session-store';
import { escapeMarkup } from '../text/markup';
import { Texts } from '../text/texts';

type StatusPayment = (typeof OrderStatus.StatusPayments)[number];

/** The status of a trip's order in people's words. */
@Injectable({ providedIn: 'root' })
export class OrderStatuses {
  private readonly session = inject(SessionStore);
  private readonly texts = inject(Texts);

  validateStatusPayment(statusId: number): StatusPayment | undefined {
    return OrderStatus.StatusPayments.find((row) => row.statusId === statusId);
  }

  /** An order's status as the homes show it: they name a cancelled one plainly. */
  orderStatus(statusId: number): { text: string } | undefined {
    return statusId === OrderStatus.CANCELED ? { text: 'Pedido cancelado' } : this.validateStatusPayment(statusId);
  }

  /**
   * An order's status for the screens that show it as markup: the text, its row, and whether a button goes with it.
   * "Comprar viagem" names the passenger.
   */
  validateStusPayment(statusId: number | string): [text?: string, row?: StatusPayment, button?: boolean] {
    const row = this.validateStatusPayment(Number(statusId));
    if (!row) return [];
    const text = this.texts.of(row.text);
    if (row.statusId !== OrderStatus.APP) return [text, row, row.button];
    const passenger = this.session.getCustom('passenger');
    if (!passenger?.nome) return [text];
    const article = { 1: 'TEXT.article.txt1', 2: 'TEXT.article.txt2' }[passenger.sexo ?? 0] ?? 'TEXT.article.txt3';
    return [`${text} ${this.texts.of(article)} <span class="namePax">${escapeMarkup(passenger.nome)}</span>`];
  }
}
