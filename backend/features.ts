import type { Feature } from './feature.ts';
import { account } from './features/account/index.ts';
import { bankSlips } from './features/bank-slips/index.ts';
import { commission } from './features/commission/index.ts';
import { content } from './features/content/index.ts';
import { demo } from './features/demo/index.ts';
import { documents } from './features/documents/index.ts';
import { help } from './features/help/index.ts';
import { home } from './features/home/index.ts';
import { kit } from './features/kit/index.ts';
import { medicalRecord } from './features/medical-record/index.ts';
import { orders } from './features/orders/index.ts';
import { partyOrders } from './features/party-orders/index.ts';
import { partyPurchase } from './features/party-purchase/index.ts';
import { places } from './features/places/index.ts';
import { proposals } from './features/proposals/index.ts';
import { registration } from './features/registration/index.ts';
import { responsibleData } from './features/responsible-data/index.ts';
import { shop } from './features/shop/index.ts';
import { signIn } from './features/sign-in/index.ts';
import { signUp } from './features/sign-up/index.ts';
import { survey } from './features/survey/index.ts';
import { teacher } from './features/teacher/index.ts';
import { tripCheckout } from './features/trip-checkout/index.ts';
import { tripTools } from './features/trip-tools/index.ts';

/** In the order in which they seed and are printed at the start. */
export const FEATURES: readonly Feature[] = [
  demo,
  signUp,
  signIn,
  account,
  home,
  content,
  places,
  documents,
  orders,
  teacher,
  survey,
  proposals,
  registration,
  responsibleData,
  tripCheckout,
  bankSlips,
  shop,
  partyPurchase,
  partyOrders,
  commission,
  kit,
  medicalRecord,
  tripTools,
  help,
];
