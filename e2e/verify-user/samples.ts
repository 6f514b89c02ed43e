/*
 * Has VerifyUserPage opened with the sample that visitor() builds.
 */
import { Samples, visitor } from '../sample.ts';

export const samples: Samples = {
  VerifyUserPage: visitor(),
};
