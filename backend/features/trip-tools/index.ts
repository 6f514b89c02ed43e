import type { Feature } from '../../feature.ts';
import { pdfPath } from '../../files/paths.ts';
import { page } from '../../menu-entries.ts';
import { dayText } from '../../world/days.ts';

/** What helps before and during the trip: weather, check-list, rooms. */
export const tripTools: Feature = {
  entries: ({ place, paid }) => [
    place && page(62, 'WeatherDestinyPage', 'Clima', 'weather', { group: 'Destiny' }),
    paid && page(71, 'ChecklistPage', 'Checklist', 'checklist', { group: 'Preparations' }),
    paid && page(72, 'RoomlistPage', 'Room list', 'roomList', { group: 'Preparations' }),
    paid &&
      page(73, 'ShippingGuideLink', 'Guia de embarque', 'aviao', {
        group: 'Preparations',
        params: { link: 'guiaEmbarque' },
      }),
  ],
  params({ call, trip }) {
    if (!trip) return undefined;
    const guide = pdfPath('guia-de-embarque', 'Guia de embarque', [
      `${trip.colegio}, ${trip.turma}: ${trip.destino}`,
      `Embarque em ${dayText(trip.embarque)}. Chegue duas horas antes, com o RG original.`,
    ]);
    return { guiaEmbarque: call.url(guide) };
  },
};
