/*
 * Turns the trip's price record into a price box: the struck-out price before a discount, the cash
 * price, the installments and how long the offer holds. offerPrices does the sums and the template
 * only picks what to show, though the validity is read from the record itself. Without prices the
 * whole block stays empty, the notes below the box included.
 */
import { Component, computed, input } from '@angular/core';
import { CentavosPipe } from '../../../core/money/money-pipes';
import { ProposalCheckout } from '../../../core/payment/payment-records';
import { TranslatePipe } from '../../../core/text/texts';
import { PriceTag } from '../../../shared/components/price-tag';
import { offerPrices } from './offer-rules';

/** What the trip costs, at once and in installments. Nothing as long as there are no prices. */
@Component({
  selector: 'offer-price',
  imports: [CentavosPipe, PriceTag, TranslatePipe],
  template: `
    @if (prices(); as prices) {
      <div class="price">
        @if (prices.before) {
          <p>
            De
            <s>{{ prices.before | centavos }}</s>
            por
          </p>
        }
        <p>
          <price-tag class="cash" [amount]="prices.cash | centavos" />
          {{ prices.saysCash ? ' à vista' : '' }}
        </p>
        @if (prices.installments; as plan) {
          <p class="plan">
            ou em até {{ plan.count }}{{ prices.before ? 'x' : 'x*' }} de
            <strong>{{ plan.each | centavos }}</strong>
          </p>
        }
        @if (byAir()) {
          <p>(+ taxa de embarque)</p>
        }
      </div>
      @if (prices.before) {
        @if (plots()?.validadePromocao) {
          <p>{{ 'TEXT.proposal.discount' | translate: plots() }}</p>
        }
        <h3>{{ 'TEXT.proposal.txt7' | translate }}</h3>
      } @else if (plots()?.validade; as validade) {
        <p>{{ 'TEXT.proposal.txt4' | translate }} {{ validade }}.</p>
      }
      <p class="muted small">
        *Atenção: em caso de parcelamento do valor em boleto, o número máximo de parcelas fica sujeito à análise de
        crédito (eventuais alterações cadastrais não alteram a análise já realizada).
      </p>
      @if (!prices.before) {
        <p>{{ 'TEXT.proposal.txt7' | translate }}</p>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 10px;
      text-align: center;
    }
    .price {
      padding: 24px var(--space);
      border-radius: 22px;
      background: var(--ocean-deep);
      color: var(--white);
      font-size: var(--type-17);
    }
    .cash {
      color: var(--sun);
    }
    .plan {
      margin-top: 14px;
      padding-top: 14px;
      border-top: 1px dashed rgb(255 255 255 / 35%);
    }
    .plan strong {
      font-size: var(--type-22);
    }
  `,
})
export class OfferPrice {
  /**
   * Required and yet possibly undefined: whoever uses the component has to bind it, even before
   * there are prices.
   */
  readonly plots = input.required<ProposalCheckout | undefined>();
  /** The boarding fee comes on top. */
  readonly byAir = input(false);

  /**
   * Undefined without `aVista`, which hides everything. With an `aVista` of 2090, a fee of 90 and
   * a discount of 300, the cash price is 2090 - 90 = 2000 and the struck-out one 2000 + 300 =
   * 2300. Since a fee was taken off, `saysCash` is true in spite of the discount.
   */
  protected readonly prices = computed(() => offerPrices(this.plots()));
}
