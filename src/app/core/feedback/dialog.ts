export interface DialogOption<T> {
  readonly text: string;
  readonly value: T;
}

export type DialogParagraph = string | { readonly heading: string } | { readonly strong: string };

/** All texts are plain, or keys. */
export interface Dialog<T> {
  /** Marks the dialogs of one feature. */
  readonly cssClass?: string;
  readonly icon?: string;
  readonly title?: string;
  readonly picture?: { readonly url: string; readonly alt: string };
  readonly paragraphs?: readonly DialogParagraph[];
  /** The first is the main button. Without any there is an "Ok". */
  readonly options?: readonly DialogOption<T>[];
  /** False: only the options close it. */
  readonly dismissable?: boolean;
}

export interface SheetAction<T> extends DialogOption<T> {
  readonly icon?: string;
}

export interface ActionSheet<T> {
  readonly title: string;
  readonly options: readonly SheetAction<T>[];
}

/** About two lines of a heading on a phone. */
const LONGEST_HEADING = 48;

/** The servers' whole explanations often come as a title alone. */
export const readsAsText = (title: string | undefined, message: string | undefined): boolean =>
  !message && (title?.length ?? 0) > LONGEST_HEADING;
