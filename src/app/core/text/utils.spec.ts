/*
 * Checks the text, date, CPF, version and key rules of `Utils`, mostly through tables in which
 * each row is a test of its own. Rules that depend on today run under a faked clock, which
 * `afterEach` hands back so that no test inherits another's date. Calendar rules get their moment
 * from `at`, in local time, because they read the phone's own day. The countdown gets a fixed UTC
 * instant instead, because it subtracts timestamps.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { OrderStatus } from '../ids';
import { Utils } from './utils';

const { PENDING, HANDLING, APROVED, CANCELED, AGENCY } = OrderStatus;
const orders = (...ids: number[]): { statusId: number }[] => ids.map((statusId) => ({ statusId }));

/** A moment of the phone's own clock. */
const at = (year: number, month: number, day: number, hour = 12): Date => new Date(year, month - 1, day, hour);

describe('Utils', () => {
  afterEach(() => vi.useRealTimers());

  // The rules are passed as bare functions, which works because they call each other through
  // `Utils` and not through `this`. Some rows mark borders: `5511987654321` loses its 55 because
  // at least ten digits follow, while in `55987654321` only nine do, so that 55 stays as the area
  // code. `2005-12-311` is refused because a third digit follows the day.
  it.each([
    [Utils.clearText, '(11) 9 8765-4321', '11987654321'],
    [Utils.clearText, null, ''],
    [Utils.convertCpf, '123.456.789-09', '12345678909'],
    [Utils.convertCpf, '12-34-5', '1234-5'],
    [Utils.convertCpf, undefined, ''],
    [Utils.formatCpf, '12345678909', '123.456.789-09'],
    [Utils.formatCpf, '123.456.789-09', '123.456.789-09'],
    [Utils.formatZipCode, '12345678', '12345-678'],
    [Utils.formatCel, '12345678901', '(12) 3 4567-8901'],
    [Utils.formatCel, '1234567890', '(12) 3456-7890'],
    [Utils.formatCel, '5511987654321', '(11) 9 8765-4321'],
    [Utils.formatCel, '+55 011 3456-7890', '(11) 3456-7890'],
    [Utils.formatCel, '55987654321', '(55) 9 8765-4321'],
    [Utils.formatCel, '', ''],
    [Utils.formatFone, '1234567890', '(12) 3456-7890'],
    [Utils.formatFone, '11987654321', '(11) 9 8765-4321'],
    [Utils.sliceCreditCard, '1234567890123456', '1234 5678 9012 3456'],
    [Utils.sliceCreditCard, '1234567890123456789', '1234 5678 9012 3456789'],
    [Utils.removeAccentuation, 'ÁGUA Çã êñ', 'aGUA ca eñ'],
    [Utils.removeWhitespace, ' a\tb\n c ', 'abc'],
    [Utils.capitalizaeText, 'MARIA DA  SILVA', 'Maria Da  Silva'],
    [Utils.formatName, 'José Carlos', 'JOSE'],
    [Utils.formatBirthDate, '07/03/2005', '2005-03-07'],
    [Utils.formatBirthDate, '31/02/2005', ''],
    [Utils.formatBirthDate, '07/03/200', ''],
    [Utils.formatBirthDatePax, '2005-03-07', '07/03/2005'],
    [Utils.formatBirthDatePax, '2005-03-07T23:30:00Z', '07/03/2005'],
    [Utils.formatBirthDatePax, '2005/3/7', '07/03/2005'],
    [Utils.formatBirthDatePax, '2005-12-311', ''],
    [Utils.formatBirthDatePax, '', ''],
    [Utils.formatBirthDatePax, 'amanhã', ''],
    [Utils.formataDataBoleto, '2024-02-29', '29/02/2024'],
    [Utils.formataDataBoleto, '2023-02-29', ''],
  ] as [(text: string | null | undefined) => string, string | null | undefined, string][])(
    '%o turns %j into %j',
    (rule, text, expected) => expect(rule(text)).toBe(expected),
  );

  // For `12345678909` the first weighted sum is 210, which leaves 1 modulo 11 and so gives 0; the
  // second is 255, which leaves 2 and gives 9. The two rows after the valid ones break one check
  // digit each. Eleven equal digits would pass both sums and are refused by the pattern alone.
  it.each([
    ['12345678909', true],
    ['52998224725', true],
    ['12345678919', false],
    ['12345678908', false],
    ['11111111111', false],
    ['1234567890', false],
    ['123456789099', false],
    ['1234567890a', false],
  ])('checks the CPF %s: %s', (text, valid) => expect(Utils.validateCpf(text)).toBe(valid));

  it('takes today from the phone, also while it is another day in UTC', () => {
    vi.useFakeTimers();
    // Both ends of the day are tried: east of UTC the early hour still belongs to the day before
    // in UTC, west of it the late hour already belongs to the next.
    for (const hour of [0, 23]) {
      vi.setSystemTime(at(2024, 3, 7, hour));
      expect(Utils.currentDate()).toBe('2024-3-7');
      expect(Utils.currentDate0()).toBe('2024-03-07');
      expect(Utils.getCurrentDate()).toBe('2024-03-07');
    }
  });

  // An offset is applied before the day is taken, so 22:00 at -03:00 is 01:00 on the 8th. Fraction
  // digits after the third are dropped. The empty text is a given but unreadable date; today is
  // the answer just for `undefined`.
  it.each([
    ['2024-03-08T01:00:00Z', '2024-03-08'],
    ['2024-03-07T22:00:00-03:00', '2024-03-08'],
    ['2024-03-07T22:00:00-0300', '2024-03-08'],
    ['2024-03-07 23:59:59.1234567', '2024-03-07'],
    ['2024-03-08', '2024-03-08'],
    ['2024-02-30', ''],
    ['', ''],
  ])('writes %j in UTC as %j', (date, expected) => expect(Utils.getCurrentDate(date)).toBe(expected));

  it('names the months', () => {
    expect([0, 2, 11].map((index) => Utils.getMonth(index))).toEqual(['janeiro', 'março', 'dezembro']);
  });

  it.each([
    ['10/03/2024', 'DD/MM/YYYY', 3],
    ['2024-03-06', 'YYYY-MM-DD', -1],
    ['2024-03-08 12:00', 'YYYY-MM-DD HH:mm', 1.5],
    ['31/02/2024', 'DD/MM/YYYY', NaN],
  ])('counts the days to %s', (text, format, days) => {
    // Late in the evening on purpose: the count starts at midnight, so 10 March is exactly 3 days
    // away and noon tomorrow 1.5.
    vi.useFakeTimers({ now: at(2024, 3, 7, 22) });
    expect(Utils.calcDays(text, format)).toBe(days);
  });

  it.each([
    ['2006-03-07', true],
    ['2006-03-08', false],
    ['2006-03-07T00:00:00.000Z', true],
    ['2005-12-31', true],
    [undefined, false],
  ])('someone born %s is 18 on 2024-03-07 until midnight: %s', (birth, adult) => {
    // One hour before midnight, the birthday itself counts in full and the next day's birthday
    // does not.
    vi.useFakeTimers({ now: at(2024, 3, 7, 23) });
    expect(Utils.validateAgePax(birth)).toBe(adult);
  });

  // The year 0094 lies before the first accepted year, so it answers 1, like a text that is no
  // date.
  it.each([
    ['07/03/2006', 2],
    ['08/03/2006', 3],
    ['07/03/1994', 2],
    ['31/02/1994', 1],
    ['01/01/0094', 1],
    ['aaaaaaaaaa', 1],
    ['', 1],
  ])('answers for the birth date %j: %i', (birth, answer) => {
    vi.useFakeTimers({ now: at(2024, 3, 7, 23) });
    expect(Utils.isDate18orMoreYearsOld(birth)).toBe(answer);
  });

  // One second late, the time left is -1000 ms. Brought into one day that is 23:59:59, and the
  // offsets of 24, 60 and 60 make it 47, 119 and 119. Exactly one day late the remainder is 0,
  // which leaves the bare offsets.
  it.each([
    // Three hours are always added.
    ['2024-03-17T02:30:20Z', { days: 10, hours: 5, minutes: 30, seconds: 20, trip: false }],
    ['2024-03-16T21:00:00Z', { days: 10, hours: 0, minutes: 0, seconds: 0, trip: false }],
    ['2024-03-06T21:00:00Z', { days: 0, hours: 0, minutes: 0, seconds: 0, trip: false }],
    ['2024-03-06T20:59:59Z', { days: 0, hours: 47, minutes: 119, seconds: 119, trip: true }],
    ['2024-03-05T20:59:59Z', { days: -1, hours: 47, minutes: 119, seconds: 119, trip: true }],
    ['2024-03-05T21:00:00Z', { days: -1, hours: 24, minutes: 60, seconds: 60, trip: true }],
    ['2024-03-04T17:49:55Z', { days: -2, hours: 44, minutes: 109, seconds: 115, trip: true }],
    ['2024-03-08', { days: 1, hours: 3, minutes: 0, seconds: 0, trip: false }],
    ['', undefined],
  ])('counts down to %j', (target, left) => {
    vi.useFakeTimers({ now: new Date('2024-03-07T00:00:00Z') });
    expect(Utils.counterDays(target)).toEqual(left);
  });

  // As soon as one order is pending, in handling or approved, the last order decides. A cancelled
  // one in last place has no summary there, hence `undefined`; 4 needs a list without those three
  // states.
  it.each([
    [[], 5],
    [[AGENCY], 5],
    [[AGENCY, CANCELED], 4],
    [[CANCELED, PENDING], 1],
    [[HANDLING], 2],
    [[APROVED], 3],
    [[APROVED, PENDING], 1],
    [[PENDING, CANCELED], undefined],
  ])('sums up the orders %j: %s', (ids, summary) => expect(Utils.validateOrder(orders(...ids))).toBe(summary));

  // The first differing number decides: 100 against 91 passes, whatever follows. Compared as text,
  // `4.100.1` would come before `4.91.901`.
  it.each([
    ['3.0.0', '3.0.0', true],
    ['3.0.0', '3', true],
    ['3.0.0', '2.9.9', false],
    ['3.0.0', '10.0.0', true],
    ['4.91.901', '4.100.1', true],
    ['4.91.901', '4.91.99', false],
    ['3.0.0', undefined, false],
  ])('with the minimum %s the version %s passes: %s', (minimum, version, passes) =>
    expect(Utils.validaVersaoMinima(minimum, version)).toBe(passes),
  );

  it('draws keys from all characters alike', () => {
    expect(Utils.generateKey(61)).toMatch(/^[0-9a-zA-Z]{61}$/);
    const counts = new Map<string, number>();
    for (const sign of Utils.generateKey(62_000)) counts.set(sign, (counts.get(sign) ?? 0) + 1);
    expect(counts.size).toBe(62);
    // About 1000 each, ± 32; without care the first eight characters would come 1210 times.
    const first = [...Utils.ALLOWED_CHARACTERS.slice(0, 8)].reduce((sum, sign) => sum + counts.get(sign)!, 0) / 8;
    // Averaging eight counts narrows the spread from about 32 to about 11, so chance hardly
    // reaches these bounds, while 1210 lies outside them.
    expect(first).toBeGreaterThan(900);
    expect(first).toBeLessThan(1100);
  });

  // Zero is a value somebody entered, so `amount` must stay unmarked.
  it('marks only the empty controls', () => {
    const { controls } = new FormGroup({
      name: new FormControl(''),
      kinship: new FormControl<number | null>(null),
      amount: new FormControl(0),
      mail: new FormControl('a@b.co'),
    });
    Utils.validateInputs(controls);
    expect(Object.values(controls).map((control) => control.dirty)).toEqual([true, true, false, false]);
  });

  it('finds a digit each time it is asked', () => {
    // Asked repeatedly because a global expression would go on from the end of the first match and
    // miss the digits the second time.
    expect([1, 2, 3].map(() => Utils.validateRegexNumber('rua 12'))).toEqual([true, true, true]);
    expect(Utils.validateRegexNumber('rua')).toBe(false);
  });
});
