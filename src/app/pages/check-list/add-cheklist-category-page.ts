/*
 * Offers a form for the name of a new category and supplies the function that saves it.
 */
import { Component, inject } from '@angular/core';
import { ChecklistChange } from './checklist-changes';
import { ChecklistRoute } from './checklist-route';
import { NameForm } from './name-form';

@Component({
  selector: 'page-add-cheklist-category',
  imports: [NameForm],
  template: `
    <name-form
      prompt="TEXT.checklist.addCategory.typeTitle"
      placeholder="TEXT.checklist.addCategory.inputPlaceholder"
      confirmText="TEXT.checklist.add"
      emptyText="TEXT.checklist.addCategory.warningTitle"
      [save]="addCategory"
    />
  `,
})
export class AddCheklistCategoryPage {
  private readonly route = inject(ChecklistRoute);

  /**
   * An arrow function keeps `this` when the form calls it. The change carries the server's record,
   * with its id; if the request rejects, no change comes out.
   */
  protected readonly addCategory = async (titulo: string): Promise<ChecklistChange> => ({
    topic: 'category-added',
    category: await this.route.addCategory(titulo),
  });
}
