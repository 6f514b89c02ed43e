/*
 * Gives the content page's one sample, made by `visitor` from id 9.
 */
import { Samples, visitor } from '../sample.ts';

export const samples: Samples = {
  ContentPage: visitor({ id: 9 }),
};
