/* What the two questionnaires put on screen. All texts may be keys. */

export const REQUIRED = 'VALIDATORS.justRequired';
const YES = 'TEXT.confirm.onSubmitMessage';
const NO = 'TEXT.confirm.onDismissMessage';

/** A question as it stands now, with what is wrong with its answer. */
export interface QuestionView {
  readonly title: string;
  readonly subtitle?: string | null;
  /** Without one there is only something to read. */
  readonly input?: 'choice' | 'text' | 'number';
  readonly choice?: boolean | null;
  readonly text?: string;
  readonly range?: { readonly text: string; readonly broken: boolean };
  readonly fault?: string;
  /** What follows a yes; without `text` it has no field. */
  readonly note?: { readonly title?: string | null; readonly text?: string; readonly fault?: string };
}

export interface ReviewLine {
  readonly question: string;
  readonly answer?: string;
  readonly note?: string;
}

export interface ReviewBlock {
  readonly title?: string;
  readonly lines: readonly ReviewLine[];
  readonly complete: boolean;
}

export function isSound({ fault, range, note }: QuestionView): boolean {
  return !fault && !range?.broken && !note?.fault;
}

/** The servers say yes with true or 1, and no with false or 0. */
export function choiceOf(value: unknown): boolean | null {
  if (value === true || value === 1 || value === '1') return true;
  return value === false || value === 0 || value === '0' ? false : null;
}

export function choiceText(choice?: boolean | null): string | undefined {
  if (choice == null) return undefined;
  return choice ? YES : NO;
}

export function textOf(value: unknown): string {
  return String(value ?? '');
}

/** A typed number as it is reckoned with: Brazilians write "52,5". */
export function decimalOf(value: unknown): string {
  return textOf(value).trim().replace(',', '.');
}
