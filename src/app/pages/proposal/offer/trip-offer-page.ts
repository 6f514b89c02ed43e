/*
 * Presents a trip on offer and leads its buyer to the next step. OfferLoading fetches the
 * presentation, prices and orders into signals, from which the page derives its cover, the
 * purchase status and whether buying is blocked. A tap on the button gathers the person's state,
 * lets buyStep choose the way, checks the trip on sale and the ticked boxes, and only then
 * navigates, in part through PurchaseRoads. Orders that are not known yet make the tap wait
 * instead of risking a second purchase.
 */
import { Component, ElementRef, OnInit, computed, effect, inject, input, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { environment } from '../../../../environments/environment';
import { ScreenShare } from '../../../core/device/screen-share';
import { Alerts } from '../../../core/feedback/alerts';
import { LoadingEvent } from '../../../core/feedback/loading-event';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { OrderStatus } from '../../../core/ids';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentModel } from '../../../core/payment/payment-model';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { TripId } from '../../../core/session/trip-on-focus';
import { TranslatePipe } from '../../../core/text/texts';
import { groupConfirmation } from '../../../core/trips/group-confirmation';
import { decisiveStatus, mayBeOrdered } from '../../../core/trips/order-state';
import { OrderStatuses } from '../../../core/trips/order-statuses';
import { OfferTemplate, TripProposal } from '../../../core/trips/proposal-records';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { CoverSlides } from '../../../shared/components/cover-slides';
import { NoticeBox } from '../../../shared/components/notice-box';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { Tone } from '../../../shared/components/tone';
import { TripTerms } from '../../../shared/components/trip-terms';
import { PaymentMeans } from '../payment-means';
import { PurchaseRoads } from '../purchase-roads';
import { OfferItemCard } from './offer-item-card';
import { OfferLoading } from './offer-loading';
import { OfferPrice } from './offer-price';
import { BY_AIR, BuyStep, buyStep, isComplete } from './offer-rules';

const GATED = { verificarSessaoLiberada: true };
/** Where what is on sale has to be what is on screen. */
const TO_PAYMENT: readonly BuyStep['to'][] = ['ownData', 'kit', 'payment'];
/**
 * A status without an entry here is shown as 'waiting'.
 */
const TONES: Readonly<Record<number, Tone>> = { [OrderStatus.APROVED]: 'ok', [OrderStatus.CANCELED]: 'bad' };

/** The trip as it is offered to a class: a cover, then what it includes, its price, and the way to buy it. */
@Component({
  selector: 'page-trip-offer',
  templateUrl: './trip-offer-page.html',
  styleUrl: './trip-offer-page.css',
  providers: [OfferLoading, PurchaseRoads],
  imports: [
    AssetIcon,
    CoverSlides,
    IonContent,
    NoticeBox,
    OfferItemCard,
    OfferPrice,
    PageHeader,
    PaymentMeans,
    ServerMarkup,
    TranslatePipe,
    TripTerms,
  ],
})
export class TripOfferPage implements OnInit, ViewWillEnter {
  private readonly alerts = inject(Alerts);
  private readonly statuses = inject(OrderStatuses);
  private readonly overlay = inject(LoadingEvent);
  private readonly paymentModel = inject(PaymentModel);
  private readonly purchase = inject(TripPurchase);
  private readonly requests = pageRequests();
  private readonly roads = inject(PurchaseRoads);
  private readonly modals = inject(ModalInjectable);
  private readonly screenShare = inject(ScreenShare);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  protected readonly offer = inject(OfferLoading);

  /**
   * May be null or lack `viagemId`; the server's answer then tells which trip is presented.
   */
  readonly params = input<{ viagemId?: TripId } | null>();
  /** With either of these, the way back leads home and not through the pages that led here. */
  readonly medical = input(false);
  readonly addProposal = input(false);

  private readonly slides = viewChild(CoverSlides);
  /**
   * Read as ElementRef, because the component instance itself has no element to scroll to.
   */
  private readonly termsBlock = viewChild<TripTerms, ElementRef<HTMLElement>>('termsBlock', { read: ElementRef });

