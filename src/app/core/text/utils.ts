import { AbstractControl } from '@angular/forms';
import { OrderStatus } from '../ids';

type Text = string | null | undefined;

/** A day of the calendar, which is the same day in every time zone. Months count from 1. */
interface Day {
  readonly year: number;
  readonly month: number;
  readonly day: number;
}

export interface Countdown {
  readonly days: number;
  readonly hours: number;
  readonly minutes: number;
  readonly seconds: number;
  /** The moment has passed. */
  readonly trip: boolean;
}

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** Typed dates begin here; it also keeps `Date.UTC` from reading the years 0 to 99 as 1900 to 1999. */
const FIRST_YEAR = 1600;

const ALLOWED_CHARACTERS = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** Not global: a global expression remembers where its last search ended. */
export const onlyNumber = /\d+/;

const twoDigits = (value: number): string => String(value).padStart(2, '0');
const isoDay = ({ year, month, day }: Day): string => `${year}-${twoDigits(month)}-${twoDigits(day)}`;
const brazilianDay = ({ year, month, day }: Day): string => `${twoDigits(day)}/${twoDigits(month)}/${year}`;

/** Nothing for a day that the calendar does not have, such as 31 February. */
function calendarDay(year: number, month: number, day: number): Day | undefined {
  const date = new Date(Date.UTC(year, month - 1, day));
  const exists = year >= FIRST_YEAR && date.getUTCMonth() === month - 1 && date.getUTCDate() === day;
  return exists ? { year, month, day } : undefined;
}

function dayFirst(text: Text): Day | undefined {
  const [, day, month, year] = /^(\d{1,2})\D(\d{1,2})\D(\d{4})$/.exec(text ?? '') ?? [];
  return calendarDay(Number(year), Number(month), Number(day));
}

/** A time behind the day is ignored. */
function yearFirst(text: Text): Day | undefined {
  const [, year, month, day] = /^(\d{4})\D(\d{1,2})\D(\d{1,2})(?!\d)/.exec(text ?? '') ?? [];
  return calendarDay(Number(year), Number(month), Number(day));
}

function today(): Day {
  const now = new Date();
  return { year: now.getFullYear(), month: now.getMonth() + 1, day: now.getDate() };
}

const utcDay = (date: Date): Day => ({
  year: date.getUTCFullYear(),
  month: date.getUTCMonth() + 1,
  day: date.getUTCDate(),
});

/** Whoever was born on 29 February is a year older on 1 March. */
function isAdult(birth: Day): boolean {
  const now = today();
  const birthdayAhead = now.month * 100 + now.day < birth.month * 100 + birth.day;
  return now.year - birth.year - (birthdayAhead ? 1 : 0) >= 18;
}

/**
 * Reads a date of the server. Without a zone it counts as UTC, and without a time as the start of that day, so that it
 * prints in UTC as it was sent.
 */
