/*
 * Declares the two students for whom the feature's seed places example party orders.
 */
import { student } from '../../world/people.ts';

export const renata = student(
  8001,
  'F',
  'Renata',
  'Campos',
  'party orders: paid by card, by open slip and PIX, cancelled',
);
export const davi = student(8002, 'M', 'Davi', 'Monteiro', 'paid a free pass by slip: a refund asks for bank data');
