import { OrderStatus } from '../ids';
import { TripOrder } from './trips-routes';

type Ordered = readonly Pick<TripOrder, 'statusId'>[];

/** Whether an order keeps the trip from being sold again; nothing for a status that the app doesn't know. */
const stands = ({ statusId }: Ordered[number]): boolean | undefined =>
  OrderStatus.StatusPayments.find((row) => row.statusId === statusId)?.button;

/**
 * The status that counts among a trip's orders, which come newest first: any order that is under way or paid keeps the
 * trip from being sold again, whatever was cancelled before or after it. Nothing without orders.
 */
export function decisiveStatus(orders: Ordered): number | undefined {
  return (orders.find(stands) ?? orders[0])?.statusId;
}

/** Whether an order keeps the trip from being sold again. */
export function isOrdered(orders: Ordered): boolean {
  return orders.some(stands);
}

/** Whether the trip may have an order that stands, and so must not get another one unasked. */
export function mayBeOrdered(orders: Ordered): boolean {
  return orders.some((order) => stands(order) !== false);
}
