/*
 * Runs lists of order statuses, newest first, through both functions and checks each pair of
 * answers together.
 */
import { decisiveStatus, mayBeOrdered } from './order-state';

describe('the order that counts', () => {
  it.each([
    ['none', [], undefined, false],
    ['cancelled, then bought again', [859, 860], 859, true],
    ['paid, and a later attempt cancelled', [860, 859], 859, true],
    ['the newer of two that are under way', [858, 1358], 858, true],
    ['only cancelled ones', [860, 860], 860, false],
    ['one that is still for sale', [1, 860], 1, false],
    ['an unknown status hides no paid order', [7, 879], 879, true],
    ['an unknown status alone may be an order', [860, 7], 860, true],
  ])('%s', (_, newestFirst, status, ordered) => {
    // With [860, 7] no order stands, so the first status, 860, is returned; 7 has no row, and its
    // undefined still counts as a possible order.
    const orders = newestFirst.map((statusId) => ({ statusId }));
    expect([decisiveStatus(orders), mayBeOrdered(orders)]).toEqual([status, ordered]);
  });
});
