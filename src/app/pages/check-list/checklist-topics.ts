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

/** Keeps a page current for as long as it lives. To be called while it is constructed. */
export function onChecklistChange(handler: (change: ChecklistChange) => void): void {
  for (const topic of TOPICS) onTopic(topic, handler);
}

/** Gives the function that tells all open pages of a change. To be called while a page is constructed. */
export function checklistPublisher(): (change: ChecklistChange) => void {
  const bus = inject(EventBus);
  return (change) => bus.publish(change.topic, change);
}
