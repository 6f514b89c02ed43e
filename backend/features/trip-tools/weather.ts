/*
 * Serves a made-up forecast for a destination, along with the two helpers for mountains and
 * weekdays that other trip tools share. The destination decides between a cold and a warm set of
 * values, and a fixed week of changes is added to today's temperature. Nothing but the weekday
 * names moves with the calendar.
 */
import type { Service } from '../../http/service.ts';
import { day } from '../../world/days.ts';
import { where } from '../../world/table.ts';
import { PICTURES } from './drawings.ts';
import { refusal } from './refusal.ts';

/**
 * The hotel, the programme and the countdown banner ask here too, so a second mountain destination
 * has to be added in this place.
 */
export const inMountains = (destinoId: number): boolean => destinoId === 2;

const WEEKDAY = new Intl.DateTimeFormat('pt-BR', { weekday: 'short', timeZone: 'UTC' });
/**
 * Cuts off the full stop that Portuguese short names end in. Formatting in UTC keeps a plain date
 * on its own day.
 */
export const weekdayOf = (date: string): string => WEEKDAY.format(new Date(date)).slice(0, 3);

/** The sky of each coming day, and how much warmer than today it gets. */
const WEEK = [
  ['sol', 1],
  ['parcial', 0],
  ['chuva', -3],
  ['parcial', -1],
  ['sol', 2],
  ['sol', 3],
  ['nublado', -2],
] as const;

export function weatherRoutes(Tormi: Service): void {
  Tormi.get('/clima/destino/:id', { auth: 'service' }, (call) => {
    // The first trip to this destination supplies the city's name; a destination without trips is
    // refused.
    const [trip] = where(call.state.trips, ({ destinoId }) => destinoId === call.number('id'));
    if (!trip) return refusal('Ainda não temos a previsão para este destino.');
    const cold = inMountains(trip.destinoId);
    const temperatura = cold ? 14 : 29;
    return {
      cidade: trip.destino,
      url: call.url(`${PICTURES}/clima/`),
      icone: cold ? 'parcial.svg' : 'sol.svg',
      banner: cold ? 'mountains.svg' : 'beach.svg',
      cor: cold ? '#dde9f3' : '#ffefc9',
      previsaoAtual: {
        temperatura,
        descricao: cold ? 'Sol entre nuvens' : 'Ensolarado',
        nascerSol: '05:42',
        porSol: '17:58',
        velocidadeVento: '12 km/h',
        umidade: 74,
      },
      previsao: WEEK.map(([sky, warmer], index) => ({
        dia: weekdayOf(day(index + 1)).replace(/^./, (initial) => initial.toUpperCase()),
        max: temperatura + warmer + 1,
        min: temperatura + warmer - 7,
        icone: `${sky}.svg`,
      })),
    };
  });
}