  protected readonly bucket = environment.PROPOSAL_IMAGE_BUCKET;
  protected readonly cards = ['visa', 'mastercard', 'hipercard', 'americanExpress', 'elo', 'diners'] as const;
  /**
   * An empty object stands in until the proposal is there, so that readers need not check for it.
   * Without a `background` there is no cover either.
   */
  protected readonly template = computed<OfferTemplate>(() => this.offer.proposal()?.templates?.[0] ?? {});
  protected readonly byAir = computed(() => this.offer.proposal()?.transporteTipoId === BY_AIR);
  /**
   * As long as no CoverSlides are rendered, the cover counts as not yet turned.
   */
  protected readonly onCover = computed(() => Boolean(this.template().background) && !this.slides()?.turned());
  /** What lies behind the cover is most of the work, and is made while the person looks at the cover. */
  protected readonly coverPainted = signal(false);
  protected readonly printPropostaDidital = signal(false);

  /**
   * Status 0 is looked up while the orders are unknown, and also when none of them is decisive.
   */
  protected readonly buyStatus = computed(() =>
    this.statuses.validateStatusPayment(decisiveStatus(this.offer.orders() ?? []) ?? 0),
  );
  protected readonly tone = computed(() => TONES[this.buyStatus()?.statusId ?? 0] ?? 'waiting');
  /** Until the orders are known, the trip may be paid already. */
  protected readonly blocked = computed(
    () =>
      Boolean(this.buyStatus()?.button) || (this.offer.linked() && !this.offer.orders() && !this.offer.ordersOverdue()),
  );

  protected readonly terms = new FormGroup({
    termo: new FormControl(false, { nonNullable: true }),
    termoMensagem: new FormControl(false, { nonNullable: true }),
    transpTerm: new FormControl(false, { nonNullable: true }),
  });
  /**
   * Undefined until the form first emits; `warns` then takes the boxes as not ticked.
   */
  private readonly ticked = toSignal(this.terms.valueChanges);
  /** How often the button was held back by a box. */
  protected readonly refusals = signal(0);
  /** Of the box about the airport nothing is said before it alone holds the button back. */
  private readonly lacksAirport = signal(false);
  /**
   * Example for a trip by air: with the first two boxes ticked and `transpTerm` open, this is
   * false until a tap is refused. That tap sets `lacksAirport`, and the warning stays until the
   * third box is ticked too.
   */
  protected readonly warns = computed(() => {
    const { termo, termoMensagem, transpTerm } = this.ticked() ?? {};
    return !termo || !termoMensagem || (this.lacksAirport() && !transpTerm);
  });

  constructor() {
    effect(() => {
      // Each of these signals reruns the effect, so it goes on by itself once the proposal is
      // there and the loading overlay is gone.
      if (this.coverPainted() || !this.offer.proposal() || this.overlay.loading()) return;
      // The frame callback still runs before the browser paints; the timeout inside it comes
      // after. Setting the signal directly would put the heavy content into the same frame as the
      // cover.
      requestAnimationFrame(() => setTimeout(() => this.coverPainted.set(true)));
    });
    // A status with a button of its own means that the terms belong to the past: the boxes are
    // shown ticked and locked. Any other status opens them.
    effect(() => {
      if (!this.buyStatus()?.button) return this.terms.enable();
      this.terms.setValue({ termo: true, termoMensagem: true, transpTerm: true });
      this.terms.disable();
    });
  }

  ngOnInit(): void {
    // Done here and not in the constructor, where the inputs are not set yet.
    if (this.medical() || this.addProposal()) void this.stack.keepFirst();
    this.load();
  }

  /**
   * Ionic keeps the page alive beneath others, so this also runs on coming back, when ngOnInit
   * does not.
   */
  ionViewWillEnter(): void {
    this.slides()?.restore();
  }

  protected load(): void {
    void this.offer.open(this.params()?.viagemId);
  }

  protected backTo(): void {
    void this.stack.back();
  }

  protected print(offer: HTMLElement): void {
    // Gets the signal itself and not its value, so that the print state can be switched while
    // sharing.
    this.screenShare
      .share(offer, this.printPropostaDidital)
      .catch(() => this.modals.openModalGenericError('Tente novamente em alguns minutos'));
  }

  protected readContract(): void {
    if (this.confirmOnSale()) void this.stack.push('RespSignatureTermsPage');
  }

  protected openVideo(): void {
    // `urlVideo` has to match the name of the input of ShowVideoPage.
    void this.stack.push('ShowVideoPage', { urlVideo: this.template().video });
  }

  protected readonly verifyPermission = singleRun(() => this.buy());

