/*
 * Takes a proposal id, looks up the commission that belongs to it and sends the session user's
 * phone number to that commission. Both requests run as one piece of work with one answer. That
 * answer leads to one of three dialogs: no commission found, an obstacle, or a success whose
 * button goes on to the proposal page.
 */
import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { CommissionRoutes, ParticipantUpdateResponse } from '../../core/commission/commission-routes';
import { Alerts } from '../../core/feedback/alerts';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { SessionStore } from '../../core/session/session-store';
import { Texts } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { fieldControl } from '../../shared/components/form-field/field-control';
import { FormField } from '../../shared/components/form-field/form-field';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { whyNotAdded } from './commission-rules';

/** The signed-in person joins the commission of the proposal whose id he knows. */
@Component({
  selector: 'page-add-user-comission-id',
  imports: [AssetIcon, FormField, IonContent, PageHeader, ReactiveFormsModule],
  template: `
    <page-header whose="" />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="group" /></span>
        <div>
          <h1>Digite o ID da sua proposta:</h1>
          <p class="muted">apenas números</p>
        </div>
        <form [formGroup]="form" novalidate (ngSubmit)="addUserComission()">
          <!-- Joining cannot be taken back here, so only the button does it. -->
          <form-field
            label="ID da proposta"
            [control]="form.controls.proposalId"
            [errors]="{ required: 'digite o ID da proposta' }"
            [afterSubmit]="true"
            (keydown.enter)="$event.preventDefault()"
          />
          <div class="page-footer">
            <button type="submit" class="button">Validar</button>
          </div>
        </form>
      </div>
    </ion-content>
  `,
})
export class AddUserComissionIdPage {
  private readonly alerts = inject(Alerts);
  private readonly modals = inject(ModalInjectable);
  private readonly requests = pageRequests();
  private readonly routes = inject(CommissionRoutes);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly texts = inject(Texts);

  protected readonly form = new FormGroup({ proposalId: fieldControl('digits') });

  protected addUserComission(): void {
    // An invalid form sends nothing; telling what is wrong is left to the field and its errors.
    if (this.form.invalid) return;
    void this.requests.send(
      () => this.join(this.form.getRawValue().proposalId),
      (answer) => (answer ? this.validateStatusUser(answer) : this.alertNotFound()),
      { whileShown: true },
    );
  }

  /** Nothing when the proposal has no commission. */
  private async join(proposalId: string): Promise<ParticipantUpdateResponse | undefined> {
    // The phone number stands for the person who joins. It comes from the session, so the form
    // asks only for the proposal.
    const phone = this.session.getSessionUser()?.celular;
    // Only the first commission of the list counts. An empty list leaves the variable undefined.
    const [commission] = await this.routes.getInfosComissionProposalId(proposalId);
    // The second request needs the id found by the first. With [] the && gives undefined, nothing
    // more is sent and alertNotFound follows; with [{ comissaoId: 5 }] the phone goes to
    // commission 5.
    return commission && this.routes.updateUserApp({ phone }, commission.comissaoId);
  }

  private async validateStatusUser(answer: ParticipantUpdateResponse): Promise<void> {
    // Status 1 gives no obstacle and goes on to the success dialog. Status 2, or another one,
    // gives a text key that is shown instead, and the page stays as it is.
    const obstacle = whyNotAdded(answer);
    if (obstacle) return this.modals.openModalGenericError(obstacle);
    const wanted = await this.openAlert('TEXT.success', 'TEXT.comissionSuccess', 'TEXT.proposalButton');
    // The dialog may stay open for long, so the page is asked again whether it is still in front;
    // otherwise the push would land on top of some other page. Closing without the button gives no
    // true, and nothing is pushed.
    if (wanted && this.requests.shown) await this.stack.push('ProposalPage', { medical: true });
  }

  /**
   * A dialog with a single button and no next step: its answer is handed back but decides nothing.
   */
  private alertNotFound(): Promise<unknown> {
    return this.openAlert('TEXT.comissionAdd.txt1', 'TEXT.comissionAdd.txt2', 'TEXT.comissionAdd.txt3');
  }

  /** True when it was closed by its button. */
  private openAlert(title: string, message: string, button: string): Promise<boolean | undefined> {
    // Callers pass text keys, which are turned into texts here.
    return this.alerts.choose({
      title: this.texts.of(title),
      message: this.texts.of(message),
      options: [{ text: this.texts.of(button), value: true }],
    });
  }
}
