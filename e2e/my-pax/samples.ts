/*
 * Samples the passenger choice as the family account, without any params.
 */
import { Samples } from '../sample.ts';
import { accounts } from '../support.ts';

export const samples: Samples = {
  MyPaxPage: { as: accounts.family },
};
