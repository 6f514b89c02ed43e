/*
 * Draws a notice box for each bonus product, with its quantity, its name and the time until which
 * it is valid.
 */
import { Component, input } from '@angular/core';
import { LocalTimePipe } from '../../core/text/local-dates';
import { nameText } from '../../core/text/pipes';
import { NoticeBox } from '../../shared/components/notice-box';
import { BonusProduct } from '../purchase/occurrence-records';

/** What a coupon grants, and for how long. */
@Component({
  selector: 'ecommerce-produtos-bonificados-list',
  imports: [LocalTimePipe, NoticeBox],
  host: { class: 'stack' },
  template: `
    @for (product of produtosBonificados(); track $index) {
      <notice-box icon="giftBox">
        <b>{{ product.quantidade }} x {{ nameText(product.nomeComercial) }}</b>
        <p>Válido até {{ product.dataFimVigencia | localTime: 'DD/MM/YYYY HH:mm' }}</p>
      </notice-box>
    }
  `,
})
export class EcommerceProdutosBonificadosList {
  /**
   * Null and undefined draw no boxes, just as an empty list does, so callers can pass an optional
   * field straight in.
   */
  readonly produtosBonificados = input<readonly BonusProduct[] | null>();

  /**
   * Held as a field because a template reaches only members of its class.
   */
  protected readonly nameText = nameText;
}
