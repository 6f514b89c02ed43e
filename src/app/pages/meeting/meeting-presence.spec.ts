/*
 * Plays sequences of entering, leaving and server answers against `MeetingPresence`, then compares
 * the number of entries asked for and the records closed, in order.
 */
import { MeetingPresence } from './meeting-presence';

/** "answer" and "fail" settle the oldest entry that still waits; entries are numbered from 1. */
it.each([
  ['enter answer leave', 1, [1]],
  ['enter answer leave enter answer leave', 2, [1, 2]],
  ['enter leave', 1, []],
  ['enter leave answer', 1, [1]],
  ['enter fail leave', 1, []],
  ['enter answer leave enter fail leave', 2, [1, 1]],
  ['enter leave enter answer answer leave', 2, [1, 2]],
  ['enter enter answer leave leave', 1, [1]],
])('%s: %i entries, and the exits %j', async (steps, entries, exits) => {
  // Keeps the entries' promises open, oldest first, so that an answer can also come after the
  // leaving.
  const waiting: ((answered: boolean) => void)[] = [];
  const entering: Promise<void>[] = [];
  const closed: object[] = [];
  let asked = 0;
  // Each exit is noted and then rejected, so the cases with an exit also show that its failure
  // does not disturb the steps after it.
  const presence = new MeetingPresence(
    () => {
      const id = ++asked;
      return new Promise((resolve, reject) => waiting.push((answered) => (answered ? resolve({ id }) : reject(id))));
    },
    (record) => Promise.reject(closed.push(record)),
  );
  for (const step of steps.split(' ')) {
    if (step === 'enter') entering.push(presence.enter());
    else if (step === 'leave') presence.leave();
    else {
      waiting.shift()!(step === 'answer');
      // Waits until `enter` has dealt with the answer; otherwise the next step could run before
      // the record is kept or closed.
      await entering.shift();
    }
  }
  expect([asked, closed]).toEqual([entries, exits.map((id) => ({ id }))]);
});
