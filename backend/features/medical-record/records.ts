import { type Call, Refusal } from '../../http/service.ts';
import { DIGITS, TEXT } from '../../http/shapes.ts';
import { type Day, daysUntil } from '../../world/days.ts';
import { placeOf, tripOf } from '../../world/places.ts';
import type { Place, State } from '../../world/state.ts';
import type { Table } from '../../world/table.ts';
import type { Answer } from './questionnaire.ts';

declare module '../../world/state.ts' {
  interface State {
    /** By the id of the place. */
    medicalRecords: Table<MedicalRecord>;
  }
  interface Trip {
    olderMedicalRecord?: boolean;
  }
}

export interface MedicalRecord {
  sentOn: Day;
  /** By question id. */
  answers?: Table<Answer>;
  /** The fields of the older questionnaire. */
  older?: Record<string, unknown>;
}

export const PATH = '/pax/:id/saude';
export const QUERY = { versao: TEXT, viagemId: DIGITS, usuarioId: DIGITS };

export const NO_PLACE = 'Não encontramos a inscrição do passageiro nesta viagem.';
export const CLOSED = 'Faltam menos de 30 dias para o embarque, e a ficha médica não pode mais ser alterada pelo app.';

export const refused = (message: string) => ({ error: true, message });

/** The place that the call is about. Only the passenger's own people may ask. */
export function placeAsked(call: Call): Place | undefined {
  const asker = call.find(call.state.users, 'usuarioId');
  const traveller = call.world.userOfPassenger(call.find(call.state.passengers).id);
  const own = call.auth !== 'user' || call.user.id === asker.id;
  if (!own || (traveller && !call.mayActFor(traveller, asker))) throw new Refusal(403, { mensagem: 'Acesso negado.' });
  return traveller && placeOf(call.state, traveller.id, call.number('viagemId'));
}

/** A record that is still missing is taken up to the last day. */
export function isClosed(state: State, place: Place): boolean {
  return place.id in state.medicalRecords && daysUntil(tripOf(state, place).embarque) < 30;
}
