/*
 * Joins the trip tools into one feature: their empty records, a demo family, seeds, menu entries,
 * link parameters and routes. The routes live in the neighbouring modules and are all registered
 * on the one service handed in. Seeding marks who keeps the rooms, which rooms.ts reads on its
 * requests. The countdown data is built in one place and used twice, once for a stored
 * notification and once for the answer to a call.
 */
import { accounts } from '../../accounts.ts';
import type { Feature } from '../../feature.ts';
import { pdfPath, picturePath } from '../../files/paths.ts';
import { page } from '../../menu-entries.ts';
import { day, dayText } from '../../world/days.ts';
import { family, placeIdOf } from '../../world/families.ts';
import type { Trip } from '../../world/state.ts';
import { add } from '../../world/table.ts';
import { PORTO } from '../../world/trips.ts';
import { luana, sergio } from './accounts.ts';
import { checklistRoutes } from './checklist.ts';
import { PICTURES, drawingRoutes } from './drawings.ts';
import { feedRoutes } from './feed.ts';
import { hotelIdOf, hotelRoutes } from './hotel.ts';
import { roomRoutes } from './rooms.ts';
import { scheduleRoutes } from './schedule.ts';
import { confirmedRoutes } from './travellers.ts';
import { inMountains, weatherRoutes } from './weather.ts';

/** What helps before and during the trip: check-list, rooms, photos, weather, countdown, programme, hotel. */
export const tripTools: Feature = {
  // The tables start empty. The room keepers are filled by the seeds below, and the beds of a trip
  // when its room list is first asked for.
  records: () => ({ checklistOwners: {}, checklistCategories: {}, checklistItems: {}, roomKeepers: {}, beds: {} }),
  families: [family(luana, { step: 5, responsible: sergio, documents: true, medicalRecord: true })],
  hints: [`${accounts.step5.nome} and ${accounts.twoTrips.nome} are in charge of the rooms of their trips.`],
  // The key is the id of the place, not of the user, so somebody can be in charge on one trip and
  // not on another.
  seedPlace(state, place, { leader }) {
    if (leader) state.roomKeepers[place.id] = true;
  },
  // No call exists while seeding, so countdown() gets a function that returns the path unchanged.
  // The notification thus holds paths, where params() gives full addresses.
  seed(state) {
    state.roomKeepers[placeIdOf(accounts.twoTrips)] = true;
    add(state.notifications, {
      id: 12_001,
      usuarioId: luana.id,
      mensagem: 'A contagem regressiva começou! Mostre para a turma.',
      data: day(-1),
      acao: 'DaysToTravelPage',
      acaoParametros: { ...countdown(state.trips[PORTO]!, (path) => path), push: true },
    });
  },
  // The weather needs just a place, the other pages a paid one. A condition that fails leaves its
  // falsy value in the list instead of a page.
  entries: ({ place, paid }) => [
    place && page(62, 'WeatherDestinyPage', 'Clima', 'weather', { group: 'Destiny' }),
    paid && page(71, 'ChecklistPage', 'Checklist', 'checklist', { group: 'Preparations' }),
    paid && page(72, 'RoomlistPage', 'Room list', 'roomList', { group: 'Preparations' }),
    paid &&
      page(73, 'ShippingGuideLink', 'Guia de embarque', 'aviao', {
        group: 'Preparations',
        params: { link: 'guiaEmbarque' },
      }),
    paid && page(12_001, 'SchedulePage', 'Programação', 'calendar', { group: 'Destiny' }),
    paid && page(12_002, 'InformativeHotelPage', 'Informativo de Hotel', 'building', { group: 'Destiny' }),
    paid && page(12_003, 'FotovraPage', 'Fotovra', 'fotovra', { group: 'Destiny' }),
    paid && page(12_004, 'DaysToTravelPage', 'Contagem regressiva', 'hourglass', { group: 'Preparations' }),
    paid &&
      page(12_005, 'ConfirmedPassengersPage', 'Passageiros Confirmados', 'groupPassengers', { group: 'Preparations' }),
  ],
  // The link named guiaEmbarque in the boarding guide's entry is a key of this result, so the two
  // names must stay equal. Without a trip there is nothing to fill in.
  params({ call, trip }) {
    if (!trip) return undefined;
    // The guide's whole text travels in the query of its path, so nothing is saved when the link
    // is made.
    const guide = pdfPath('guia-de-embarque', 'Guia de embarque', [
      `${trip.colegio}, ${trip.turma}: ${trip.destino}`,
      `Embarque em ${dayText(trip.embarque)}. Chegue duas horas antes, com o RG original.`,
    ]);
    return {
      guiaEmbarque: call.url(guide),
      destinoId: trip.destinoId,
      hotelId: hotelIdOf(trip),
      ...countdown(trip, (path) => call.url(path)),
    };
  },
  routes({ Tormi }) {
    checklistRoutes(Tormi);
    roomRoutes(Tormi);
    feedRoutes(Tormi);
    weatherRoutes(Tormi);
    scheduleRoutes(Tormi);
    hotelRoutes(Tormi);
    confirmedRoutes(Tormi);
    drawingRoutes(Tormi);
  },
};

/**
 * The departure has to be a plain date such as 2030-01-05, because the time is appended to it as
 * text. The caller's function decides what form the two picture addresses take.
 */
function countdown(trip: Trip, address: (path: string) => string) {
  const banner = picturePath(inMountains(trip.destinoId) ? 'mountains' : 'sunset', { width: 600, height: 1100 });
  return {
    dataProposta: `${trip.embarque}T00:00:00.000Z`,
    diasViagem: { banner: address(banner), icon: address(`${PICTURES}/icones/aviao.svg`) },
  };
}
