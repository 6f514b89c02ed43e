/*
 * Maps page names to dynamic imports, so that a page's code is fetched only when its function is
 * called; `satisfies` checks the table against `PageList` and still keeps the exact keys in its
 * type.
 */
import { PageList } from '../../core/navigation/page-table';

export const TRIP_TOOLS_PAGES = {
  ConfirmedPassengersPage: () => import('./confirmed/confirmed-passengers-page'),
  DaysToTravelPage: () => import('./countdown/days-to-travel-page'),
  FilterFotovraPage: () => import('./photos/filter-fotovra-page'),
  FotovraPage: () => import('./photos/fotovra-page'),
  ImageViewFotvraPage: () => import('./photos/image-view-fotvra-page'),
  InformativeHotelPage: () => import('./hotel/informative-hotel-page'),
  SchedulePage: () => import('./schedule/schedule-page'),
  WeatherDestinyPage: () => import('./weather/weather-destiny-page'),
} satisfies PageList;
