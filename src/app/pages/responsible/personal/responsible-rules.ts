import { formatRespModel } from '../../../core/payment/payment-payloads';
import { RespForm, RespRecord } from '../../../core/payment/payment-records';
import { FlowRecord } from '../../../core/session/flow-model';
import { LoginResponse } from '../../../core/session/session-records';
import { Utils } from '../../../core/text/utils';

interface Named {
  nome?: string | null;
  sobrenome?: string | null;
}

/**
 * What is known adds to the flow's record, never in place of something typed: the responsible as he is stored, and what
 * he lacks from the account. Name and contact are offered to a fresh flow only, and renewed where nobody has touched them.
 */
export function prefillOf(typed: FlowRecord<RespForm>, { usuario, responsavel }: LoginResponse): RespForm {
  const onFile = (responsavel ?? {}) as RespRecord & Named;
  const { email, cellphone, cpf, rg, kinshipId, birthDate } = formatRespModel(onFile);
  const contact = {
    name: wholeName(onFile) || wholeName(usuario).toLowerCase(),
    email: email || usuario.email,
    cellphone: cellphone || Utils.formatCel(usuario.celular),
  };
  const isFresh = !Object.keys(typed).length;
  const isOpen = (field: string): boolean => {
    const [now, read] = [typed, typed.asRead ?? {}].map((form) => (form as Record<string, unknown>)[field]);
    return now ? now === read : isFresh || !(field in contact);
  };
  const known: RespForm = { ...contact, cpf, rg, kinshipId, birthDate };
  return Object.fromEntries(Object.entries(known).filter(([field, value]) => value && isOpen(field)));
}

/** The forms save the whole name as `nome`; a surname may still stand beside it. */
function wholeName({ nome, sobrenome }: Named): string {
  if (!nome || !sobrenome || ` ${nome}`.toLowerCase().endsWith(` ${sobrenome.toLowerCase()}`)) return nome ?? '';
  return `${nome} ${sobrenome}`;
}

/** Whatever their punctuation; a missing one equals nothing. */
export function sameCpf(one: string | undefined, other: string | undefined): boolean {
  const digits = Utils.clearText(one);
  return digits !== '' && digits === Utils.clearText(other);
}
