import { Injectable, inject, signal } from '@angular/core';
import { accepted, failureText, wasRefused } from '../http/answers';
import { HttpFailure } from '../http/http-interceptor';
import { pagePresence } from '../navigation/page-hooks';
import { LoadingEvent } from './loading-event';
import { ModalInjectable } from './modal-injectable';

export interface Asking {
  /** False for work that has its own way of waiting, or none. */
  overlay?: boolean;
  /** The page's own wording, in place of `tell`; it may hand on to `tell` what it has no words for. */
  failed?: (failure: unknown) => unknown;
  /** The page reads refusals and missing records itself. */
  unchecked?: boolean;
  /** Also drops the answer while the page lies below another, or is on its way out. */
  whileShown?: boolean;
  /** Of loads with one key only the last counts. Sends hold each other up unless their keys differ. */
  key?: string | number;
}

export interface Sending extends Asking {
  /** Must not happen twice: once it was accepted, a further tap only repeats what follows the answer. */
  once?: boolean;
  /** Reads anew what shows the change, at a failure: it may have been carried out all the same. */
  renew?: () => unknown;
}

/** For what is renewed without a word: when it can't be had, what stands on the screen stays. */
export const QUIETLY: Asking = { overlay: false, failed: () => undefined };

/** How many answers to something sent the pages still wait for, or deal with. */
@Injectable({ providedIn: 'root' })
export class Sends {
  readonly underWay = signal(0);
}

type Then<T> = (answer: T) => unknown;

/**
 * The one way for a page to ask the server: the overlay shows while `work` runs, a refusal inside a 200 answer and
 * whatever is thrown become a failure that is told, and what comes after the page has gone is dropped. `then` gets the
 * answer once the overlay is off. Both calls give true when all went well, and never reject.
 */
export class PageRequests {
  private readonly loading = inject(LoadingEvent);
  private readonly modals = inject(ModalInjectable);
  private readonly page = pagePresence();
  private readonly sends = inject(Sends);
  private readonly sending = signal<readonly Asking['key'][]>([]);
  private readonly sentOnce = new Map<Asking['key'], unknown>();
  /** Under way. One that a later load of its key has replaced is none any more. */
  private readonly loads = signal<readonly Pick<Asking, 'key'>[]>([]);
  private readonly failedLoads = signal<readonly { key?: Asking['key']; again: () => unknown }[]>([]);

  /** Whether a load is under way, for what stands in the place of its answer; a signal. */
  waiting(): boolean {
    return this.loads().length > 0;
  }

  /** Whether something did not load; a signal. */
  missing(): boolean {
    return this.failedLoads().length > 0;
  }

  loadAgain(): void {
    const loads = this.failedLoads();
    this.failedLoads.set([]);
    for (const { again } of loads) again();
  }

  /** Whether a send is under way; a signal. */
  busy(key?: Asking['key']): boolean {
    return this.sending().includes(key);
  }

  /** Whether the page is the one in front, for work that waits for something else than a server. */
  get shown(): boolean {
    return this.page.shown;
  }

  /** Asks for something. An answer of `null` is a failure too. */
  load<T>(work: () => Promise<T>, then: Then<T>, asking: Asking & { unchecked: true }): Promise<boolean>;
  load<T>(work: () => Promise<T | null>, then?: Then<T>, asking?: Asking): Promise<boolean>;
  load<T>(work: () => Promise<T | null>, then?: Then<T>, asking: Asking = {}): Promise<boolean> {
    const { key, unchecked } = asking;
    const answer = async (): Promise<T> => {
      const body = await work();
      if (body === null && !unchecked) throw new HttpFailure(200, null);
      return body as T;
    };
    const failed = async (failure: unknown): Promise<void> => {
      this.failedLoads.update((loads) => [...loads, { key, again: () => this.load(work, then, asking) }]);
      await (asking.failed ? asking.failed(failure) : this.tell(failure));
    };
    const others = <T extends Pick<Asking, 'key'>>(loads: readonly T[]): T[] =>
      loads.filter((each) => key === undefined || each.key !== key);
    const load = { key };
    this.failedLoads.update(others);
    this.loads.update((loads) => [...others(loads), load]);
    const isLast = (): boolean => this.loads().includes(load);
    const ended = (): void => this.loads.update((loads) => loads.filter((each) => each !== load));
    return this.ask(answer, then, { ...asking, failed }, isLast).finally(ended);
  }

  /**
   * For a tap that sends something: a second tap, Enter or the go key does nothing until `then` or the failure has
   * been dealt with. So a second request of the same tap belongs into `work`. A page that is gone sends nothing: what
   * it asked a person may be answered too late.
   */
  async send<T>(work: () => Promise<T>, then?: Then<T>, sending: Sending = {}): Promise<boolean> {
    const { key, once } = sending;
    if (this.page.gone || this.busy(key)) return false;
    this.sends.underWay.update((count) => count + 1);
    this.sending.update((keys) => [...keys, key]);
    try {
      if (!once) return await this.ask(work, then, sending);
      return await this.ask(
        async () => {
          if (!this.sentOnce.has(key)) this.sentOnce.set(key, await accepted(work()));
          return this.sentOnce.get(key) as T;
        },
        then,
        sending,
      );
    } finally {
      this.sends.underWay.update((count) => count - 1);
      this.sending.update((keys) => keys.filter((each) => each !== key));
    }
  }

  /**
   * A refusal in the server's words, an error text of the app, or else the error modal, which says `otherwise` where
   * the page has such a text.
   */
  tell(failure: unknown, otherwise?: string): void {
    const words = wordsFor(failure);
    if (!words) this.modals.openModalErro(otherwise ?? failure);
    else this.modals.openModalGenericError(words);
  }

  /** The same, but the words stand in the plain message: for a no that belongs to the way, and is no mishap. */
  tellPlainly(failure: unknown): void {
    const words = wordsFor(failure);
    if (words) void this.modals.openGenericMessage({ title: words });
    else this.modals.openModalErro(failure);
  }

  private async ask<T>(
    work: () => Promise<T>,
    then: Then<T> | undefined,
    { overlay = true, failed, unchecked, whileShown, renew }: Sending,
    isLast = (): boolean => true,
  ): Promise<boolean> {
    const counts = (): boolean => isLast() && (whileShown ? this.page.shown : !this.page.gone);
    const checked = (): Promise<T> => (unchecked ? work() : accepted(work()));
    try {
      const answer = await (overlay ? this.loading.during(checked) : checked());
      if (!counts()) return false;
      await then?.(answer);
      return true;
    } catch (failure) {
      if (!counts()) return false;
      renew?.();
      await (failed ? failed(failure) : this.tell(failure));
      return false;
    }
  }
}

function wordsFor(failure: unknown): string | undefined {
  return wasRefused(failure) || failure instanceof Error ? failureText(failure) : undefined;
}

/** To be called while a page, or a component in it, is constructed. */
export function pageRequests(): PageRequests {
  return new PageRequests();
}
