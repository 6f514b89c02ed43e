/*
 * Confirms that the record was sent and offers two ways on: buying the trip or going home. On
 * entry it loads the trip's orders and turns the decisive one into the label, the status and the
 * blocked state of the buy button. Pressing that button combines this status with session data to
 * pick a page, and falls back to home where there is none. The button works from an empty state
 * too, so the page does not wait for the orders.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { OrderStatus } from '../../../core/ids';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentModel } from '../../../core/payment/payment-model';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { decisiveStatus } from '../../../core/trips/order-state';
import { OrderStatuses } from '../../../core/trips/order-statuses';
import { TripOrder, TripsRoutes } from '../../../core/trips/trips-routes';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { MedicalSubject } from '../medical-subject';
import { buyTarget, proposalViewOf } from './buy-rules';
import { MedicalModelOld } from './medical-model-old';

/**
 * Everything is optional: an empty object stands for no known order, and gives an enabled button
 * with the default label.
 */
interface BuyStatus {
  statusId?: number;
  /** Markup, in which the passenger's name is text. */
  text?: string;
  blocked?: boolean;
}

/** The older record is sent, and the purchase of the trip can go on. */
@Component({
  selector: 'page-medical-record-step-7-old',
  imports: [IonContent, PageHeader, ResultScreen, ServerMarkup, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <result-screen heading="TEXT.medicalRecordStep7.title">
        <p class="muted">{{ 'TEXT.medicalRecordStep7.text' | translate }}</p>
        <p class="muted">{{ 'TEXT.medicalRecordStep7.text2' | translate }}</p>
        <button type="button" class="button" [disabled]="buyStatus().blocked" (click)="pushPayment()">
          <server-markup [html]="buyStatus().text ?? ('TEXT.proposal.buy' | translate)" />
        </button>
        <button type="button" class="button outlined" (click)="pushPage()">
          {{ 'TEXT.medicalRecordStep7.btn2' | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class MedicalRecordStep_7PageOld implements OnInit {
  private readonly statuses = inject(OrderStatuses);
  private readonly medicalModel = inject(MedicalModelOld);
  private readonly modals = inject(ModalInjectable);
  private readonly paymentModel = inject(PaymentModel);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly subject = inject(MedicalSubject);
  private readonly trips = inject(TripsRoutes);

  protected readonly buyStatus = signal<BuyStatus>({});

  ngOnInit(): void {
    void this.requests.load(
      () => this.trips.getStatusPayment(this.subject.ids.viagemId, this.subject.ids.travellerId),
      (orders) => this.showStatus(orders),
    );
  }

  /**
   * singleRun wraps the whole way, from choosing the page to having pushed it.
   */
  protected readonly pushPayment = singleRun(async () => {
    // The status is undefined until the orders have been read, or when there are none, and the
    // session then decides alone. With etapaId 9 and no proposal view, status 860 leads to
    // PaymentResponsiblePage, while no status gives no target.
    const target = buyTarget({
      statusId: this.buyStatus().statusId,
      etapaId: this.session.getSessionUser()?.etapaId,
      initProposal: this.session.getCustom('initProposal'),
      proposalView: proposalViewOf(this.session.getCustom('sessionMenu')),
      viagemId: this.session.getProposal()?.id,
    });
    // Whoever has nothing to buy here goes on from the home.
    if (!target) return this.pushPage();
    // Awaited before the push, so that the payment pages are set by the time the intro opens.
    // Other targets do without it.
    if (target.page === 'PaymentIntroPage') await this.paymentModel.setPages();
    await this.stack.push(target.page, target.params);
  });

  /**
   * Serves the second button as well as a purchase without a target. The draft is dropped before
   * the page is left.
   */
  protected pushPage(): void {
    this.medicalModel.clearMedicalTemp();
    void this.stack.backToHome();
  }

  private showStatus(orders: readonly TripOrder[]): void {
    // Without orders the signal keeps its empty object, and the default label stays.
    if (!orders.length) return;
    // An order list without a decisive status is looked up as 0. A lookup that yields no row is
    // reported as an error, and the button stays as it was.
    const [text, row, blocked] = this.statuses.validateStusPayment(decisiveStatus(orders) ?? 0);
    if (!row) return this.modals.openModalErro();
    // A cancelled order borrows only the label of status APP. The statusId and blocked stored
    // below still come from the cancelled one, so pushPayment() goes on deciding by the real
    // status.
    const [buyAgain] = row.statusId === OrderStatus.CANCELED ? this.statuses.validateStusPayment(OrderStatus.APP) : [];
    this.buyStatus.set({ statusId: row.statusId, text: buyAgain ?? text, blocked });
  }
}
