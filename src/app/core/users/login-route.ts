/*
 * Sends the sign-in requests and passes their answers on without judging them. `LoginService`
 * builds the bodies from the draft and the device, and decides afterwards whether an answer really
 * lets somebody in.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '../../../environments/environment';
import { listOf } from '../http/answers';
import { HeaderRoute } from '../http/header-route';
import { HttpInterceptor } from '../http/http-interceptor';
import { DeviceItens, LoginResponse } from '../session/session-records';

/**
 * `ip` may be missing here, whereas a responsible's access always carries one.
 */
export type LoginPayload = DeviceItens & { celular: string; senha: string; ip?: string };

export interface RespLookupPayload {
  cpf: string;
  dataPaxNascimento: string;
}

/** For whom a responsible asks to act: a passenger, and what proves or names the responsible. */
export interface RespAccess {
  paxId: number;
  paxUsuarioId?: number;
  respUsuarioId?: number;
  cpf?: string;
  celular?: string;
}

/**
 * The version is left out of the device's fields, so a body made from `DeviceItens` has to pick
 * its fields instead of spreading them all.
 */
export type RespAccessPayload = RespAccess & Omit<DeviceItens, 'versao'> & { ip: string };

/** A granted access is a whole record; a refused one says why. */
export type AccessAnswer = Partial<LoginResponse> & { error?: { mensagem?: string } };

export interface FoundPassenger {
  id: number;
  paxUsuarioId: number;
  nome: string;
}

/** The requests that sign somebody in. */
@Injectable({ providedIn: 'root' })
export class LoginRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  login(payload: LoginPayload): Promise<LoginResponse | null> {
    return this.http.post(`${environment.Tormi}/usuarios/login`, payload, {
      headers: this.headerRoute.headerUserNotToken(),
    });
  }

  /**
   * Goes to the Vasku address, unlike the two sign-ins, and takes the values as they are: the
   * caller has already cleaned the cpf and formatted the date.
   */
  getPassengerResponsible(payload: RespLookupPayload): Promise<FoundPassenger[]> {
    const options = { headers: this.headerRoute.header() };
    return listOf(this.http.post(`${environment.Vasku}/pax/resp/login`, payload, options));
  }

  /**
   * A refusal can arrive as an ordinary answer with `error`, so a resolved promise alone doesn't
   * mean that access was granted.
   */
  loginResponsible(payload: RespAccessPayload): Promise<AccessAnswer | null> {
    return this.http.post(`${environment.Tormi}/usuarios/responsavel/acesso`, payload, {
      headers: this.headerRoute.header(),
    });
  }
}
