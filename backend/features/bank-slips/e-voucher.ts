/*
 * Decides whether a traveller may see the e-voucher of a trip, and builds it from the trip, the
 * user and fixed hotel and flight texts. The route checks the payments first and the date second,
 * so somebody in arrears is never told a release date. Each of the three outcomes is a normal
 * answer with its own fields: an error, a popup or the voucher.
 */
import type { Services } from '../../http/service.ts';
import { addDays, dayText, daysUntil } from '../../world/days.ts';
import { isFrozen } from '../../world/orders.ts';
import { stepOf, tripOf } from '../../world/places.ts';
import type { Place, State } from '../../world/state.ts';

const RELEASED_DAYS_BEFORE = 30;
export const NIGHTS = 7;
export const HOTEL = 'Hotel Brisa do Mar';
const HOME_AIRPORT = 'Aeroporto de Guarulhos (GRU)';

export function eVoucherRoutes({ Tormi }: Services): void {
  Tormi.get('/usuarios/checkin/:id/voucher', { auth: 'service', query: { isResp: /^(true|false)$/ } }, (call) => {
    const { state } = call;
    const place = call.find(state.places);
    // Both checks are needed: a trip can be bought, which is step 5, and still be frozen by
    // overdue payments.
    if (stepOf(state, place) < 5 || isFrozen(state, place)) {
      return { error: true, message: 'O e-voucher só é emitido com os pagamentos em dia.' };
    }
    const releasedOn = addDays(tripOf(state, place).embarque, -RELEASED_DAYS_BEFORE);
    // Zero counts as released. A departure in 45 days is released in 15, so the popup shows; one
    // in 25 days was released 5 days ago, so the voucher is built.
    if (daysUntil(releasedOn) <= 0) return voucher(state, place);
    return { abrirPopup: true, textoPopup: `O e-voucher estará disponível a partir de <b>${dayText(releasedOn)}</b>.` };
  });
}

function voucher(state: State, place: Place) {
  const { nome, sobrenome, paxId } = state.users[place.usuarioId]!;
  const { id, destino, colegio, turma, embarque } = tripOf(state, place);
  // The return is counted in nights from the departure: leaving on the 10th with 7 nights means
  // flying back on the 17th.
  const [there, back] = [dayText(embarque), dayText(addDays(embarque, NIGHTS))];
  const airport = `Aeroporto de ${destino}`;
  // Shared by the two flights. The transfer to the hotel goes without it and so has no `voo` flag.
  const flight = { voo: true, cia: 'Aerovia Atlântica' };
  return {
    dadosPassageiro: {
      nome: `${nome} ${sobrenome}`,
      id: paxId,
      apresentacao: `${there} às 05h30, Terminal 2`,
      destino,
      grupo: { id, nome: `${colegio}, ${turma}`, observacoes: 'Leve o RG original.' },
      hotel: { id: 12, nome: HOTEL },
    },
    transportes: [
      {
        ...flight,
        titulo: 'Voo de ida',
        indo: true,
        codigo: 'AT 4120',
        embarque: { local: HOME_AIRPORT, data: `${there} às 08h10` },
        desembarque: { local: airport, data: `${there} às 10h05` },
        observacoes: 'Uma mala de até 23 kg e uma bagagem de mão.',
      },
      { titulo: 'Traslado ao hotel', indo: true, observacoes: 'Os monitores esperam o grupo no desembarque.' },
      {
        ...flight,
        titulo: 'Voo de volta',
        codigo: 'AT 4121',
        embarque: { local: airport, data: `${back} às 15h40` },
        desembarque: { local: HOME_AIRPORT, data: `${back} às 17h45` },
      },
    ],
    hotels: [{ titulo: HOTEL, observacoes: 'Check-in a partir das 14h. Café da manhã e jantar incluídos.' }],
  };
}
