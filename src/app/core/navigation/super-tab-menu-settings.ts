import { DestroyRef, ElementRef, Injectable, computed, inject, signal } from '@angular/core';

/** What the tab bar shows. Pages above a tab's first one hide it by themselves. */
@Injectable({ providedIn: 'root' })
export class SuperTabMenuSettings {
  private readonly toolbar = signal(true);
  private readonly counts = signal<Readonly<Record<string, number>>>({});
  private readonly index = signal(0);
  private readonly visitedTabs = signal<ReadonlySet<number>>(new Set([0]));
  private readonly home = signal<Element | null>(null);

  readonly toolbarShown = this.toolbar.asReadonly();
  readonly badges = this.counts.asReadonly();
  readonly selected = this.index.asReadonly();
  /** The tabs that hold pages. */
  readonly visited = this.visitedTabs.asReadonly();
  readonly homeInFront = computed(() => this.home() !== null);

  showToolbar(show: boolean): void {
    this.toolbar.set(show);
  }

  /** For a home, as it is made: it has the bar also where a menu or a message opens it above other pages. */
  showAtHome(): void {
    const page = inject<ElementRef<Element>>(ElementRef).nativeElement;
    const leave = (): void => this.home.update((home) => (home === page ? null : home));
    page.addEventListener('ionViewWillEnter', () => this.home.set(page));
    page.addEventListener('ionViewWillLeave', leave);
    inject(DestroyRef).onDestroy(leave);
  }

  /** The tab goes by the name of its first page. */
  setBadge(tab: string, count: number): void {
    this.counts.update((counts) => ({ ...counts, [tab]: count }));
  }

  clearBadge(tab: string): void {
    this.setBadge(tab, 0);
  }

  slideToTab(index: number): void {
    this.index.set(index);
    this.visitedTabs.update((visited) => new Set(visited).add(index));
  }

  /** The home's tab in front. What was open in the others is over: each begins anew at its next visit. */
  slideHome(): void {
    this.index.set(0);
    this.visitedTabs.set(new Set([0]));
  }
}
