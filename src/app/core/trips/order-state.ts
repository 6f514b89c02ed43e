import { OrderStatus } from '../ids';
import { TripOrder } from './trips-routes';

/**
 * The status that counts among a trip's orders, which come newest first: any order that is under way or paid keeps the
 * trip from being sold again, whatever was cancelled before or after it. Nothing without orders.
 */
export function decisiveStatus(orders: readonly Pick<TripOrder, 'statusId'>[]): number | undefined {
  const blocks = (status: number): boolean =>
    OrderStatus.StatusPayments.some(({ statusId, button }) => statusId === status && button);
  return (orders.find(({ statusId }) => blocks(statusId)) ?? orders[0])?.statusId;
}
