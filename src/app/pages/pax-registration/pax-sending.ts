import { Injectable, inject } from '@angular/core';
import { accepted, mayHaveBeenTaken, recordOf } from '../../core/http/answers';
import { UserSteps } from '../../core/ids';
import { PageStack } from '../../core/navigation/page-stack';
import { AppRestart } from '../../core/navigation/restart';
import { filled, formatPayload } from '../../core/passenger/pax-payloads';
import { PaxRegistrationModel } from '../../core/passenger/pax-registration-model';
import { PaxRegistrationService } from '../../core/passenger/pax-registration-service';
import { isResponsible, isTeacher } from '../../core/session/profiles';
import { SessionUser } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { Utils } from '../../core/text/utils';
import { LoginService } from '../../core/users/login-service';
import { RoutesProvider } from '../../core/users/routes-provider';
import { ServicesProvider } from '../../core/users/services-provider';
import { PaxInProgress, correctionOf, emptiedIn, paxFormOf, paxIdOf } from './draft-rules';
import { known } from './traveller';

/** Brings the passenger of the steps to the server, and does what follows from that for each kind of user. */
@Injectable({ providedIn: 'root' })
export class PaxSending {
  private readonly login = inject(LoginService);
  private readonly model = inject(PaxRegistrationModel);
  private readonly registration = inject(PaxRegistrationService);
  private readonly restart = inject(AppRestart);
  private readonly routes = inject(RoutesProvider);
  private readonly services = inject(ServicesProvider);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** Gives the server's words. */
  async correct(draft: PaxInProgress): Promise<string | undefined> {
    const paxId = known(paxIdOf(draft));
    const correction = correctionOf(known(await this.registration.getPaxNormal(paxId)), draft);
    const { message } = await recordOf(this.registration.editarPassageiro(correction, paxId));
    await this.services.renewPassenger(paxId, correction).catch(() => undefined);
    return message;
  }

  /** A passenger whom the server knows has the new number at once; a new one brings it along later. */
  async changeNumber(draft: PaxInProgress): Promise<void> {
    const paxId = paxIdOf(draft);
    if (!paxId) return;
    await accepted(this.routes.updateInfosPax(paxId, { ...formatPayload(paxFormOf(draft)), sexo: draft.sexo }));
  }

  /** Creates or renews the passenger. The draft keeps his id, so that a second try makes no second passenger. */
  async save(draft: PaxInProgress): Promise<number> {
    const emptied = emptiedIn(draft);
    // Whatever comes of this, it may be on file from now on: what is emptied before the next try must go out empty.
    draft.asRead = { ...draft.asRead, ...filled({ ...draft, asRead: undefined }) };
    const post = (id?: number): ReturnType<PaxRegistrationService['postPax']> =>
      this.registration.postPax(paxFormOf(draft), id, emptied);
    const answer = await post(paxIdOf(draft)).catch(async (refusal: unknown) => {
      draft.paxId = await this.savedBefore(draft, refusal);
      return post(draft.paxId);
    });
    if (!paxIdOf(draft)) draft.isNew = true;
    const paxId = known(answer.status === 1 ? answer.paxId : paxIdOf(draft));
    draft.paxId = paxId;
    if (!isResponsible(this.session.getSessionUser())) await this.services.updateSession('user', { paxId });
    return paxId;
  }

  /**
   * A child whom an earlier try has saved is refused as a second one: the answer was lost, or the app started anew before
   * the end. Only a responsible who is let in to the child on file may go on with it.
   */
  private async savedBefore(draft: PaxInProgress, refusal: unknown): Promise<number> {
    const user = known(this.session.getSessionUser());
    if (!isResponsible(user) || paxIdOf(draft) || mayHaveBeenTaken(refusal)) throw refusal;
    const { email, rg } = draft;
    // Apart, since one may have been corrected after the first try.
    const searches = [{ email }, { rg }].map((each) => filled(each)).filter((each) => Object.keys(each).length);
    const found = await Promise.all(searches.map((each) => this.routes.getPassengers(each).catch(() => [])));
    const saved = found.flat().find(({ cpf }) => cpf && Utils.clearText(cpf) === draft.cpf);
    if (!saved) throw refusal;
    await this.login.grantedAccess({ paxId: saved.id, respUsuarioId: user.id });
    return saved.id;
  }

  /** Saves the passenger and leads on. */
  async register(draft: PaxInProgress): Promise<void> {
    const user = known(this.session.getSessionUser());
    const paxId = await this.save(draft);
    if (isResponsible(user)) await this.takeOn(user, paxId, draft.isNew);
    else if (isTeacher(user)) await this.answerForOneself(user, paxId, draft);
    else await this.askForResponsible(paxId);
  }

  private async takeOn(responsible: SessionUser, paxId: number, isNew = false): Promise<void> {
    const access = await this.login.grantedAccess({ paxId, respUsuarioId: responsible.id });
    const passengerUserId = known(access.passageiro?.id);
    // Whoever adds a child a second time must set neither of them back behind an order.
    const begins = isNew || (await this.stepOf(passengerUserId)) < UserSteps.STEP_4_PAX;
    if (begins || (access.usuario.etapaId ?? 0) < UserSteps.STEP_2_RESP) {
      await this.services.putStepPax(responsible.id, UserSteps.STEP_2_RESP, passengerUserId);
      // The access was answered before this step, and is what the app starts with.
      access.usuario.etapaId = UserSteps.STEP_2_RESP;
    }
    if (begins) await this.services.putStepPax(passengerUserId, UserSteps.STEP_4_PAX);
    await this.login.enterInstead(access, { chosen: false });
  }

  private async stepOf(userId: number): Promise<number> {
    return (await recordOf(this.routes.getUser(userId))).etapaId ?? 0;
  }

  /** The step comes last: it leads to the payment, which needs a responsible on file. */
  private async answerForOneself(teacher: SessionUser, paxId: number, draft: PaxInProgress): Promise<void> {
    const own = { respName: draft.nome, respEmail: draft.email, respNumberCel: draft.celular, respCpf: draft.cpf };
    await recordOf(this.registration.postResp(own, paxId));
    await this.services.moveOn(UserSteps.STEP_1_RESP);
    this.session.setCustom('passenger', { ...teacher, paxId });
    this.restart.restart();
  }

  private async askForResponsible(paxId: number): Promise<void> {
    await this.services.moveOn(UserSteps.STEP_2_PAX);
    this.model.setPaxStorage({}, 'ResponsiblesDataPage');
    await this.stack.push('ResponsiblesDataPage', { paxId });
  }
}
