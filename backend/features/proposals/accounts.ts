/*
 * Holds the people and trip numbers from which the proposal scenarios are built. Nothing is stored
 * here: index.ts puts the people into accounts and families and turns the numbers into trips, and
 * finding.ts offers two of those trips by school.
 */
import { parent, student } from '../../world/people.ts';

export const seeker = student(
  1001,
  'F',
  'Yasmin',
  'Farias',
  'passenger without a proposal: finds one by id or by school',
);
export const olderStudent = student(
  1002,
  'M',
  'Enzo',
  'Cardoso',
  'passenger, step 1, whose class has the older proposal',
);
export const olderChild = student(
  1003,
  'F',
  'Alice',
  'Ramos',
  'passenger with the older proposal, daughter of Cláudia',
);
export const olderParent = parent(
  1004,
  'F',
  'Cláudia',
  'Ramos',
  'responsible on the older proposal; medical record first',
);
export const apart = student(
  1005,
  'M',
  'Caio',
  'Brandão',
  'passenger who bought alone, outside the group of his school',
);
export const returning = student(1006, 'F', 'Lívia', 'Matos', 'passenger whose order was cancelled, daughter of Jorge');
export const returningParent = parent(1007, 'M', 'Jorge', 'Matos', 'responsible who buys again after a cancellation');
export const upgrader = student(1008, 'M', 'Bernardo', 'Viana', 'passenger who is offered an upgrade, son of Paula');
export const upgraderParent = parent(1009, 'F', 'Paula', 'Viana', 'responsible who can buy an upgrade');

/**
 * Keys of state.trips. The school lists in finding.ts name 1001 and 1003; a traveller joins 1002
 * by typing its id, and 1004 is offered through a place's upgradeId.
 */
export const OLDER_TRIP = 1001;
export const FULL_TRIP = 1002;
export const FLORIPA = 1003;
export const UPGRADE = 1004;
