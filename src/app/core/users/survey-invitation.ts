import { Injectable, inject } from '@angular/core';
import { DeviceStore } from '../device/device-store';
import { LoadingEvent } from '../feedback/loading-event';
import { ModalInjectable } from '../feedback/modal-injectable';
import { recordOf } from '../http/answers';
import { PageStack } from '../navigation/page-stack';
import { SurveyService } from './survey-service';

/** Device-storage key: the person was invited, or has answered already. Signing out sets it back. */
const INVITED = 'SurveyModalShowing';

/** Invites the signed-in person to the survey, once. No home does so at present: the survey is opened from the menu. */
@Injectable({ providedIn: 'root' })
export class SurveyInvitation {
  private readonly loading = inject(LoadingEvent);
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);
  private readonly store = inject(DeviceStore);
  private readonly surveyService = inject(SurveyService);

  /** Nobody has asked for it, so what goes wrong is not told. */
  async loadSurvey(): Promise<void> {
    if (await this.store.get<boolean>(INVITED)) return;
    const survey = await this.loading.during(() => recordOf(this.surveyService.getSurvey())).catch(() => undefined);
    if (!survey) return;
    if (survey.cadastrado) return this.inviteNoMore();
    this.modals.presentOnce('ConfirmSurveyModalPage', {
      onConfirm: () => void this.stack.push('SurveyPage', { survey }),
    });
  }

  /** A write that fails costs one more invitation, no more. */
  inviteNoMore(): void {
    this.store.set(INVITED, true).catch(() => undefined);
  }
}
