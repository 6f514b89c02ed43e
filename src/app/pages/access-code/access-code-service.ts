import { Injectable, inject } from '@angular/core';
import { Utils } from '../../core/text/utils';
import { RegisterModel } from '../../core/users/register-model';
import { AccessCodePayload, AccessCodeResponse, AccessCodeRoute, ResendCodeResponse } from './access-code-route';

@Injectable({ providedIn: 'root' })
export class AccessCodeService {
  private readonly registerModel = inject(RegisterModel);
  private readonly routes = inject(AccessCodeRoute);

  /** Confirms the phone of the draft, whichever phone a code was sent to again. */
  async validateAccessCode(code: string): Promise<AccessCodeResponse | null> {
    return this.routes.validateAccessCode(this.formatPayload(code));
  }

  formatPayload(codigoAcesso: string): AccessCodePayload {
    const phone = this.registerModel.getItens()?.phone;
    if (!phone) throw new Error('There is no phone to confirm');
    return { celular: Utils.clearText(phone), codigoAcesso };
  }

  recoverCodeAccess(phone: string, tipoEnvio: string): Promise<ResendCodeResponse | null> {
    return this.routes.recoverAccessCode(Utils.clearText(phone), tipoEnvio);
  }
}
