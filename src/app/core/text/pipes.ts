import { Pipe, PipeTransform } from '@angular/core';
import { inWords, monthName, readDate } from './utils';

const twoDigits = (value: number): string => String(value).padStart(2, '0');

const DATE_TOKENS: Readonly<Record<string, (date: Date) => string>> = {
  ll: inWords({ dateStyle: 'medium' }),
  YYYY: (date) => String(date.getUTCFullYear()),
  YY: (date) => twoDigits(date.getUTCFullYear() % 100),
  MMMM: monthName,
  MMM: inWords({ month: 'short' }),
  MM: (date) => twoDigits(date.getUTCMonth() + 1),
  DD: (date) => twoDigits(date.getUTCDate()),
  D: (date) => String(date.getUTCDate()),
  dddd: inWords({ weekday: 'long' }),
  ddd: inWords({ weekday: 'short' }),
  HH: (date) => twoDigits(date.getUTCHours()),
  mm: (date) => twoDigits(date.getUTCMinutes()),
  ss: (date) => twoDigits(date.getUTCSeconds()),
};

/** Words in square brackets are written as they are: `DD/MM [às] HH[h]mm`. */
const DATE_FORMAT = /\[([^\]]*)\]|ll|YYYY|YY|MMMM|MMM|MM|DD|D|dddd|ddd|HH|mm|ss/g;

export type SentDate = Date | string | number | null | undefined;

/** A date in UTC, as the server means it; the empty text if there is none. */
export function formatDate(value: SentDate, format = 'll'): string {
  const date = readDate(value);
  if (!date) return '';
  return format.replace(DATE_FORMAT, (token, words?: string) => words ?? DATE_TOKENS[token]!(date));
}

@Pipe({ name: 'momentDate' })
export class MomentDatePipe implements PipeTransform {
  transform(value: SentDate, format?: string): string {
    return formatDate(value, format);
  }
}

/**
 * Keeps the items whose value is the filter's, or one of the filter's list. Keys that are empty in an item do not count;
 * of the others the last one decides.
 */
@Pipe({ name: 'objectFilter' })
export class ObjectFilterPipe implements PipeTransform {
  transform<T extends object>(items: readonly T[] | null | undefined, filter: Readonly<Record<string, unknown>>): T[] {
    return (items ?? []).filter((item) => {
      const values = item as Readonly<Record<string, unknown>>;
      const key = Object.keys(filter).findLast((name) => values[name]);
      if (key === undefined) return true;
      const wanted = filter[key];
      return Array.isArray(wanted) ? wanted.includes(values[key]) : wanted === values[key];
    });
  }
}

const SMALL_WORDS = ['de', 'do', 'dos', 'da', 'das'];

/** A name as people write it: the servers send some in capitals, and the home keeps a person's own in small letters. */
export function nameText(text: string | null | undefined): string {
  const words = (text ?? '').toLocaleLowerCase('pt-BR').split(' ');
  const large = (word: string): string => word.charAt(0).toLocaleUpperCase('pt-BR') + word.slice(1);
  return words.map((word) => (SMALL_WORDS.includes(word) ? word : large(word))).join(' ');
}

@Pipe({ name: 'capitalizeName' })
export class CapitalizeNamePipe implements PipeTransform {
  transform(text: string | null | undefined): string {
    return nameText(text);
  }
}

@Pipe({ name: 'gender' })
export class GenderPipe implements PipeTransform {
  transform(sexo: unknown): string {
    if (sexo === 1) return 'masculino';
    return sexo === 2 ? 'feminino' : 'não definido';
  }
}

/** Keeps the items that hold the query in one field. An empty query keeps all of them, or none with `emptyFindsNone`. */
@Pipe({ name: 'textFilter' })
export class TextFilterPipe implements PipeTransform {
  transform<T extends object>(
    items: readonly T[] | null | undefined,
    query: string | null | undefined,
    field: keyof T & string,
    emptyFindsNone = false,
  ): T[] {
    if (!query) return emptyFindsNone ? [] : [...(items ?? [])];
    const wanted = query.toUpperCase();
    return (items ?? []).filter((item) =>
      String(item[field] ?? '')
        .toUpperCase()
        .includes(wanted),
    );
  }
}
