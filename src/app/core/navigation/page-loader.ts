import { Injectable, Type, inject, reflectComponentType } from '@angular/core';
import { PAGE_TABLE, PageEntry } from './page-table';

/** What a page is opened with: its inputs by name. */
export type PageParams = Record<string, unknown>;

/** Turns page names, which may come from the server, into pages. */
@Injectable({ providedIn: 'root' })
export class PageLoader {
  private readonly table = inject(PAGE_TABLE) as Readonly<Record<string, PageEntry>>;
  private readonly names = new WeakMap<Type<unknown>, string>();

  find(name: string): PageEntry | undefined {
    return Object.hasOwn(this.table, name) ? this.table[name] : undefined;
  }

  /** Rejects for a name that no page has, and when the page's file cannot be had. */
  async load(name: string): Promise<Type<unknown>> {
    const entry = this.find(name);
    if (!entry) throw new Error(`There is no page named ${name}`);
    const page = (await entry())[name]!;
    this.names.set(page, name);
    return page;
  }

  /** Fetches a page's file beside whatever else the page waits for. A failure is told when it is opened. */
  prepare(name: string): void {
    this.load(name).catch(() => undefined);
  }

  nameOf(page: Type<unknown>): string {
    return this.names.get(page) ?? '';
  }

  /** Only what the page declares: the framework complains about anything else. */
  inputsOf(page: Type<unknown>, params: PageParams = {}): PageParams {
    const declared = reflectComponentType(page)?.inputs ?? [];
    return Object.fromEntries(
      declared.flatMap(({ templateName }) =>
        params[templateName] === undefined ? [] : [[templateName, params[templateName]]],
      ),
    );
  }
}
