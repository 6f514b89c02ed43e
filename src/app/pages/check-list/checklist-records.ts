export type ChecklistId = number | string;

export interface ChecklistItem {
  id: ChecklistId;
  nome: string;
  check?: boolean;
}

export interface ChecklistCategory {
  categoriaId: ChecklistId;
  titulo: string;
  /** May be missing for a category without items. */
  itens?: readonly ChecklistItem[] | null;
}

export interface ChecklistCategorySummary {
  categoriaId: ChecklistId;
  titulo: string;
  marcados: number;
  totalItens: number;
}

/** Of a category's title and an item's name. */
export const LONGEST_NAME = 50;
