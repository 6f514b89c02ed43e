import { Countdown } from '../../../core/text/utils';

export interface CountdownColumn {
  shown: string;
  /** A text's key. */
  label: string;
}

/** Days, hours and minutes; from the last day on, hours, minutes and seconds. */
export function countdownColumns({ days, hours, minutes, seconds, trip }: Countdown): CountdownColumn[] {
  const columns = [days, hours, minutes, seconds].map((value, index) => ({
    shown: trip ? '00' : String(value),
    label: `TEXT.TextDaysToTravelPage.count.${value > 1 ? 'plural' : 'singular'}.text${index + 1}`,
  }));
  return days >= 1 ? columns.slice(0, 3) : columns.slice(1);
}
