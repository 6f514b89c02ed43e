/*
 * Shows the contract for the chosen parties and, once its terms are ticked, sends the acceptance
 * and moves on. The purchase arrives ready-made through the inputs; without it the page leaves at
 * once, and with it the contract is fetched into a signal that the template waits for. The button
 * then takes one of two paths, to the choice of a payment method or straight to the order. On both
 * paths the acceptance goes out first.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PartyItem } from '../../../core/party-pack/party-pack-records';
import { GenericPaymentData } from '../../../core/party-pack/party-purchase';
import { OrderEnding } from '../../../core/payment/order-ending';
import { SessionStore } from '../../../core/session/session-store';
import { Texts, TranslatePipe } from '../../../core/text/texts';
import { CheckboxComponent } from '../../../shared/components/checkbox';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { acceptingName } from '../accepting-name';
import { PurchaseNavigation } from '../purchase-navigation';
import { PartyOrder } from './party-order';
import { PartyContract, PartyPackContractRoute } from './party-pack-contract-route';
import { nothingToPay } from './summary-rules';

/** The contract of the parties. It leads to the payment, or places the order itself when there is nothing to pay. */
@Component({
  selector: 'page-party-pack-contract',
  imports: [CheckboxComponent, IonContent, NotLoaded, PageHeader, ServerMarkup, TranslatePipe],
  template: `
    <page-header title="TEXT.partyPack.contract.title" />
    <ion-content>
      @if (data(); as data) {
        <div class="page">
          @if (contract(); as contract) {
            <server-markup class="card" [html]="contract.contrato" />
            <checkbox [(checked)]="termAccept">{{ text }}</checkbox>
            <footer class="page-footer">
              <button type="button" class="button" (click)="continue(contract, data)">
                {{ 'TEXT.partyPack.contract.continue' | translate }}
              </button>
            </footer>
          } @else {
            <not-loaded [requests]="requests" />
          }
        </div>
      }
    </ion-content>
  `,
})
export class PartyPackContractPage implements OnInit {
  protected readonly requests = pageRequests();
  private readonly ending = inject(OrderEnding);
  private readonly modals = inject(ModalInjectable);
  private readonly navigation = inject(PurchaseNavigation);
  private readonly order = inject(PartyOrder);
  private readonly routes = inject(PartyPackContractRoute);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);

  /**
   * The names of these three inputs match the keys that the summary page passes when it pushes
   * this page, so a rename has to be made on both sides.
   */
  readonly data = input<GenericPaymentData>();
  readonly checkinId = input<number>();
  readonly parties = input<PartyItem[]>();

  protected readonly contract = signal<PartyContract | undefined>(undefined);
  /**
   * The replacement is a function so that a name holding $& or $1 goes in as it stands; given as a
   * plain string, replace would read those as patterns. This initializer needs texts and session,
   * so it has to stay below them.
   */
  protected readonly text = this.texts
    .of('TEXT.partyPack.contract.accept')
    .replace('@NomeAluno', () => acceptingName(this.session));
  protected readonly termAccept = signal(false);

  /**
   * Inputs are not yet set in the constructor, so the check for a purchase waits until here.
   */
  ngOnInit(): void {
    if (this.data()) void this.requests.load(() => this.loadContract(), this.contract.set);
    else this.navigation.leaveWithoutPurchase();
  }

  /**
   * The tick is checked before anything is sent. After that nothingToPay decides: a valorCupom of
   * 0 orders from here, while single parties with a coupon that leaves 30 go on to the payment.
   */
  protected continue(contract: PartyContract, data: GenericPaymentData): void {
    if (!this.termAccept()) this.warnOfTerms();
    else if (nothingToPay(data)) void this.acceptAndOrder(contract, data);
    else void this.acceptAndPay(contract, data);
  }

  /**
   * Takes the first contract of the list; an empty list gives null.
   */
  private async loadContract(): Promise<PartyContract | null> {
    return (await this.routes.getInfos(this.checkinId()))[0] ?? null;
  }

  private warnOfTerms(): void {
    const message = this.texts.of('TEXT.partyPack.contract.warningAcceptTerms');
    this.modals.presentOnce('GenericRequestErrorPage', { message });
  }

  /**
   * The data goes on whole, because its methods carry the payMethod callback that places the order
   * later.
   */
  private acceptAndPay({ id }: PartyContract, data: GenericPaymentData): Promise<boolean> {
    return this.requests.send(
      () => this.routes.acceptContract(id),
      () => this.stack.push('GenericPaymentMethodPage', { data, parties: this.parties() }),
    );
  }

  /**
   * Gives place no payment, so a successful order resolves to an empty object and there is no slip
   * or PIX record to hand on to the ending.
   */
  private acceptAndOrder({ id }: PartyContract, { metadata }: GenericPaymentData): Promise<boolean> {
    return this.requests.send(
      async () => {
        // Awaited before the order, so a refused acceptance throws here and no order goes out.
        // When the order itself fails, the acceptance has already been sent.
        await this.routes.acceptContract(id);
        return this.order.place(metadata);
      },
      () => this.ending.finish({ page: 'PaymentSentPage', params: { cupom: true } }),
      { once: true },
    );
  }
}
