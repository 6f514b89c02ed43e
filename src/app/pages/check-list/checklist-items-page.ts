/*
 * Shows the items of one category, and is where the category and its items are renamed, deleted or
 * added to. The category that was passed in seeds `shown`; the load adds the items, and published
 * changes are worked in from then on. Deleting asks for consent, sends the request and publishes
 * the result, while renaming and adding are left to pages of their own.
 */
import { Component, OnInit, inject, input, linkedSignal, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Alerts } from '../../core/feedback/alerts';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { Asking, QUIETLY, pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { PageStack } from '../../core/navigation/page-stack';
import { Texts, TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { SwipeHint, SwipeRow } from '../../shared/components/swipe-row';
import { changedCategory } from './checklist-changes';
import { ChecklistCategory, ChecklistItem } from './checklist-records';
import { ChecklistRoute } from './checklist-route';
import { IN_DOUBT, checklistPublisher, onChecklistChange, onChecklistDoubt } from './checklist-topics';

/** One category: where it and its items are renamed and deleted. */
@Component({
  selector: 'page-checklist-items',
  templateUrl: './checklist-items-page.html',
  imports: [AssetIcon, EmptyState, IonContent, NotLoaded, PageHeader, SwipeHint, SwipeRow, TranslatePipe],
})
export class ChecklistItemsPage implements OnInit {
  private readonly route = inject(ChecklistRoute);
  private readonly stack = inject(PageStack);
  private readonly modals = inject(ModalInjectable);
  private readonly alerts = inject(Alerts);
  private readonly texts = inject(Texts);
  protected readonly requests = pageRequests();
  private readonly publish = checklistPublisher();

  readonly category = input<ChecklistCategory>();
  /**
   * Starts as the input and can be written to, which an input cannot. Should the input change, the
   * new value replaces whatever was worked in here.
   */
  protected readonly shown = linkedSignal(() => this.category());
  /** Until then nobody knows whether the category is empty. */
  protected readonly listed = signal(false);

  constructor() {
    // Without a category `shown` stays undefined, and a change has nothing to work on.
    onChecklistChange((change) => this.shown.update((category) => category && changedCategory(category, change)));
    // The `!` holds because `listed` becomes true only after a load, and the first load starts
    // only with a category.
    onChecklistDoubt(() => this.listed() && this.load(this.category()!, QUIETLY));
  }

  ngOnInit(): void {
    const category = this.category();
    // Nothing is loaded in this case, so `listed` stays false and the page does not claim that the
    // category is empty.
    if (!category) return this.modals.openModalErro();
    this.load(category);
  }

  private load({ categoriaId }: ChecklistCategory, asking?: Asking): void {
    void this.requests.load(
      () => this.route.getCategoryDetails(categoriaId),
      ({ itens }) => {
        // Only the items are taken from the answer; the title stays the one on show, with any
        // rename already worked in.
        this.shown.update((shown) => shown && { ...shown, itens });
        this.listed.set(true);
      },
      asking,
    );
  }

  protected editCategory(category: ChecklistCategory): void {
    this.modals.presentOnce('EditCheklistCategoryPage', { category });
  }

  protected editItem({ categoriaId }: ChecklistCategory, item: ChecklistItem): void {
    // An item does not know its category, so the id goes along. The change for an edited item has
    // to name both.
    this.modals.presentOnce('EditCheklistItemPage', { item, categoryId: categoriaId });
  }

  protected addItems(category: ChecklistCategory): void {
    void this.stack.push('AddChecklistItemPage', { category });
  }

  protected readonly deleteCategory = singleRun(async ({ categoriaId, titulo }: ChecklistCategory) => {
    // An undefined choice counts as a no, so only an explicit yes deletes.
    if (!(await this.confirm('TEXT.checklist.items.warningRemoveCategory', titulo))) return;
    await this.requests.send(
      () => this.route.deleteCategory(categoriaId),
      () => {
        // changedCategory hands a removed category back as it is, so this page would go on showing
        // it. That is why it leaves by itself after publishing.
        this.publish({ topic: 'category-removed', categoriaId });
        return this.stack.back();
      },
      { renew: () => this.publish(IN_DOUBT) },
    );
  });

  /**
   * No list is touched here: the row disappears when the change comes in through
   * onChecklistChange. The whole item is published, since the counts depend on its `check`:
   * deleting a ticked item from 1/2 must give 0/1, not 1/1.
   */
  protected readonly deleteItem = singleRun(async ({ categoriaId }: ChecklistCategory, item: ChecklistItem) => {
    if (!(await this.confirm('TEXT.checklist.items.warningRemoveItem', item.nome))) return;
    await this.requests.send(
      () => this.route.deleteCategoryItem(item.id),
      () => this.publish({ topic: 'category-item-removed', categoriaId, item }),
      { renew: () => this.publish(IN_DOUBT) },
    );
  });

  /**
   * The name and the question mark are added here, so the question's text must read well with a
   * name after it.
   */
  private confirm(question: string, name: string): Promise<boolean | undefined> {
    return this.alerts.choose({
      title: this.texts.of('TEXT.checklist.warning'),
      message: `${this.texts.of(question)} ${name}?`,
      options: [
        { text: this.texts.of('TEXT.checklist.yes'), value: true },
        { text: this.texts.of('TEXT.checklist.no'), value: false },
      ],
    });
  }
}
