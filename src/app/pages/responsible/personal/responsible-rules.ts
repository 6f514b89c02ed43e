import { formatRespModel } from '../../../core/payment/payment-payloads';
import { RespForm, RespRecord } from '../../../core/payment/payment-records';
import { FlowRecord } from '../../../core/session/flow-model';
import { LoginResponse } from '../../../core/session/session-records';
import { Utils } from '../../../core/text/utils';

/**
 * What the account adds to the flow's record, never in place of something typed. Name and contact are offered to a
 * fresh flow only; the papers come from the stored responsible.
 */
export function prefillOf(typed: FlowRecord<RespForm>, { usuario, responsavel }: LoginResponse): RespForm {
  const { cpf, rg, kinshipId, birthDate } = formatRespModel((responsavel ?? {}) as RespRecord);
  const contact = {
    name: usuario.nome?.toLowerCase(),
    email: usuario.email,
    cellphone: Utils.formatCel(usuario.celular),
  };
  const known: RespForm = { ...(Object.keys(typed).length ? {} : contact), cpf, rg, kinshipId, birthDate };
  return Object.fromEntries(Object.entries(known).filter(([field, value]) => value && !typed[field as keyof RespForm]));
}

/** Whatever their punctuation; a missing one equals nothing. */
export function sameCpf(one: string | undefined, other: string | undefined): boolean {
  const digits = Utils.clearText(one);
  return digits !== '' && digits === Utils.clearText(other);
}
