/*
 * Checks how a room's occupancy, its status and the number of waiting passengers move together,
 * and how names enter the removal question.
 */
import { removalQuestion, withOccupancy } from './room-rules';

describe('the rooms', () => {
  // The fifth row starts overfull: 5 of 4 less one is still 4, yet leaving makes it available. In
  // the last, '5' is not the number 5, so nothing changes.
  it.each([
    ['Disponível', 2, 5, 1, [3, 'Disponível', 5]],
    ['Disponível', 2, 5, 2, [4, 'Completo', 4]],
    ['Completo', 4, 5, -1, [3, 'Disponível', 7]],
    ['Indisponível', 2, 5, -1, [1, 'Disponível', 7]],
    ['Completo', 5, 5, -1, [4, 'Disponível', 7]],
    ['Disponível', 2, '5', 1, [2, 'Disponível', 6]],
  ])('%s with %i of 4: room %j changes by %i', (status, ocupacao, roomId, count, expected) => {
    const quartos = [{ id: 5, nome: 'Quarto 5', lugares: 4, ocupacao, status }];
    const list = withOccupancy({ roomListId: 1, totalPassageirosPendentes: 6, quartos }, roomId, count);
    expect([list.quartos[0]!.ocupacao, list.quartos[0]!.status, list.totalPassageirosPendentes]).toEqual(expected);
  });

  // As a plain replacement string, `$&` would insert the matched placeholder.
  it('takes names as they are into the question', () => {
    expect(removalQuestion('{nomeAluno} do {numeroQuarto}?', '$& {numeroQuarto}', '101')).toBe(
      '$& {numeroQuarto} do 101?',
    );
  });
});
