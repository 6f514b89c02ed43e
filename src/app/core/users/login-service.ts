import { Injectable, inject } from '@angular/core';
import { AppConstants } from '../app-constants';
import { DeviceStore } from '../device/device-store';
import { LocalNotificationPlugin } from '../device/local-notification-plugin';
import { TappedMessages } from '../device/tapped-messages';
import { accepted } from '../http/answers';
import { AppRestart } from '../navigation/restart';
import { SecureStorageProvider } from '../session/secure-storage-provider';
import { DeviceItens, LoginResponse, SessionUser } from '../session/session-records';
import { SessionStore } from '../session/session-store';
import { Utils } from '../text/utils';
import { AccessAnswer, FoundPassenger, LoginPayload, LoginRoute, RespAccess, RespAccessPayload } from './login-route';

/** Signs people in: what the requests say about person and device, and what a granted one leads to. */
@Injectable({ providedIn: 'root' })
export class LoginService {
  private readonly restart = inject(AppRestart);
  private readonly routes = inject(LoginRoute);
  private readonly localNotifications = inject(LocalNotificationPlugin);
  private readonly messages = inject(TappedMessages);
  private readonly secureStorageProvider = inject(SecureStorageProvider);
  private readonly session = inject(SessionStore);
  private readonly store = inject(DeviceStore);

  /** Signs in with the phone and the password of the draft. */
  async login(): Promise<LoginResponse | null> {
    return this.loginPax(this.session.getCustom('registerTemp') ?? {});
  }

  async loginPax({ phone = '', password = '' }: { phone?: string; password?: string }): Promise<LoginResponse | null> {
    return this.routes.login(this.validateDatesLogin(phone, password));
  }

  /** The passengers of a responsible; the date is the passenger's birth date, "DD/MM/YYYY". */
  async listPaxResponsible({ cpf, data }: { cpf: string; data: string }): Promise<FoundPassenger[]> {
    return this.routes.getPassengerResponsible({
      cpf: Utils.clearText(cpf),
      dataPaxNascimento: Utils.formatBirthDate(data),
    });
  }

  /** Signs a responsible in for one passenger. The caller tells a granted access from a refused one. */
  async loginResponsible(access: RespAccess): Promise<AccessAnswer | null> {
    return this.routes.loginResponsible(this.validateDatesLoginResponsible(access));
  }

  /**
   * Keeps the record of whoever was let in, and starts the app with it. Rejects when the answer names nobody or cannot
   * be kept: the new start would find no one signed in.
   */
  async enter(answer: Partial<LoginResponse> | null): Promise<void> {
    if (!answer?.usuario) throw new Error('The answer signs nobody in');
    await this.secureStorageProvider.storageEncrypt(answer as LoginResponse);
    this.session.setCustom('registerTemp', null);
    this.restart.restart();
  }

  /** The record of a responsible's access to a passenger. Anything less rejects: it would sign the person out. */
  async grantedAccess(access: RespAccess): Promise<LoginResponse> {
    const answer = await accepted(this.loginResponsible(access));
    if (!answer?.usuario?.id || !answer.token) throw new Error('The answer grants no access');
    return answer as LoginResponse;
  }

  /** Starts the app with another access in place of the present one. Unless `chosen`, it begins with the passengers. */
  async enterInstead(access: LoginResponse, { chosen, only }: { chosen: boolean; only?: boolean }): Promise<void> {
    try {
      this.session.clearSession();
      await this.secureStorageProvider.storageReplace(access);
      this.session.setCustom('selecaoPax', chosen);
      this.session.setCustom('onlyPax', only ?? false);
    } finally {
      // Once the clearing has begun, only a new start fits what is stored.
      this.restart.restart();
    }
  }

  /** Forgets whoever was signed in, on the device and in memory. What comes next finds nobody. */
  async leave(): Promise<void> {
    await this.secureStorageProvider.clearStorage();
    this.session.clearSession();
    // Messages for the one who leaves are not for the next.
    this.messages.forget();
    void this.localNotifications.clearAllNotification().catch(() => undefined);
  }

  /** Notes the person on the device, unencrypted: so it takes a user, not a record with a token. */
  storesUser(user: SessionUser): Promise<void> {
    return this.store.set('User', user);
  }

  validateDatesLogin(phone: string, password: string): LoginPayload {
    const { deviceId, fcmToken, modelo, os } = this.device();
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
    const { deviceId, fcmToken, modelo, os } = this.device();
    return { ...access, deviceId, fcmToken: fcmToken || 'Sem token', modelo, os, ip: '0.0.0.0.0' };
  }

  private device(): DeviceItens {
    const items = this.session.getCustom('deviceItens');
    if (!items) throw new Error('The device has not been described yet');
    return items;
  }
}
