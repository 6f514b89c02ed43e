import { inject } from '@angular/core';
import { EventBus, onTopic } from '../../core/feedback/event-bus';
import { ChecklistChange } from './checklist-changes';

const TOPICS: readonly ChecklistChange['topic'][] = [
  'category-added',
  'category-edited',
  'category-removed',
  'category-items-added',
  'category-item-edited',
  'category-item-removed',
];

export const IN_DOUBT = 'checklist-in-doubt';

/** Keeps a page current for as long as it lives. To be called while it is constructed. */
export function onChecklistChange(handler: (change: ChecklistChange) => void): void {
  for (const topic of TOPICS) onTopic(topic, handler);
}

/** The same for a change that failed, and may have been carried out all the same: the lists are read anew. */
export function onChecklistDoubt(renew: () => unknown): void {
  onTopic(IN_DOUBT, renew);
}

/** Gives the function that tells all open pages of a change. To be called while a page is constructed. */
export function checklistPublisher(): (change: ChecklistChange | typeof IN_DOUBT) => void {
  const bus = inject(EventBus);
  return (change) => (change === IN_DOUBT ? bus.publish(change) : bus.publish(change.topic, change));
}
