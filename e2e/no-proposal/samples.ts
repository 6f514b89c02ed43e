/*
 * Shows NoProposalPage with the shared menu parameters, nested one level deeper.
 */
import { MENU_PARAMS, Samples } from '../sample.ts';

export const samples: Samples = {
  NoProposalPage: { params: { params: MENU_PARAMS } },
};
