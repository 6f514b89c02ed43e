import { InjectionToken, Type } from '@angular/core';
import type { PageName } from './page-names';

/** A small sheet over the screen below, or a page of its own that slides over everything. */
export type ModalLook = 'sheet' | 'full';

/** Fetches the file that exports the page under its name. */
export interface PageEntry<Name extends string = string> {
  (): Promise<Record<Name, Type<unknown>>>;
  /** Set for pages that are always presented over others. */
  modal?: ModalLook;
  /** Set for pages that show what a server has just answered to their opener: nobody else may fill them. */
  answered?: true;
}

/** A family's pages: `LoginPage: () => import('./login-page')`. All lists lie in the first download, the pages don't. */
export type PageList = { readonly [Name in PageName]?: PageEntry<Name> };

/** The lists of all families, joined and handed in by the app. */
export const PAGE_TABLE = new InjectionToken<PageList>('PAGE_TABLE');

/** Marks a page that tells where money goes or whom to call, as a server answered to its opener. */
export const answered = <File>(load: () => Promise<File>) => Object.assign(load, { answered: true as const });

/** Marks a page as a small sheet over the screen below. */
export const sheet = <File>(load: () => Promise<File>) => Object.assign(load, { modal: 'sheet' as const });

/** Marks a page as a modal that covers the whole screen. */
export const full = <File>(load: () => Promise<File>) => Object.assign(load, { modal: 'full' as const });
