/*
 * Checks the rules for finding a trip: which page a proposal opens, what an answer means, and how
 * groups become one list of options.
 */
import { outcomeOf, proposalOptions, proposalPage } from './match-rules';

describe('finding a trip', () => {
  // '10.1.0' would sort before '3.0.0' as text, so this row holds only if versions are compared by
  // numbers.
  it.each([
    ['3.0.0', 'TripOfferPage'],
    ['10.1.0', 'TripOfferPage'],
    ['2.9.9', 'ProposalPage'],
    [undefined, 'ProposalPage'],
  ])('a proposal for version %s opens %s', (versaoMinima, page) => {
    expect(proposalPage({ textoPropostaDigital: { versaoMinima } })).toBe(page);
  });

  // The first row carries an error too, which proves that the shop wins over a refusal.
  it.each([
    [{ propostaVelmor: true, error: true }, 'shop'],
    [{ error: true, isModalListaEspera: true }, 'full'],
    [{ error: true }, 'refused'],
    [{ errors: [{ message: 'Não' }], error: false }, 'refused'],
    [{ isModalListaEspera: true }, 'joined'],
  ])('the answer %j means %s', (answer, outcome) => {
    expect(outcomeOf(answer)).toBe(outcome);
  });

  it('marks the trip of the class, and ends each group with its own note', () => {
    const option = (id: number, signal = false) => ({ id, signal, periodoGenerico: 'julho', aeroporto: '', preco: '' });
    // The second group has no `data` and adds no options; the third has no `subtitulo`, so its
    // last trip has no note.
    const groups = [
      { destino: 'Porto', noites: 7, subtitulo: 'Outras datas', data: [option(1, true), option(2)] },
      { destino: 'Porto', noites: 6 },
      { destino: 'Porto', noites: 5, data: [option(3)] },
    ];
    expect(
      proposalOptions(groups, 'noites').map(({ value, label, heading, note }) => [value, label, !!heading, note]),
    ).toEqual([
      [1, 'Porto 7 noites', true, undefined],
      [2, 'Porto 7 noites', false, 'Outras datas'],
      [3, 'Porto 5 noites', false, undefined],
    ]);
  });
});
