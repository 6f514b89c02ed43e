/*
 * Translates passengers and their responsible between the forms of the app and the records of the
 * server, in both directions. On the way out masks are stripped from phones, CPF and postal code,
 * and `filled` drops whatever is empty. On the way in masks are put on, and `known` drops only
 * what is null or missing from a responsible. The functions are pure: they return new objects and
 * leave their arguments alone.
 */
import { RespRecord } from '../payment/payment-records';
import { Utils } from '../text/utils';
import { PaxRecord } from '../users/routes-provider';
import { PaxForm, PaxPayload, RespDraft, RespPayload } from './pax-records';

/**
 * `birthDate` and `rg` go out just as they stand, so the date must already be in the server's
 * form. A form that came from `formatPayloadPassenger` holds it as DD/MM/YYYY.
 */
export function formatPayload(form: PaxForm, paxId?: number | null): PaxPayload {
  return filled({
    nome: capitalized(form.name),
    sobrenome: capitalized(form.lastname),
    sobrenomeCompleto: capitalized(form.middlename),
    sexo: form.gender,
    nascimentoData: form.birthDate,
    email: form.email,
    celular: Utils.clearText(form.numberCel),
    cep: Utils.clearText(form.zipCode),
    logradouro: form.street,
    numero: form.number,
    bairro: form.neighborhood,
    estado: form.state,
    cidade: form.city,
    rg: form.rg,
    fone: Utils.clearText(form.numberPhone),
    cpf: Utils.clearText(form.cpf),
    paxId,
    complemento: form.complement,
  });
}

/**
 * Missing names become empty texts, not undefined, because `capitalized` replaces null before it
 * formats. Nothing is dropped here, so an empty field of the record also reaches the form.
 */
export function formatPayloadPassenger(record: PaxRecord): PaxForm & { paxId: number } {
  return {
    name: capitalized(record.nome),
    lastname: capitalized(record.sobrenome),
    middlename: capitalized(record.sobrenomeCompleto),
    gender: record.sexo,
    birthDate: Utils.formatBirthDatePax(record.nascimentoData),
    email: record.email,
    numberCel: Utils.formatCel(record.celular),
    numberPhone: Utils.formatFone(record.fone),
    zipCode: record.cep,
    street: record.logradouro,
    number: record.numero,
    complement: record.complemento ?? '',
    neighborhood: record.bairro,
    state: record.estado,
    city: record.cidade,
    rg: Utils.clearText(record.rg),
    cpf: record.cpf ?? '',
    paxId: record.id,
  };
}

/** The name goes out even when there is none. */
export function formatResp(draft: RespDraft): RespPayload {
  // `nome` stands outside `filled`, which would remove an empty name.
  return {
    nome: draft.respName ?? '',
    ...filled({
      cpf: Utils.clearText(draft.respCpf),
      respEmail: draft.respEmail,
      respTel: Utils.clearText(draft.respNumberCel),
      parentescoId: draft.kinshipId,
    }),
  };
}

/** An empty name stays: it is what tells a responsible who is not complete. */
export function formatPayloadResp(record: RespRecord): RespDraft {
  // An empty CPF, phone or RG is turned into null so that `known` removes it. The name gets no
  // such treatment: `nome: ''` comes out as `respName: ''`, while a null name leaves no key.
  return known({
    respName: record.nome,
    respEmail: record.respEmail,
    kinshipId: record.parentescoId,
    respCpf: Utils.formatCpf(record.cpf) || null,
    respNumberCel: Utils.formatCel(record.respTel) || null,
    respRg: Utils.clearText(record.rg) || null,
  });
}

function capitalized(text: string | null | undefined): string {
  return Utils.capitalizaeText(text ?? '');
}

type Filled<T> = { [K in keyof T]?: NonNullable<T[K]> };

/** For what is sent: nothing empty goes over what is on file. */
export function filled<T extends object>(record: T): Filled<T> {
  // The test is for truth, so the number 0 and false are dropped along with empty texts, null and
  // undefined. The text `0`, as in a house number, stays.
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value)) as Filled<T>;
}

/** For what was read: only null and missing fields are left out. */
function known<T extends object>(record: T): Filled<T> {
  // The loose comparison matches both null and undefined, and lets empty texts and 0 through.
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value != null)) as Filled<T>;
}
