import { Injectable, inject } from '@angular/core';
import { mayHaveBeenTaken } from '../http/answers';
import { PageStack } from '../navigation/page-stack';

/** Where a purchase notes that an order has gone out and was not clearly refused. */
export interface SentMark {
  get(): boolean | undefined;
  set(sent: boolean): void;
}

/** A mark for each check-in, which is one passenger's: an order for one child holds up none for the other. */
export function sentMarks(): (checkinId: number | string) => SentMark {
  const sentFor = new Set<string>();
  return (checkinId) => {
    const key = String(checkinId);
    return { get: () => sentFor.has(key), set: (sent) => void (sent ? sentFor.add(key) : sentFor.delete(key)) };
  };
}

/** One decision makes one order, also on a bad line. For all that is ordered: the trip, its parties, its kit. */
@Injectable({ providedIn: 'root' })
export class OneOrder {
  private readonly stack = inject(PageStack);

  /**
   * An answer that was lost says nothing about the order, so the server is asked before the next one goes out. `text` is
   * the key of what tells that there is one.
   */
  async refuseSecond(sent: SentMark, isPlaced: () => Promise<boolean>, text?: string): Promise<void> {
    if (!sent.get() || !(await isPlaced())) return;
    // Said once: who has seen the order on the home and buys again means it.
    sent.set(false);
    this.refuse(text);
  }

  /** Leads to the home, which shows the order that stands. */
  refuse(text = 'ERRORS.orderAlreadyPlaced'): never {
    void this.stack.backToHome();
    throw new Error(text);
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
