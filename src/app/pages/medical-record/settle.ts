/* Two parents may change the same record: what stands when both have answered a question. */

/** What an answer says, however a server or a form writes it down. */
export interface Reply {
  /** Of a yes-or-no question. */
  readonly yes?: boolean | null;
  /** The note of a yes, or else the answer itself. */
  readonly text: string | number;
}

const BETWEEN = '; ';

export function isGiven({ yes, text }: Reply): boolean {
  return (yes ?? text) !== '';
}

export function isSame(one: Reply, other: Reply): boolean {
  return one.yes === other.yes && one.text === other.text;
}

/**
 * A person answered `mine` where the record said `before`, and by now it says `now`. Where the other parent has changed
 * the same answer, neither a yes nor a text of either gets lost. Gives `mine` or `now` itself when that one stands.
 */
export function settle(mine: Reply, before: Reply, now: Reply): Reply {
  if (isSame(mine, before) || isSame(mine, now)) return now;
  if (isSame(now, before) || !saysSomething(now)) return mine;
  if (!saysSomething(mine) || typeof now.text === 'number') return now;
  const [ours, theirs] = [String(mine.text), now.text];
  if (holdsWhole(theirs, ours)) return now;
  return holdsWhole(ours, theirs) ? mine : { yes: now.yes, text: theirs + BETWEEN + ours };
}

/** As an earlier settling has left it. Less than a whole note is never taken out: it may be the dose of a medicine. */
function holdsWhole(text: string, note: string): boolean {
  return (BETWEEN + text + BETWEEN).includes(BETWEEN + note + BETWEEN);
}

function saysSomething({ yes, text }: Reply): boolean {
  return yes ?? text !== '';
}
