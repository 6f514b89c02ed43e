import { Injectable, inject } from '@angular/core';
import { accepted } from '../http/answers';
import { SessionStore } from '../session/session-store';
import { AccessAnswer, RespAccess } from '../users/login-route';
import { LoginService } from '../users/login-service';
import { PaxRecord, RoutesProvider } from '../users/routes-provider';
import { formatPayload, formatPayloadPassenger, formatPayloadResp, formatResp } from './pax-payloads';
import { Found, PaxAnswer, PaxForm, PaxPayload, RespDraft } from './pax-records';
import { PaxRegistrationModel } from './pax-registration-model';
import { PaxRegistrationRoute } from './pax-registration-route';

/** Registers passengers and their responsibles, in the words of the forms. */
@Injectable({ providedIn: 'root' })
export class PaxRegistrationService {
  private readonly general = inject(RoutesProvider);
  private readonly login = inject(LoginService);
  private readonly model = inject(PaxRegistrationModel);
  private readonly routes = inject(PaxRegistrationRoute);
  private readonly session = inject(SessionStore);

  /** Whoever acts for no other passenger is linked to the new one. `status` 2: the answer named no passenger. */
  async postPax(form: PaxForm, paxId?: number | null, emptied?: PaxPayload): Promise<Found<{ paxId: number }>> {
    const user = this.session.getSessionUser();
    const actsForAnother = this.session.getTraveller()?.id !== user?.id;
    const answer = await accepted(
      this.routes.postPax({
        ...emptied,
        ...formatPayload(form, paxId),
        ...(!actsForAnother && { usuarioId: user?.id }),
      }),
    );
    return answer?.paxId ? { paxId: answer.paxId, status: 1 } : { status: 2 };
  }

  editarPassageiro(correction: PaxPayload, paxId: number): Promise<PaxAnswer | null> {
    return this.routes.putPax(correction, paxId);
  }

  /** The passenger as a form, which also goes into the draft. */
  async getPax(paxId: number): Promise<Found<PaxForm & { paxId: number }>> {
    const userId = this.session.getSessionUser()?.id;
    const record = await this.getPaxNormal(paxId);
    if (!record) return { status: 2 };
    const form = formatPayloadPassenger(record);
    // The draft is kept on the device, where it would wait for the next person.
    if (userId === this.session.getSessionUser()?.id) this.model.setPaxStorage(form);
    return { ...form, status: 1 };
  }

  async getPaxNormal(paxId: number): Promise<PaxRecord | undefined> {
    return (await this.general.getPax(paxId))[0];
  }

  postResp(draft: RespDraft, paxId: number): Promise<PaxAnswer | null> {
    return this.routes.postResp(formatResp(draft), paxId);
  }

  async getResp(paxId: number): Promise<Found<RespDraft>> {
    const [record] = await this.routes.getResponsible(paxId);
    return record ? { ...formatPayloadResp(record), status: 1 } : { status: 2 };
  }

  /** Opens a responsible's access to a passenger. The answer holds the responsible's token, whoever has asked. */
  registerPax(access: RespAccess): Promise<AccessAnswer | null> {
    return this.login.loginResponsible(access);
  }
}