  /**
   * Reads the session anew at each tap, since a page visited in between may have moved the person
   * to another step. The order of the checks matters: first the trip on sale, then the boxes, then
   * the purchase, so that a refused tap begins nothing.
   */
  private async buy(): Promise<void> {
    const user = this.session.getSessionUser();
    if (!user) return;
    const linked = this.offer.linked();
    const orders = this.offer.orders();
    // Unknown orders count as `ordered`. Someone at step 9 is thus led to 'orderPlaced', which
    // waits for the orders, and not to the kit for a trip that may be bought already.
    const { to, responsiblePays } = buyStep({
      tipo: user.tipo,
      etapaId: user.etapaId,
      linked,
      complete: isComplete(this.offer.responsavel()),
      buysAgain: this.buyStatus()?.statusId === OrderStatus.CANCELED,
      ordered: !orders || mayBeOrdered(orders),
      upgrading: Boolean(this.session.getCustom('upgradeProposal')),
    });
    if (TO_PAYMENT.includes(to) && !this.confirmOnSale()) return;
    // Whoever is not linked passes without ticking, as buyStep never leads him to a payment.
    if (linked && !this.acceptsTerms()) {
      this.refusals.update((count) => count + 1);
      // The other two boxes are ticked when `warns` is false here, so only the one about the
      // airport can be missing.
      if (!this.warns()) this.lacksAirport.set(true);
      // The button is always in sight; the boxes are not.
      this.termsBlock()?.nativeElement.scrollIntoView({ block: 'nearest' });
      return;
    }
    // Has to come before the navigation, so that the pages ahead find the purchase begun.
    if (responsiblePays) this.purchase.begin({ paymentResp: 1 });
    // 'nowhere' has no case: the tap ends without a word.
    switch (to) {
      case 'register':
        return this.roads.register('NewPaxPage');
      case 'nameResponsible':
        return this.roads.nameResponsible();
      case 'ownData':
        return this.roads.withTrip((trip) => this.pushIntroPage(trip));
      case 'kit':
        return this.roads.withTrip((trip) => this.pushSchool(trip));
      case 'payment':
        return void (await this.stack.push('PaymentMethodPage', GATED));
      case 'orderPlaced':
        return orders ? void (await this.stack.push('PaymentSentPage')) : this.buyKnowingOrders();
      case 'wait':
        if (!orders) return this.buyKnowingOrders();
        return void (await this.modals.openGenericMessage({
          title: 'TEXT.passengerUpload.txt1',
          message: 'TEXT.passengerUpload.txt2',
        }));
    }
  }

  /** Without its orders nobody knows whether this trip is bought. The tap waits for those on their way, and goes on. */
  private async buyKnowingOrders(): Promise<void> {
    // Taken out of the service first, because it clears the field when the request is done. If
    // nothing is on its way, everything is asked for again and the person has to tap once more.
    const { ordersToCome } = this.offer;
    if (!ordersToCome) return this.load();
    // Buying goes on only if the orders came and do not block it. buy() then decides from the
    // start, now with known orders, so it does not end up here again.
    await this.requests.load(
      () => ordersToCome,
      (came) => came && !this.blocked() && this.buy(),
      { whileShown: true },
    );
  }

  private confirmOnSale(): boolean {
    return this.roads.confirmOnSale(this.params()?.viagemId, this.offer.proposal()?.propostaId);
  }

  /** The contract of an upgrade was accepted with the trip. */
  private acceptsTerms(): boolean {
    // Ticks the real box and not just a local value, so that `warns` agrees with the result.
    if (this.offer.proposal()?.upgrade) this.terms.controls.termo.setValue(true);
    // The raw value also holds the boxes that are disabled, which `value` may leave out.
    const { termo, termoMensagem, transpTerm } = this.terms.getRawValue();
    return termo && termoMensagem && (transpTerm || !this.byAir());
  }

  private async pushIntroPage(trip: TripProposal): Promise<void> {
    await this.paymentModel.setPages();
    // A dialog closed without a choice gives undefined, which counts as a no and leaves the person
    // on the offer.
    if (!(await this.confirmsGroup(trip))) return;
    await this.stack.push('ResponsiblePersonalDataPage', { mostrarEscolas: this.offer.proposal()?.mostrarEscolas });
  }

  private async pushSchool(trip: TripProposal): Promise<void> {
    // GATED goes along because this road may end at the payment page, which buy() opens with the
    // same parameters.
    if (await this.confirmsGroup(trip)) await this.roads.toKitOrPayment(trip, GATED);
  }

  private confirmsGroup({ viagem }: TripProposal): Promise<boolean | undefined> {
    return this.alerts.choose(groupConfirmation(viagem));
  }
}
