/*
 * Gives each check-list page the parameters and stored data it needs to be opened on its own. Ids
 * agree between the two: the category passed as a parameter is the one that prepare stores under
 * 1.
 */
import { Samples, Stage } from '../sample.ts';
import { accounts } from '../support.ts';

const category = { categoriaId: 1, titulo: 'Coisas que eu não posso esquecer de jeito nenhum' };
/**
 * Fifty wide letters without a space, which leave no place to break the line.
 */
const item = { id: 1, nome: 'W'.repeat(50), check: false };
const prepare = ({ world }: Stage) =>
  world.patch({
    checklistCategories: { 1: { id: 1, usuarioId: accounts.step4.id, titulo: category.titulo } },
    checklistItems: { 1: { ...item, categoriaId: 1 }, 2: { id: 2, nome: 'Remédios', categoriaId: 1, check: true } },
  });

export const samples: Samples = {
  AddChecklistItemPage: { params: { category } },
  AddCheklistCategoryPage: {},
  ChecklistCategoriasPage: { prepare },
  ChecklistItemsPage: { prepare, params: { category } },
  ChecklistPage: {},
  EditCheklistCategoryPage: { params: { category } },
  EditCheklistItemPage: { params: { item, categoryId: 1 } },
};
