/*
 * Lists the requests to move a traveller to another departure and hotel, and records their
 * acceptance. Both routes answer through listed, which sets the present trip, read from the place,
 * beside the wanted one, read from the transfer. Accepting stores a day on the transfer and leaves
 * the place on its old trip.
 */
import type { Services } from '../../http/service.ts';
import { DIGITS } from '../../http/shapes.ts';
import { type Day, addDays, day, dayText } from '../../world/days.ts';
import { paxIdOf, tripOf } from '../../world/places.ts';
import type { Place, State } from '../../world/state.ts';
import { type Table, where } from '../../world/table.ts';
import { HOTEL, NIGHTS } from './e-voucher.ts';

/** A move to another week and hotel. The operator carries it out after it was accepted. */
interface Transfer {
  id: number;
  placeId: number;
  askedOn: Day;
  /**
   * Missing while the request waits; its presence alone makes the status 2 instead of 1.
   */
  acceptedOn?: Day;
  embarque: Day;
  hotel: string;
}

declare module '../../world/state.ts' {
  interface State {
    transfers: Table<Transfer>;
  }
}

const REQUESTS = '/viagens/transferencia/solicitacao';

/**
 * A place can have several requests, or none, which gives an empty list.
 */
export function transfersOf(state: State, place: Place): Transfer[] {
  return where(state.transfers, ({ placeId }) => placeId === place.id);
}

export function transferRoutes({ Vasku }: Services): void {
  Vasku.get(`${REQUESTS}/passageiros/:paxId`, { auth: 'service', query: { viagemId: DIGITS } }, (call) => {
    const { state } = call;
    // Both the trip and the passenger must match, so a passenger's requests for another trip are
    // left out.
    const asked = (place: Place) =>
      place.viagemId === call.number('viagemId') && paxIdOf(state, place) === call.number('paxId');
    return where(state.places, asked).flatMap((place) => transfersOf(state, place).map((each) => listed(state, each)));
  });

  Vasku.put(`${REQUESTS}/:id/passageiros/:paxId`, { auth: 'service', body: { statusId: /^2$/ } }, (call) => {
    const transfer = call.find(call.state.transfers);
    // A request of another passenger is answered with an error object, before anything is changed.
    if (paxIdOf(call.state, call.state.places[transfer.placeId]!) !== call.number('paxId')) {
      return { error: { message: 'Esta solicitação é de outro passageiro.' } };
    }
    // Accepting again keeps the day of the first acceptance.
    transfer.acceptedOn ??= day();
    return listed(call.state, transfer);
  });
}

function listed(state: State, { id, placeId, askedOn, acceptedOn, embarque, hotel }: Transfer) {
  // Read at the time of the answer, so the text and the "De" and "Ate" dates follow the place's
  // present trip. Both stays are reckoned as NIGHTS days from their own departure.
  const trip = tripOf(state, state.places[placeId]!);
  return {
    solicitacaoId: id,
    statusId: acceptedOn ? 2 : 1,
    textoSolicitacao: `<h3>Termo de transferência de viagem</h3>
      <p>Autorizo a transferência da viagem para <b>${trip.destino}</b>, com embarque em ${dayText(trip.embarque)},
      para o embarque de <b>${dayText(embarque)}</b>, com hospedagem no <b>${hotel}</b>.</p>
      <ul><li>Os valores já pagos valem para a nova data.</li>
      <li>Festas e opcionais dependem da programação da nova semana.</li>
      <li>A vaga na data anterior é liberada e não pode ser retomada.</li></ul>`,
    destino: trip.destino,
    dataCadastroFormatada: dayText(askedOn),
    dataConfirmacaoFormatada: acceptedOn ? dayText(acceptedOn) : null,
    dataViagemDeFormatada: dayText(trip.embarque),
    dataViagemAteFormatada: dayText(addDays(trip.embarque, NIGHTS)),
    hotelAtual: HOTEL,
    dataTransferenciaDeFormatada: dayText(embarque),
    dataTransferenciaAteFormatada: dayText(addDays(embarque, NIGHTS)),
    hotel,
  };
}
