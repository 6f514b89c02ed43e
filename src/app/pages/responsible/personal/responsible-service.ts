import { Injectable, inject } from '@angular/core';
import { UserSteps } from '../../../core/ids';
import { filled } from '../../../core/passenger/pax-payloads';
import { PaxRegistrationRoute } from '../../../core/passenger/pax-registration-route';
import { PaymentModel } from '../../../core/payment/payment-model';
import { formatRespModel, formatRespPayload } from '../../../core/payment/payment-payloads';
import { RespForm, RespRecord } from '../../../core/payment/payment-records';
import { PaymentRoute } from '../../../core/payment/payment-route';
import { PaymentService } from '../../../core/payment/payment-service';
import { SecureStorageProvider } from '../../../core/session/secure-storage-provider';
import { LoginResponse } from '../../../core/session/session-records';
import { SessionStore } from '../../../core/session/session-store';
import { RoutesProvider } from '../../../core/users/routes-provider';
import { ServicesProvider } from '../../../core/users/services-provider';
import { passengerOf } from '../signed-in-passenger';
import { sameCpf } from './responsible-rules';

/** Records the signed-in person as the passenger's legal responsible. */
@Injectable({ providedIn: 'root' })
export class ResponsibleService {
  private readonly flow = inject(PaymentModel);
  private readonly paymentRoute = inject(PaymentRoute);
  private readonly payments = inject(PaymentService);
  private readonly registrationRoute = inject(PaxRegistrationRoute);
  private readonly routes = inject(RoutesProvider);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly services = inject(ServicesProvider);
  private readonly session = inject(SessionStore);

  /**
   * The signed-in person as he is on file by now. He may have been corrected on another phone since the sign-in, and a form
   * that he only looks through would put the old data back.
   */
  async getRecord(): Promise<LoginResponse> {
    const record = await this.secureStorageProvider.storageDecrypt();
    const renewed = await this.renew(record).catch(() => false);
    return renewed ? this.secureStorageProvider.storageDecrypt() : record;
  }

  /** Rejects for the passenger's own phone. */
  validatePhone(form: RespForm): Promise<void> {
    return this.payments.validateRespPayload(formatRespPayload(form));
  }

  /** Rejects for the passenger's own CPF. */
  async validateCpf({ cpf }: RespForm): Promise<void> {
    const [passenger] = await this.routes.getPax(await this.paxId());
    if (sameCpf(cpf, passenger?.cpf)) throw new Error('ERRORS.respCpfError');
  }

  /** Saves the responsible, ends the flow and moves the journey on. Repeating it after a failure does no harm. */
  async updateResp(form: RespForm): Promise<void> {
    // The steps can be opened one by one, by name: nothing empty may go over what is on file.
    const body: RespRecord = filled(formatRespPayload(form));
    await this.paymentRoute.putResp(body, await this.paxId());
    await this.updateSession(body);
    await this.flow.clearSessionStorage();
    await this.updateRespStep();
  }

  /** Of the passenger's responsibles the server names one, who may be the other parent. */
  private async renew({ responsavel, passageiro }: LoginResponse): Promise<boolean> {
    const own = responsavel as RespRecord | undefined;
    if (!passageiro || !own?.cpf) return false;
    const [onFile] = await this.registrationRoute.getResponsible(passageiro.paxId);
    if (!onFile || !sameCpf(own.cpf, onFile.cpf)) return false;
    await this.updateSession(filled(formatRespPayload(formatRespModel(onFile))));
    return true;
  }

  /** On the device too: the next start would bring the old papers back, and the next save would send them. */
  private async updateSession(body: RespRecord): Promise<void> {
    await this.services.renewResponsible(body);
    this.secureStorageProvider.sessionEncrypt(await this.secureStorageProvider.storageDecrypt());
  }

  private async updateRespStep(): Promise<void> {
    const user = this.session.getSessionUser();
    if (!user || (user.etapaId ?? 0) >= UserSteps.STEP_3_RESP) return;
    await this.services.putStepPax(user.id, UserSteps.STEP_3_RESP, await this.payments.orderUserId());
  }

  private async paxId(): Promise<number> {
    return passengerOf(await this.secureStorageProvider.storageDecrypt()).paxId;
  }
}
