import { Injectable, inject } from '@angular/core';
import { Utils } from '../../core/text/utils';
import { RegisterModel } from '../../core/users/register-model';
import { RegisterPayload, RegisterRoute, TipoEnvio } from './register-route';

export interface PassengerFilter {
  /** Birth date, "DD/MM/YYYY". */
  data?: string;
  email?: string;
  rg?: string;
}

export type PassengerLookup = { status: 1; dados: PassengerFilter & { paxId: number } } | { status: 0 };

/** Creates an account from what the steps of the sign-up collected in the draft. */
@Injectable({ providedIn: 'root' })
export class RegisterService {
  private readonly registerModel = inject(RegisterModel);
  private readonly routes = inject(RegisterRoute);

  async registerUser(tipoEnvio: TipoEnvio): Promise<{ senha: string; celular: string }> {
    const payload = { ...this.mergeItensRegister(), tipoEnvio };
    await this.routes.registerUser(payload);
    return { senha: payload.senha, celular: payload.celular };
  }

  /** The draft as the service wants it. Fails without a phone: then no step was taken. */
  mergeItensRegister(): Omit<RegisterPayload, 'tipoEnvio'> {
    const { name = '', surname = '', phone, password = '', type = 0, ...found } = this.registerModel.getItens() ?? {};
    if (!phone) throw new Error('There is nobody to sign up');
    return {
      nome: name,
      sobrenome: surname,
      celular: Utils.clearText(phone),
      senha: password,
      tipo: type,
      nascimentoData: Utils.formatBirthDate(found.data) || undefined,
      paxId: found.paxId || undefined,
      rg: found.rg || undefined,
      email: found.email || undefined,
    };
  }

  /**
   * Looks a passenger up by what the person typed and by the e-mail of the draft. Somebody who is not found signs up all
   * the same.
   */
  async findPassenger({ rg, data }: { rg: string; data: string }): Promise<void> {
    const filter = { rg: rg || undefined, data: data || undefined, email: this.registerModel.getItens()?.email };
    const found = await this.getPassenger(filter);
    // What an earlier search left would tie the account to another person.
    this.registerModel.removeItens('paxId', 'rg', 'data', 'dataValidate');
    this.registerModel.setItens({ ...filter, paxId: found.status === 1 ? found.dados.paxId : undefined });
  }

  /** Whether the mailer service would deliver to the address. */
  async checkEmail(email: string): Promise<boolean> {
    const auth = (await this.routes.checkEmail(email))?.auth;
    return auth === 1 || auth === 2;
  }

  /** The operator's record of a passenger; of several the last. */
  async getPassenger(filter: PassengerFilter): Promise<PassengerLookup> {
    const { data, email, rg } = filter;
    const day = Utils.formatBirthDate(data) || undefined;
    const found = await this.routes.getPassenger({
      nascimentoDataDe: day,
      nascimentoDataAte: day,
      email: email || undefined,
      rg: rg || undefined,
    });
    const last = found?.at(-1);
    return last ? { status: 1, dados: { ...filter, paxId: last.id } } : { status: 0 };
  }
}
