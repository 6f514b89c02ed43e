/*
 * Works out what a change does to the data a page holds, be it one category, the full list or the
 * rows of counts. The functions have no state: they copy what they alter and hand the rest on.
 * changedList deals with added and removed categories itself and passes other changes to
 * changedCategory. Ids are compared by identity, so 7 and '7' are different.
 */
import { ChecklistCategory, ChecklistCategorySummary, ChecklistId, ChecklistItem } from './checklist-records';

/** What the server has accepted, as the open pages are told of it. */
export type ChecklistChange =
  | { topic: 'category-added'; category: ChecklistCategory }
  | { topic: 'category-edited'; categoriaId: ChecklistId; titulo: string }
  | { topic: 'category-removed'; categoriaId: ChecklistId }
  | { topic: 'category-items-added'; categoriaId: ChecklistId; itens: readonly ChecklistItem[] }
  | { topic: 'category-item-edited'; categoriaId: ChecklistId; item: ChecklistItem }
  | { topic: 'category-item-removed'; categoriaId: ChecklistId; item: ChecklistItem };

/** No record is changed in place: one change reaches several pages, and each keeps its own. */
export function changedCategory(category: ChecklistCategory, change: ChecklistChange): ChecklistCategory {
  // 'category-added' has no `categoriaId` of its own, so it has to be ruled out before the ids are
  // compared.
  if (change.topic === 'category-added' || change.categoriaId !== category.categoriaId) return category;
  const itens = category.itens ?? [];
  switch (change.topic) {
    case 'category-edited':
      return { ...category, titulo: change.titulo };
    case 'category-items-added':
      // New items start unticked whatever the answer says; changedSummaries counts on this and
      // leaves `marcados` alone.
      return { ...category, itens: [...itens, ...change.itens.map(({ id, nome }) => ({ id, nome, check: false }))] };
    case 'category-item-edited':
      // Takes over the name only, so the tick survives even if the edited item comes without
      // `check`.
      return withItem(category, change.item.id, { nome: change.item.nome });
    case 'category-item-removed':
      return { ...category, itens: itens.filter(({ id }) => id !== change.item.id) };
    case 'category-removed':
      // Dropping the category is up to the list that holds it.
      return category;
  }
}

export function withItem(
  category: ChecklistCategory,
  itemId: ChecklistId,
  fields: Partial<ChecklistItem>,
): ChecklistCategory {
  // Without `itens` the result has them undefined, and no list is made up.
  return { ...category, itens: category.itens?.map((item) => (item.id === itemId ? { ...item, ...fields } : item)) };
}

export function changedList(list: readonly ChecklistCategory[], change: ChecklistChange): ChecklistCategory[] {
  if (change.topic === 'category-added') return [...list, { ...change.category }];
  if (change.topic === 'category-removed') return list.filter(({ categoriaId }) => categoriaId !== change.categoriaId);
  return list.map((category) => changedCategory(category, change));
}

export function changedSummaries(
  list: readonly ChecklistCategorySummary[],
  change: ChecklistChange,
): ChecklistCategorySummary[] {
  if (change.topic === 'category-added') {
    const { categoriaId, titulo } = change.category;
    return [...list, { categoriaId, titulo, marcados: 0, totalItens: 0 }];
  }
  // With flatMap a removed category can yield no row at all.
  return list.flatMap((row) => {
    if (row.categoriaId !== change.categoriaId) return [row];
    switch (change.topic) {
      case 'category-removed':
        return [];
      case 'category-edited':
        return [{ ...row, titulo: change.titulo }];
      case 'category-items-added':
        return [{ ...row, totalItens: row.totalItens + change.itens.length }];
      case 'category-item-removed':
        // From 1/2, deleting a ticked item gives 0/1 and deleting an unticked one gives 1/1.
        return [{ ...row, totalItens: row.totalItens - 1, marcados: row.marcados - (change.item.check ? 1 : 0) }];
      case 'category-item-edited':
        return [row];
    }
  });
}
