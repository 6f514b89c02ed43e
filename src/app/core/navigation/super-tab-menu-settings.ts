import { Injectable, signal } from '@angular/core';

/** What the tab bar shows. Pages above a tab's first one hide it by themselves. */
@Injectable({ providedIn: 'root' })
export class SuperTabMenuSettings {
  private readonly toolbar = signal(true);
  private readonly counts = signal<Readonly<Record<string, number>>>({});
  private readonly index = signal(0);

  readonly toolbarShown = this.toolbar.asReadonly();
  readonly badges = this.counts.asReadonly();
  readonly selected = this.index.asReadonly();

  showToolbar(show: boolean): void {
    this.toolbar.set(show);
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
  }
}
