import { isResponsible } from '../../../core/session/profiles';
import { Passenger, SessionUser } from '../../../core/session/session-records';
import { TripId } from '../../../core/session/trip-on-focus';
import { Utils } from '../../../core/text/utils';

/** What the form edits of a person. The other fields of the record that it began with travel along. */
export interface Contact {
  nome?: string;
  sobrenome?: string;
  email?: string;
  celular?: string | null;
  sexo?: number | string | null;
}

export interface Contacts {
  passageiro: Contact;
  resp: Contact;
}

export interface WaitingListRequest extends Contacts {
  idViagem?: TripId;
}

export function knownContacts(user: SessionUser | null, passenger: Passenger | null | undefined): Contacts {
  if (isResponsible(user)) return { passageiro: { ...passenger }, resp: { ...user } };
  return { passageiro: { ...user, nome: '', sobrenome: '' }, resp: {} };
}

/** Nothing while one of the two has never had a phone number. All else is the server's to judge. */
export function waitingListRequest(
  idViagem: TripId | undefined,
  { passageiro, resp }: Contacts,
): WaitingListRequest | undefined {
  if (passageiro.celular == null || resp.celular == null) return undefined;
  const inDigits = (contact: Contact): Contact => ({ ...contact, celular: Utils.clearText(contact.celular) });
  return { idViagem, passageiro: inDigits(passageiro), resp: inDigits(resp) };
}
