/*
 * Moves a faked clock across midnights and counts how often a listener is told.
 */
import { TestBed } from '@angular/core/testing';
import { AppInFront } from './app-in-front';

it('tells of midnight, and once of a return, also on the next morning', () => {
  vi.useFakeTimers({ now: new Date(2026, 4, 1, 22) });
  const renew = vi.fn();
  const end = TestBed.inject(AppInFront).onReturn(renew);
  vi.advanceTimersByTime(3 * 3_600_000);
  expect(renew).toHaveBeenCalledTimes(1);

  // The phone slept through the next midnight.
  vi.setSystemTime(new Date(2026, 4, 3, 8));
  document.dispatchEvent(new Event('visibilitychange'));
  expect(renew).toHaveBeenCalledTimes(2);
  // The return at 8:00 set the timer 16 hours ahead, so 15 hours stop short of midnight; the 2
  // hours after `end()` pass it.
  vi.advanceTimersByTime(15 * 3_600_000);
  expect(renew).toHaveBeenCalledTimes(2);

  end();
  vi.advanceTimersByTime(2 * 3_600_000);
  expect(renew).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
