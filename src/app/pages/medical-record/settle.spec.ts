/*
 * Checks `settle` with a table of cases: one parent's answer, the record as that parent saw it,
 * and the record as it stands by now. They run from changes by one side only to conflicts in which
 * a yes, a note or a text has to survive.
 */
import { Reply, settle } from './settle';

/**
 * A no says nothing that could get lost, so it gives way to a yes that has changed meanwhile.
 */
const NO: Reply = { yes: false, text: '' };
/**
 * Null falls through to the text, and an empty one says nothing either. Still, this is not the
 * same as a no, so going from one to the other counts as a change.
 */
const OPEN: Reply = { yes: null, text: '' };
const yes = (text: string): Reply => ({ yes: true, text });
/**
 * Without a `yes`, the text alone decides whether anything was said.
 */
const text = (text: string | number): Reply => ({ text });

// For example, "Soja" meets "Iodo" where the record said no: both differ from `before` and neither
// holds the other as a whole note, so they are joined as "Iodo; Soja", the record's own text
// first.
describe('an answer that two parents may have changed', () => {
  it.each<[string, { mine: Reply; before: Reply; now: Reply }, Reply]>([
    ['only the other did', { mine: NO, before: NO, now: yes('Penicilina') }, yes('Penicilina')],
    ['only this one did', { mine: NO, before: yes('Soja'), now: yes('Soja') }, NO],
    ['a no does not take back what it never saw', { mine: NO, before: yes('Soja'), now: yes('Iodo') }, yes('Iodo')],
    ['nor does it from an open answer', { mine: NO, before: OPEN, now: yes('Iodo') }, yes('Iodo')],
    ['a yes outlives a no', { mine: yes('Soja'), before: OPEN, now: NO }, yes('Soja')],
    ['two notes stay', { mine: yes('Soja'), before: NO, now: yes('Iodo') }, yes('Iodo; Soja')],
    [
      'and no medicine loses its dose',
      { mine: yes('AAS, manhã e noite'), before: NO, now: yes('Losartana, noite') },
      yes('Losartana, noite; AAS, manhã e noite'),
    ],
    [
      'nor does one that the other names too',
      { mine: yes('AAS, manhã e noite'), before: NO, now: yes('AAS, manhã, Losartana, noite') },
      yes('AAS, manhã, Losartana, noite; AAS, manhã e noite'),
    ],
    [
      'what was settled is not settled again',
      { mine: yes('Soja; Leite'), before: NO, now: yes('Iodo; Soja; Leite') },
      yes('Iodo; Soja; Leite'),
    ],
    ['a part of a word is no note', { mine: yes('ovo'), before: NO, now: yes('Novocaína') }, yes('Novocaína; ovo')],
    ['a text outlives an emptied one', { mine: text(''), before: text('Dipirona'), now: text('AAS') }, text('AAS')],
    ['numbers are not joined', { mine: text(60), before: text(59), now: text(61) }, text(61)],
  ])('%s', (_, { mine, before, now }, expected) => expect(settle(mine, before, now)).toEqual(expected));
});
