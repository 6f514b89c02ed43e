import { Injectable, inject } from '@angular/core';
import { PageStack } from '../../core/navigation/page-stack';
import { Utils } from '../../core/text/utils';
import { RegisterModel } from '../../core/users/register-model';
import { AccessCodePayload, AccessCodeResponse, AccessCodeRoute, ResendCodeResponse } from './access-code-route';

@Injectable({ providedIn: 'root' })
export class AccessCodeService {
  private readonly registerModel = inject(RegisterModel);
  private readonly routes = inject(AccessCodeRoute);
  private readonly stack = inject(PageStack);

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

  /** Whether it is the phone that is to be confirmed. */
  isOwn(phone: string): boolean {
    return Utils.clearText(phone) === Utils.clearText(this.registerModel.getItens()?.phone);
  }

  /**
   * The phone is confirmed, and the sign-in starts by itself. It comes in place of everything above the second page, in
   * one move, as it may restart the app. Should it fail, back leads neither to the code, which is spent, nor to another
   * sign-in that starts by itself.
   */
  async signIn(): Promise<void> {
    const views = await this.stack.views();
    const isResponsible = views.findLast(({ page }) => page === 'AccessCodePage')?.params['isResponsible'];
    await this.stack.setPages([
      ...views
        .slice(0, 2)
        .filter(({ page }) => page !== 'AccessCodePage')
        .map(({ page, params }) => ({ page, params: { ...params, checkTempData: false } })),
      {
        page: 'LoginPage',
        params: { isResponsible, celUser: this.registerModel.getItens()?.phone, checkTempData: true },
      },
    ]);
  }
}
