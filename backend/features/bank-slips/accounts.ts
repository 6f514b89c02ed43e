/*
 * Creates the passengers and responsibles of the slip demos. Their texts describe states that
 * demo-slips.ts builds from bookings and orders, so a change there may need a new text here.
 */
import { parent, student } from '../../world/people.ts';

/**
 * The 24 slips are 12 instalments of the trip and 6 for each of two party orders.
 */
export const alice = student(5001, 'F', 'Alice', 'Moreira', 'passenger with 24 slips in three groups');
export const claudia = parent(5002, 'F', 'Cláudia', 'Moreira', 'responsible of Alice: 24 slips, one of them overdue');
export const bruno = student(5003, 'M', 'Bruno', 'Tavares', 'passenger whose down payment is open');
export const elisa = student(5004, 'F', 'Elisa', 'Tavares', 'passenger with one open slip for a trip of the shop');
export const sergio = parent(5005, 'M', 'Sérgio', 'Tavares', 'responsible of Bruno and Elisa: can change how he pays');
export const carolina = student(5006, 'F', 'Carolina', 'Bastos', 'passenger, frozen: her mother sees the slips');
export const denise = parent(5007, 'F', 'Denise', 'Bastos', 'responsible of Carolina: slips 2 to 9 lead to every step');
export const diego = student(
  5008,
  'M',
  'Diego',
  'Fontes',
  'passenger with renegotiated slips, a transfer, an e-voucher',
);
