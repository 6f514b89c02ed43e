/*
 * Shows the whole packing list by category and lets its owner tick the items. Changes published by
 * the pages for categories and items are worked into `categories`, and a doubt has the list loaded
 * again. Ticks go the other way round: they are drawn first and sent afterwards, so for a moment
 * the page may be ahead of the server.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { QUIETLY, pageRequests } from '../../core/feedback/page-requests';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { EmptyState } from '../../shared/components/empty-state';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { TickMark } from '../../shared/components/tick-mark';
import { changedList, withItem } from './checklist-changes';
import { ChecklistCategory, ChecklistId, ChecklistItem } from './checklist-records';
import { ChecklistRoute } from './checklist-route';
import { onChecklistChange, onChecklistDoubt } from './checklist-topics';

/** What to pack, ticked off as it goes into the bag. */
@Component({
  selector: 'page-checklist',
  templateUrl: './checklist-page.html',
  styleUrl: './checklist-page.css',
  imports: [EmptyState, IonContent, NotLoaded, PageHeader, TickMark, TranslatePipe],
})
export class ChecklistPage implements OnInit {
  private readonly route = inject(ChecklistRoute);
  private readonly stack = inject(PageStack);
  protected readonly requests = pageRequests();

  protected readonly categories = signal<readonly ChecklistCategory[] | undefined>(undefined);
  /** Who looks at a passenger's list does not pack the bag. */
  protected readonly permission = signal(true);

  constructor() {
    // Before the first answer there is no list, and the change is dropped.
    onChecklistChange((change) => this.categories.update((list) => list && changedList(list, change)));
    onChecklistDoubt(
      () => this.categories() && this.requests.load(() => this.route.getChecklist(), this.categories.set, QUIETLY),
    );
  }

  ngOnInit(): void {
    void this.requests.load(async () => {
      // isOwn throws when nobody is signed in. Inside this async function that becomes a rejected
      // load, and does not escape from ngOnInit.
      this.permission.set(this.route.isOwn());
      return this.route.getChecklist();
    }, this.categories.set);
  }

  /** The tick shows at once, and is taken back when the server does not keep it. */
  protected toggle({ id, check }: ChecklistItem): void {
    // The item's id is also the key of its request, so a second tap on the same item is ignored
    // until the first is settled, while other items can still be ticked.
    if (!this.permission() || this.requests.busy(id)) return;
    // An item without `check` counts as unticked: the tap makes it true, and a failure puts it
    // back to false.
    this.showCheck(id, !check);
    void this.requests.send(() => (check ? this.route.uncheckItem(id) : this.route.checkItem(id)), undefined, {
      key: id,
      overlay: false,
      // `check` still holds the value from before the tap, as it was read out of the item at the
      // start.
      failed: (failure) => {
        this.showCheck(id, !!check);
        this.requests.tell(failure);
      },
    });
  }

  protected openCategories(): void {
    void this.stack.push('ChecklistCategoriasPage');
  }

  private showCheck(itemId: ChecklistId, check: boolean): void {
    // The item does not say which category it is in, so all are gone through; the items with other
    // ids stay the same objects.
    this.categories.update((list) => list?.map((category) => withItem(category, itemId, { check })));
  }
}
