/*
 * Runs contextOf on login records and feeds most of the resulting contexts to setupMenu, so the
 * title and freezing cases start from session data rather than from handmade contexts. Titles are
 * looked up in the app's Portuguese texts, which ties the expected strings to that JSON file. The
 * setUp helper completes a bare entry and returns the top entries, and the freezing cases share
 * one list to compare a passenger with somebody who pays.
 */
import { MenuItem, MenuParams } from '../../core/menu/menu-records';
import { LoginResponse } from '../../core/session/session-records';
import pt from '../../../assets/i18n/pt.json';
import { HomeContext, NOBODY, contextOf, setupMenu } from './menu-setup';

const text = (key: string): string | undefined => (pt as Record<string, string>)[key];

const lucas = { id: 1, tipo: 0, nome: 'Lucas' };
const marcos = { id: 9, tipo: 1, nome: 'Marcos' };
const rui = { id: 5, tipo: 3, nome: 'Rui' };
const sofia = { id: 13, paxId: 513, nome: 'Sofia' };

const passenger = contextOf({ usuario: lucas, token: '' });
/**
 * contextOf returns early for a responsible, so the empty responsavel has no say here; pax comes
 * from passageiro.
 */
const responsible = contextOf({ usuario: marcos, passageiro: sofia, responsavel: {}, token: '' });
/**
 * A responsible with no passenger chosen: pax stays undefined, and titles fall back to the ones
 * without a name.
 */
const undecided = contextOf({ usuario: marcos, token: '' });

const porto: MenuParams = { artigo: 'da', preposicao: 'em', destinoNome: 'Porto Seguro' };

function setUp(entries: Partial<MenuItem>[], home: HomeContext, params: MenuParams = porto): MenuItem[] {
  // The entry is spread last and overrides the defaults. 'Do servidor' in a result therefore means
  // that the server's title was kept.
  const menuSuperior = entries.map((entry) => ({ id: 1, controller: '', descricao: 'Do servidor', ...entry }));
  return setupMenu({ menuSuperior, params }, home, text).menuSuperior!;
}

describe('contextOf', () => {
  it.each<[string, LoginResponse, HomeContext]>([
    [
      'a passenger',
      { usuario: lucas, token: '' },
      { user: lucas, type: 'pax', pax: lucas, hasResponsible: false, pays: false },
    ],
    [
      'a passenger for whom somebody pays',
      { usuario: lucas, passageiro: sofia, responsavel: { id: 5 }, token: '' },
      { user: lucas, type: 'pax', pax: lucas, hasResponsible: true, pays: true },
    ],
    [
      'a responsible',
      { usuario: marcos, passageiro: sofia, token: '' },
      { user: marcos, type: 'resp', pax: sofia, hasResponsible: true, pays: true },
    ],
    ['a teacher', { usuario: rui, token: '' }, { user: rui, type: 'pax', pax: rui, hasResponsible: false, pays: true }],
  ])('%s', (_, record, expected) => expect(contextOf(record)).toEqual(expected));
});

describe('titles', () => {
  it.each<[string, Partial<MenuItem>, HomeContext, MenuParams]>([
    ['Minhas informações', { controller: 'Information' }, NOBODY, {}],
    ['Minhas informações', { controller: 'Information' }, passenger, porto],
    ['Informações de Sofia', { controller: 'Information' }, responsible, porto],
    ['Minhas informações', { controller: 'Information' }, undecided, porto],
    ['em Porto Seguro', { controller: 'Destiny' }, passenger, porto],
    ['Viagem', { controller: 'Destiny' }, passenger, {}],
    ['Viagem da Sofia', { controller: 'Destiny' }, responsible, porto],
    ['Viagem', { controller: 'Destiny' }, undecided, porto],
    ['Meus passageiros', { id: 32, controller: 'AddPaxPage' }, responsible, porto],
    ['Meu pedido', { controller: 'MyOrder' }, passenger, porto],
    ['Boletos', { controller: 'MyTicketListPage', showController: true }, passenger, porto],
    ['Do servidor', { controller: 'NeverHeardOf' }, passenger, porto],
    ['Do servidor', { controller: 'PaxPhotosPage', showController: true }, passenger, porto],
  ])('%s', (title, entry, home, params) => expect(setUp([entry], home, params)[0]!.descricao).toBe(title));

  it('sends "Meus passageiros" straight to its page', () => {
    expect(setUp([{ id: 32 }], responsible)[0]).toMatchObject({ controller: 'MyPaxPage', showController: true });
  });
});

describe('a frozen account', () => {
  const subMenu = [3, 10, 11].map((id) => ({ id, controller: 'X', descricao: `Item ${id}` }));
  const entries = [{ id: 34, subMenu }, { id: 38 }, { id: 32 }, { id: 39 }];
  // Without freezing the flag is absent, not false, so Boolean() makes both read the same.
  const marks = (items: MenuItem[]): [number, boolean][] => items.map(({ id, freezed }) => [id, Boolean(freezed)]);
  const frozen = { ...porto, congeladoStatus: 1 };

  it('leaves the passenger only what the operator says of itself', () => {
    const items = setUp(entries, passenger, frozen);
    expect(marks(items)).toEqual([
      [34, true],
      [38, true],
      [32, true],
      [39, false],
    ]);
    // Without payments to settle the entry is only marked, and its list keeps all three items.
    expect(items[0]!.subMenu).toEqual(subMenu);
  });

  it('leaves who pays the order, and brings the tickets to the front', () => {
    const items = setUp(entries, responsible, frozen);
    // Item 10 leaves the list of entry 34 and comes last as an entry of its own; item 3 is
    // dropped, which leaves 11 below 34.
    expect(marks(items)).toEqual([
      [34, false],
      [38, true],
      [32, false],
      [39, false],
      [10, false],
    ]);
    expect(items[0]!.subMenu!.map(({ id }) => id)).toEqual([11]);
    expect(items[4]).toMatchObject({ descricao: 'Item 10', showController: true });
  });

  it('is free again with the next menu', () => {
    // setupMenu copies entries instead of changing them, so the list shared with the two tests
    // above carries no mark over.
    expect(marks(setUp(entries, responsible)).some(([, freezed]) => freezed)).toBe(false);
  });
});
