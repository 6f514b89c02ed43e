/*
 * Declares the students and parents that the medical record's families are seeded from, each with
 * a note on the state it shows.
 */
import { parent, student } from '../../world/people.ts';

export const helena = student(11_001, 'F', 'Helena', 'Duarte', 'passenger without a medical record; has two trips');
export const davi = student(11_002, 'M', 'Davi', 'Duarte', 'passenger whose medical record is sent');
export const iris = student(11_003, 'F', 'Íris', 'Duarte', 'passenger who leaves soon: her medical record is closed');
export const renata = parent(11_004, 'F', 'Renata', 'Duarte', 'responsible who fills in and changes medical records');
export const murilo = student(11_005, 'M', 'Murilo', 'Teles', 'passenger whose trip has the older medical record');
export const sergio = parent(11_006, 'M', 'Sérgio', 'Teles', 'responsible with the older medical record, then buys');

/**
 * This is a trip's id. Helena's account has the same number, but the two are looked up in
 * different tables.
 */
export const OLDER_RECORD_TRIP = 11_001;
