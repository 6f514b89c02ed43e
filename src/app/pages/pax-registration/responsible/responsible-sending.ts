import { Injectable, inject } from '@angular/core';
import { CommissionRoutes } from '../../../core/commission/commission-routes';
import { refusalText } from '../../../core/http/answers';
import { isRefusal } from '../../../core/http/http-interceptor';
import { UserSteps } from '../../../core/ids';
import { filled, formatResp } from '../../../core/passenger/pax-payloads';
import { RespDraft } from '../../../core/passenger/pax-records';
import { PaxRegistrationModel } from '../../../core/passenger/pax-registration-model';
import { PaxRegistrationService } from '../../../core/passenger/pax-registration-service';
import { PaymentModel } from '../../../core/payment/payment-model';
import { formatRespModel } from '../../../core/payment/payment-payloads';
import { RespForm } from '../../../core/payment/payment-records';
import { SessionStore } from '../../../core/session/session-store';
import { Utils } from '../../../core/text/utils';
import { ServicesProvider } from '../../../core/users/services-provider';
import { laidOver } from '../draft-rules';
import { known } from '../traveller';

/** The server may refuse the responsible's data, or the link of his phone; `words` are its own. */
export type Sent = { end: 'corrected' | 'invited' } | { end: 'dataRefused' | 'phoneRefused'; words?: string };

/** Brings the responsible of the draft to the server. */
@Injectable({ providedIn: 'root' })
export class ResponsibleSending {
  private readonly commission = inject(CommissionRoutes);
  private readonly model = inject(PaxRegistrationModel);
  private readonly purchaseDraft = inject(PaymentModel);
  private readonly registration = inject(PaxRegistrationService);
  private readonly services = inject(ServicesProvider);
  private readonly session = inject(SessionStore);

  /**
   * Each call waits for the one before: the SMS must not invite somebody who could not enter yet, and the step, behind
   * which nobody can be invited any more, follows the SMS.
   */
  async send({ correction }: { correction: boolean }): Promise<Sent> {
    const user = known(this.session.getSessionUser());
    const draft = this.session.getCustom('paxTemp') ?? {};
    const paxId = known(draft.paxId || user.paxId);

    const responsible = correction ? await this.corrected(draft, paxId) : draft;
    known(responsible.respName);
    const saved = known(await this.registration.postResp(responsible, paxId));
    if (isRefusal(saved)) return { end: 'dataRefused', words: refusalText(saved) };
    if (correction) {
      await this.renewOwn(responsible);
      return { end: 'corrected' };
    }

    const { respName = '', respNumberCel = '' } = draft;
    // The answer holds the responsible's token, which is not for this phone.
    const linked = known(await this.registration.registerPax({ celular: Utils.clearText(respNumberCel), paxId }));
    if (isRefusal(linked)) return { end: 'phoneRefused', words: refusalText(linked) };

    await this.commission.sendSmsResp({ nome: user.nome, responsavelNome: respName, celular: respNumberCel });
    await this.services.moveOn(UserSteps.STEP_3_PAX);
    await this.model.forgetPaxStorage();
    return { end: 'invited' };
  }

  /** What the app holds of the signed-in responsible is what the purchase will offer him. */
  private async renewOwn(responsible: RespDraft): Promise<void> {
    const own = String(this.session.getResponsible()?.['cpf'] ?? '');
    // He is told by the CPF from before, which may be what was wrong.
    const before = this.session.getCustom('respOnFile') ?? {};
    if (!own || Utils.clearText(own) !== Utils.clearText(before.respCpf)) return;
    const renewed = formatResp(responsible);
    await this.services.renewResponsible(renewed).catch(() => undefined);
    // A purchase that was begun holds what was on file before, as if he had typed it; what he did type stays.
    const changed = laidOver<RespForm>({}, formatRespModel(formatResp(before)), formatRespModel(renewed));
    await this.purchaseDraft.renew(filled(changed)).catch(() => undefined);
  }

  private async corrected(draft: RespDraft, paxId: number): Promise<RespDraft> {
    const onFile = await this.registration.getResp(paxId);
    return laidOver<RespDraft>(onFile.status === 1 ? onFile : {}, this.session.getCustom('respOnFile') ?? {}, draft);
  }
}
