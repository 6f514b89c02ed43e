/*
 * Shows the options of a searchable select, lets the person filter and mark them, and hands the
 * answer back to that select. Options, filter text and the confirmed choice live on the select;
 * this page holds only the marks not yet confirmed. With a search event, typing asks the select
 * for items and they are shown as they come; without one, the text filters them here. Every answer
 * goes through `close`, which delivers it, leaves the page and then tidies the filter.
 */
import { Component, OnDestroy, OnInit, computed, effect, inject, input, linkedSignal, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { singleRun } from '../../../core/feedback/single-run';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../asset-icon';
import { LoadingRing } from '../loading/loading-ring';
import { PageHeader } from '../page-header/page-header';
import type { ScrollHandle, SelectSearchableComponent } from './select-searchable';

const SCHOOL_WAIT = 3000;

/** More rows than a screen holds, few enough to open at once. */
const ROWS_AT_ONCE = 40;

/**
 * Lower-case letters only, so the text must be lowered before these are applied. Accents not
 * listed, such as in "ü", stay.
 */
const PLAIN_LETTERS: readonly (readonly [RegExp, string])[] = [
  [/[áàâã]/g, 'a'],
  [/[éèê]/g, 'e'],
  [/[íìî]/g, 'i'],
  [/[óòôõ]/g, 'o'],
  [/[úùû]/g, 'u'],
  [/ç/g, 'c'],
];

/** Makes "SÃO" and "sao" the same. */
function fold(text: string): string {
  return PLAIN_LETTERS.reduce((folded, [accented, plain]) => folded.replace(accented, plain), text.toLowerCase());
}

/** The list behind a searchable select. */
@Component({
  selector: 'select-searchable-page',
  templateUrl: './select-searchable-page.html',
  styleUrls: ['../form-field/field.css', './select-searchable-page.css'],
  imports: [AssetIcon, IonContent, IonInfiniteScroll, IonInfiniteScrollContent, LoadingRing, PageHeader, TranslatePipe],
})
export class SelectSearchablePage<T> implements OnInit, OnDestroy {
  /**
   * Null where the page was opened on the page stack and not as a modal; `leave` then goes back
   * instead.
   */
  protected readonly dialog = inject(IonModalToken, { optional: true });
  private readonly stack = inject(PageStack);

  readonly selectComponent = input.required<SelectSearchableComponent<T>>();

  /** The schools are still to come. */
  protected readonly colegios = signal(false);
  protected readonly selectedItems = signal<readonly T[]>([]);
  protected readonly filteredItems = computed<readonly T[]>(() => {
    const select = this.selectComponent();
    if (this.colegios()) return [];
    const items = select.items() ?? [];
    // " São " becomes "sao" and finds "São Paulo". With a search event the term stays empty, so
    // that no item of the answer is dropped here.
    const term = select.hasSearchEvent ? '' : fold(select.filterText().trim());
    return term ? items.filter((item) => fold(select.textOf(item)).includes(term)) : items;
  });
  /**
   * The label of the select that this one depends on, as long as nothing is chosen there.
   */
  protected readonly missingBefore = computed(() => {
    const before = this.selectComponent().after();
    return before && !before.chosen().length ? before.label() : undefined;
  });
  /**
   * Tells a list that has not come yet from one that came empty.
   */
  protected readonly searched = computed(
    () => this.selectComponent().items() !== undefined || this.selectComponent().hasSearchEvent,
  );
  /** A state has hundreds of cities. The page opens with the first of them, the rest follow frame by frame. */
  private readonly rowCount = linkedSignal<readonly T[], number>({
    source: this.filteredItems,
    // Rows that are there stay: whoever scrolled down to load more must not be thrown back.
    computation: (_, previous) => Math.max(ROWS_AT_ONCE, Math.min(previous?.value ?? 0, previous?.source.length ?? 0)),
  });
  /**
   * With 100 items the count goes 40, 80, 120 and the slice ends at 100. A longer list that
   * follows starts at 100 rows, since the old count is capped by the old length.
   */
  protected readonly rows = computed(() => this.filteredItems().slice(0, this.rowCount()));
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    // Each frame raises the count, which changes `rows` and runs this again until all items are
    // drawn.
    effect((onCleanup) => {
      if (this.rows().length === this.filteredItems().length) return;
      const frame = requestAnimationFrame(() => this.rowCount.update((count) => count + ROWS_AT_ONCE));
      // Drops the pending frame when the list changes or the page is destroyed, so that two never
      // run side by side.
      onCleanup(() => cancelAnimationFrame(frame));
    });
  }

  ngOnInit(): void {
    // For a school the list stays empty until the timer fires; the current choice is also taken
    // over only then.
    this.colegios.set(this.selectComponent().school());
    if (this.colegios()) this.timer = setTimeout(() => this.showItems(), SCHOOL_WAIT);
    else this.showItems();
  }

  ngOnDestroy(): void {
    // Keeps the delayed `showItems` from running on a page that is gone.
    clearTimeout(this.timer);
    this.selectComponent().focus();
  }

  protected search(event: Event): void {
    // Set before asking, so that the search can already read the new text.
    this.selectComponent().filterText.set((event.target as HTMLInputElement).value);
    this.askForItems();
  }

  protected isItemSelected(item: T): boolean {
    // The select decides which items are the same, here and when a mark is removed.
    return this.selectedItems().some((selected) => this.selectComponent().isSame(selected, item));
  }

  protected select(item: T): void {
    const chosen = this.isItemSelected(item);
    if (!this.selectComponent().multiple()) {
      // Tapping the item that is already chosen just closes the page; the select is not told
      // again.
      void this.close(() => !chosen && this.selectComponent().select(item));
    } else if (chosen) {
      this.selectedItems.update((items) => items.filter((selected) => !this.selectComponent().isSame(selected, item)));
    } else {
      // A new array each time, because a signal notifies only when its value is a different one.
      this.selectedItems.update((items) => [...items, item]);
    }
  }

  protected ok(): void {
    const items = this.selectedItems();
    // No marks at all are handed over as null, the same answer that `reset` gives.
    void this.close(() => this.selectComponent().select(items.length ? items : null));
  }

  protected reset(): void {
    void this.close(() => this.selectComponent().select(null));
  }

  protected getMoreItems(event: Event): void {
    // The scroll element goes out with the event, for the listener to act on.
    const infiniteScroll = event.target as unknown as ScrollHandle;
    this.selectComponent().onInfiniteScroll.emit({ component: this.selectComponent(), infiniteScroll });
  }

  protected async leave(): Promise<void> {
    if (this.dialog) await this.dialog.dismiss();
    else await this.stack.back();
  }

  /** The first answer counts: a second tap while the page goes would take away the page below as well. */
  private readonly close = singleRun(async (answer: () => void) => {
    // The select has its answer before the page starts to go.
    answer();
    await this.leave();
    // Cleared only after leaving, so the list does not grow back while still on screen. With a
    // search event the text is kept.
    if (!this.selectComponent().hasSearchEvent) this.selectComponent().filterText.set('');
  });

  private showItems(): void {
    this.colegios.set(false);
    // Starts from the select's choice; later marks change this copy until `ok` hands it back.
    this.selectedItems.set(this.selectComponent().chosen());
    this.askForItems();
  }

  private askForItems(): void {
    if (this.selectComponent().hasSearchEvent) this.selectComponent().emitSearch();
  }
}
