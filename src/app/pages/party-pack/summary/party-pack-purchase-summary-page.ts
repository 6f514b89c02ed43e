/*
 * Shows the rows and the total of a purchase, takes a coupon for it, and packs it up for the
 * contract page. The inputs are gathered into one computed purchase, which the rows, the total and
 * the next step work from; when it can't be formed, the page leaves. The coupon is kept apart in
 * its own signal and joins the purchase when the payment data is built. That data also carries the
 * callback with which a later payment page places the order.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { Reais } from '../../../core/money/money';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { PageStack } from '../../../core/navigation/page-stack';
import { PartyPackOffer } from '../../../core/party-pack/party-pack-records';
import { PartyPackSelection } from '../../../core/party-pack/party-purchase';
import { PartyCoupon } from '../../../core/payment/payment-records';
import { SessionStore } from '../../../core/session/session-store';
import { MomentDatePipe } from '../../../core/text/pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { AmountDue } from '../../../shared/components/checkout/amount-due';
import { SummaryScreen } from '../../../shared/components/checkout/summary-screen';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { StatusBadge } from '../../../shared/components/status-badge';
import { ValueLine } from '../../../shared/components/value-line';
import { PurchaseNavigation } from '../purchase-navigation';
import { PartyOrder } from './party-order';
import { Purchase, paymentData, sortedParties, summaryRows, summaryTotal } from './summary-rules';

const PARTY_COUPON = 1;

/** What is about to be bought, and the place for a coupon. */
@Component({
  selector: 'page-party-pack-purchase-summary',
  templateUrl: './party-pack-purchase-summary-page.html',
  imports: [
    AmountDue,
    IonContent,
    MomentDatePipe,
    PageHeader,
    ReaisPipe,
    StatusBadge,
    SummaryScreen,
    TranslatePipe,
    ValueLine,
  ],
})
export class PartyPackPurchaseSummaryPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly navigation = inject(PurchaseNavigation);
  private readonly order = inject(PartyOrder);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  readonly individual = input(false);
  readonly baladas = input<PartyPackOffer>();
  readonly partyPack = input<PartyPackSelection>();
  readonly freepassValue = input<Reais>();

  /**
   * Both switches are read once, when the page is created; a later change in the session doesn't
   * reach a page that is already open.
   */
  protected readonly cupomLiberado = Boolean(this.session.getCustom('toggleCupomBaladasLiberado'));
  protected readonly exibicaoDataFestasLiberado = Boolean(this.session.getCustom('toggleExibicaoDataFestas'));
  protected readonly coupon = signal<PartyCoupon | undefined>(undefined);
  /**
   * Undefined without an available pack or without a list of parties. An empty list still counts
   * as a purchase, as an empty array is truthy.
   */
  protected readonly purchase = computed<Purchase | undefined>(() => {
    const [baladas, partyPack] = [this.baladas(), this.partyPack()];
    if (!baladas?.pacoteDisponivel || !partyPack?.parties) return undefined;
    return { baladas, partyPack, individual: this.individual(), freepassValue: this.freepassValue() };
  });
  /**
   * The template can reach only members of the class, so the imported functions are held here as
   * fields.
   */
  protected readonly rowsOf = summaryRows;
  protected readonly totalOf = summaryTotal;

  ngOnInit(): void {
    if (!this.purchase()) this.navigation.leaveWithoutPurchase();
  }

  /**
   * The total is taken without the coupon already entered: if 100 came down to 80 by a first
   * coupon, the dialog still gets 100. As an arrow function in a field it keeps its this when
   * handed on as a value.
   */
  protected readonly inserirCupom = async (): Promise<void> => {
    const params = { valorAtual: summaryTotal(this.purchase()!), textoCupom: 'festa', tipoCupom: PARTY_COUPON };
    const coupon = await this.modals.present<PartyCoupon>('CupomPage', params);
    // Closing the dialog without a result keeps the earlier coupon; a new one replaces it.
    if (coupon) this.coupon.set(coupon);
  };

  /**
   * The non-null assertion relies on ngOnInit having left the page when there is no purchase. The
   * callback given to paymentData runs later, from another page, and hands place both the metadata
   * and the request, which contains the payment. The parties go along separately in sorted order,
   * while those within the metadata keep the order of the selection.
   */
  protected readonly continue = (): Promise<boolean> => {
    const purchase = this.purchase()!;
    return this.stack.push('PartyPackContractPage', {
      data: paymentData(purchase, this.coupon(), (request) => this.order.place(request.metadata, request)),
      checkinId: purchase.baladas.checkinId,
      parties: sortedParties(purchase.partyPack),
    });
  };

  protected addMoreParties(): void {
    void this.stack.back();
  }

  protected openInformationPage(): void {
    this.modals.openModalInformation();
  }
}
