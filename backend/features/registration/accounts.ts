/*
 * People for registering: index.ts gives tiago and bruna a family, while clara and paula start as
 * bare accounts.
 */
import { parent, student } from '../../world/people.ts';

export const clara = student(2001, 'F', 'Clara', 'Menezes', 'student with a proposal, unknown as a passenger yet');
export const tiago = student(2002, 'M', 'Tiago', 'Vieira', 'passenger whom a responsible can find and take on');
export const paula = parent(2003, 'F', 'Paula', 'Vieira', 'responsible without a passenger yet');
export const bruna = student(2004, 'F', 'Bruna', 'Siqueira', 'passenger whom a notification asks for her papers');
