import { day, daysUntil } from './days.ts';
import { type Purchase, approve, pay, placeOrder, slipsOf } from './orders.ts';
import { type Account, PASSWORD, parent } from './people.ts';
import { type Step, responsiblesOf, tripOf } from './places.ts';
import { type Place, RESPONSIBLE, type Responsible, type State, TEACHER } from './state.ts';
import { add } from './table.ts';
import { PORTO } from './trips.ts';

/** How far a demo passenger has come with one trip. */
export interface Booking {
  step: Step;
  /** Porto Seguro, unless another is named. */
  viagemId?: number;
  localizador?: string;
  listaEspera?: boolean;
  /** From step 4 on: how the order differs from ten slips over the trip's price. */
  order?: Partial<Purchase>;
  /** At step 5: only the first slip was paid, and the trip is frozen. */
  overdue?: boolean;
  /** The responsible's or the teacher's `etapaId`, where it is not the usual one of the step. */
  responsibleStep?: 6 | 7 | 8 | 9;
  /** These are for the features that keep such records, in their `seedPlace`. */
  documents?: boolean;
  medicalRecord?: boolean;
  leader?: boolean;
  meeting?: boolean;
}

export interface Family {
  passenger: Account;
  responsible?: Account;
  bookings: Booking[];
}

const RESPONSIBLE_STEPS = { 1: 6, 2: 6, 3: 7, 4: 9, 5: 9 } as const;

/** A family at step n. From step 3 on a student has a responsible: the one named, or one without an account. */
export function family(
  passenger: Account,
  { responsible, ...booking }: Booking & { responsible?: Account },
  ...otherTrips: Booking[]
): Family {
  return { passenger, responsible, bookings: [booking, ...otherTrips] };
}

/** The id of a demo passenger's place, which is the `checkinId`; `index` counts the passenger's trips from 0. */
export function placeIdOf(passenger: Account, index = 0): number {
  return passenger.id * 10 + index;
}

/** The id of that place's order. Its slips have this id and the following ones. */
export function orderIdOf(passenger: Account, index = 0): number {
  return placeIdOf(passenger, index) * 100;
}

/** A user and no more: as after the sign-up. */
export function addAccount(state: State, { id, tipo, nome, sobrenome, celular, email }: Account): void {
  const etapaId = tipo === RESPONSIBLE ? 6 : 1;
  const person = { id, tipo, nome, sobrenome, celular, email };
  add(state.users, { ...person, senha: PASSWORD, etapaId, receberPush: true, confirmado: true });
}

export function addFamily(state: State, { passenger, responsible, bookings }: Family) {
  const { paxId, nome, sobrenome, sexo, nascimentoData, rg, cpf, celular, email } = passenger;
  const { step, responsibleStep = RESPONSIBLE_STEPS[step] } = bookings[0]!;
  add(state.passengers, { id: paxId, nome, sobrenome, sexo, nascimentoData, rg, cpf, celular, email });
  // Once he has registered, a teacher is his own responsible and goes by a responsible's steps.
  const etapaId = passenger.tipo === TEACHER && step > 1 ? responsibleStep : step;
  Object.assign(state.users[passenger.id]!, { paxId, etapaId });
  const booked = bookings.map((booking, index) => ({ booking, place: addPlace(state, passenger, booking, index) }));

  if (responsible) {
    const user = state.users[responsible.id]!;
    if (!user.etapas) user.etapaId = responsibleStep;
    user.etapas = { ...user.etapas, [passenger.id]: responsibleStep };
    user.respId = responsible.respId;
    (state.responsibles[user.respId] ?? addResponsible(state, responsible)).paxIds.push(paxId);
  }
  if (passenger.tipo !== TEACHER && bookings.some((each) => each.step >= 3) && !responsiblesOf(state, paxId).length) {
    // Half a range further on, where no account has its number.
    addResponsible(state, parent(passenger.id + 400, 'F', 'Ana', sobrenome, '')).paxIds.push(paxId);
  }
  return booked;
}

function addResponsible(state: State, account: Account): Responsible {
  const { respId, nome, sobrenome, sexo, cpf, rg, nascimentoData, celular, email } = account;
  const person = { id: respId, nome, sobrenome, sexo, cpf, rg, nascimentoData };
  return add(state.responsibles, { ...person, respTel: celular, respEmail: email, parentescoId: sexo, paxIds: [] });
}

function addPlace(state: State, passenger: Account, booking: Booking, index: number): Place {
  const { step, viagemId = PORTO, localizador, listaEspera } = booking;
  const id = placeIdOf(passenger, index);
  const place = add(state.places, { id, usuarioId: passenger.id, viagemId, localizador, listaEspera });
  const placedOn = booking.order?.placedOn ?? day(step === 5 ? -100 : 0);
  if (step >= 2) place.registeredOn = placedOn;
  if (step < 4) return place;

  const order = placeOrder(state, place, {
    id: orderIdOf(passenger, index),
    kind: 'trip',
    total: tripOf(state, place).price,
    means: 'slip',
    instalments: 10,
    placedOn,
    ...booking.order,
  });
  if (step === 4) return place;
  approve(state, order);
  for (const slip of slipsOf(state, order)) {
    const past = daysUntil(slip.due) < 0;
    if (slip.number === 1 || (past && !booking.overdue)) pay(state, slip, past ? slip.due : day());
  }
  return place;
}
