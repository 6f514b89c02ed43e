/*
 * Declares the people that the checkout cases are played with: four pairs of a passenger and the
 * one responsible for them, and a teacher who has no such partner. Their ids run from 4001 to
 * 4009. The feature's index joins them into families, and the order code compares card numbers
 * with the declined one kept here.
 */
import { parent, student, teacher } from '../../world/people.ts';

export const alice = student(4001, 'F', 'Alice', 'Menezes', 'passenger whose trip is ready to be bought');
export const claudia = parent(4002, 'F', 'Cláudia', 'Menezes', 'responsible of Alice: only the payment is missing');
export const bruno = student(4003, 'M', 'Bruno', 'Tavares', "passenger with a store's voucher");
export const sergio = parent(4004, 'M', 'Sérgio', 'Tavares', "responsible of Bruno: holds the store's voucher");
export const caio = student(4005, 'M', 'Caio', 'Brandão', 'passenger whose proposal has run out');
export const denise = parent(4006, 'F', 'Denise', 'Brandão', 'responsible of Caio: her order is refused');
export const elisa = student(4007, 'F', 'Elisa', 'Queiroz', 'passenger who may buy from the waiting list');
export const fabio = parent(4008, 'M', 'Fábio', 'Queiroz', 'responsible of Elisa: fewer ways to pay');
export const gilberto = teacher(4009, 'M', 'Gilberto', 'Amaral', 'teacher who buys his own trip');

/** Any other card of 13 digits or more is charged. */
export const DECLINED_CARD = '4000000000000002';
