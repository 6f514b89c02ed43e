/*
 * Runs every kind of change through changedList and changedSummaries, and compares the results as
 * short strings. A table row holds the change, the expected categories with a ✓ after each ticked
 * item, and the expected counts, so that the two views are held to the same outcome.
 */
import { ChecklistChange, changedList, changedSummaries } from './checklist-changes';

const socks = { id: 1, nome: 'Meias', check: true };
const cap = { id: 2, nome: 'Boné', check: false };
const LIST = [
  { categoriaId: 7, titulo: 'Roupas', itens: [socks, cap] },
  { categoriaId: 8, titulo: 'Praia' },
];
/**
 * The same categories as counts: of Meias and Boné only the first is ticked, so Roupas has 1 of 2.
 */
const SUMMARIES = [
  { categoriaId: 7, titulo: 'Roupas', marcados: 1, totalItens: 2 },
  { categoriaId: 8, titulo: 'Praia', marcados: 0, totalItens: 0 },
];

describe('a change of the check-list', () => {
  // Two rows are easy to misread: the id '7' removes nothing, because it is not identical to 7,
  // and Canga arrives ticked but is added unticked, giving 0/1.
  it.each<[ChecklistChange, string, string]>([
    [
      { topic: 'category-added', category: { categoriaId: 9, titulo: 'Festa' } },
      'Roupas(Meias✓,Boné) Praia() Festa()',
      'Roupas 1/2, Praia 0/0, Festa 0/0',
    ],
    [{ topic: 'category-edited', categoriaId: 8, titulo: 'Mar' }, 'Roupas(Meias✓,Boné) Mar()', 'Roupas 1/2, Mar 0/0'],
    [{ topic: 'category-removed', categoriaId: 7 }, 'Praia()', 'Praia 0/0'],
    [{ topic: 'category-removed', categoriaId: '7' }, 'Roupas(Meias✓,Boné) Praia()', 'Roupas 1/2, Praia 0/0'],
    [
      { topic: 'category-items-added', categoriaId: 8, itens: [{ id: 3, nome: 'Canga', check: true }] },
      'Roupas(Meias✓,Boné) Praia(Canga)',
      'Roupas 1/2, Praia 0/1',
    ],
    [
      { topic: 'category-item-edited', categoriaId: 7, item: { id: 1, nome: 'Tênis' } },
      'Roupas(Tênis✓,Boné) Praia()',
      'Roupas 1/2, Praia 0/0',
    ],
    [{ topic: 'category-item-removed', categoriaId: 7, item: socks }, 'Roupas(Boné) Praia()', 'Roupas 0/1, Praia 0/0'],
    [{ topic: 'category-item-removed', categoriaId: 7, item: cap }, 'Roupas(Meias✓) Praia()', 'Roupas 1/1, Praia 0/0'],
  ])('%j', (change, list, summaries) => {
    // A deep copy, so that the last check also notices an item that was altered in place inside a
    // category.
    const before = structuredClone([LIST, SUMMARIES, change]);
    const categories = changedList(LIST, change).map(
      ({ titulo, itens }) => `${titulo}(${(itens ?? []).map(({ nome, check }) => nome + (check ? '✓' : '')).join()})`,
    );
    const rows = changedSummaries(SUMMARIES, change).map((row) => `${row.titulo} ${row.marcados}/${row.totalItens}`);
    expect([categories.join(' '), rows.join(', ')]).toEqual([list, summaries]);
    expect([LIST, SUMMARIES, change]).toEqual(before);
  });
});
