/*
 * Renames a category in a sheet. NameForm draws the form and calls the function bound to its save
 * input; that function sends the title through ChecklistRoute and answers with the change, which
 * NameForm then publishes.
 */
import { Component, inject, input } from '@angular/core';
import { ChecklistChange } from './checklist-changes';
import { ChecklistCategory } from './checklist-records';
import { ChecklistRoute } from './checklist-route';
import { NameForm } from './name-form';

@Component({
  selector: 'page-edit-cheklist-category',
  imports: [NameForm],
  template: `
    <name-form
      prompt="TEXT.checklist.editCategory.info"
      placeholder="Digite aqui o título da categoria"
      confirmText="TEXT.checklist.update"
      emptyText="TEXT.checklist.addCategory.typeTitle"
      [presentName]="category()?.titulo"
      [save]="editCategory"
    />
  `,
})
export class EditCheklistCategoryPage {
  private readonly route = inject(ChecklistRoute);

  readonly category = input<ChecklistCategory>();

  protected readonly editCategory = async (titulo: string): Promise<ChecklistChange> => {
    const categoriaId = this.category()?.categoriaId;
    // Throwing in an async function rejects its promise, so NameForm handles a missing category
    // like a failed request.
    if (categoriaId === undefined) throw new Error('No category was named');
    await this.route.editCategory(categoriaId, titulo);
    return { topic: 'category-edited', categoriaId, titulo };
  };
}
