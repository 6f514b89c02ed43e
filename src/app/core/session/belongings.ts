import type { SessionCustom } from './session-keys';

/*
 * What belongs to whom. Whatever is not named here goes at the earliest moment if it is in the session (with the trip),
 * and with the person if it is on the device. The names stand here and not in the features: a draft of an earlier run
 * has to go although its feature's code was never loaded.
 */

/** Session keys of the device: they outlast the person. */
export const DEVICE_KEYS: readonly (keyof SessionCustom)[] = [
  'deviceItens',
  'platform',
  'plataforma',
  'ipuser',
  'requiredDate',
];

/** Session keys that outlast a change of trip. The school is chosen before its trip is, and goes with the order. */
export const PERSON_KEYS: readonly string[] = [
  ...DEVICE_KEYS,
  'passenger',
  'appberto',
  'selecaoPax',
  'onlyPax',
  'registerTemp',
  'numberTemp',
  'paxTemp',
  'respOnFile',
  'dadosPaxtemp',
  'sndRespTemp',
  'local',
  'matchProposal',
];

/** Device key of the last known meeting, which the home shows without a network too. */
export const MEETING_BUTTON_KEY = 'NewMenuPage-MeetingButton';

/** Device key that says which trip the drafts were made for. */
export const TRIP_OF_DRAFTS = 'tripOfDrafts';

const MEDICAL_DRAFTS = ['medicalModel', 'medicalTemp', 'medicalTempOld'];

/** Device keys that go with the trip. */
export const TRIP_DRAFTS: readonly string[] = [...MEDICAL_DRAFTS, 'paymentTemp', MEETING_BUTTON_KEY];

export const TRIP_ORDERS_IN_DOUBT = 'tripOrdersInDoubt';
export const SHOP_ORDERS_IN_DOUBT = 'shopOrdersInDoubt';
export const PARTY_ORDERS_IN_DOUBT = 'partyOrdersInDoubt';
export const PARTY_REFUNDS_IN_DOUBT = 'partyRefundsInDoubt';

/**
 * Device keys that say for whom a trip or parties were ordered, or a refund asked for, without an answer; a trip and a
 * free pass also with one. They stay with the phone: who signs in anew, or picks the other child meanwhile, must not pay
 * twice.
 */
export const IN_DOUBT: readonly string[] = [
  TRIP_ORDERS_IN_DOUBT,
  SHOP_ORDERS_IN_DOUBT,
  PARTY_ORDERS_IN_DOUBT,
  PARTY_REFUNDS_IN_DOUBT,
];

/** Device keys that stay when a responsible picks the same passenger again, as he has to at every start. */
export const PASSENGER_DRAFTS: readonly string[] = [...MEDICAL_DRAFTS, TRIP_OF_DRAFTS];
