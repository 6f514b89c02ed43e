/*
 * Checks the extras of a purchase from step to step: which steps follow each other, which marks
 * the records get and what is handed on. The draft builder turns short descriptions into full
 * drafts, with steps and groups written as single letters. Marks are kept on the records
 * themselves, so tests that open several steps must pass the same record objects to each draft.
 * markOnEntry has to run before a step's screen or result is read wherever locks, gifts or hidden
 * extras matter.
 */
import { ExtraGroup, PartyItem } from '../../../core/party-pack/party-pack-records';
import { PartyStepParams, extrasOf } from '../purchase-draft';
import { markOnEntry, tick } from './extra-marks';
import { afterStep } from './extra-steps';
import { stepScreen } from './step-screen';

const item = (grupo: string, more: Partial<PartyItem> = {}): PartyItem => ({
  id: 1,
  passeioBaladaId: 1,
  grupo: grupo as ExtraGroup,
  valorIndividual: 30,
  valorFreepass: 20,
  ...more,
});

interface Given extends Partial<Omit<PartyStepParams, 'step'>> {
  /** Group letters, or records. */
  extras?: string | PartyItem[];
  /**
   * Goes into the order and also into the package's parties.
   */
  chosen?: PartyItem[];
  /**
   * Goes into the package only; a record needs comprada itself to count as bought.
   */
  bought?: PartyItem[];
  destinoId?: number;
}

function draft(step: string, { extras = '', chosen = [], bought = [], destinoId, ...more }: Given): PartyStepParams {
  // Spreading works for both forms: 'ER' gives two new records, one for each letter, while records
  // pass through as the same objects.
  const passeiosBaladasAdicionais = [...extras].map((each) => (typeof each === 'string' ? item(each) : each));
  const pacoteDisponivel = { id: 1, destinoId, passeiosBaladas: [...chosen, ...bought], passeiosBaladasAdicionais };
  // The selection's freepass is the reverse of individual, so the two agree. As more is spread
  // last, a case can still replace any of these fields.
  return {
    partyPack: { parties: chosen, checkinId: 1, passeioBaladaPacoteId: 1, freepass: more.individual === false },
    baladas: { checkinId: 1, pacoteDisponivel },
    individual: true,
    step: [...step] as ExtraGroup[],
    ...more,
  };
}

/** Taps "Continuar" until the summary or an alert comes. */
function road(from: PartyStepParams): string {
  const onward = afterStep(from);
  // Both alerts start with "Você não selecionou nenhum ", which is 27 characters long, so what is
  // left is "ingresso!" or "produto!".
  const rest =
    onward.to === 'extras' ? road(onward.draft) : onward.to === 'alert' ? onward.message.slice(27) : 'summary';
  return `${from.step.join('')} ${rest}`;
}

const chosen = [item('B')];
/**
 * The 'S' is what opens the step of the attractions, provided that the offer sells any.
 */
const linked = item('B', { atracoesVinculadas: 'S' });

// Empty hands are stopped at the gate: that is R where the offer has such an extra, else L, and P
// for destination 54. So 'F C P L R ingresso!' gets past L and stops one step later. With
// isNonoAno and an R extra the road never comes to R, and T may be left with nothing.
it.each<[string, Given]>([
  ['F C P summary', { chosen, extras: 'IULRE' }],
  ['F C IU P summary', { chosen: [linked], extras: 'U' }],
  ['F C IU P summary', { chosen, bought: [{ ...linked, comprada: true }], extras: 'I' }],
  ['F C P summary', { chosen: [linked] }],
  ['F C P L summary', { chosen, destinoId: 55 }],
  ['F C P L R E summary', { chosen, destinoId: 55, extras: 'ER' }],
  ['F C P L E summary', { chosen, destinoId: 55, extras: 'E' }],
  ['F L T summary', { chosen, isNonoAno: true, extras: 'RE' }],
  ['F C P produto!', {}],
  ['F C P L ingresso!', { destinoId: 55 }],
  ['F C P L R ingresso!', { destinoId: 55, extras: 'R' }],
  ['F L T summary', { isNonoAno: true, extras: 'R' }],
  ['E produto!', {}],
  ['P ingresso!', { destinoId: 54 }],
  ['P summary', { destinoId: 54, chosen: [item('P')] }],
])('the road %s (%#)', (expected, given) => {
  // The first letter of the expected road is also the step it starts from.
  expect(road(draft(expected[0]!, given))).toBe(expected);
});

const gift = { cortesiaFreepass: true };
/**
 * The category is text here and a number in the list of reserved ones, so this also checks the
 * conversion.
 */
const reserved = { categoria: '7', checked: true };
const pass = { individual: false };

