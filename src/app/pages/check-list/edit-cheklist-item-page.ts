/*
 * Renames one item in a sheet. NameForm owns the field and the buttons, and the function handed to
 * it sends the name and gives back the change to publish.
 */
import { Component, inject, input } from '@angular/core';
import { ChecklistChange } from './checklist-changes';
import { ChecklistId, ChecklistItem } from './checklist-records';
import { ChecklistRoute } from './checklist-route';
import { NameForm } from './name-form';

@Component({
  selector: 'page-edit-cheklist-item',
  imports: [NameForm],
  template: `
    <name-form
      prompt="TEXT.checklist.editItem.info"
      placeholder="Digite aqui o título do item"
      confirmText="TEXT.checklist.update"
      emptyText="TEXT.checklist.addItem.warningTitle"
      [presentName]="item()?.nome"
      [save]="editItem"
    />
  `,
})
export class EditCheklistItemPage {
  private readonly route = inject(ChecklistRoute);

  readonly item = input<ChecklistItem>();
  readonly categoryId = input<ChecklistId>();

  protected readonly editItem = async (nome: string): Promise<ChecklistChange> => {
    const item = this.item();
    const categoriaId = this.categoryId();
    if (!item || categoriaId === undefined) throw new Error('No item was named');
    await this.route.editCategoryItem(item.id, nome);
    // Only the id and the name are sent. The copy keeps the item's other fields and leaves the
    // input object untouched, so listeners get a whole item.
    return { topic: 'category-item-edited', categoriaId, item: { ...item, nome } };
  };
}
