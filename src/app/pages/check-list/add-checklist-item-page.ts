/*
 * Gathers names for new items of one category and sends them to the server in a single request.
 * Typed titles wait in `items`, where they can still be taken out, and nothing is stored before
 * `save`. The items in the answer are then published for the other open pages, and this page goes
 * back.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { Texts, TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { SwipeHint, SwipeRow } from '../../shared/components/swipe-row';
import { ChecklistCategory, LONGEST_NAME } from './checklist-records';
import { ChecklistRoute } from './checklist-route';
import { IN_DOUBT, checklistPublisher } from './checklist-topics';

/** Collects the names of new items, and saves them together. */
@Component({
  selector: 'page-add-checklist-item',
  templateUrl: './add-checklist-item-page.html',
  styleUrl: '../../shared/components/form-field/field.css',
  imports: [AssetIcon, IonContent, PageHeader, ReactiveFormsModule, SwipeHint, SwipeRow, TranslatePipe],
})
export class AddChecklistItemPage implements OnInit {
  private readonly route = inject(ChecklistRoute);
  private readonly stack = inject(PageStack);
  private readonly modals = inject(ModalInjectable);
  private readonly texts = inject(Texts);
  private readonly requests = pageRequests();
  private readonly publish = checklistPublisher();

  readonly category = input<ChecklistCategory>();
  /** Records, so that two equal names are two rows. */
  protected readonly items = signal<readonly { name: string }[]>([]);
  /**
   * With `nonNullable`, reset() puts the title back to '' and not to null, so `add` can treat it
   * as a string.
   */
  protected readonly form = new FormGroup({ title: new FormControl('', { nonNullable: true }) });
  protected readonly longestName = LONGEST_NAME;

  ngOnInit(): void {
    // The input is optional by type, but there is nothing to add items to without a category.
    if (!this.category()) this.modals.openModalErro();
  }

  protected add(): void {
    const name = this.form.controls.title.value;
    if (!name) return this.modals.openModalGenericError(this.texts.of('TEXT.checklist.addItem.warningTitle'));
    this.items.update((items) => [...items, { name }]);
    this.form.reset();
  }

  protected remove({ name }: { name: string }): void {
    // Finds the first row of that name, and the filter then compares by reference, so one row goes
    // and not all its namesakes. Of 'Meias', 'Boné', 'Meias' the rows 'Boné', 'Meias' remain.
    const first = this.items().find((item) => item.name === name);
    this.items.update((items) => items.filter((item) => item !== first));
  }

  protected save({ categoriaId }: ChecklistCategory): void {
    const names = this.items().map(({ name }) => name);
    void this.requests.send(
      () => this.route.addCategoryItem(categoriaId, names),
      (itens) => {
        // Publishes the answer's items and not the typed names, because the other pages need the
        // ids to edit or delete them.
        this.publish({ topic: 'category-items-added', categoriaId, itens });
        return this.stack.back();
      },
      { renew: () => this.publish(IN_DOUBT) },
    );
  }
}
