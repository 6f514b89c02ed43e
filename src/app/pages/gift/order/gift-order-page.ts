/*
 * Loads a kit's products into a form and sends the filled form one of three ways. The kit comes
 * from the session, or from the server when the shop wants a reservation. On submit an invalid
 * form stops with an alert; a valid one goes to KitDelivery when reservaBrinde is unset, and
 * otherwise becomes a reservation, left in the session for the shop or posted before the trip's
 * payment. These paths share the form signal, and the shop hears the outcome on the EVENTS_SHOP
 * topic.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { EventBus } from '../../../core/feedback/event-bus';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { isClearNo } from '../../../core/http/answers';
import { GiftRoutes } from '../../../core/kit/gift-routes';
import { kitChoices } from '../../../core/kit/kit-payloads';
import { KitAnswer, KitPicture, KitReservation } from '../../../core/kit/kit-records';
import { inWords } from '../../../core/kit/kit-rules';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup } from '../../../shared/components/radio-group';
import { ValueLine } from '../../../shared/components/value-line';
import { GiftAlert } from '../gift-alert';
import { GiftConstants, PASSING_PAGES } from '../gift-constants';
import { KitDelivery } from './kit-delivery';
import { KitForm } from './kit-form';
import { KitPictures } from './kit-pictures';
import { SIZE } from './size-rules';

/** The options of the kit's products: chosen to order the kit, or to reserve it inside the trip's purchase or the shop. */
@Component({
  selector: 'page-gift-order',
  templateUrl: './gift-order-page.html',
  styles: `
    section {
      overflow-wrap: anywhere;
    }
    section + section {
      padding-top: var(--space);
      border-top: 1px solid var(--line);
    }
    .option {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      margin-bottom: -12px;
      min-height: var(--touch);
    }
  `,
  imports: [IonContent, KitPictures, PageHeader, RadioGroup, TranslatePipe, ValueLine],
})
export class GiftOrderPage implements OnInit {
  private readonly alerts = inject(GiftAlert);
  private readonly bus = inject(EventBus);
  private readonly routes = inject(GiftRoutes);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();

  /** The page that opened this one makes way. */
  readonly noGift = input(false);
  /** A reservation is the shop's. */
  readonly isVelmor = input(false);

  /**
   * Read once, so a page opened later that changes the session can't switch this form between
   * ordering and reserving.
   */
  protected readonly reservaBrinde = !!this.session.getCustom('reservaBrinde');
  protected readonly form = signal(new KitForm());
  protected readonly textos = signal<KitAnswer['textos']>(undefined);
  protected readonly size = SIZE;
  /**
   * Takes a function and not the array, because show() replaces the whole KitForm and the delivery
   * must read the products of the current one.
   */
  protected readonly delivery = new KitDelivery(() => this.form().products);

  /**
   * Inputs are bound after construction, so noGift and isVelmor can be read here but not in a
   * field initializer.
   */
  ngOnInit(): void {
    if (this.noGift()) void this.stack.removeBelow(...PASSING_PAGES);
    // What the session holds may be the kit of another trip than the shop's.
    if (this.reservaBrinde && this.isVelmor()) void this.getReservaBrindeVelmor();
    else this.show(this.session.getCustom('products'));
  }

  protected readonly onSubmit = singleRun(async () => {
    const { controls, products } = this.form();
    // An empty FormArray is valid, so a kit with nothing to choose passes this test, and so does a
    // form without products; the order path catches the latter below.
    if (controls.invalid) {
      controls.markAllAsTouched();
      return this.alerts.itensRequired(products);
    }
    if (this.reservaBrinde) return this.isVelmor() ? this.reserveForShop() : this.reserveForTrip();
    return products.length ? this.delivery.confirmItens() : this.modals.openModalErro();
  });

  /**
   * The address travels as params, which makes the modal show this picture and not the kit's own
   * size table.
   */
  protected openImages({ url }: KitPicture): void {
    this.modals.presentOnce('GiftImagesSlideItensPage', { params: url });
  }

  protected pushFaq(): void {
    void this.stack.push('FaqKitViagemPage');
  }

  private show(answer: KitAnswer | null | undefined): void {
    this.textos.set(answer?.textos);
    // A new form drops the choices made in the one before. An answer without products gives an
    // empty form, not an error.
    this.form.set(new KitForm(answer?.data?.produtos ?? []));
  }

  /** Without a kit to choose from the shop goes on: a kit that is a gift could not be declined there. */
  private async getReservaBrindeVelmor(): Promise<void> {
    // Serves both as the failure handler and, called without an argument, for an answer that has
    // no products.
    const withoutKit = async (failure?: unknown): Promise<void> => {
      this.requests.tell(inWords(failure));
      // False means there is surely no kit: the answer was empty or the server clearly refused.
      // Any other failure, where that stays unknown, gives undefined.
      const answer = !failure || isClearNo(failure) ? false : undefined;
      // The shown test comes first, so a page no longer in view neither goes back nor publishes.
      // The shop is told only once going back has succeeded.
      if (this.requests.shown && (await this.stack.back())) this.bus.publish(GiftConstants.EVENTS_SHOP, answer);
    };
    await this.requests.load(
      () => this.routes.getReservaProdutosVelmor(),
      (answer) => (answer.data?.produtos?.length ? this.show(answer) : withoutKit()),
      { failed: withoutKit },
    );
  }

  /** The shop sends the reservation inside its own order. */
  private async reserveForShop(): Promise<void> {
    // Here a missing reservation stops with the error modal and the shop is told nothing, whereas
    // reserveForTrip goes on to payment in the same case.
    const reservation = this.reservation();
    if (!reservation) return this.modals.openModalErro();
    this.bus.publish(GiftConstants.EVENTS_SHOP, true);
    this.session.setCustom('reservaKit', reservation);
    await this.stack.back();
  }

  /** Nothing about the kit may keep a trip from being paid. */
  private async reserveForTrip(): Promise<void> {
    const reservation = this.reservation();
    // The one way out of this method: it runs when there is nothing to reserve, when the
    // reservation was taken and when sending it failed.
    const toPayment = (): Promise<boolean> => this.stack.push('PaymentMethodPage');
    if (!reservation) await toPayment();
    else {
      const sending = { overlay: false, whileShown: true, failed: toPayment };
      await this.requests.send(() => this.routes.reservarBrinde(reservation), toPayment, sending);
    }
  }

  private reservation(): KitReservation | undefined {
    const idPax = this.session.getCustom('passenger')?.paxId;
    const idViagem = this.session.getProposal()?.id;
    const opcoes = kitChoices(this.form().products);
    // All three parts are needed. A numeric id of 0 counts as missing, so idPax 7 with idViagem 0
    // gives undefined, just as an empty list of choices does.
    return idPax && idViagem && opcoes.length ? { idPax, idViagem, opcoes } : undefined;
  }
}
