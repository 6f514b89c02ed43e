/*
 * Turns the descriptions that features bring into one state, in passes over all features rather
 * than feature by feature. Each pass can thus count on the rows of the passes before it, whichever
 * feature brought them.
 */
import type { Feature } from './feature.ts';
import { addAccount, addFamily } from './world/families.ts';
import type { Account } from './world/people.ts';
import type { SharedRecords, State } from './world/state.ts';
import { add } from './world/table.ts';

/** A fresh world: all tables, then trips, people and their places, and only then what each feature adds to them. */
export function seed(features: readonly Feature[]): State {
  const shared: SharedRecords = {
    users: {},
    passengers: {},
    responsibles: {},
    secondResponsibles: {},
    trips: {},
    places: {},
    orders: {},
    slips: {},
    documents: {},
    contents: {},
    notifications: {},
  };
  const state = Object.assign(shared, { paused: {} }, ...features.map((feature) => feature.records?.())) as State;
  for (const trip of features.flatMap((feature) => feature.trips?.() ?? [])) add(state.trips, trip);
  // The Set compares by reference: an account object that two features share is added once, while
  // two separate objects with the same id would both go to addAccount.
  for (const account of new Set(features.flatMap(accountsOf))) addAccount(state, account);
  const booked = features.flatMap(({ families = [] }) => families).flatMap((family) => addFamily(state, family));
  // Each feature is shown the places of all families, not just those of its own.
  for (const feature of features) {
    for (const { place, booking } of booked) feature.seedPlace?.(state, place, booking);
  }
  for (const feature of features) feature.seed?.(state);
  return state;
}

/** The people whom a feature brings. */
export function accountsOf({ accounts = [], families = [] }: Feature): Account[] {
  const members = families.flatMap(({ passenger, responsible }) =>
    responsible ? [passenger, responsible] : passenger,
  );
  return [...new Set([...accounts, ...members])].sort((a, b) => a.id - b.id);
}
