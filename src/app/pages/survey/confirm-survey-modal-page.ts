/*
 * Presents the invitation to the survey and passes a yes on to its opener. Both buttons stop
 * further invitations before they dismiss the sheet. Only the yes also calls the function received
 * in `onConfirm`; the sheet does not open the survey itself, so without such a function a yes
 * merely closes it.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { singleRun } from '../../core/feedback/single-run';
import { SessionStore } from '../../core/session/session-store';
import { nameText } from '../../core/text/pipes';
import { TranslatePipe } from '../../core/text/texts';
import { SurveyInvitation } from '../../core/users/survey-invitation';
import { AssetIcon } from '../../shared/components/asset-icon';

/** Asks whether the person has a minute for the survey. Either answer ends the invitations. */
@Component({
  selector: 'page-confirm-survey-modal',
  imports: [AssetIcon, TranslatePipe],
  template: `
    <div class="sheet-body">
      <span class="mark"><asset-icon name="pesquisa" /></span>
      <h1>{{ 'TEXT.survey.modal.hi' | translate }} {{ nome }}</h1>
      <h2>{{ 'TEXT.survey.modal.subTitle' | translate }}</h2>
      <p>{{ 'TEXT.survey.modal.text1' | translate }}</p>
      <p>{{ 'TEXT.survey.modal.text2' | translate }}</p>
      <button type="button" class="button" (click)="continue()">{{ 'TEXT.survey.continue' | translate }}</button>
      <button type="button" class="link" (click)="closeModal()">{{ 'TEXT.survey.modal.skip' | translate }}</button>
    </div>
  `,
})
export class ConfirmSurveyModalPage {
  private readonly dialog = inject(IonModalToken);
  private readonly invitation = inject(SurveyInvitation);

  /** A function; a message of the server, which may open this page too, cannot bring one. */
  readonly onConfirm = input<unknown>();

  /**
   * Read once, when the sheet is made; without a session user the name is built from an empty
   * text.
   */
  protected readonly nome = nameText(inject(SessionStore).getSessionUser()?.nome ?? '');

  /**
   * The callback runs before the sheet is dismissed, and its result is not awaited. If it throws
   * at once, the dismissal is not reached.
   */
  protected readonly continue = singleRun(async () => {
    this.invitation.inviteNoMore();
    const onConfirm = this.onConfirm();
    if (typeof onConfirm === 'function') onConfirm();
    await this.dialog.dismiss();
  });

  protected closeModal(): void {
    this.invitation.inviteNoMore();
    void this.dialog.dismiss();
  }
}
