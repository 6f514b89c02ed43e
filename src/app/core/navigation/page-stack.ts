import { Injectable, Type, inject, signal } from '@angular/core';
import type { NavOptions } from '@ionic/core';
import type { IonNav } from '@ionic/core/components/ion-nav.js';
import { ModalInjectable } from '../feedback/modal-injectable';
import { PageLoader, PageParams } from './page-loader';
import { segmentOf } from './page-segments';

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
  private readonly pages = inject(PageLoader);
  private readonly modals = inject(ModalInjectable);
  private readonly stacks: IonNav[] = [];
  /** Page names on their way, with the stack they go to. */
  private readonly opening = new Map<string, IonNav>();
  private readonly openPages = signal(0);

  /** How many pages the stack in front holds. */
  readonly depth = this.openPages.asReadonly();

  /** Makes a stack the one in front, until the given function is called. */
  enter(stack: IonNav): () => void {
    const changed = (): void => void this.changed(stack);
    stack.addEventListener('ionNavDidChange', changed);
    stack.addEventListener('ionNavWillChange', changed);
    this.stacks.push(stack);
    changed();
    return () => {
      stack.removeEventListener('ionNavDidChange', changed);
      stack.removeEventListener('ionNavWillChange', changed);
      this.stacks.splice(this.stacks.indexOf(stack), 1);
    };
  }

  /** Opens a page over the present one. A second tap while the first still opens it does nothing. */
  async push(name: string, params?: PageParams, options?: NavOptions): Promise<boolean> {
    if (this.pages.find(name)?.modal) {
      this.modals.presentOnce(name, params);
      return true;
    }
    return this.open(name, params, (stack, page, inputs) => stack.push(page, inputs, options));
  }

  /** For the few pages that belong to a component and have no name of their own. */
  pushComponent(page: Type<unknown>, params?: PageParams): Promise<boolean> {
    return this.active().push(page as never, this.pages.inputsOf(page, params));
  }

  /** Puts a page in the place of the whole stack. */
  setRoot(name: string, params?: PageParams): Promise<boolean> {
    return this.open(name, params, (stack, page, inputs) => stack.setRoot(page, inputs));
  }

  /** Rebuilds the stack from the bottom up; the last page shows. */
  async setPages(views: readonly PageView[]): Promise<boolean> {
    try {
      const pages = await Promise.all(
        views.map(async ({ page, params }) => {
          const component = await this.pages.load(page);
          return { component, componentProps: this.pages.inputsOf(component, params) };
        }),
      );
      return await this.active().setPages(pages as never);
    } catch {
      this.modals.openModalErro();
      return false;
    }
  }

  async back(): Promise<boolean> {
    const stack = this.active();
    // A second tap comes before the first has taken the page away, and finds nothing left to take.
    return (await stack.canGoBack()) && stack.pop().catch(() => false);
  }

  /** Back to the first page of that name; false when the stack holds none. */
  async backTo(name: string): Promise<boolean> {
    const index = (await this.views()).findIndex(({ page }) => page === name);
    return index >= 0 && this.active().popTo(index);
  }

  /** Takes pages out of the stack by name; the page in front stays. */
  async remove(...names: string[]): Promise<void> {
    const views = await this.views();
    for (let index = views.length - 2; index >= 0; index--) {
      if (names.includes(views[index]!.page)) await this.active().removeIndex(index, 1);
    }
  }

  /** Takes out everything between the first page and the one in front. */
  async keepFirst(): Promise<void> {
    const length = await this.active().getLength();
    if (length > 2) await this.active().removeIndex(1, length - 2);
  }

  /** The pages from the bottom up. */
  async views(): Promise<PageView[]> {
    return this.viewsOf(this.active());
  }

  private async open(
    name: string,
    params: PageParams | undefined,
    move: (stack: IonNav, page: never, inputs: PageParams) => Promise<boolean>,
  ): Promise<boolean> {
    // The stack of the tap: while the page's file comes, another tab may get in front, or the app start again.
    const stack = this.stacks.at(-1);
    if (!stack || this.opening.get(name) === stack) return false;
    this.opening.set(name, stack);
    try {
      const page = await this.pages.load(name);
      return stack.isConnected && (await move(stack, page as never, this.pages.inputsOf(page, params)));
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

  private async changed(stack: IonNav): Promise<void> {
    const views = await this.viewsOf(stack);
    if (stack !== this.stacks.at(-1)) return;
    this.openPages.set(views.length);
    const page = views.at(-1)?.page;
    if (page) history.replaceState(history.state, '', `#/${segmentOf(page)}`);
  }
}
