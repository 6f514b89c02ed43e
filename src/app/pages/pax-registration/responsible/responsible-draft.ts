import { inject } from '@angular/core';
import { pageRequests } from '../../../core/feedback/page-requests';
import { UserSteps } from '../../../core/ids';
import { PageName } from '../../../core/navigation/page-names';
import { PageStack } from '../../../core/navigation/page-stack';
import { Found, RespDraft } from '../../../core/passenger/pax-records';
import { PaxRegistrationModel } from '../../../core/passenger/pax-registration-model';
import { PaxRegistrationService } from '../../../core/passenger/pax-registration-service';
import { SessionStore } from '../../../core/session/session-store';
import { isRegistered, known } from '../traveller';

const NOTHING_KNOWN: RespDraft = {
  respName: undefined,
  respEmail: undefined,
  respCpf: undefined,
  respNumberCel: undefined,
  respRg: undefined,
  kinshipId: undefined,
};

/** The draft behind a step that a menu or a message may open by its name. To be made while that page is constructed. */
export class ResponsibleDraft {
  private readonly model = inject(PaxRegistrationModel);
  private readonly registration = inject(PaxRegistrationService);
  private readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  get value(): RespDraft {
    return this.session.getCustom('paxTemp') ?? {};
  }

  /** Whether there is a responsible whom the steps can correct: one who was named, but not reached, is still invited. */
  get isOnFile(): boolean {
    const uninvited = this.session.getSessionUser()?.etapaId === UserSteps.STEP_2_PAX;
    return !uninvited && Boolean(this.session.getCustom('respOnFile')?.respName);
  }

  /** Nobody names a responsible before he has registered himself: the page gives way to that. */
  async registeredFirst(): Promise<boolean> {
    if (isRegistered(this.session)) return true;
    await this.stack.replace('PaxNamePage');
    return false;
  }

  /**
   * Unless one of the steps before it stands below the page, the draft begins with the responsible on file: what the
   * page does not ask must not go out empty over what is stored. Where he cannot be read the page is left.
   */
  async begin(stepsBefore: readonly PageName[], then: (onFile: RespDraft) => void): Promise<boolean> {
    const below = await this.stack.views();
    if (below.some(({ page }) => stepsBefore.includes(page as PageName))) return true;
    if (!(await this.registeredFirst())) return false;
    return this.requests.load(() => this.read(), then, {
      whileShown: true,
      failed: (failure) => {
        this.requests.tell(failure);
        return this.stack.back();
      },
    });
  }

  /** Also remembers what was read, so that a correction sends no more than what was changed. */
  async onFile(paxId: number): Promise<Found<RespDraft>> {
    const onFile = await this.registration.getResp(paxId);
    this.session.setCustom('respOnFile', onFile.status === 1 ? onFile : null);
    return onFile;
  }

  private async read(): Promise<RespDraft> {
    const paxId = known(this.session.getTraveller()?.paxId);
    this.model.setPaxStorage({ ...NOTHING_KNOWN, ...(await this.onFile(paxId)), paxId });
    return this.value;
  }
}
