/*
 * Declares a locator and three pairs of passenger and responsible for the shop, with odd ids for
 * the passengers and the following even ids for the responsibles. The pairs differ in their
 * situation, such as Yuri's overdue trip.
 */
import { parent, student } from '../../world/people.ts';

export const LOCATOR = 'TVR6001';

export const manuela = student(6001, 'F', 'Manuela', 'Vieira', 'passenger whose trip is sold in the shop');
export const roberto = parent(6002, 'M', 'Roberto', 'Vieira', 'responsible of Manuela, buys in the shop');
export const heitor = student(6003, 'M', 'Heitor', 'Tavares', 'passenger whose trip is sold in the shop');
export const simone = parent(6004, 'F', 'Simone', 'Tavares', 'responsible of Heitor, gives her data before the shop');
export const yuri = student(6005, 'M', 'Yuri', 'Mendes', 'passenger in the shop, with an overdue trip');
export const vera = parent(6006, 'F', 'Vera', 'Mendes', 'responsible of Yuri, gets no installments by slip');
