/*
 * Declares two passengers, each followed by a responsible with the next id, as sample people for
 * the families and seed data of this feature.
 */
import { parent, student } from '../../world/people.ts';

export const manuela = student(3001, 'F', 'Manuela', 'Siqueira', 'passenger, daughter of Patrícia');
export const patricia = parent(3002, 'F', 'Patrícia', 'Siqueira', 'responsible whose own data are still to be given');
export const enzo = student(3003, 'M', 'Enzo', 'Tavares', 'passenger, son of Ricardo');
export const ricardo = parent(
  3004,
  'M',
  'Ricardo',
  'Tavares',
  'responsible with a second responsible; the grandfather pays',
);
