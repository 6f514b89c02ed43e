import { Injectable, inject } from '@angular/core';
import { AppConstants } from '../app-constants';
import { LoginResponse } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { Utils } from '../text/utils';
import { AccessAnswer, FoundPassenger, LoginPayload, LoginRoute, RespAccess, RespAccessPayload } from './login-route';

/** Builds what the sign-in requests say about the person and the device. */
@Injectable({ providedIn: 'root' })
export class LoginService {
  private readonly session = inject(SessionStore);
  private readonly routes = inject(LoginRoute);

  /** Signs in with the phone and the password of the draft. */
  async login(): Promise<LoginResponse | null> {
    const { phone = '', password = '' } = this.session.getCustom('registerTemp') ?? {};
    return this.routes.login(this.validateDatesLogin(phone, password));
  }

  /** The passengers of a responsible; the date is the passenger's birth date, "DD/MM/YYYY". */
  async listPaxResponsible({ cpf, data }: { cpf: string; data: string }): Promise<FoundPassenger[] | null> {
    return this.routes.getPassengerResponsible({
      cpf: Utils.clearText(cpf),
      dataPaxNascimento: Utils.formatBirthDate(data),
    });
  }

  /** Signs a responsible in for one passenger. The caller tells a granted access from a refused one. */
  async loginResponsible(access: RespAccess): Promise<AccessAnswer | null> {
    return this.routes.loginResponsible(this.validateDatesLoginResponsible(access));
  }

  validateDatesLogin(phone: string, password: string): LoginPayload {
    const { deviceId, fcmToken, modelo, os } = this.session.getCustom('deviceItens') ?? {};
    return {
      celular: Utils.clearText(phone),
      senha: password,
      deviceId,
      fcmToken,
      modelo,
      os,
      ip: this.session.getCustom('ipuser') ?? undefined,
      versao: AppConstants.VERSION_APP,
    };
  }

  /** The service expects these fixed values where the login sends real ones. */
  validateDatesLoginResponsible(access: RespAccess): RespAccessPayload {
    const { deviceId, fcmToken, modelo, os } = this.session.getCustom('deviceItens') ?? {};
    return { ...access, deviceId, fcmToken: fcmToken || 'Sem token', modelo, os, ip: '0.0.0.0.0' };
  }
}
