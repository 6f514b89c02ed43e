import { inject } from '@angular/core';
import { DeviceStore } from '../device/device-store';
import { singleRun } from '../feedback/single-run';
import { PageParams } from '../navigation/page-loader';
import { PageStack, PageView } from '../navigation/page-stack';
import { SessionCustom } from './session-keys';
import { SessionStore } from './session-store';

const HOME = 'NewMenuPage';

/** What the pages of a flow have collected, and the pages that were open at the last step. */
export type FlowRecord<Fields extends object> = Partial<Fields> & { viewStack?: PageView[] };

/**
 * A flow over several pages that a person can leave and take up again, even after the app was closed: each step is
 * kept in the session and on the device.
 */
export abstract class FlowModel<Fields extends object = Record<string, unknown>> {
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);
  private readonly store = inject(DeviceStore);

  /** The flow's name in the session and on the device. */
  protected abstract getStorageName(): string;

  protected abstract getInitialPage(): string;

  /** The record itself, which pages may bind their forms to. */
  getSession(): FlowRecord<Fields> {
    return (this.session.getCustom(this.key) as FlowRecord<Fields> | null) ?? {};
  }

  async getStorage(): Promise<FlowRecord<Fields>> {
    return (await this.store.get<FlowRecord<Fields>>(this.getStorageName())) ?? {};
  }

  /** Adds to the record, and remembers the open pages with the one that comes next. */
  async setSessionStorage(data: Partial<Fields>, page?: string, fromMenu = false): Promise<void> {
    const record = this.hold(Object.assign(this.getSession(), data));
    record.viewStack = await this.getPages(page, fromMenu);
    if (!this.holds(record)) return;
    // The session has it: a full device must not keep anybody from going on.
    await this.store.set(this.getStorageName(), record).catch(() => undefined);
  }

  /** What was changed elsewhere, in a record that was begun; where the flow stands stays as it is. */
  async renew(data: Partial<Fields>): Promise<void> {
    const held = this.getSession();
    if (Object.keys(held).length) Object.assign(held, data);
    const stored = await this.getStorage();
    if (Object.keys(stored).length) await this.store.set(this.getStorageName(), { ...stored, ...data });
  }

  async clearSessionStorage(): Promise<void> {
    this.session.setCustom(this.key, null);
    await this.store.remove(this.getStorageName());
  }

  /** The open pages, or the home alone, with the page that comes next. */
  async getPages(page?: string, fromMenu = false): Promise<PageView[]> {
    const views = fromMenu ? [{ page: HOME, params: {} }] : await this.stack.views();
    // The home loads anew. A page without a name can't be opened again.
    const pages = views
      .filter((view) => view.page)
      .map((view) => (view.page === HOME ? { page: HOME, params: {} } : view));
    return page ? [...pages, { page, params: {} }] : pages;
  }

  /** Takes the flow up again: brings its record back into the session and gives the pages to reopen. */
  async setPages(): Promise<PageView[]> {
    const record = this.hold(this.getSession());
    if (!Object.keys(record).length) {
      const stored = await this.getStorage();
      // Unless the flow was ended or went on in the meantime.
      if (this.holds(record)) Object.assign(record, { ...stored, ...record });
    }
    return record.viewStack ?? this.getPages(this.getInitialPage());
  }

  /**
   * Keeps the step and opens the next page; `fromMenu` leaves only the home below it. A second Enter would wait for the
   * stack until that page is there, and then open it again.
   */
  readonly pushPage = singleRun(
    async (data: Partial<Fields>, page: string, params?: PageParams, fromMenu?: boolean) => {
      await this.setSessionStorage(data, page, fromMenu);
      // The first page of the tab stays as it is: this may have begun at a message.
      if ((await this.stack.push(page, params)) && fromMenu) await this.stack.keepFirst();
    },
  );

  /** The flow's record is typed by `Fields`, and read through the flow alone. */
  private get key(): keyof SessionCustom {
    return this.getStorageName() as keyof SessionCustom;
  }

  private hold(record: FlowRecord<Fields>): FlowRecord<Fields> {
    this.session.setCustom(this.key, record);
    return record;
  }

  /** False once the flow was cleared, also by signing out: what is late must not bring it back. */
  private holds(record: FlowRecord<Fields>): boolean {
    return this.session.getCustom(this.key) === record;
  }
}
