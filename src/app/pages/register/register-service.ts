import { Injectable, inject } from '@angular/core';
import { TipoEnvio } from '../../core/feedback/modal-injectable';
import { accepted } from '../../core/http/answers';
import { Utils } from '../../core/text/utils';
import { RegisterModel } from '../../core/users/register-model';
import { ServicesProvider } from '../../core/users/services-provider';
import { RegisterPayload, RegisterRoute } from './register-route';

/** Creates an account from what the steps of the sign-up collected in the draft. */
@Injectable({ providedIn: 'root' })
export class RegisterService {
  private readonly registerModel = inject(RegisterModel);
  private readonly routes = inject(RegisterRoute);
  private readonly services = inject(ServicesProvider);

  async registerUser(tipoEnvio: TipoEnvio): Promise<{ senha: string; celular: string }> {
    const payload = { ...this.mergeItensRegister(), tipoEnvio };
    await accepted(this.routes.registerUser(payload));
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
    const { email, name } = this.registerModel.getItens() ?? {};
    const filter = { rg: rg || undefined, data: data || undefined, email };
    const found = await this.services.getPassenger(filter, name);
    // What an earlier search left would tie the account to another person.
    this.registerModel.removeItens('paxId', 'rg', 'data', 'dataValidate');
    this.registerModel.setItens({ ...filter, paxId: found.status === 1 ? found.dados.paxId : undefined });
  }
}
