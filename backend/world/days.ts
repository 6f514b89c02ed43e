/** A calendar day, YYYY-MM-DD. */
export type Day = string;

const DAY_MS = 86_400_000;
/** The operator's day, wherever this machine stands. */
const CALENDAR = new Intl.DateTimeFormat('sv-SE', { timeZone: 'America/Sao_Paulo' });

/** The day so many days from today. */
export function day(offset = 0): Day {
  return addDays(CALENDAR.format(), offset);
}

/** HH:MM on the operator's clock. */
export function timeOfDay(): string {
  return new Date().toLocaleTimeString('sv-SE', { timeZone: 'America/Sao_Paulo', timeStyle: 'short' });
}

export function addDays(from: Day, days: number): Day {
  return new Date(Date.parse(from) + days * DAY_MS).toISOString().slice(0, 10);
}

/** The same day of a later month, or that month's last. */
export function addMonths(from: Day, months: number): Day {
  const [year, month, date] = from.split('-').map(Number) as [number, number, number];
  const last = new Date(Date.UTC(year, month + months, 0));
  last.setUTCDate(Math.min(date, last.getUTCDate()));
  return last.toISOString().slice(0, 10);
}

/** Negative for a day that has passed. */
export function daysUntil(until: Day): number {
  return (Date.parse(until) - Date.parse(day())) / DAY_MS;
}

/** DD/MM/YYYY */
export function dayText(of: Day): string {
  return of.split('-').reverse().join('/');
}
