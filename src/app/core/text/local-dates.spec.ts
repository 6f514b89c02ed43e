/*
 * Runs both formatters over the same values, with the offset fixed so the machine's own zone does
 * not matter.
 */
import { formatLocalDay, formatLocalTime } from './local-dates';

describe('dates on a phone in São Paulo', () => {
  beforeEach(() => vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(180));
  afterEach(() => vi.restoreAllMocks());

  // In the second row midnight UTC shifts back to 21:00 as a moment, but as a day stays 10/03.
  it.each([
    ['2027-03-10T01:30:00.000Z', '09/03 22:30', '09/03'],
    ['2027-03-10T00:00:00.000Z', '09/03 21:00', '10/03'],
    ['2027-03-10T23:30:00-03:00', '10/03 23:30', '10/03'],
    ['2027-03-10T01:30:00', '10/03 01:30', '10/03'],
    ['2027-03-10', '10/03 00:00', '10/03'],
    ['soon', '', ''],
    [null, '', ''],
  ])('%j is the moment %j and the day %j', (value, moment, day) => {
    expect(formatLocalTime(value, 'DD/MM HH:mm')).toBe(moment);
    expect(formatLocalDay(value, 'DD/MM')).toBe(day);
  });
});
