/*
 * Says how the pages around a trip are opened as samples. They share one set of parameters, to
 * which a page may add its own.
 */
import { PICTURES } from '../../backend/features/trip-tools/drawings.ts';
import { picturePath } from '../../backend/files/paths.ts';
import { day } from '../../backend/world/days.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { MENU_PARAMS, Sample, Samples } from '../sample.ts';
import { accounts } from '../support.ts';

/**
 * Builds the parameters for the step4 account, with the place id that belongs to it. What is
 * passed in more is spread last, so it also replaces a shared value of the same name.
 */
const opened = (more: object = {}): Sample => ({
  params: { params: { ...MENU_PARAMS, checkinId: placeIdOf(accounts.step4), destinoId: 1, hotelId: 12_001, ...more } },
});

export const samples: Samples = {
  ConfirmedPassengersPage: opened(),
  DaysToTravelPage: opened({
    push: true,
    dataProposta: day(163),
    diasViagem: { banner: picturePath('sunset', { width: 600, height: 1100 }), icon: `${PICTURES}/icones/aviao.svg` },
  }),
  FilterFotovraPage: opened({ filter: { id: 2, titulo: 'Fora da balada' } }),
  FotovraPage: opened(),
  ImageViewFotvraPage: opened({ id: 1 }),
  InformativeHotelPage: opened(),
  SchedulePage: opened(),
  WeatherDestinyPage: opened(),
};
