import { Utils } from '../text/utils';
import type { PaxRecord } from './routes-provider';

export interface TypedName {
  name?: string;
  surname?: string;
}

/** The words of a whole name as they sound, without those that are in many names. "Luiza Souza" is "Luísa Sousa". */
function wordsOf(...names: (string | undefined)[]): string[] {
  const sound = Utils.folded(names.join(' ')).replace(/z/g, 's').replace(/y/g, 'i').replace(/th/g, 't');
  const words = sound.replace(/([a-z])\1/g, '$1').split(/\s+/);
  return [...new Set(words.filter((word) => word && !/^d[aeo]s?$/.test(word)))];
}

/**
 * Who signs up, among those with the same e-mail or birth date: they may be twins, or strangers. Nobody where two fit
 * equally; of several records of one person the last counts.
 */
export function namedAs(found: readonly PaxRecord[], { name, surname }: TypedName): PaxRecord | undefined {
  const typed = wordsOf(name, surname);
  const fitting = found.flatMap((passenger) => {
    const words = wordsOf(passenger.nome, passenger.sobrenomeCompleto, passenger.sobrenome);
    const shared = words.filter((word) => typed.includes(word)).length;
    // Only one side leaves words out: "Ana Clara" is no "Ana Luísa".
    const isPart = shared === Math.min(words.length, typed.length);
    const fits = words[0] === typed[0] && isPart && shared >= Math.min(words.length, 2);
    return fits ? { passenger, whole: words.join(' '), rank: 2 * shared - words.length } : [];
  });
  const highest = Math.max(...fitting.map(({ rank }) => rank));
  const best = fitting.filter(({ rank }) => rank === highest);
  return new Set(best.map(({ whole }) => whole)).size === 1 ? best.at(-1)!.passenger : undefined;
}
