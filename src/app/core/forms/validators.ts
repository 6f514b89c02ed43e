import { ValidatorFn } from '@angular/forms';
import { onlyNumber, Utils } from '../text/utils';

const MAIL_RUN = '[^<>()[\\].,;:\\s@"]';
const CENTURY = '(?:1[6-9]|[2-9]\\d)';

export const RegexConstants = {
  email: new RegExp(`^(?:${MAIL_RUN}+(?:\\.${MAIL_RUN}+)*|".+")@(?:${MAIL_RUN}+\\.)+${MAIL_RUN}{2,}$`),
  nameUser: /[A-ZÁÀÂÃÉÊÓÔÕÚ-][a-zA-Z][^#&<>"~;$^%{}?@'*()!]\D*$|^[A-Z]{2}$/,
  text: /[a-zA-Z]\D/,
  /** Day, month and year with one kind of separator; only days that the calendar has. */
  date: new RegExp(
    '^(?=\\d+([/.-])\\d+\\1\\d+$)(?:' +
      '(?:(?:0?[1-9]|1\\d|2[0-8])\\D(?:0?[1-9]|1[0-2])|(?:29|30)\\D(?:0?[13-9]|1[0-2])|31\\D(?:0?[13578]|1[02]))' +
      `\\D${CENTURY}?\\d{2}` +
      `|29\\D0?2\\D(?:${CENTURY}?(?:0[48]|[2468][048]|[13579][26])|(?:16|[2468][048]|[3579][26])00)` +
      ')$',
  ),
  street: /[A-ZÁÀÂÃÉÊÓÔÕÚ-][a-zA-Z][^#&<>"~;$^%{}?@'*()!]*$/,
  onlyNumber,
} as const;

const isAbsent = (value: unknown): boolean => value === null || value === undefined;

/** A rule for filled fields. Whether a field may stay empty is the required validator's question. */
function filled(key: string, holds: (text: string) => boolean): ValidatorFn {
  return ({ value }) => (!value || holds(String(value)) ? null : { [key]: { valid: false } });
}

/** A rule that an emptied field breaks too; only a field without any value is left alone. */
function present(key: string, holds: (text: string) => boolean): ValidatorFn {
  return ({ value }) => (isAbsent(value) || holds(String(value)) ? null : { [key]: { valid: false } });
}

function chosen(key: string): ValidatorFn {
  return ({ value }) => (value ? null : { [key]: { valid: false } });
}

/** A masked phone number: ten digits as a landline, eleven as a mobile. */
export const phonevalidator = filled('phonevalidator', (text) => /^\(\d{2}\) (?:\d )?\d{4}-\d{4}$/.test(text));

export const emailvalidator = filled('emailvalidator', (text) => RegexConstants.email.test(text));

// Capitals come last: the plain letters that stand in for accented ones are small, and "Éva" begins with one.
export const namevalidator = filled('namevalidator', (text) =>
  RegexConstants.nameUser.test(Utils.removeAccentuation(text).toUpperCase()),
);

export const cpfvalidator = filled('cpfvalidator', (text) => Utils.validateCpf(Utils.convertCpf(text)));

export const passwordvalidator = present('passwordvalidator', (text) => text.length >= 6);

export const rgvalidator = filled('rgvalidator', (text) => {
  const digits = Utils.clearText(text);
  return digits.length > 3 && Number(digits) >= 1;
});

export const textvalidator = filled('textvalidator', (text) =>
  RegexConstants.text.test(Utils.removeAccentuation(text).toUpperCase()),
);

export const streetvalidator: ValidatorFn = ({ value }) => {
  if (!value) return null;
  const text = String(value);
  // Taken apart, an accented letter keeps its plain letter and its case when all signs go.
  const letters = text.normalize('NFD').replace(/[^a-zA-Z0-9]/g, '');
  const limiteUltrapassado = text.length > 40;
  if (RegexConstants.street.test(letters) && !limiteUltrapassado) return null;
  return { streetvalidator: { valid: false, limiteUltrapassado } };
};

export const cepvalidator = filled('cepvalidator', (text) => /^\d{8,9}$/.test(Utils.clearText(text)));

export const datevalidator = present('datevalidator', (text) => RegexConstants.date.test(text));

/** Birth date of an adult. `status` is 1 for no date and 3 for someone younger than 18. */
export const datevalidatorresp: ValidatorFn = ({ value }) => {
  if (isAbsent(value)) return null;
  const text = String(value);
  const status = text.length === 10 ? Utils.isDate18orMoreYearsOld(text) : 1;
  return status === 2 ? null : { datevalidatorresp: { status } };
};

export const statevalidator = chosen('statevalidator');

export const numbervalidator = chosen('numbervalidator');

/** Reports under `rgvalidator`: the form that uses it expects no other key. */
export function rangevalidator(min: number, max: number): ValidatorFn {
  return ({ value }) => {
    const text = String(value ?? '').trim();
    const holds = text !== '' && Number(text) >= min && Number(text) <= max;
    return holds ? null : { rgvalidator: { valid: false } };
  };
}

export const numeroenderecovalidator = filled('numeroenderecovalidator', (text) => text.length <= 10);

/** A day typed under the mask "00/00/0000": whole and in the calendar, or left empty. */
export const birthDate = filled('birthDate', (text) => Utils.formatBirthDate(text) !== '');
