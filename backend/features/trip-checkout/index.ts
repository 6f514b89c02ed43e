import type { Feature } from '../../feature.ts';

/** Prices, ways of paying and the order of a trip. */
export const tripCheckout: Feature = {};
