import { formatPayload } from '../../core/passenger/pax-payloads';
import { PaxForm, PaxPayload } from '../../core/passenger/pax-records';
import { isPassenger } from '../../core/session/profiles';
import { SessionUser } from '../../core/session/session-records';
import { Utils } from '../../core/text/utils';
import { PaxRecord } from '../../core/users/routes-provider';

/**
 * The passenger while the steps fill him in. `id` is that of a record that was read, `paxId` one learnt otherwise.
 * `asRead` is that record itself. `isNew` says that no record was there before.
 */
export type PaxInProgress = Partial<PaxRecord> & { paxId?: number; asRead?: Partial<PaxRecord>; isNew?: boolean };

/** What the lookup hands to the first step. */
export interface LookedUp {
  passenger?: PaxInProgress;
  birthDate?: string;
  rg?: string;
  cpf?: string;
}

/** What was typed counts over the record that was found. Only a passenger registers under his own id. */
export function startDraft(
  { passenger, birthDate, rg, cpf }: LookedUp,
  user: Pick<SessionUser, 'tipo' | 'paxId'> | null,
): PaxInProgress {
  return {
    ...passenger,
    ...(birthDate && { nascimentoData: birthDate }),
    ...(rg && { rg }),
    ...(cpf && { cpf: Utils.clearText(cpf) }),
    ...(isPassenger(user) && user?.paxId && { paxId: user.paxId }),
  };
}

/** What was changed since the record was `read`, over what others have put on file since. */
export function laidOver<T extends object>(onFile: T, read: T, draft: T): T {
  // A form gives back as text what was a number or missing.
  const text = (value: unknown): string => String(value ?? '');
  const before = read as Record<string, unknown>;
  return {
    ...onFile,
    ...Object.fromEntries(Object.entries(draft).filter(([field, value]) => text(value) !== text(before[field]))),
  };
}

/** None for a passenger whom the server does not know yet. */
export function paxIdOf(draft: PaxInProgress): number | undefined {
  return draft.id || draft.paxId || undefined;
}

const withoutSigns = (rg?: string | null): string => (rg ?? '').replace(/\W/g, '');

export function identityNumbers({ rg, cpf }: Pick<PaxInProgress, 'rg' | 'cpf'>): { rg: string; cpf: string } {
  return { rg: withoutSigns(rg), cpf: Utils.clearText(cpf) };
}

/** Asks for every field: one that is forgotten would never be sent. */
type CorrectionForm = { [Field in Exclude<keyof PaxForm, 'gender' | 'birthDate' | 'paxId'>]: PaxForm[Field] };

/** A correction leaves sex and birth date as they are. */
function correctionFormOf(draft: PaxInProgress): CorrectionForm {
  return {
    name: draft.nome,
    middlename: draft.sobrenomeCompleto,
    lastname: draft.sobrenome,
    email: draft.email,
    numberCel: draft.celular,
    numberPhone: draft.fone,
    zipCode: draft.cep,
    street: draft.logradouro,
    number: draft.numero,
    complement: draft.complemento,
    neighborhood: draft.bairro,
    state: draft.estado,
    city: draft.cidade,
    rg: draft.rg,
    cpf: draft.cpf,
  };
}

export function paxFormOf(draft: PaxInProgress): PaxForm {
  return { ...correctionFormOf(draft), gender: draft.sexo, birthDate: draft.nascimentoData };
}

/** As the steps hold a record: phones without their country code, the RG without signs. */
function asTyped(record: PaxInProgress): PaxPayload {
  const numbers = { rg: identityNumbers(record).rg, celular: Utils.formatCel(record.celular) };
  return formatPayload(correctionFormOf({ ...record, ...numbers, fone: Utils.formatFone(record.fone) }));
}

/** What the record held and the steps have emptied: left out, it would stay on file. */
export function emptiedIn(draft: PaxInProgress): PaxPayload {
  const now = asTyped(draft);
  const emptied = Object.keys(asTyped(draft.asRead ?? {})).filter((field) => !(field in now));
  return Object.fromEntries(emptied.map((field) => [field, '']));
}

/** What is on file may have a mask, which the server does not take back. */
const PLAIN: Partial<Record<string, (value: string) => string>> = {
  celular: Utils.clearText,
  cep: Utils.clearText,
  cpf: Utils.clearText,
  fone: Utils.clearText,
  rg: withoutSigns,
};

/**
 * A correction as it goes out. What nobody has touched goes as it is on file, whatever the steps make of it, but for the
 * signs in its numbers; what was emptied goes out empty.
 */
export function correctionOf(onFile: PaxInProgress, draft: PaxInProgress): PaxPayload {
  const fields = Object.keys(asTyped(onFile)) as (keyof PaxInProgress)[];
  const read = asTyped(draft.asRead ?? {});
  const kept = Object.fromEntries(fields.map((field) => [field, onFile[field]]));
  const sent = laidOver<PaxPayload>(kept, read, { ...emptiedIn(draft), ...asTyped(draft) });
  return Object.fromEntries(
    Object.entries(sent).map(([field, value]) => [field, PLAIN[field]?.(String(value)) ?? value]),
  );
}

const UPDATED = [
  'bairro',
  'celular',
  'cep',
  'cidade',
  'cpf',
  'email',
  'estado',
  'fone',
  'logradouro',
  'nascimentoData',
  'nome',
  'numero',
  'rg',
  'sexo',
  'sobrenome',
  'sobrenomeCompleto',
] as const;

/** A found record as the passenger service takes it back. */
export function updateOf(record: PaxRecord): Partial<PaxRecord> {
  return Object.fromEntries(UPDATED.filter((field) => record[field]).map((field) => [field, record[field]]));
}
