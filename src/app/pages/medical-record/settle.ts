/* Two parents may change the same record: what stands when both have answered a question. */

/** What an answer says, however a server or a form writes it down. */
export interface Reply {
  /** Of a yes-or-no question. */
  readonly yes?: boolean | null;
  /** The note of a yes, or else the answer itself. */
  readonly text: string | number;
}

const SEPARATOR = /[,;\n]| e /i;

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
  if (namesAll(theirs, ours)) return now;
  return namesAll(ours, theirs) ? mine : { yes: now.yes, text: `${theirs}; ${whatLacks(theirs, ours)}` };
}

/** "2 comprimidos" and "de manhã" belong to the medicine that stands before them. */
const LEANS = /\d|^(à|às|ao|antes|cada|com|de|depois|duas|em|meio|para|por|quando|sem|só|toda|todo|todos|uma?) /;

/** What is already there is not repeated, unless that might part a medicine from its dose. */
function whatLacks(text: string, other: string): string {
  const [known, items] = [itemsOf(text), other.split(SEPARATOR).map((item) => item.trim())];
  if (itemsOf(other).some((item) => LEANS.test(`${item} `))) return other;
  return items.filter((item) => item && !known.includes(item.toLowerCase())).join(', ');
}

/** Item by item: "ovo" stands in "Novocaína" too, and "AAS 100" in "AAS 1000". */
function namesAll(text: string, other: string): boolean {
  const items = itemsOf(text);
  return itemsOf(other).every((item) => items.includes(item));
}

function itemsOf(text: string): string[] {
  const items = text.toLowerCase().split(SEPARATOR);
  return items.map((item) => item.trim()).filter(Boolean);
}

function saysSomething({ yes, text }: Reply): boolean {
  return yes ?? text !== '';
}
