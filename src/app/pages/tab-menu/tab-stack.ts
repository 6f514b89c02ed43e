import { Component, ElementRef, effect, inject, input, untracked, viewChild } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import type { IonNav as IonNavElement } from '@ionic/core/components/ion-nav.js';
import { PageParams } from '../../core/navigation/page-loader';
import { PageStack } from '../../core/navigation/page-stack';

/** One tab's pages. While the tab is in front, its stack is the one that pages open others on. */
@Component({
  selector: 'tab-stack',
  imports: [IonNav],
  template: '<ion-nav #nav [swipeGesture]="false" />',
  host: { '[hidden]': '!active()' },
  styles: `
    :host {
      position: absolute;
      inset: 0;
    }
    :host([hidden]) {
      display: none;
    }
  `,
})
export class TabStack {
  private readonly stack = inject(PageStack);

  readonly page = input.required<string>();
  readonly params = input<PageParams>({});
  readonly active = input.required<boolean>();

  private readonly nav = viewChild<unknown, ElementRef<IonNavElement>>('nav', { read: ElementRef });

  constructor() {
    // Without a network the page may not come; the next visit of the tab tries again.
    let opened = false;
    effect((onCleanup) => {
      const nav = this.nav()?.nativeElement;
      if (!nav || !this.active()) return;
      const leave = this.stack.enter(nav);
      if (opened) void tellPage(nav, 'ionViewWillEnter', 'ionViewDidEnter');
      else untracked(() => void this.stack.setRoot(this.page(), this.params()).then((done) => (opened ||= done)));
      onCleanup(() => {
        leave();
        void tellPage(nav, 'ionViewWillLeave', 'ionViewDidLeave');
      });
    });
  }
}

/** A change of tab calls no page's hooks by itself. */
async function tellPage(nav: IonNavElement, ...hooks: string[]): Promise<void> {
  const page = (await nav.getActive())?.element;
  for (const hook of hooks) page?.dispatchEvent(new CustomEvent(hook));
}
