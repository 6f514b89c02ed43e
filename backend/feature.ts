import type { Call, Services } from './http/service.ts';
import type { Entry } from './menu-entries.ts';
import type { Booking, Family } from './world/families.ts';
import type { Account } from './world/people.ts';
import type { Step } from './world/places.ts';
import type { Order, Place, State, Trip, User } from './world/state.ts';

/** All that one feature brings to the stand-in. */
export interface Feature {
  /** Its own tables, as a fresh world has them. */
  records?: () => Partial<State>;
  trips?: () => Trip[];
  /** Demo people with a trip. They are printed at the start. */
  families?: Family[];
  /** Demo people without one. */
  accounts?: Account[];
  /** Its records for one demo place, of whichever feature's family. */
  seedPlace?: (state: State, place: Place, booking: Booking) => void;
  /** Further demo records and notifications; all families stand by then. */
  seed?: (state: State) => void;
  routes?: (services: Services, features: readonly Feature[]) => void;
  /** Its entries of the home; what is false is left out. */
  entries?: (home: Home) => (Entry | false | undefined)[];
  /** Its share of the menu's `params`. */
  params?: (home: Home) => Record<string, unknown> | undefined;
  /** Its share of the menu's own fields. */
  menu?: (home: Home) => Record<string, unknown> | undefined;
  /** Lines for the start command to print: coupons, cards to try. */
  hints?: string[];
}

/** Whose home is asked for, and how things stand. */
export interface Home {
  call: Call;
  state: State;
  /** The traveller. */
  user: User;
  /** Who looks: the traveller, or a responsible. */
  viewer: User;
  forResponsible: boolean;
  /** Both absent for somebody without a proposal. */
  place?: Place;
  trip?: Trip;
  step: Step;
  /** The trip's order, unless it was cancelled. */
  order?: Order;
  /** Whether the trip is bought: step 5. */
  paid: boolean;
}
