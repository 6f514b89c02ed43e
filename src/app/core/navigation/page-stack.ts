import { Injectable, Injector, Type, afterNextRender, inject, signal } from '@angular/core';
import type { NavOptions } from '@ionic/core';
import type { IonNav } from '@ionic/core/components/ion-nav.js';
import { ModalInjectable } from '../feedback/modal-injectable';
import { PageLoader, PageParams } from './page-loader';
import { segmentOf } from './page-segments';
import { AppRestart } from './restart';
import { SuperTabMenuSettings } from './super-tab-menu-settings';

/** The pages that bring the tabs. */
const AROUND_TABS = ['IntroPage', 'TabMenuPage'];

export interface PageView {
  page: string;
  params: PageParams;
}

/**
 * The pages a person went through. There is one stack at a time: that of the tab in front, or the app's own before the
 * tabs are there. An unknown name changes nothing on screen but opens the error modal.
 */
@Injectable({ providedIn: 'root' })
export class PageStack {
  private readonly injector = inject(Injector);
  private readonly pages = inject(PageLoader);
  private readonly modals = inject(ModalInjectable);
  private readonly restart = inject(AppRestart);
  private readonly tabs = inject(SuperTabMenuSettings);
  private readonly stacks: IonNav[] = [];
  /** Page names on their way, with the stack they go to. */
  private readonly opening = new Map<string, IonNav>();
  private readonly leaving = new Set<IonNav>();
  private readonly lastTurns = new WeakMap<IonNav, Promise<unknown>>();
  private readonly openPages = signal(0);

  /** How many pages the stack in front holds. */
  readonly depth = this.openPages.asReadonly();

  /** Whether the tabs are there, and the home with them. */
  get hasTabs(): boolean {
    return this.stacks.length > 1;
  }

  /** Makes a stack the one in front, until the given function is called. */
  enter(stack: IonNav): () => void {
    const changed = (): void => void this.changed(stack);
    stack.addEventListener('ionNavDidChange', changed);
    stack.addEventListener('ionNavWillChange', changed);
    stack.addEventListener('ionViewDidEnter', uncovered, true);
    this.stacks.push(stack);
    changed();
    return () => {
      stack.removeEventListener('ionNavDidChange', changed);
      stack.removeEventListener('ionNavWillChange', changed);
      stack.removeEventListener('ionViewDidEnter', uncovered, true);
      this.stacks.splice(this.stacks.indexOf(stack), 1);
    };
  }

  /** Opens a page over the present one. A second tap while the first still opens it does nothing. */
  async push(name: string, params?: PageParams, options?: NavOptions, fromMessage = false): Promise<boolean> {
    if (this.pages.find(name)?.modal) {
      this.modals.presentOnce(name, params);
      return true;
    }
    // A menu or a message may name them too, and would put tabs inside a tab.
    if (this.hasTabs && AROUND_TABS.includes(name)) {
      this.restart.restart();
      return true;
    }
    return this.open(name, params, async (stack, page, inputs) => {
      const below = fromMessage && (await stack.getActive())?.element;
      if (below) below.dataset['messageAbove'] = 'true';
      return stack.push(page, inputs, options);
    });
  }

  /**
   * Opens what a message is about, mostly for the passenger who is chosen. The message may mean another one, so the
   * headers of this page, and of all that opens from it, say whose they are.
   */
  pushFromMessage(name: string, message: { params?: unknown }): Promise<boolean> {
    return this.push(name, message, undefined, true);
  }

  /** Opens a page in the place of the present one, unless that is left while the new page's file comes. */
  async replace(name: string, params?: PageParams): Promise<boolean> {
    const present = this.inTurn(async (stack) => stack.getActive());
    return this.open(name, params, async (stack, page, inputs) => {
      if ((await stack.getActive()) !== (await present)) return false;
      const index = (await stack.getLength()) - 1;
      return (await stack.push(page, inputs)) && stack.removeIndex(index, 1);
    });
  }

  /** For the few pages that belong to a component and have no name of their own. */
  pushComponent(page: Type<unknown>, params?: PageParams): Promise<boolean> {
    return this.inTurn((stack) => stack.push(page as never, this.pages.inputsOf(page, params)));
  }

  /** Puts a page in the place of the whole stack. */
  setRoot(name: string, params?: PageParams): Promise<boolean> {
    return this.open(name, params, (stack, page, inputs) => stack.setRoot(page, inputs));
  }

  /** Puts a page in the place of the tabs and of all that is open in them, for somebody who is signed out. */
  leaveTabs(name: string): Promise<boolean> {
    return this.open(name, undefined, (stack, page, inputs) => stack.setRoot(page, inputs), this.stacks[0]);
  }

  /** Rebuilds the stack from the bottom up; the last page shows. */
  setPages(views: readonly PageView[]): Promise<boolean> {
    return this.place(views, (stack, pages) => stack.setPages(pages));
  }

  /** Puts pages right below the one in front, for the way back. Those that are there stay as they are. */
  insertBelow(views: readonly PageView[]): Promise<boolean> {
    return this.place(views, async (stack, pages) => {
      const inserted = await stack.insertPages((await stack.getLength()) - 1, pages);
      // The framework makes the last of them at once and only turns it transparent: keys and screen readers would find it.
      (await stack.getPrevious())?.element?.classList.replace('ion-page-invisible', 'ion-page-hidden');
      return inserted;
    });
  }

  /** Leaves the page in front. A second tap while it is on its way out takes no second page. */
  async back(): Promise<boolean> {
    const stack = this.active();
    if (this.leaving.has(stack)) return false;
    this.leaving.add(stack);
    try {
      return await this.backToIndex((names) => names.length - 2);
    } finally {
      this.leaving.delete(stack);
    }
  }

