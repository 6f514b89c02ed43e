import { DestroyRef, Injectable, inject } from '@angular/core';

type Handler = (payload: unknown) => void;

/** The app's topics. Handlers run at once, in the order they were added; each ends by calling what `subscribe` gave. */
@Injectable({ providedIn: 'root' })
export class EventBus {
  private readonly handlers = new Map<string, Set<Handler>>();

  publish(topic: string, payload?: unknown): void {
    for (const handler of [...(this.handlers.get(topic) ?? [])]) handler(payload);
  }

  subscribe<T = unknown>(topic: string, handler: (payload: T) => void): () => void {
    // A wrapper of its own, so that one function subscribed twice is two listeners.
    const entry: Handler = (payload) => handler(payload as T);
    const handlers = this.handlers.get(topic) ?? new Set<Handler>();
    handlers.add(entry);
    this.handlers.set(topic, handlers);
    return () => handlers.delete(entry);
  }
}

/** Listens to a topic for as long as a page or component lives. To be called while it is constructed. */
export function onTopic<T = unknown>(topic: string, handler: (payload: T) => unknown): void {
  inject(DestroyRef).onDestroy(inject(EventBus).subscribe<T>(topic, handler));
}
