/*
 * Creates the passenger who receives the notifications that the account feature seeds.
 */
import { student } from '../../world/people.ts';

export const vitor = student(13_002, 'M', 'Vítor', 'Lacerda', 'passenger with notifications about his account');
