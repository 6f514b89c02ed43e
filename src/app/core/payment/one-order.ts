import { Injectable, inject } from '@angular/core';
import { mayHaveBeenTaken } from '../http/answers';
import { PageStack } from '../navigation/page-stack';

/** Where a purchase notes that an order has gone out and was not clearly refused. */
export interface SentMark {
  get(): boolean | undefined;
  set(sent: boolean): void;
}

/** One decision makes one order, also on a bad line. For every way of buying a trip. */
@Injectable({ providedIn: 'root' })
export class OneOrder {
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
}
