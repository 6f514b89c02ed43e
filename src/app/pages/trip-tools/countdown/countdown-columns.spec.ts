/*
 * Checks which columns the countdown shows, and with which texts, in four cases on both sides of
 * the last day.
 */
import { countdownColumns } from './countdown-columns';

describe('the countdown', () => {
  it.each([
    [[2, 1, 0, 9], false, '2 plural.text1, 1 singular.text2, 0 singular.text3'],
    [[1, 23, 5, 9], false, '1 singular.text1, 23 plural.text2, 5 plural.text3'],
    [[0, 3, 1, 9], false, '3 plural.text2, 1 singular.text3, 9 plural.text4'],
    [[-2, 30, 61, 70], true, '00 plural.text2, 00 plural.text3, 00 plural.text4'],
  ] as const)('of %j', ([days, hours, minutes, seconds], trip, expected) => {
    const columns = countdownColumns({ days, hours, minutes, seconds, trip });
    // Splitting the key at 'count.' leaves its end, such as 'plural.text1'. In the last case the
    // numbers read 00, yet the plural still follows the real values 30, 61 and 70.
    expect(columns.map(({ shown, label }) => `${shown} ${label.split('count.')[1]}`).join(', ')).toBe(expected);
  });
});
