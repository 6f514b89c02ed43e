/*
 * Shows the card form, the Pix code and the two money pipes with fixed amounts. The first line
 * gives one sum in both units, 1234567 centavos and 12345.67 reais, so its two sides should read
 * alike. The offer of 24691.35 does not divide evenly by 12 (2057.6125), which brings rounding
 * into play.
 */
import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { CentavosPipe, ReaisPipe } from '../app/core/money/money-pipes';
import { cardPaymentForm } from '../app/shared/components/card/card-forms';
import { CardPayment } from '../app/shared/components/card/card-payment';
import { PixCode } from '../app/shared/components/pix-code';

/** The pieces that take money, for the page of specimens. */
@Component({
  selector: 'payment-specimens',
  imports: [CardPayment, CentavosPipe, PixCode, ReactiveFormsModule, ReaisPipe],
  template: `
    <p class="amount">{{ 1234567 | centavos }} = {{ '12345.67' | reais }}</p>
    <form [formGroup]="form" novalidate>
      <card-payment [form]="form" [offer]="{ total: 24691.35, minimum: 1000, installments: 12 }" />
      <button class="button" type="submit">Pagar</button>
    </form>
    <pix-code [code]="pix"><p>Agora é só efetuar o pagamento via PIX dentro de 15 minutos.</p></pix-code>
  `,
  host: { class: 'stack' },
})
export class PaymentSpecimens {
  protected readonly form = cardPaymentForm();
  /**
   * The 36 repeated zeros make a long run without a space.
   */
  protected readonly pix = `00020126580014BR.GOV.BCB.PIX0136${'0'.repeat(36)}5204000053039865802BR5906TAVRIN6009SAO PAULO`;
}
