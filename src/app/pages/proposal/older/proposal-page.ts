/*
 * Shows an older proposal and leads the viewer on from its one button. On entry it loads the
 * blocks and then the prices and, where the session holds a passenger, asks beside them for the
 * state of the orders, which sets the text and the blocking of the button. A press first settles
 * the camera permission and then forks: registration steps for a passenger, payment steps for a
 * responsible. The state of the orders also steers that second fork, through `ordered`.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { AppConstants } from '../../../core/app-constants';
import { VerifyNativePermissions } from '../../../core/device/verify-native-permissions';
import { Alerts } from '../../../core/feedback/alerts';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { QUIETLY, pageRequests } from '../../../core/feedback/page-requests';
import { singleRun } from '../../../core/feedback/single-run';
import { recordOf } from '../../../core/http/answers';
import { OrderStatus, UserSteps } from '../../../core/ids';
import { CentavosPipe } from '../../../core/money/money-pipes';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentModel } from '../../../core/payment/payment-model';
import { ProposalCheckout } from '../../../core/payment/payment-records';
import { isTeacher } from '../../../core/session/profiles';
import { SessionStore } from '../../../core/session/session-store';
import { TripId } from '../../../core/session/trip-on-focus';
import { Texts, TranslatePipe } from '../../../core/text/texts';
import { decisiveStatus } from '../../../core/trips/order-state';
import { OrderStatuses } from '../../../core/trips/order-statuses';
import { ProposalPresentation } from '../../../core/trips/proposal-records';
import { ProposalRoute } from '../../../core/trips/proposal-route';
import { TripsRoutes } from '../../../core/trips/trips-routes';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { PaymentMeans } from '../payment-means';
import { PurchaseRoads } from '../purchase-roads';
import { ProposalBlock, ProposalBlockComponent } from './proposal-block';
import { installmentLine, passengerStep, responsibleStep } from './proposal-rules';

/**
 * Prefix of the text keys; `openAlertMedical` adds `title`, `message`, `btn1` or `btn2`.
 */
const MEDICAL_ALERT = 'TEXT.medical-record.alertMedicProposal';

