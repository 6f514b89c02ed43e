/*
 * Builds the day-by-day programme of a trip from fixed texts. The first day is the arrival, the
 * last the return, and between them lies one day for each row of the table that fits the
 * destination. The route gives every day its date by counting on from the departure, so the order
 * of the days is what ties them to the calendar. Icons are file names within the folder sent along
 * as the bucket.
 */
import type { Call, Service } from '../../http/service.ts';
import { DIGITS } from '../../http/shapes.ts';
import { addDays } from '../../world/days.ts';
import type { Trip } from '../../world/state.ts';
import { lookUp } from '../../world/table.ts';
import { PICTURES } from './drawings.ts';
import { refusal } from './refusal.ts';
import { inMountains, weekdayOf } from './weather.ts';

/**
 * A plain date is read as midnight UTC, so the month must be formatted in UTC too. In a zone west
 * of it, the first of a month would show the month before.
 */
const MONTH = new Intl.DateTimeFormat('pt-BR', { month: 'short', timeZone: 'UTC' });

/** The outing and the party of each day between arrival and return. */
const BY_THE_SEA = [
  ['Passeio de escuna', 'Festa do Branco'],
  ['Dia de praia', 'Noite Neon'],
  ['Centro histórico com guia', 'Festa das Cores'],
  ['Gincana na piscina', 'Festa à fantasia'],
  ['Parque aquático', 'Pôr do sol com DJ'],
  ['Feira de artesanato', 'Baile de formatura'],
] as const;
const IN_THE_MOUNTAINS = [
  ['Parque de neve', 'Noite do fondue'],
  ['Fábrica de chocolate', 'Festa à fantasia'],
  ['Tirolesa sobre o vale', 'Baile de formatura'],
] as const;

/**
 * The extra fields are spread last, so they would replace a field of the same name.
 */
const at = (horario: string, icon: string, titulo: string, more: object = {}) => ({
  horario,
  icone: `${icon}.svg`,
  titulo,
  ...more,
});

export function scheduleRoutes(Tormi: Service): void {
  Tormi.get('/programacao/atividades', { auth: 'service', query: { viagemId: DIGITS } }, (call) => {
    const trip = lookUp(call.state.trips, call.text('viagemId'));
    if (!trip) return refusal('A programação desta viagem ainda não foi publicada.');
    const programacao = timelines(call, trip).map((timeline, index) => {
      // Index 0 is the day of departure itself. For a departure on 2030-01-30, index 2 gives
      // 2030-02-01, which appears as day 1 of the next month.
      const date = addDays(trip.embarque, index);
      return {
        diaSemana: weekdayOf(date),
        dia: Number(date.slice(8)),
        mes: MONTH.format(new Date(date)).slice(0, 3),
        timeline,
      };
    });
    // The answer is an array with a single programme in it.
    return [{ bucket: call.url(`${PICTURES}/icones/`), programacao }];
  });
}

/**
 * The number of days follows from the table alone: six rows by the sea make eight days, three in
 * the mountains make five. The trip's return date is not read, so adding a row makes the programme
 * a day longer.
 */
function timelines(call: Call, { destinoId, destino }: Trip) {
  const breakfast = at('08:00', 'cutlery', 'Café da manhã');
  // The titles hold spaces and accents, so they are encoded before they go into the query. The
  // variant is the row's position, from 0.
  const video = (title: string, variant: number) =>
    call.url(`${PICTURES}/videos/${variant}?title=${encodeURIComponent(title)}`);
  return [
    [
      at('06:30', 'aviao', 'Encontro no aeroporto', {
        descricao: '<p>Procure os monitores de <b>camiseta amarela</b>.</p>',
        itens: [
          { titulo: 'Documentos', descricao: '<ul><li>RG original</li><li>Autorização de viagem</li></ul>' },
          { titulo: 'Bagagem', descricao: '<p>Uma mala de até 23 kg e uma mochila.</p>' },
        ],
      }),
      at('11:00', 'van', `Chegada em ${destino}`),
      at('14:00', 'bed', 'Check-in no hotel'),
      at('21:00', 'music', 'Festa de boas-vindas', { descricao: '<p>A primeira noite da turma toda junta.</p>' }),
    ],
    ...(inMountains(destinoId) ? IN_THE_MOUNTAINS : BY_THE_SEA).map(([outing, party], index) => [
      breakfast,
      at('09:30', 'coconut', outing, {
        descricao: '<p>Saída da recepção, com os monitores.</p>',
        itens: [{ titulo: 'O que levar', descricao: '<p>Protetor solar, água e a pulseira.</p>' }],
      }),
      at('19:00', 'cutlery', 'Jantar no hotel'),
      at('22:00', 'mirrorBall', party, { video: video(party, index) }),
    ]),
    [breakfast, at('11:00', 'bed', 'Check-out'), at('15:20', 'aviao', 'Voo de volta')],
  ];
}
