import type { Feature } from '../../feature.ts';

/** Registering a passenger and naming the responsible. */
export const registration: Feature = {};
