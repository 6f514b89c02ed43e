import { Utils } from '../../../core/text/utils';

/** Who pays in the responsible's place, as the passenger service has him: numbers as digits alone. */
export interface FinancialResp {
  id?: number;
  celular?: string | null;
  nome?: string | null;
  email?: string | null;
  rg?: string | null;
  cpf?: string | null;
  propostaId?: number;
}

/** The same person as the two pages edit him. Both hold the one record. */
export interface FinancialRespForm {
  /** The service has a payer for this trip already, who is changed rather than added. Absent where that is not known. */
  recorded?: boolean;
  name?: string;
  rg?: string;
  cpf?: string;
  email?: string;
  cellphone?: string;
}

export function formatPayload({ cellphone, name, email, rg, cpf }: FinancialRespForm): FinancialResp {
  return { celular: Utils.clearText(cellphone), nome: name, email, rg: Utils.clearText(rg), cpf: Utils.clearText(cpf) };
}

export function formatModel({ id, celular, nome, email, rg, cpf }: FinancialResp): FinancialRespForm {
  return {
    recorded: Boolean(id),
    name: nome ?? '',
    rg: rg ?? '',
    cpf: Utils.formatCpf(cpf),
    email: email ?? '',
    cellphone: Utils.formatCel(celular),
  };
}
