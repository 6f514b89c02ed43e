/*
 * Gives each check-list page name a function that imports its file only when called.
 */
import { PageList, sheet } from '../../core/navigation/page-table';

/**
 * The check with satisfies holds the table to PageList and still keeps the exact keys in its type.
 */
export const CHECK_LIST_PAGES = {
  AddChecklistItemPage: () => import('./add-checklist-item-page'),
  AddCheklistCategoryPage: sheet(() => import('./add-cheklist-category-page')),
  ChecklistCategoriasPage: () => import('./checklist-categorias-page'),
  ChecklistItemsPage: () => import('./checklist-items-page'),
  ChecklistPage: () => import('./checklist-page'),
  EditCheklistCategoryPage: sheet(() => import('./edit-cheklist-category-page')),
  EditCheklistItemPage: sheet(() => import('./edit-cheklist-item-page')),
} satisfies PageList;