  /** Back to the first page with one of these names; false when the stack holds none. */
  backTo(...wanted: string[]): Promise<boolean> {
    return this.backToIndex((names) => names.findIndex((name) => wanted.includes(name)));
  }

  /** To where this road began: the home, or the first page of another tab. What says "Home" takes `backToHome`. */
  backToFirst(): Promise<boolean> {
    return this.backToIndex(() => 0);
  }

  /** Brings the home to the front, whichever tab this road began in. */
  async backToHome(): Promise<boolean> {
    if (this.hasTabs && this.tabs.selected() !== 0) {
      this.tabs.slideHome();
      await new Promise<void>((resolve) => afterNextRender(() => resolve(), { injector: this.injector }));
    }
    return this.backToFirst();
  }

  /** Back to what was opened from the first page, mostly a list of the home; to the first page when that is this one. */
  backToSecond(): Promise<boolean> {
    return this.backToIndex((names) => (names.length > 2 ? 1 : 0));
  }

  /** Takes pages out of the stack by name; the page in front stays. */
  remove(...unwanted: string[]): Promise<void> {
    return this.removeWhere((index, names) => unwanted.includes(names[index]!));
  }

  /** Takes out the page right below the one in front: any, or only one with such a name. The first page stays. */
  removeBelow(...only: string[]): Promise<void> {
    return this.removeWhere(
      (index, names) => index > 0 && index === names.length - 2 && (!only.length || only.includes(names[index]!)),
    );
  }

  /** Takes out everything between the first page of that name and the one in front; nothing when there is none. */
  removeAbove(name: string): Promise<void> {
    return this.removeWhere((index, names) => names.includes(name) && index > names.indexOf(name));
  }

  /** Takes out everything between the first page, or the first so many, and the one in front. */
  keepFirst(count = 1): Promise<void> {
    return this.removeWhere((index) => index >= count);
  }

  /** The pages from the bottom up. */
  views(): Promise<PageView[]> {
    return this.inTurn((stack) => this.viewsOf(stack));
  }

  private backToIndex(choose: (names: string[]) => number): Promise<boolean> {
    return this.inTurn(async (stack) => {
      const names = await this.namesOf(stack);
      const index = choose(names);
      // A stack whose first page has yet to come has nowhere to go back to.
      return index >= 0 && (index >= names.length - 1 || stack.popTo(index));
    });
  }

  private removeWhere(unwanted: (index: number, names: string[]) => boolean): Promise<void> {
    return this.inTurn(async (stack) => {
      const names = await this.namesOf(stack);
      for (let index = names.length - 2; index >= 0; index--) {
        if (!unwanted(index, names)) continue;
        const [page, below] = [await stack.getByIndex(index), await stack.getByIndex(index - 1)];
        const { messageAbove } = page?.element?.dataset ?? {};
        if (messageAbove && below?.element) below.element.dataset['messageAbove'] = messageAbove;
        await stack.removeIndex(index, 1);
      }
    });
  }

  private async place(
    views: readonly PageView[],
    move: (stack: IonNav, pages: never) => Promise<boolean>,
  ): Promise<boolean> {
    try {
      const stack = this.active();
      const pages = await Promise.all(
        views.map(async ({ page, params }) => {
          const component = await this.pages.load(page);
          return { component, componentProps: this.pages.inputsOf(component, params) };
        }),
      );
      return !pages.length || (await this.inTurn(() => move(stack, pages as never), stack));
    } catch {
      this.modals.openModalErro();
      return false;
    }
  }

  /**
   * One move after the other, each on the stack as the last one left it. A page joins the stack only after it was made,
   * so this is also what lets it trim the stack as it opens.
   */
  private inTurn<T>(move: (stack: IonNav) => Promise<T>, stack = this.active()): Promise<T> {
    const turn = Promise.resolve(this.lastTurns.get(stack)).then(() => move(stack));
    this.lastTurns.set(
      stack,
      turn.catch(() => undefined),
    );
    return turn;
  }

  private async open(
    name: string,
    params: PageParams | undefined,
    move: (stack: IonNav, page: never, inputs: PageParams) => Promise<boolean>,
    // The stack of the tap: while the page's file comes, another tab may get in front, or the app start again.
    stack = this.stacks.at(-1),
  ): Promise<boolean> {
    if (!stack || this.opening.get(name) === stack) return false;
    this.opening.set(name, stack);
    try {
      const page = await this.pages.load(name);
      const inputs = this.pages.inputsOf(page, params);
      return await this.inTurn(async () => stack.isConnected && move(stack, page as never, inputs), stack);
    } catch {
      this.modals.openModalErro();
      return false;
    } finally {
      if (this.opening.get(name) === stack) this.opening.delete(name);
    }
  }

  private active(): IonNav {
    const stack = this.stacks.at(-1);
    if (!stack) throw new Error('No page stack is shown');
    return stack;
  }

  private async viewsOf(stack: IonNav): Promise<PageView[]> {
    const length = await stack.getLength();
    const views = await Promise.all(Array.from({ length }, (_, index) => stack.getByIndex(index)));
    return views.map((view) => ({ page: this.pages.nameOf(view?.component), params: view?.params ?? {} }));
  }

  private async namesOf(stack: IonNav): Promise<string[]> {
    return (await this.viewsOf(stack)).map(({ page }) => page);
  }

  private async changed(stack: IonNav): Promise<void> {
    const views = await this.viewsOf(stack);
    if (stack !== this.stacks.at(-1)) return;
    this.openPages.set(views.length);
    const page = views.at(-1)?.page;
    if (page) history.replaceState(history.state, '', `#/${segmentOf(page)}`);
  }
}

/** A page that is in front again lies below no message. */
function uncovered({ target }: Event): void {
  delete (target as HTMLElement).dataset['messageAbove'];
}
