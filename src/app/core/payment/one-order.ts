import { Injectable, inject } from '@angular/core';
import { LoadingEvent } from '../feedback/loading-event';
import { ModalInjectable } from '../feedback/modal-injectable';
import { wasRefused } from '../http/answers';
import { HttpFailure } from '../http/http-interceptor';
import { PageLoader } from '../navigation/page-loader';
import { PageStack, PageView } from '../navigation/page-stack';

/** Where a purchase notes that an order has gone out and was not clearly refused. */
export interface SentMark {
  get(): boolean | undefined;
  set(sent: boolean): void;
}

/** One decision makes one order, also on a bad line. For every way of buying a trip. */
@Injectable({ providedIn: 'root' })
export class OneOrder {
  private readonly loading = inject(LoadingEvent);
  private readonly modals = inject(ModalInjectable);
  private readonly pages = inject(PageLoader);
  private readonly stack = inject(PageStack);

  /** An answer that was lost says nothing about the order, so the server is asked before the next one goes out. */
  async refuseSecond(sent: SentMark, isPlaced: () => Promise<boolean>): Promise<void> {
    if (!sent.get() || !(await isPlaced())) return;
    // Said once: who has seen the order on the home and buys again means it.
    sent.set(false);
    void this.stack.backToFirst();
    throw new Error('ERRORS.orderAlreadyPlaced');
  }

  async send<T>(sent: SentMark, post: () => Promise<T>): Promise<T> {
    sent.set(true);
    try {
      return await post();
    } catch (failure) {
      if (!mayHaveBeenTaken(failure)) sent.set(false);
      throw failure;
    }
  }

  /** Opens the end screen. Where that cannot be had, the person still learns that the order stands, on the home. */
  async showEnd({ page, params }: PageView): Promise<boolean> {
    const end = await this.loading.during(() => this.pages.load(page)).catch(() => undefined);
    if (end && (await this.stack.push(page, params))) return true;
    await this.stack.backToFirst();
    void this.modals.openGenericMessage({ title: 'Pedido enviado', message: 'Acompanhe o seu pedido na Home.' });
    return false;
  }
}

/** Only a clear no rules a request out: a dropped line or a server that broke down may have come after it. */
export function mayHaveBeenTaken(failure: unknown): boolean {
  if (!(failure instanceof HttpFailure)) return false;
  const rejected = failure.status >= 400 && failure.status < 500;
  return !rejected && !wasRefused(failure);
}