/** The older form of a proposal: blocks that the server composes, above the price and one button. */
@Component({
  selector: 'page-proposal',
  templateUrl: './proposal-page.html',
  styles: `
    .page {
      gap: 24px;
    }
    .page-footer {
      gap: 2px;
      text-align: center;
    }
    .button {
      margin-top: 6px;
    }
  `,
  providers: [PurchaseRoads],
  imports: [
    CentavosPipe,
    EmptyState,
    IonContent,
    NotLoaded,
    PageHeader,
    PaymentMeans,
    ProposalBlockComponent,
    ServerMarkup,
    TranslatePipe,
  ],
})
export class ProposalPage implements OnInit {
  private readonly alerts = inject(Alerts);
  private readonly statuses = inject(OrderStatuses);
  private readonly modals = inject(ModalInjectable);
  private readonly paymentModel = inject(PaymentModel);
  private readonly permissions = inject(VerifyNativePermissions);
  private readonly proposals = inject(ProposalRoute);
  protected readonly requests = pageRequests();
  private readonly roads = inject(PurchaseRoads);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);
  private readonly trips = inject(TripsRoutes);

  /** `compra`: the trip is bought. `controllerMedical` names the first page of the medical record. */
  readonly params = input<{ viagemId?: TripId; compra?: unknown; controllerMedical?: string } | null>();
  /** The way back leads home, and not through the medical record. */
  readonly medical = input(false);

  /**
   * Drawn in this order. `as const` keeps the literal names, which `PaymentMeans` accepts only if
   * it has a label for them.
   */
  protected readonly means = [
    'mastercard',
    'visa',
    'elo',
    'diners',
    'hipercard',
    'americanExpress',
    'ticket',
    'money',
  ] as const;
  /**
   * Read once, when the page is created. Without it the viewer counts as the passenger himself: no
   * orders are asked for, and the button leads to the registration.
   */
  protected readonly passenger = this.session.getCustom('passenger');
  protected readonly presentation = signal<ProposalPresentation<ProposalBlock> | undefined>(undefined);
  protected readonly plots = signal<ProposalCheckout | undefined>(undefined);
  /**
   * Until the prices are there, the empty object has no count, so there is no line to show.
   */
  protected readonly installments = computed(() => installmentLine(this.plots() ?? {}));
  /** A responsible can buy only once the orders are known. */
  protected readonly paymentButton = signal(Boolean(this.passenger));
  /** Markup, in which the passenger's name is text. */
  protected readonly paymentText = signal<string | undefined>(undefined);
  /**
   * Starts as true, so that as long as no order state has come, step 9 still leads to the sent
   * payment and not to paying again.
   */
  private ordered = true;

  ngOnInit(): void {
    if (this.medical()) void this.stack.keepFirst();
    if (this.passenger) void this.getStatusPayment();
    // Only the prices pass through the callback; the blocks are set on the way, inside
    // `getProposal`.
    void this.requests.load(() => this.getProposal(), this.plots.set);
  }

  protected readonly verifyPermission = singleRun(async () => {
    const user = this.session.getSessionUser();
    // A teacher who has seen an offer counts as his own passenger, registered or not.
    const registers = !this.passenger || (isTeacher(user) && user?.etapaId === UserSteps.STEP_1_PAX);
    // The permission comes first on both roads. A refusal ends the press here, since
    // `mayUseCamera` has already told the person.
    if (await this.mayUseCamera()) await (registers ? this.validPassenger() : this.validateResponsible());
  });

  /** The blocks stay also when the prices don't come. */
  private async getProposal(): Promise<ProposalCheckout | null> {
    // A traveller must be in the session. Without one this throws inside the promise, so it fails
    // the load and not `ngOnInit`.
    const { id } = this.session.getTraveller()!;
    const viagemId = this.params()?.viagemId;
    const answer = await recordOf(this.proposals.getProposal<ProposalBlock>(id, AppConstants.VERSION_APP, viagemId));
    this.presentation.set(answer);
    // The id that the server names goes first, then the one the page was opened with, then the
    // trip on sale. With no id in the answer and a `viagemId` of 41, the prices of 41 are asked
    // for; with no id at all, none are.
    const propostaId = answer.propostaId ?? viagemId ?? this.roads.tripOnSale();
    return propostaId ? this.proposals.getPlots(propostaId) : null;
  }

  /**
   * Settles the text and the button for a responsible. Where no trip is known it changes nothing,
   * so the button stays as it began.
   */
  private async getStatusPayment(): Promise<void> {
    // A trip known to be bought needs no request; it is treated as approved at once.
    if (this.params()?.compra) return this.validateStatusPayment(OrderStatus.APROVED);
    const viagemId = this.params()?.viagemId || this.roads.tripOnSale();
    if (!viagemId) return;
    // All the orders of the traveller for this trip come down to one status. Where none is
    // decisive, the trip counts as `APP`, which also clears `ordered`.
    await this.requests.load(
      () => this.trips.getStatusPayment(viagemId, this.session.getTraveller()!.id),
      (orders) => this.validateStatusPayment(decisiveStatus(orders) ?? OrderStatus.APP),
      QUIETLY,
    );
  }

  /**
   * A cancelled order is handled just like `APP`, so that the trip can be bought again. `CANCELED`
   * becomes `APP`, `ordered` turns false, and a responsible at step 9 is led to
   * `PaymentResponsiblePage`.
   */
  private validateStatusPayment(statusId: number): void {
    const shown = statusId === OrderStatus.CANCELED ? OrderStatus.APP : statusId;
    // The second entry is not used here. Where the third is missing, the button is not blocked.
    const [text, , blocked = false] = this.statuses.validateStusPayment(shown);
    this.paymentText.set(text);
    this.paymentButton.set(blocked);
    this.ordered = shown !== OrderStatus.APP;
  }

  /** The pages ahead take photos of documents. */
  private async mayUseCamera(): Promise<boolean> {
    const platform = this.session.getCustom('platform');
    // Elsewhere, also when no platform is set, nothing is asked and the way is free.
    if (platform !== 'Android' && platform !== 'iOS') return true;
    // The Android check brings its own title and message. The iOS one gives only a status, so the
    // texts are added here to give both the same shape.
    const { status, title, message } =
      platform === 'Android'
        ? await this.permissions.getPermissionCameraStorage()
        : {
            status: await this.permissions.verifyPermissionCamera(),
            title: 'TEXT.ops',
            message: 'TEXT.permissions.txt6',
          };
    // The message is awaited, so the refusal is returned only after that call has finished.
    if (!status) await this.modals.openGenericMessage({ title, message, permission: true });
    return status;
  }

  private async validPassenger(): Promise<unknown> {
    // The user is read again here, after the wait for the permission. The cases cover the whole
    // `PassengerStep` type, so a new step needs its own case.
    switch (passengerStep(this.session.getSessionUser()?.etapaId, Boolean(this.params()?.compra))) {
      case 'bought':
        return this.modals.openModalGenericError('TEXT.passengerUpload.txt1');
      case 'register':
        return this.roads.register('PaxNamePage');
      case 'nameResponsible':
        return this.roads.nameResponsible();
      case 'wait':
        return this.modals.openGenericMessage({
          title: 'TEXT.passengerUpload.txt1',
          message: 'TEXT.passengerUpload.txt2',
        });
    }
  }

  private async validateResponsible(): Promise<void> {
    // Uses what the last answer about the orders left in `ordered`.
    const step = responsibleStep(this.session.getSessionUser()?.etapaId, this.ordered);
    // Either id may be missing, and one match is enough: with trip 12 on sale, a page opened
    // without an id still passes when the server names proposal 12.
    const shown = [this.params()?.viagemId, this.presentation()?.propostaId];
    // The medical record leads on to the payment.
    if (step !== 'PaymentSentPage' && !this.roads.confirmOnSale(...shown)) return;
    // `medicalRecord` is a step and not the name of a page, so it has to leave before the push
    // below. The other three steps are page names.
    if (step === 'medicalRecord') return this.openAlertMedical();
    // Awaited, so that the pages of the payment are set before the first of them opens.
    if (step === 'PaymentIntroPage') await this.paymentModel.setPages();
    await this.stack.push(step);
  }

  /**
   * Offers the medical record now or later. Later, or a dialog that ends without a choice, leaves
   * the proposal as it is.
   */
  private async openAlertMedical(): Promise<void> {
    const text = (part: string): string => this.texts.of(`${MEDICAL_ALERT}.${part}`);
    const now = await this.alerts.choose({
      title: text('title'),
      message: text('message'),
      options: [
        { text: text('btn1'), value: true },
        { text: text('btn2'), value: false },
      ],
    });
    if (!now) return;
    const opened = await this.stack.push(this.params()?.controllerMedical ?? 'MedicalRecordIntroPage', {
      proposal: true,
    });
    // Set only once the page has really opened; a push that fails leaves no mark in the session.
    if (opened) this.session.setCustom('initProposal', true);
  }
}
