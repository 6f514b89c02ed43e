import { Injectable, inject } from '@angular/core';
import { DeviceStore } from '../device/device-store';
import { soon } from '../feedback/soon';
import { mayHaveBeenTaken } from '../http/answers';
import { PageStack } from '../navigation/page-stack';

/** Where a purchase notes that an order has gone out and was not clearly refused, and which, where it has to know. */
export interface SentMark<T = unknown> {
  get(): T | undefined;
  set(sent: boolean): void;
}

/**
 * A mark for each passenger, by whichever of his ids the order names: an order for one child holds up none for the
 * other. With a `deviceKey` the marks outlive the app, which people close when an order hangs. To be made while a
 * service is constructed.
 */
export function sentMarks<T = true>(deviceKey?: string): (id: number | string, order?: T) => SentMark<T> {
  const sentFor = new Map<string, T>();
  const store = deviceKey ? inject(DeviceStore) : undefined;
  void store?.get<[string, T][]>(deviceKey!).then((held) => held?.forEach(([key, order]) => sentFor.set(key, order)));
  return (id, order = true as T) => {
    const key = String(id);
    return {
      get: () => sentFor.get(key),
      set: (sent) => {
        if (sent) sentFor.set(key, order);
        else sentFor.delete(key);
        void store?.set(deviceKey!, [...sentFor]);
      },
    };
  };
}

/** One decision makes one order, also on a bad line. For all that is ordered: the trip, its parties, its kit. */
@Injectable({ providedIn: 'root' })
export class OneOrder {
  private readonly stack = inject(PageStack);

  /**
   * Earlier orders, as the server lists them: the other parent's, say. A phone without a mark waits a few seconds for them
   * and gets nothing where they don't come: its order goes out all the same. One with a mark waits, and fails without them.
   */
  async earlier<T>(sent: SentMark, ask: () => Promise<T>): Promise<T | undefined> {
    return sent.get() ? ask() : soon(ask()).catch(() => undefined);
  }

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

  /** The mark goes with the answer, unless it `stays`: then only the server's list says that the same can be sold again. */
  async send<T>(sent: SentMark, post: () => Promise<T>, { stays = false } = {}): Promise<T> {
    sent.set(true);
    try {
      const answer = await post();
      if (!stays) sent.set(false);
      return answer;
    } catch (failure) {
      if (!mayHaveBeenTaken(failure)) sent.set(false);
      throw failure;
    }
  }
}