export function readDate(value: Date | string | number | null | undefined): Date | undefined {
  let date = new Date(NaN);
  if (typeof value === 'string') {
    const [, day, time = '00:00', sign, hours, minutes = '00'] =
      /^(\d{4}-\d{2}-\d{2})(?:[T ](\d{2}:\d{2}(?::\d{2}(?:\.\d{1,3})?)?)\d*)? ?(?:Z|([+-])(\d{2}):?(\d{2})?)?$/i.exec(
        value.trim(),
      ) ?? [];
    if (yearFirst(day)) date = new Date(`${day}T${time}${sign ? `${sign}${hours}:${minutes}` : 'Z'}`);
  } else if (value !== null && value !== undefined) {
    date = new Date(value);
  }
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** Whether the last digit is the check digit of those before it. */
function checkDigitHolds(digits: string): boolean {
  const last = digits.length - 1;
  const sum = [...digits.slice(0, last)].reduce((total, digit, i) => total + Number(digit) * (last + 1 - i), 0);
  const rest = sum % 11;
  return Number(digits[last]) === (rest < 2 ? 0 : 11 - rest);
}

/** `4.91.901` → 4, 91, 901 */
const versionNumbers = (version: Text): number[] => (version ?? '').split('.').map((part) => parseInt(part, 10) || 0);

/** Making a formatter costs far more than using it, and a list asks for one in every row. */
export function inWords(options: Intl.DateTimeFormatOptions): (date: Date) => string {
  let formatter: Intl.DateTimeFormat | undefined;
  return (date) => (formatter ??= new Intl.DateTimeFormat('pt-BR', { ...options, timeZone: 'UTC' })).format(date);
}

export const monthName = inWords({ month: 'long' });

/** The app's recurring rules for texts and dates. A date that cannot be read becomes the empty text. */
export const Utils = {
  ALLOWED_CHARACTERS,

  /** The digits alone. */
  clearText(text: Text): string {
    return (text ?? '').replace(/\D/g, '');
  },

  convertCpf(text: Text): string {
    return (text ?? '').replaceAll('.', '').replace('-', '');
  },

  formatCpf(text: Text): string {
    return Utils.clearText(text).replace(/^(\d{3})(\d{3})(\d{3})(\d{2}).*/, '$1.$2.$3-$4');
  },

  formatZipCode(text: Text): string {
    return Utils.clearText(text).replace(/^(\d{5})(\d{1,3}).*/, '$1-$2');
  },

  /** A mobile number, or a landline when there are no more than ten digits; the country code and the trunk 0 go. */
  formatCel(text: Text): string {
    const digits = Utils.clearText(text).replace(/^(?:55)?0?(?=\d{10})/, '');
    return digits.length > 10
      ? digits.replace(/^(\d{2})(\d)(\d{4})(\d{4}).*/, '($1) $2 $3-$4')
      : digits.replace(/^(\d{2})(\d{4})(\d{4})/, '($1) $2-$3');
  },

  /** A phone at home may be a mobile one as well. */
  formatFone(text: Text): string {
    return Utils.formatCel(text);
  },

  /** Card numbers have up to 19 digits; the last block takes what the first three leave. */
  sliceCreditCard(digits: string): string {
    return [digits.slice(0, 4), digits.slice(4, 8), digits.slice(8, 12), digits.slice(12, 19)].join(' ');
  },

  /** The plain letter is always a small one. */
  removeAccentuation(text: string): string {
    return text
      .replace(/[ÁÀÂÃÄ]/gi, 'a')
      .replace(/[ÉÈÊËẼ]/gi, 'e')
      .replace(/[ÍÌÎ]/gi, 'i')
      .replace(/[ÓÒÔÕÖ]/gi, 'o')
      .replace(/[ÚÙÛÜ]/gi, 'u')
      .replace(/Ç/gi, 'c');
  },

  /** For comparing what people typed: in any case, without the accents. */
  folded(text: string): string {
    return text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
  },

  removeWhitespace(text: string): string {
    return text.replace(/\s/g, '');
  },

  toUpperCase(text: string): string {
    return text.toUpperCase();
  },

  capitalizaeText(text: string): string {
    const words = text.toLowerCase().split(' ');
    return words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join(' ');
  },

  /** The first name, as badges and tickets print it. */
  formatName(text: string): string {
    return Utils.removeAccentuation(text.trim().split(' ')[0] ?? '').toUpperCase();
  },

  /** `DD/MM/YYYY` → `YYYY-MM-DD` */
  formatBirthDate(text: Text): string {
    const day = dayFirst(text);
    return day ? isoDay(day) : '';
  },

  /** `YYYY-MM-DD`, with any separators and also with a time behind it → `DD/MM/YYYY` */
  formatBirthDatePax(text: Text): string {
    const day = yearFirst(text);
    return day ? brazilianDay(day) : '';
  },

  /** `YYYY-MM-DD` → `DD/MM/YYYY` */
  formataDataBoleto(text: Text): string {
    return Utils.formatBirthDatePax(text);
  },

  /** Today without leading zeros: `2024-3-7`. */
  currentDate(): string {
    const { year, month, day } = today();
    return `${year}-${month}-${day}`;
  },

  /** Today as `YYYY-MM-DD`. */
  currentDate0(): string {
    return isoDay(today());
  },

  /** Whether a day (`YYYY-MM-DD`) is past: prices, contracts and counted days hold only on the day they were read. */
  isOver(day: string | undefined): boolean {
    return !!day && day !== isoDay(today());
  },

  /** A given date in UTC, else today, as `YYYY-MM-DD`. */
  getCurrentDate(date?: Date | string): string {
    if (date === undefined) return isoDay(today());
    const given = readDate(date);
    return given ? isoDay(utcDay(given)) : '';
  },

  getCurrentYear(): string {
    return String(today().year);
  },

  /** The month's full name; 0 is January. */
  getMonth(index: number): string {
    return monthName(new Date(Date.UTC(2000, index)));
  },

  /** Days from the start of today to a date written in `format` (such as `DD/MM/YYYY HH:mm`); NaN if it is none. */
  calcDays(text: string, format: string): number {
    const numbers = text.match(/\d+/g) ?? [];
    const letters = (format.match(/Y+|M+|D+|H+|m+|s+/g) ?? []).map((token) => token.charAt(0));
    const field = (letter: string): number =>
      Number(numbers[letters.indexOf(letter)] ?? (/[YMD]/.test(letter) ? NaN : 0));
    const day = calendarDay(field('Y'), field('M'), field('D'));
    if (!day) return NaN;
    const now = today();
    const date = Date.UTC(day.year, day.month - 1, day.day, field('H'), field('m'), field('s'));
    return (date - Date.UTC(now.year, now.month - 1, now.day)) / DAY;
  },

  /** Whether someone born on this date is 18 or older. */
  validateAgePax(date: Date | Text): boolean {
    const birth = readDate(date);
    return birth !== undefined && isAdult(utcDay(birth));
  },

  /** For a birth date `DD/MM/YYYY`: 1 no date, 2 an adult, 3 younger than 18. */
  isDate18orMoreYearsOld(text: Text): 1 | 2 | 3 {
    const birth = dayFirst(text);
    if (!birth) return 1;
    return isAdult(birth) ? 2 : 3;
  },

  /**
   * What is left until a date; nothing if it cannot be read. The server gives the day's start in UTC, which in Brazil
   * is three hours later. Once the date has passed, the parts count from 24 hours, 60 minutes and 60 seconds up.
   */
  counterDays(target: Date | Text): Countdown | undefined {
    const date = readDate(target);
    if (!date) return undefined;
    const left = date.getTime() + 3 * HOUR - Date.now();
    const trip = left < 0;
    const rest = ((left % DAY) + DAY) % DAY;
    return {
      // Adding 0 turns the -0 of the first day after the date into a plain 0.
      days: Math.trunc(left / DAY) + 0,
      hours: Math.floor(rest / HOUR) + (trip ? 24 : 0),
      minutes: Math.floor((rest % HOUR) / MINUTE) + (trip ? 60 : 0),
      seconds: Math.floor((rest % MINUTE) / SECOND) + (trip ? 60 : 0),
      trip,
    };
  },

  /** Takes the eleven digits alone. */
  validateCpf(text: string): boolean {
    return /^(\d)(?!\1{10})\d{10}$/.test(text) && checkDigitHolds(text.slice(0, 10)) && checkDigitHolds(text);
  },

  /** Sums up trip orders: 1 pending, 2 in handling, 3 approved, 4 cancelled, 5 none. */
  validateOrder(orders: readonly { readonly statusId: number }[]): 1 | 2 | 3 | 4 | 5 | undefined {
    const summary = (status: number | undefined): 1 | 2 | 3 | undefined => {
      if (status === OrderStatus.PENDING) return 1;
      if (status === OrderStatus.HANDLING) return 2;
      return status === OrderStatus.APROVED ? 3 : undefined;
    };
    if (orders.some(({ statusId }) => summary(statusId))) return summary(orders.at(-1)?.statusId);
    return orders.some(({ statusId }) => statusId === OrderStatus.CANCELED) ? 4 : 5;
  },

  /** Whether a version is at least the minimum, number by number; a missing number counts as 0. */
  validaVersaoMinima(minimum: string, version: Text): boolean {
    const numbers = versionNumbers(version);
    const differences = versionNumbers(minimum).map((least, place) => (numbers[place] ?? 0) - least);
    return (differences.find((difference) => difference !== 0) ?? 0) >= 0;
  },

  generateKey(length: number): string {
    // Bytes beyond the last whole multiple would make the first characters likelier.
    const limit = 256 - (256 % ALLOWED_CHARACTERS.length);
    let key = '';
    while (key.length < length) {
      for (const byte of crypto.getRandomValues(new Uint8Array(64))) {
        if (byte < limit) key += ALLOWED_CHARACTERS.charAt(byte % ALLOWED_CHARACTERS.length);
      }
    }
    return key.slice(0, length);
  },

  /** Marks the empty controls, so that they say what is missing. */
  validateInputs(controls: Readonly<Record<string, AbstractControl>>): void {
    for (const control of Object.values(controls)) {
      if (control.value !== null && control.value !== undefined && control.value !== '') continue;
      control.markAsDirty();
      control.markAsTouched();
    }
  },

  /** Whether the text holds a digit. */
  validateRegexNumber(text: string): boolean {
    return onlyNumber.test(text);
  },
};
