import { MENU_PARAMS, Samples } from '../sample.ts';
import { accounts } from '../support.ts';

export const samples: Samples = {
  ShowVideoPage: { params: { urlVideo: 'javascript:alert(1)' } },
  TripOfferPage: { as: accounts.family, child: accounts.daughter, params: { params: MENU_PARAMS } },
};
