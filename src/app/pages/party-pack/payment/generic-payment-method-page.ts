/*
 * Lets the buyer pick a payment method and routes the purchase by the number of instalments it
 * allows. The choice is stored as a mark on the methods inside the purchase data, which is how
 * later pages and the order find it. A method with exactly one instalment goes straight to its
 * finishing page; the others pass through the page of instalments first.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { singleRun } from '../../../core/feedback/single-run';
import { Reais } from '../../../core/money/money';
import { PageStack } from '../../../core/navigation/page-stack';
import { PartyItem } from '../../../core/party-pack/party-pack-records';
import { GenericPaymentData, GenericPaymentMethod } from '../../../core/party-pack/party-purchase';
import { PAYMENT_MEANS } from '../../../core/payment/payment-means';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioOption } from '../../../shared/components/radio-group';
import { PartyPaymentType } from '../payment-types';
import { PurchaseNavigation } from '../purchase-navigation';
import { PaymentChoice } from './payment-choice';
import { Bill, methodDescription, totalIn } from './payment-rules';
import { pageBill } from './payment-step';

/**
 * Keyed by the method's id; an id that is not listed yields undefined, and the option simply has
 * no icon.
 */
const ICONS: Readonly<Record<number, string>> = {
  [PartyPaymentType.CARD]: PAYMENT_MEANS.card.icon,
  [PartyPaymentType.SLIP]: PAYMENT_MEANS.slip.icon,
  [PartyPaymentType.PIX]: PAYMENT_MEANS.pix.icon,
};

/** The first page of a payment: card, bank slip or PIX. */
@Component({
  selector: 'generic-payment-method',
  imports: [IonContent, PageHeader, PaymentChoice],
  template: `
    <page-header title="TEXT.genericPayment.paymentMethod.title" [help]="true" (helped)="openInformationPage()" />
    <ion-content>
      @if (bill(); as bill) {
        <payment-choice
          heading="Selecione a forma de pagamento:"
          emptyText="Nenhuma forma de pagamento está disponível."
          [control]="method"
          [options]="options()"
          [total]="total(bill)"
          (continued)="continue(bill)"
        />
      }
    </ion-content>
  `,
})
export class GenericPaymentMethodPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly navigation = inject(PurchaseNavigation);
  private readonly stack = inject(PageStack);

  readonly data = input<GenericPaymentData>();
  readonly parties = input<PartyItem[]>();

  protected readonly bill = pageBill(this.data, this.parties);
  protected readonly method = new FormControl<GenericPaymentMethod | null>(null);
  /**
   * The control's value as a signal, so that the total follows the choice. It is undefined before
   * the first choice.
   */
  private readonly chosen = toSignal(this.method.valueChanges);
  protected readonly options = computed<RadioOption<GenericPaymentMethod>[]>(() => {
    const bill = this.bill();
    // The assertion on bill holds because the list has entries only when there is a bill.
    return (bill?.data.methods ?? []).map((method) => ({
      value: method,
      label: method.title,
      detail: methodDescription(method, bill!),
      icon: ICONS[method.id],
    }));
  });

  ngOnInit(): void {
    if (!this.bill()) this.navigation.leaveWithoutPurchase();
  }

  /**
   * A method limited to one payment shows the discounted price where a discount applies; one that
   * allows several shows totalValue. For a free pass with parties at 100 and 50, an extra at 30,
   * 10 percent and a coupon of 20, that is 180 - 15 - 20 = 145 against a totalValue of 160.
   */
  protected total(bill: Bill): Reais {
    const method = this.chosen();
    return method ? totalIn(method.installments, bill) : bill.data.totalValue;
  }

  protected readonly continue = singleRun(async ({ data, parties }: Bill) => {
    const method = this.method.value;
    if (!method) return this.navigation.warn('Selecione uma forma de pagamento!');
    // Exactly one mark must remain, since chosenMethod takes the first it finds. Comparing by
    // identity works because the options hold the very objects of this list.
    for (const each of data.methods) each.selected = each === method;
    // A count of 0 comes this way too, and the next page then shows its empty text. That page
    // takes the parties under another input name.
    if (method.installments !== 1) {
      await this.stack.push('GenericInstallmentsPaymentPage', { data, ingressosSelecionados: parties });
      return;
    }
    // Replaces a count left by an earlier choice: after going back from six instalments, the
    // request would otherwise still say 6.
    data.installment = 1;
    // Another method may have left the value of one of its instalments.
    delete data.installmentValue;
    await this.stack.push(method.finishPage, { data, parties });
  });

  protected openInformationPage(): void {
    this.modals.openModalInformation();
  }
}
