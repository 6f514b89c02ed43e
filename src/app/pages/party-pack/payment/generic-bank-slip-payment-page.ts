/*
 * Lets the passenger confirm an order by slip or PIX and sends it. The bill is derived from the
 * data and parties inputs, and without one the page is left at once. The chosen method decides the
 * sentence, the button's text and, with the server's answer, the page that follows. OrderPlacing
 * carries the request, and its busy state locks the button while the order is on its way.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { formatReais } from '../../../core/money/money';
import { PartyItem } from '../../../core/party-pack/party-pack-records';
import { GenericPaymentData } from '../../../core/party-pack/party-purchase';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PriceTag } from '../../../shared/components/price-tag';
import { PartyPaymentType } from '../payment-types';
import { PurchaseNavigation } from '../purchase-navigation';
import { BillLines } from './bill-lines';
import { Bill, chosenMethod, installmentRow } from './payment-rules';
import { OrderPlacing, pageBill } from './payment-step';

/** Finishes a payment by bank slip or PIX. */
@Component({
  selector: 'generic-bank-slip-payment',
  imports: [AssetIcon, BillLines, IonContent, PageHeader, PriceTag, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      @if (bill(); as bill) {
        <div class="page">
          <div class="spring stack centered">
            <span class="mark"><asset-icon name="ticket" /></span>
            <p>{{ sentence() | translate }}</p>
            <h1><price-tag [amount]="amount(bill)" /></h1>
          </div>
          <footer class="page-footer">
            <bill-lines [bill]="bill" />
            <button type="button" class="button" [disabled]="order.busy()" (click)="generate(bill)">
              {{ order.busy() ? 'Enviando pedido' : textoBotao() }}
            </button>
          </footer>
        </div>
      }
    </ion-content>
  `,
  styles: `
    .spring {
      justify-content: center;
    }
  `,
})
export class GenericBankSlipPaymentPage implements OnInit {
  private readonly navigation = inject(PurchaseNavigation);

  readonly data = input<GenericPaymentData>();
  readonly parties = input<PartyItem[]>();

  protected readonly order = new OrderPlacing();
  /**
   * Field initialisers run from top to bottom, so the two inputs must stay declared above this
   * line.
   */
  protected readonly bill = pageBill(this.data, this.parties);
  /**
   * Undefined without data or a chosen method, a case the texts below have to bear.
   */
  private readonly methodId = computed(() => {
    const data = this.data();
    return data && chosenMethod(data)?.id;
  });
  /**
   * Whatever is not a slip gets the PIX text.
   */
  protected readonly textoBotao = computed(() =>
    this.methodId() === PartyPaymentType.SLIP ? 'Gerar Boleto' : 'Gerar código PIX',
  );
  protected readonly sentence = computed(() => {
    if (this.methodId() === PartyPaymentType.PIX) return 'TEXT.generateTicket.contentPix';
    if (this.methodId() !== PartyPaymentType.SLIP) return '';
    // Instalments change the sentence for slips only; PIX has returned above. A missing number
    // counts as 1 and so gives the plain sentence.
    const several = (this.data()?.installment ?? 1) > 1;
    return several ? 'TEXT.generateTicket.contentInstallments' : 'TEXT.generateTicket.content';
  });

  ngOnInit(): void {
    // Not possible in the constructor, where the inputs are still unset and every bill would seem
    // to be absent.
    if (!this.bill()) this.navigation.leaveWithoutPurchase();
  }

  /**
   * Puts the count before the value of one instalment: row 3 gives "3x " and the value, row 1 the
   * value alone.
   */
  protected amount(bill: Bill): string {
    const { index, value } = installmentRow(bill.data.installment ?? 1, bill);
    return (index > 1 ? `${index}x ` : '') + formatReais(value);
  }

  protected generate({ data }: Bill): void {
    // The callback picks the ending from the server's answer, since only that tells whether there
    // is a PIX code.
    void this.order.place(data, (params) => {
      // As with a trip: without its PIX code there is nothing to pay, only to say that the order was sent.
      const withoutCode = this.methodId() === PartyPaymentType.PIX && !params.pedidoPIX?.pixCopiaECola;
      // In the second ending the outer params are those of the page to open, and the inner one is
      // that page's input of the same name, holding the whole answer.
      return withoutCode
        ? { page: 'PaymentSentPage', params: { cupom: true } }
        : { page: 'GenericBankSlipPaymentSuccess', params: { params } };
    });
  }
}
