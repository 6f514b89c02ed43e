/*
 * Declares the two people of the trip tools: a passenger and her responsible.
 */
import { parent, student } from '../../world/people.ts';

export const luana = student(
  12_001,
  'F',
  'Luana',
  'Siqueira',
  'passenger with every tool of the trip; only reads the rooms',
);
export const sergio = parent(12_002, 'M', 'Sérgio', 'Siqueira', 'responsible of Luana, who sees her check-list');
