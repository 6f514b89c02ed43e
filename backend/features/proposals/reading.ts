/*
 * Answers with a trip's presentation, the drawing and the moving pictures it points to, and a
 * short record of the trip. The presentation route settles which trip is meant, then whether the
 * app can show it, and then has presentations.ts build the content.
 */
import { Refusal, type Services } from '../../http/service.ts';
import { DIGITS, TEXT } from '../../http/shapes.ts';
import { placesOf } from '../../world/places.ts';
import { lookUp } from '../../world/table.ts';
import { lettering, offerTemplate, olderBlocks, player } from './presentations.ts';
import { destinationOf, lastDayOf } from './records.ts';

/**
 * Used both to turn older apps away and to state versaoMinima in the record, so the two cannot
 * drift apart.
 */
const OFFER_SINCE = 3;

/** A proposal's presentation and its record. Its prices are the checkout's. */
export function readingRoutes({ Tormi, Vasku }: Services): void {
  Tormi.get('/usuarios/:id/proposta', { auth: 'service', query: { versao: TEXT, 'viagemId?': DIGITS } }, (call) => {
    const { state } = call;
    const user = call.find(state.users);
    // A viagemId in the query wins over the user's first place. A user with neither ends in the
    // 409 below.
    const trip = lookUp(state.trips, call.text('viagemId') || (placesOf(state, user.id)[0]?.viagemId ?? ''));
    if (!trip) throw new Refusal(409, { codigo: 409, mensagem: 'Usuário sem proposta.' });
    // parseInt keeps the major number: 2.9.1 becomes 2 and is refused, 3.0.0 passes. Older
    // proposals skip the test.
    if (!trip.olderProposal && parseInt(call.text('versao')) < OFFER_SINCE) {
      throw new Refusal(412, { codigo: 412, mensagem: 'Atualize o aplicativo.' });
    }
    // The flight of an upgrade was bought with the trip.
    const airport = trip.upgrade ? undefined : destinationOf(trip).airport;
    // The two file routes below are registered without the prefix, so it is put in front here; the
    // three paths must change together.
    const files = `${Tormi.prefix}/apresentacoes/${trip.id}`;
    return {
      propostaId: trip.id,
      bucket: call.url('/'),
      upgrade: Boolean(trip.upgrade),
      texto: 'Aceito receber mensagens sobre a viagem por <b>SMS e WhatsApp</b>',
      transporteTipoId: airport ? 1 : 2,
      aeroporto: airport ?? null,
      mostrarEscolas: false,
      templates: trip.olderProposal ? olderBlocks(trip) : [offerTemplate(trip, files, call.url(`${files}/video`))],
    };
  });

  Tormi.file('/apresentacoes/:id/letreiro.svg', (call) => lettering(call.find(call.state.trips)));
  Tormi.file('/apresentacoes/:id/video', (call) => player(call.find(call.state.trips)));

  Vasku.get('/propostas/:id', { auth: 'service' }, (call) => {
    const trip = lookUp(call.state.trips, call.text('id'));
    // An unknown id is an empty list here, not a refusal.
    if (!trip) return [];
    return [
      {
        id: trip.id,
        viagem: `${trip.colegio} ${trip.turma} - ${trip.destino}`,
        destinoId: trip.destinoId,
        de: `${trip.embarque}T00:00:00.000Z`,
        ate: `${lastDayOf(trip)}T00:00:00.000Z`,
        textoPropostaDigital: { versaoMinima: trip.olderProposal ? '2.4.0' : `${OFFER_SINCE}.0.0` },
      },
    ];
  });
}
