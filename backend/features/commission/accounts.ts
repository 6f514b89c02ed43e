/*
 * Creates four demo students for the commission feature and derives a commission's number from its
 * trip: 9001 becomes 59001. The fixed offset lets other code find the trip of a commission by
 * comparing numbers.
 */
import { student } from '../../world/people.ts';

export const leader = student(9001, 'F', 'Marina', 'Siqueira', 'leads a commission; a meeting ahead, also by video');
export const classmate = student(9002, 'M', 'Otávio', 'Bittencourt', 'passenger in the group of Marina');
export const outsider = student(9003, 'F', 'Júlia', 'Camargo', 'passenger without a group: shows the code to be added');
export const joiner = student(9004, 'M', 'Felipe', 'Andrade', 'passenger without a proposal: joins a commission by id');

/** The trip of Marina's class. */
export const CLASS_TRIP = 9001;

/** Every trip has one commission. */
export const commissionIdOf = (viagemId: number): number => viagemId + 50_000;
