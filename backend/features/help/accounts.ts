/*
 * Creates the demo passenger who is invited to the survey.
 */
import { student } from '../../world/people.ts';

export const yasmin = student(13_001, 'F', 'Yasmin', 'Carvalho', 'passenger invited to the survey by a notification');
