/*
 * Both requests go through the one `passwrdRecover` route and differ in their body: a phone
 * travels with the chosen `tipoEnvio`, a CPF travels alone. `Utils.clearText` takes the mask off
 * either before it is sent.
 */
import { Injectable, inject } from '@angular/core';
import { TipoEnvio } from '../../core/feedback/modal-injectable';
import { Utils } from '../../core/text/utils';
import { PasswordRoute } from './password-route';

/** Asks for new passwords; phone and CPF are taken as typed. */
@Injectable({ providedIn: 'root' })
export class PasswordService {
  private readonly routes = inject(PasswordRoute);

  recoverPassword(phone: string, tipoEnvio: TipoEnvio): Promise<unknown> {
    return this.routes.passwrdRecover({ celular: Utils.clearText(phone), tipoEnvio });
  }

  recoverResponsiblePassword(cpf: string): Promise<unknown> {
    return this.routes.passwrdRecover({ cpf: Utils.clearText(cpf) });
  }
}
