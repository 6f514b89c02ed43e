/*
 * Offers the instalments of the method marked as selected in the purchase data, and records the
 * one that is picked. The rows are computed from the bill, and the picked row supplies both the
 * total on display and the values written to the shared data object. The method's own finishing
 * page then reads them from there, so a method has to be selected before this page opens.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { singleRun } from '../../../core/feedback/single-run';
import { formatReais } from '../../../core/money/money';
import { PageStack } from '../../../core/navigation/page-stack';
import { PartyItem } from '../../../core/party-pack/party-pack-records';
import { GenericPaymentData } from '../../../core/party-pack/party-purchase';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioOption } from '../../../shared/components/radio-group';
import { PurchaseNavigation } from '../purchase-navigation';
import { PaymentChoice } from './payment-choice';
import { Bill, InstallmentRow, chosenMethod, installmentRows } from './payment-rules';
import { pageBill } from './payment-step';

/** In how many instalments, for a method that allows several. */
@Component({
  selector: 'generic-installments-payment',
  imports: [IonContent, PageHeader, PaymentChoice],
  template: `
    <page-header title="TEXT.genericPayment.installments.title" />
    <ion-content>
      @if (bill(); as bill) {
        <payment-choice
          heading="TEXT.genericPayment.installments.howMuchInstallments"
          emptyText="Não há parcelamento para esta forma de pagamento."
          [control]="row"
          [options]="options()"
          [total]="chosen()?.total ?? bill.data.totalValue"
          (continued)="continue(bill)"
        />
      }
    </ion-content>
  `,
})
export class GenericInstallmentsPaymentPage implements OnInit {
  private readonly navigation = inject(PurchaseNavigation);
  private readonly stack = inject(PageStack);

  readonly data = input<GenericPaymentData>();
  readonly ingressosSelecionados = input<PartyItem[]>();

  protected readonly bill = pageBill(this.data, this.ingressosSelecionados);
  protected readonly row = new FormControl<InstallmentRow | null>(null);
  /**
   * Undefined until the first choice, and the template then shows totalValue. Afterwards it shows
   * the row's own total, which may differ: 100 in three instalments of 33.33 shows 99.99.
   */
  protected readonly chosen = toSignal(this.row.valueChanges);
  /**
   * The option's value is the whole row, so the control holds index, value and total together.
   * Without a bill or a selected method the list is empty and the empty text appears.
   */
  protected readonly options = computed<RadioOption<InstallmentRow>[]>(() => {
    const bill = this.bill();
    const rows = bill ? installmentRows(bill) : [];
    return rows.map((row) => ({ value: row, label: `${row.index}x de ${formatReais(row.value)}` }));
  });

  ngOnInit(): void {
    if (!this.bill()) this.navigation.leaveWithoutPurchase();
  }

  protected readonly continue = singleRun(async ({ data, parties }: Bill) => {
    const [row, method] = [this.row.value, chosenMethod(data)];
    // A missing method ends in the same warning as a missing row, since there would be no
    // finishing page to go to.
    if (!row || !method) return this.navigation.warn('Selecione a quantidade de parcelas!');
    // Both fields are overwritten on the object that the pages share, so coming back and picking
    // another row leaves nothing of the earlier one. The value keeps its form, text or number,
    // because the order request passes it on unchanged.
    data.installment = row.index;
    data.installmentValue = row.value;
    await this.stack.push(method.finishPage, { data, parties });
  });
}
