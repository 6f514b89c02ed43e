/*
 * Answers with the information sheet of a trip's hotel. A hotel has no record of its own: its id
 * is computed from the destination, and its name depends on whether that lies in the mountains.
 * The trip's params in index.ts give out the id, and the route here computes it again to check the
 * request. The cards are the same for both hotels.
 */
import type { Service } from '../../http/service.ts';
import type { Trip } from '../../world/state.ts';
import { lookUp } from '../../world/table.ts';
import { PICTURES } from './drawings.ts';
import { inMountains } from './weather.ts';

/**
 * Destination 2 gives hotel 12002. Trips to the same destination share a hotel id.
 */
export const hotelIdOf = ({ destinoId }: Trip): number => 12_000 + destinoId;

/**
 * An icon is a bare name here; the answer gives its folder and its ending separately. A card may
 * lack texto or textoExtra, as the last one and the safe's do.
 */
const CARDS = [
  {
    icone: 'bed',
    titulo: 'Check-in e check-out',
    texto: 'Os quartos são liberados às 14h. No último dia, entregue a chave até as 11h.',
    textoExtra: 'Tenha o RG original em mãos na chegada.',
  },
  {
    icone: 'cutlery',
    titulo: 'Refeições',
    texto: 'Café da manhã: 7h às 10h\nAlmoço: 12h às 14h30\nJantar: 19h às 21h30',
  },
  { icone: 'lock', titulo: 'Cofre', texto: 'Cada quarto tem um cofre gratuito para documentos, dinheiro e celular.' },
  {
    icone: 'medkit',
    titulo: 'Posto médico',
    texto: 'Ao lado da recepção, aberto 24 horas.',
    textoExtra: 'Em caso de emergência, procure qualquer monitor.',
  },
  { icone: 'music', titulo: 'Silêncio', textoExtra: 'Das 23h às 8h, nada de som nos corredores.' },
];

export function hotelRoutes(Tormi: Service): void {
  Tormi.get('/hotel/:hotelId/proposta/:propostaId/informativo', { auth: 'service' }, (call) => {
    // The proposal id in the path is used as the key of the trip.
    const trip = lookUp(call.state.trips, call.text('propostaId'));
    // An unknown trip and a hotel that belongs to another destination get the same answer.
    if (!trip || hotelIdOf(trip) !== call.number('hotelId')) {
      return { error: true, message: 'O hotel desta viagem ainda não foi definido.' };
    }
    return {
      hotel: inMountains(trip.destinoId) ? 'Hotel Vale das Araucárias' : 'Resort Maré de Coral',
      url: call.url(`${PICTURES}/icones/`),
      extensao: 'svg',
      informativos: CARDS,
    };
  });
}
