/*
 * Asks for the kinship and serves two flows with one form, chosen by `isResp2`. On opening, the
 * draft of the chosen flow is fetched and bound to the form. On submit, the signed-in
 * responsible's kinship is handed to the contact page, while a second responsible is sent to the
 * server, after which his draft is cleared and the journey goes on to the payment question or the
 * confirmation.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PaymentModel } from '../../core/payment/payment-model';
import { SessionStore } from '../../core/session/session-store';
import { TranslatePipe } from '../../core/text/texts';
import { CheckboxComponent } from '../../shared/components/checkbox';
import { FormStep } from '../../shared/components/form-step';
import { KinshipChoice } from '../../shared/components/kinship-choice';
import { NoticeBox } from '../../shared/components/notice-box';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { bindForm } from './bind-form';
import { SndRespForm } from './second/snd-resp';
import { SndRespModel } from './second/snd-resp-model';
import { SndRespService } from './second/snd-resp-service';
import { passengerName } from './signed-in-passenger';

const OTHER_KINSHIP = 35;

/** How a responsible is related to the passenger: the first step for the signed-in one, the last for a second one. */
@Component({
  selector: 'page-resp-kinship',
  templateUrl: './resp-kinship-page.html',
  imports: [
    CheckboxComponent,
    FormStep,
    IonContent,
    KinshipChoice,
    NoticeBox,
    PageHeader,
    ReactiveFormsModule,
    TranslatePipe,
  ],
})
export class RespKinshipPage implements OnInit {
  private readonly paymentFlow = inject(PaymentModel);
  private readonly requests = pageRequests();
  private readonly secondFlow = inject(SndRespModel);
  private readonly seconds = inject(SndRespService);
  protected readonly modals = inject(ModalInjectable);

  readonly isResp2 = input(false);
  /** The payment follows once the second responsible is saved. */
  readonly continueToPayment = input(false);

  private model: SndRespForm = {};
  protected readonly name = passengerName(inject(SessionStore));
  /**
   * `confirm` must be ticked by the signed-in responsible. For a second one `ngOnInit` disables
   * it, and Angular leaves a disabled control out of the group's validity, so the kinship alone
   * decides.
   */
  protected readonly form = new FormGroup({
    kinshipId: new FormControl<number | null>(null, Validators.required),
    confirm: new FormControl(false, { nonNullable: true, validators: Validators.requiredTrue }),
  });

  ngOnInit(): void {
    // Nobody can declare for another person.
    if (this.isResp2()) this.form.controls.confirm.disable();
    // The flow is chosen here and not in a field initialiser, because `isResp2` still has its
    // default value while the class is constructed.
    this.model = (this.isResp2() ? this.secondFlow : this.paymentFlow).getSession();
    // `onSubmit` reads the kinship from `model`, not from the form, so it depends on this binding.
    bindForm(this.form, this.model);
  }

  protected isOther(): boolean {
    // `Number` lets "35" match as well as 35, and turns an open choice (null) into 0, which does
    // not match.
    return Number(this.form.controls.kinshipId.value) === OTHER_KINSHIP;
  }

  protected onSubmit(): void {
    if (this.form.invalid) return;
    // The whole `model` is sent, because name and contact were typed on an earlier page and this
    // form has no controls for them.
    if (this.isResp2())
      void this.requests.send(
        () => this.seconds.put(this.model),
        () => this.endSecondFlow(),
      );
    else void this.paymentFlow.pushPage({ kinshipId: this.model.kinshipId }, 'RespContactInformationPage');
  }

  /**
   * The draft is cleared before the next page is pushed, and the push adds `{}`, so nothing of the
   * saved person is put back into the flow.
   */
  private async endSecondFlow(): Promise<void> {
    await this.secondFlow.clearSessionStorage();
    await this.secondFlow.pushPage(
      {},
      this.continueToPayment() ? 'PaymentResponsiblePage' : 'SndRespAddedPage',
      {},
      true,
    );
  }
}
