/*
 * Turns what the pages hold into the records that the server gets, and the responsible's record
 * back into a form. An order starts from the chosen options, and the card variant adds one or two
 * cards to it, with expiry and share converted on the way. The functions keep no state and change
 * none of their arguments.
 */
import { toCentavos } from '../money/money';
import { Utils } from '../text/utils';
import { CardModel, CardPayload, PaymentOptions, RespForm, RespRecord, TripOrderPayload } from './payment-records';

/** "5/27", "05 / 27" and "05/2027" are all "05/27"; nothing for what names no month. A month long past is a month too. */
export function readExpiry(text: string | undefined): string | undefined {
  // In "5/20" the optional century first takes the 20, finds no digits left and gives it back, so
  // the year is 20. Without a match the empty array leaves `month` undefined, and that is what is
  // returned.
  const [, month, year] = /^(0?[1-9]|1[0-2])\/(?:20)?(\d{2})$/.exec(Utils.removeWhitespace(text ?? '')) ?? [];
  return month && `${month.padStart(2, '0')}/${year}`;
}

export function formatOrderPayload(options: PaymentOptions): TripOrderPayload {
  return {
    qtdParcelas: options.installments,
    pgc: options.pgc,
    respPagamento: options.paymentResp,
    tipoPagamento: options.paymentMethodId,
    aliquota: options.aliquota,
  };
}

/** Throws for a card without number or expiry, so that nothing is sent. */
export function formatCreditCardOrderPayload(
  options: PaymentOptions,
  first: CardModel,
  second?: CardModel,
): TripOrderPayload {
  // A second card counts only once its expiry is filled in; one that is filled in but unreadable
  // throws like the first.
  return {
    ...formatOrderPayload(options),
    cartao: getValoresCartao(first),
    ...(second?.expiry && { cartaoDois: getValoresCartao(second) }),
  };
}

function getValoresCartao({ number, name, expiry, cvv, valorParcial }: CardModel): CardPayload {
  const numero = Utils.removeWhitespace(number ?? '');
  const validade = readExpiry(expiry);
  if (!numero || !validade) throw new Error('The card is incomplete');
  // Only an undefined share is left out, so a share of 0 is still sent.
  return {
    numero,
    nome: name,
    validade,
    cvv,
    ...(valorParcial !== undefined && { valorParcial: toCentavos(valorParcial) }),
  };
}

export function formatRespPayload(form: RespForm): RespRecord {
  // The `&&` hands an empty or undefined field on as it is, so the formatters get filled ones
  // only.
  return {
    nascimentoData: form.birthDate && Utils.formatBirthDate(form.birthDate),
    respTel: form.cellphone && Utils.clearText(form.cellphone),
    parentescoId: form.kinshipId,
    nome: form.name,
    respEmail: form.email,
    rg: form.rg && Utils.clearText(form.rg),
    cpf: form.cpf && Utils.clearText(form.cpf),
  };
}

export function formatRespModel(record: RespRecord): RespForm {
  return {
    birthDate: record.nascimentoData && Utils.formatBirthDatePax(record.nascimentoData),
    cellphone: record.respTel && Utils.formatCel(record.respTel),
    kinshipId: record.parentescoId,
    name: record.nome,
    email: record.respEmail,
    rg: record.rg,
    cpf: record.cpf && Utils.formatCpf(record.cpf),
  };
}
