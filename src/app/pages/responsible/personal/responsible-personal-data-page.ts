/*
 * Shows six fields of the responsible, filled from his record where the feature gate lets it be
 * read, and saves them. The fields are bound to the payment flow's session object; loading, typing
 * and saving all work on that one object. After the save the way forks: opened by the shop, the
 * page publishes an event and goes back, otherwise it begins the purchase, asks for the kit and
 * hands the answer to GiftModel.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { EVENTS } from '../../../core/app-constants';
import { EventBus, onTopic } from '../../../core/feedback/event-bus';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { datevalidatorresp } from '../../../core/forms/validators';
import { GiftModel } from '../../../core/kit/gift-model';
import { GiftRoutes } from '../../../core/kit/gift-routes';
import { KitAnswer } from '../../../core/kit/kit-records';
import { PageStack } from '../../../core/navigation/page-stack';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { PaymentModel } from '../../../core/payment/payment-model';
import { RespForm } from '../../../core/payment/payment-records';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { TranslatePipe } from '../../../core/text/texts';
import { Utils } from '../../../core/text/utils';
import { ProposalRoute } from '../../../core/trips/proposal-route';
import { FeatureGate } from '../../../core/users/feature-gate';
import { fieldControl } from '../../../shared/components/form-field/field-control';
import { FormField } from '../../../shared/components/form-field/form-field';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { bindForm, requiredText } from '../bind-form';
import { passengerName } from '../signed-in-passenger';
import { prefillOf } from './responsible-rules';
import { ResponsibleService } from './responsible-service';

/** The responsible's own data on one page. Every purchase of a trip passes here, that in the shop too. */
@Component({
  selector: 'page-responsible-personal-data',
  templateUrl: './responsible-personal-data-page.html',
  styles: `
    /* A whole sentence, above six fields. */
    h1 {
      font-size: var(--type-20);
    }
  `,
  imports: [FormField, IonContent, PageHeader, ReactiveFormsModule, TranslatePipe],
})
export class ResponsiblePersonalDataPage implements OnInit {
  private readonly bus = inject(EventBus);
  private readonly errors = inject(PaymentErrorHandler);
  private readonly gate = inject(FeatureGate);
  private readonly giftModel = inject(GiftModel);
  private readonly giftRoutes = inject(GiftRoutes);
  private readonly proposalRoute = inject(ProposalRoute);
  private readonly requests = pageRequests();
  private readonly responsibles = inject(ResponsibleService);
  private readonly purchase = inject(TripPurchase);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  protected readonly modals = inject(ModalInjectable);

  /** Opened by the shop, which goes on with its own purchase afterwards. */
  readonly isFluxoVelmor = input(false);

  /**
   * Kept for the page's whole life and changed in place. bindForm holds the same object, so
   * putting a new one here would leave later typing in the old one.
   */
  private readonly model = inject(PaymentModel).getSession();
  protected readonly nome = passengerName(this.session);
  protected readonly form = new FormGroup({
    name: requiredText(),
    birthDate: fieldControl('date', { validators: [datevalidatorresp] }),
    email: fieldControl('email'),
    cellphone: fieldControl('phone'),
    rg: fieldControl('rg'),
    cpf: fieldControl('cpf'),
  });

  constructor() {
    bindForm(this.form, this.model);
    // An event that comes while `requests.shown` is false is dropped, not kept for later.
    onTopic(EVENTS.pushaPagePermission, () => this.requests.shown && this.stack.push('PermissionPage'));
  }

  ngOnInit(): void {
    void this.getSessaoLiberada();
  }

  protected onSubmit(): void {
    if (this.form.invalid) return;
    const { name } = this.form.controls;
    // Has to come before the save, which sends the model and not the form. Setting the control
    // fires valueChanges, and through bindForm's subscription the converted name reaches the model
    // in the same step.
    name.setValue(Utils.toUpperCase(name.value));
    const asking = { failed: this.errors.handleError };
    // The shop has a purchase of its own, so this branch neither begins one nor asks for a kit.
    if (this.isFluxoVelmor()) {
      void this.requests.send(
        () => this.save(),
        () => this.backToShop(),
        asking,
      );
    } else {
      // GiftModel is called whether or not there is a kit: a request for it that failed arrives as
      // null.
      void this.requests.send(
        () => this.saveAndAskKit(),
        ({ kit }) => this.giftModel.validatePurchaseStatus(kit),
        asking,
      );
    }
  }

  private async getSessaoLiberada(): Promise<void> {
    // The gate is given this same method to call again. When it answers false, this run ends here
    // and the fields show what the session object already had.
    if (!(await this.gate.pass('cadastroResponsavel', () => this.getSessaoLiberada()))) return;
    await this.requests.load(
      () => this.responsibles.getRecord(),
      (record) => this.prefill(prefillOf(this.model, record)),
      // All of it can be typed as well.
      { failed: () => undefined },
    );
  }

  /**
   * Takes the values chosen by prefillOf, keeps them apart as what was read, and then puts them
   * into the model and the fields.
   */
  private prefill(known: RespForm): void {
    // Values from an earlier reading stay unless the new one has the same key: `{ rg: '1', cpf:
    // '2' }` with `{ cpf: '3' }` becomes `{ rg: '1', cpf: '3' }`. On the first reading `asRead`
    // may be undefined, which spreads to nothing.
    this.model.asRead = { ...this.model.asRead, ...known };
    // Object.assign changes the bound object itself and returns it. patchValue then shows the six
    // fields and skips keys such as `asRead` that have no control.
    this.form.patchValue(Object.assign(this.model, known));
  }

  private async save(): Promise<void> {
    // Awaited first, so that a phone that is refused stops the update.
    await this.responsibles.validatePhone(this.model);
    await this.responsibles.updateResp(this.model);
  }

  /**
   * The event goes out before the page asks to go back, so the shop must be listening while this
   * page is still open.
   */
  private backToShop(): Promise<boolean> {
    this.bus.publish(EVENTS.continueShopProcess);
    return this.stack.back();
  }

  /** The kit's answer is wrapped: its refusal is none of the save, and leads on to the payment. */
  private async saveAndAskKit(): Promise<{ kit: KitAnswer | null }> {
    // If the save rejects, nothing below runs: no purchase is begun and no kit is asked for.
    await this.save();
    this.purchase.begin({ paymentResp: 1 });
    const id = this.session.getProposal()?.id;
    // Reached with the data already saved. Without a proposal id the request still counts as
    // failed, so GiftModel is not called.
    if (!id) throw new Error('ERRORS.proposalId');
    // The catch covers both requests in kitOf, the one for the trip and the one for the products,
    // and turns either failure into null.
    return { kit: await this.kitOf(Number(id)).catch(() => null) };
  }

  /**
   * Looks at the first trip alone and asks for products by its destination and its two dates.
   * Without a trip the second request is left out and the answer is null, which the caller cannot
   * tell from a failed request.
   */
  private async kitOf(proposalId: number): Promise<KitAnswer | null> {
    const [trip] = await this.proposalRoute.getProposalVasku(proposalId);
    return trip ? this.giftRoutes.getReservaProdutos(trip.destinoId, trip.de, trip.ate) : null;
  }
}
