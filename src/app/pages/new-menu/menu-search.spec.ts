/*
 * Builds the option list once from a small menu and runs queries against it, so a single fixture
 * shows both which entries become options and how a typed text picks them. Results are compared
 * with the fixture entries.
 */
import { findOptions, searchOptions } from './menu-search';

const health = { id: 2, controller: 'ConteudoPage', descricao: 'Saúde' };
const luggage = { id: 3, controller: 'ConteudoPage', descricao: 'O que levar' };
const trip = { id: 1, controller: 'Destiny', descricao: 'Viagem', subMenu: [health, luggage] };
const passengers = { id: 32, controller: 'MyPaxPage', descricao: 'Meus passageiros', showController: true };
const nameless = { id: 4, controller: 'SurveyPage' };

describe('the menu search', () => {
  const options = searchOptions({ menuSuperior: [trip, passengers, nameless] });

  it('offers every entry that has a title, with the entry itself', () => {
    expect(options).toEqual([
      { name: 'Viagem', entry: trip },
      { name: 'Viagem > Saúde', entry: health, parent: trip },
      { name: 'Viagem > O que levar', entry: luggage, parent: trip },
      { name: 'Meus passageiros', entry: passengers },
    ]);
  });

  // A child's name starts with its parent's title, so 'VIAGEM' also brings health and luggage; 's'
  // skips trip and luggage, whose names lack it.
  it.each([
    ['', []],
    [' ', []],
    ['VIAGEM', [trip, health, luggage]],
    ['saude', [health]],
    ['Saúde ', [health]],
    ['s', [health, passengers]],
    ['viagem > o', [luggage]],
    ['festa', []],
  ])('finds "%s"', (query, entries) => {
    expect(findOptions(options, query).map(({ entry }) => entry)).toEqual(entries);
  });
});