it.each<[string, string, Given, Partial<PartyItem>[], string[]]>([
  ['the first step starts clean', 'F', {}, [{ checked: true, disabled: true }], ['']],
  ['so do the tours of 54', 'P', { destinoId: 54 }, [{ checked: true }], ['']],
  ['other tours keep the ticks', 'P', {}, [{ checked: true }], ['checked']],
  ['a courtesy of the free pass', 'F', pass, [gift], ['checked disabled']],
  ['the same at single prices', 'F', {}, [gift], ['']],
  ['for the free pass only', 'C', {}, [reserved], ['disabled hide']],
  ['the same with an approved one', 'C', { isfreePasssCompraAprovada: true }, [reserved], ['checked']],
  ['what the server hides, on the first step', 'F', {}, [{ hide: true }], ['hide']],
  [
    'the same with an approved free pass',
    'F',
    { isfreePasssCompraAprovada: true },
    [{ ...reserved, hide: true }],
    ['hide'],
  ],
  ['the same without a list', 'C', { ingressoOnlyFreepass: undefined }, [reserved], ['checked']],
  [
    'unlimited access is bought',
    'C',
    pass,
    [{ grupo: 'I', comprada: true }, { grupo: 'U' }, { grupo: 'U', categoria: 7 }],
    ['', 'hide', ''],
  ],
  [
    'both kinds of attractions arrive ticked',
    'P',
    {},
    [
      { grupo: 'U', checked: true },
      { grupo: 'I', checked: true },
      { grupo: 'U', checked: true },
    ],
    ['checked', '', 'checked'],
  ],
  [
    'a gift among the attractions',
    'P',
    pass,
    [
      { grupo: 'U', ...gift },
      { grupo: 'I', checked: true },
    ],
    ['checked disabled', 'checked'],
  ],
])('the marks: %s', (_, step, given, records, marks) => {
  const extras = records.map((record) => item('C', record));
  // The reserved category comes before the row's own fields, so a row can take the list away by
  // giving undefined.
  markOnEntry(draft(step, { ingressoOnlyFreepass: [7], extras, ...given }));
  const names = ['checked', 'disabled', 'hide'] as const;
  expect(extras.map((extra) => names.filter((name) => extra[name]).join(' '))).toEqual(marks);
});

it('begins anew with each choice: what single parties hide is there for whoever has a free pass', () => {
  const extras = [item('C', { categoria: 7 })];
  const look = { ingressoOnlyFreepass: [7], extras };
  // Hides and locks the extra on the record itself, which both drafts share. Only a new first
  // step, with the free pass approved, clears these marks.
  markOnEntry(draft('F', look));
  expect(stepScreen(draft('C', look)).cards).toEqual([]);
  const approved = { ...look, isfreePasssCompraAprovada: true };
  markOnEntry(draft('F', approved));
  expect(stepScreen(draft('C', approved)).cards).toEqual([{ extra: extras[0], checked: false }]);
});

it('a free pass that only a later step could learn of opens what the first one has locked', () => {
  const extras = [item('C', { categoria: 7 })];
  const look = { ingressoOnlyFreepass: [7], extras };
  markOnEntry(draft('F', look));
  const approved = draft('C', { ...look, isfreePasssCompraAprovada: true });
  // Step C is not a first step and resets nothing: it is the lock left by step F, together with
  // the approval, that makes the extra show and open again.
  markOnEntry(approved);
  expect(stepScreen(approved).cards).toEqual([{ extra: extras[0], checked: false }]);
});

it('orders every party that was ticked, whatever its group, and what is ticked on the way only while it is', () => {
  // The tour is among the chosen and among the extras but is not ticked, so it falls out. The
  // party has the same group but is no extra, so it stays, and the ticked ride joins it.
  const [party, tour, ride] = [item('P'), item('P'), item('I')];
  const entry = draft('P', { chosen: [party, tour], extras: [tour, ride] });
  tick(ride, true, extrasOf(entry.baladas));
  expect(afterStep(entry)).toMatchObject({ draft: { partyPack: { parties: [party, ride] } } });
});

it('a gift stays when its paid rival is ticked', () => {
  const [free, paid] = [item('U', { cortesiaFreepass: true }), item('I')];
  const entry = draft('F', { ...pass, extras: [free, paid] });
  // Ticks and locks the gift; without that lock, ticking its rival would untick it.
  markOnEntry(entry);
  tick(paid, true, extrasOf(entry.baladas));
  expect([free.checked, paid.checked]).toEqual([true, true]);
});

// Each extra costs 20 on top of 100.1. The screen adds only the ticked one, 120.1, while the draft
// adds the courtesy too, 140.1; the bought one is in neither. The three parties are the chosen one
// and these two extras. Unticking takes off 20 and one party, as the sum starts again from the
// original value.
it('counts nothing twice after going back, a courtesy only in what is handed on, and nothing that is bought', () => {
  const extras = [item('C'), item('C', gift), item('C', { ...gift, comprada: true })];
  const entry = draft('C', { ...pass, chosen, extras, freepassValueOriginal: 100.1 });
  markOnEntry(entry);
  tick(extras[0]!, true, extrasOf(entry.baladas));
  expect(stepScreen(entry).total).toBe(120.1);
  expect(afterStep(entry)).toMatchObject({ draft: { freepassValue: 140.1, partyPack: { parties: { length: 3 } } } });
  tick(extras[0]!, false, extrasOf(entry.baladas));
  expect(afterStep(entry)).toMatchObject({ draft: { freepassValue: 120.1, partyPack: { parties: { length: 2 } } } });
});

// No row has a card to show; they differ in whether the screen says so. Step P keeps silent about
// a tour that is hidden, but speaks up when the offer has only extras of another group.
it.each([
  ['C', [item('C', { hide: true })], true],
  ['P', [item('P', { hide: true })], false],
  ['P', [item('L')], true],
  ['L', [], true],
  ['T', [], false],
])('whether step %s says that it has nothing (%#)', (step, extras, says) => {
  const { cards, empty } = stepScreen(draft(step, { extras }));
  expect([cards, Boolean(empty)]).toEqual([[], says]);
});
