/*
 * Declares the people with whom party buying can be tried. The last argument only words a
 * situation; trips, Mauro's tie to Lara and Paula's earlier order come from `families` and `seed`
 * of the feature, so both places must agree.
 */
import { parent, student, teacher } from '../../world/people.ts';

export const lara = student(7001, 'F', 'Lara', 'Figueiredo', 'passenger who can buy parties: three tiers, all extras');
export const mauro = parent(7002, 'M', 'Mauro', 'Figueiredo', 'responsible of Lara');
export const igor = student(7003, 'M', 'Igor', 'Tavares', 'parties at a destination with tours only, in one tier');
export const yasmin = student(
  7004,
  'F',
  'Yasmin',
  'Rocha',
  'parties at a destination with store, transfer and delivery',
);
export const theo = student(7005, 'M', 'Theo', 'Barreto', 'ninth grade: single parties only, and a store with freight');
export const paula = student(7006, 'F', 'Paula', 'Siqueira', 'has a paid free pass that lacks a party announced later');
export const wagner = teacher(7007, 'M', 'Wagner', 'Nunes', 'teacher whose free pass is a gift');
