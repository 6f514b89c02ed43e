/*
 * Shows NotificationPage to a responsible, with one child chosen.
 */
import { manuela, patricia } from '../../backend/features/responsible-data/accounts.ts';
import { Samples } from '../sample.ts';

export const samples: Samples = {
  NotificationPage: { as: patricia, child: manuela },
};
