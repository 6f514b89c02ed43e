import { Pipe, PipeTransform } from '@angular/core';
import { SentDate, formatDate } from './pipes';
import { readDate } from './utils';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const namesZone = (text: string): boolean => /:\d{2}(\.\d+)? ?(Z|[+-]\d{2}:?(\d{2})?)$/i.test(text.trim());

/** A moment, on the phone's clock. A text that names no zone is printed as it was written. */
export function formatLocalTime(value: SentDate, format?: string): string {
  const date = readDate(value);
  if (!date || (typeof value === 'string' && !namesZone(value))) return formatDate(date, format);
  return formatDate(date.getTime() - date.getTimezoneOffset() * MINUTE, format);
}

/**
 * The day of something that the server sends now as a moment, now as a calendar day. It writes the latter as midnight
 * UTC, which on a phone in Brazil would be the day before.
 */
export function formatLocalDay(value: SentDate, format?: string): string {
  const date = readDate(value);
  return date && date.getTime() % DAY === 0 ? formatDate(date, format) : formatLocalTime(value, format);
}

@Pipe({ name: 'localTime' })
export class LocalTimePipe implements PipeTransform {
  transform(value: SentDate, format?: string): string {
    return formatLocalTime(value, format);
  }
}

@Pipe({ name: 'localDay' })
export class LocalDayPipe implements PipeTransform {
  transform(value: SentDate, format?: string): string {
    return formatLocalDay(value, format);
  }
}
