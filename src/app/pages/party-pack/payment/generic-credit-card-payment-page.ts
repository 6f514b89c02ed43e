/*
 * Collects the card's data for a purchase and places the order with it. The bill is derived from
 * the inputs, and the form from the values typed before a scan, if there were any. Submitting
 * checks the fields and hands them to OrderPlacing, which also drives the busy state of the
 * button. Scanning closes the page and pushes a new instance, so whatever must survive travels as
 * page parameters.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ScanCardPlugin } from '../../../core/device/scan-card-plugin';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { PartyItem } from '../../../core/party-pack/party-pack-records';
import { GenericPaymentData } from '../../../core/party-pack/party-purchase';
import { CVV_MINIMUM_LENGTH } from '../../../core/payment/card-rules';
import { CardModel } from '../../../core/payment/payment-records';
import { Texts, TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { cardForm, cardOf } from '../../../shared/components/card/card-forms';
import { CreditCardFormComponent } from '../../../shared/components/card/credit-card-form';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PurchaseNavigation } from '../purchase-navigation';
import { BillLines } from './bill-lines';
import { Bill } from './payment-rules';
import { OrderPlacing, pageBill } from './payment-step';

/**
 * The order's answer plays no part in this ending: a card payment leads to the same page and
 * message whatever the answer holds.
 */
const SENT = {
  page: 'PaymentSentPage',
  params: { customMessage: 'TEXT.genericPayment.creditCardInfos.customMessageSuccess' },
};

/** Finishes a payment by card. What is typed stays in memory, and leaves it only inside the sealed order. */
@Component({
  selector: 'generic-credit-card-payment',
  imports: [BillLines, CreditCardFormComponent, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
  template: `
    <page-header title="TEXT.genericPayment.paymentMethod.title" [help]="true" (helped)="openInformationPage()" />
    <ion-content>
      @if (bill(); as bill) {
        <div class="page">
          <h1>Pagamento com cartão</h1>
          <form novalidate [formGroup]="form()" (ngSubmit)="onSubmit(bill)">
            <bill-lines class="card" [bill]="bill" />
            <credit-card [form]="form()">
              @if (scanner.canScan) {
                <button type="button" class="link" (click)="openScanCard(bill)">
                  {{ 'TEXT.paymentMethodOptions.digitCard' | translate }}
                </button>
              }
            </credit-card>
            <footer class="page-footer">
              <button type="submit" class="button" [disabled]="order.busy()">
                {{ order.busy() ? 'Enviando pedido' : ('TEXT.continue' | translate) }}
              </button>
            </footer>
          </form>
        </div>
      }
    </ion-content>
  `,
})
export class GenericCreditCardPaymentPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly navigation = inject(PurchaseNavigation);
  protected readonly scanner = inject(ScanCardPlugin);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);

  readonly data = input<GenericPaymentData>();
  readonly parties = input<PartyItem[]>();
  /** What was typed before a scan. */
  readonly params = input<CardModel>();

  protected readonly order = new OrderPlacing();
  protected readonly bill = pageBill(this.data, this.parties);
  /**
   * Computed from params alone, so repeated reads give the same form and keep what is typed. A new
   * params value would replace the form and its contents.
   */
  protected readonly form = computed(() => cardForm(this.params()));

  ngOnInit(): void {
    // Inputs are not yet set while the class is constructed, so the test for a missing purchase
    // has to wait for this hook.
    if (!this.bill()) this.navigation.leaveWithoutPurchase();
  }

  protected onSubmit({ data }: Bill): void {
    const { controls } = this.form();
    const { number, name, expiry, cvv } = this.form().getRawValue();
    // The security code is tested by hand, apart from the other controls: an empty one ends here
    // without a message, like an invalid field, while one that is too short goes on to the dialog
    // below.
    if (!cvv || controls.number.invalid || controls.name.invalid || controls.expiry.invalid) return;
    if (cvv.length < CVV_MINIMUM_LENGTH) {
      const message = this.texts.of('TEXT.creditCard.validators.txt2');
      this.modals.presentOnce('GenericRequestErrorPage', { message });
      return;
    }
    // The order calls the expiry date expired, so the form's values are renamed here and not
    // passed on as they are.
    void this.order.place(data, () => SENT, { number, cvv, expired: expiry, name });
  }

  /** The page makes way for the camera, and comes back with all that was typed, whatever became of the scan. */
  protected readonly openScanCard = singleRun(async ({ data, parties }: Bill) => {
    // Read before the page is left, because the values must outlive this instance and its form.
    const typed = cardOf(this.form());
    // If the stack does not go back, the page stays with its form untouched and the camera is not
    // opened.
    if (!(await this.stack.back())) return;
    // A rejected scan resolves to the typed values, so the push below happens either way. A
    // successful one replaces the number alone: 4111111111111111 becomes 4111 1111 1111 1111,
    // while name, expiry and security code stay.
    const params = await this.scanner.openCardIo().then(
      ({ cardNumber }) => ({ ...typed, number: Utils.sliceCreditCard(cardNumber) }),
      () => typed,
    );
    await this.stack.push('GenericCreditCardPaymentPage', { data, parties, params });
  });

  protected openInformationPage(): void {
    this.modals.openModalInformation();
  }
}
