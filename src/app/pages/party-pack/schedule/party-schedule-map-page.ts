/*
 * Shows a party's place on a map and, on request, the way there by car. After the first render
 * `initMap` centres the map, sets the marker and may open the panel; a panel answered with true
 * leads to `initDirection`, which draws the route. The page may be left during any wait for a
 * position or a route, so that is checked before the map is touched. `waits` drives the loading
 * ring.
 */
import {
  Component,
  ElementRef,
  OnDestroy,
  ViewEncapsulation,
  afterNextRender,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { GeoPoint, GeolocationPlugin } from '../../../core/device/geolocation-plugin';
import { Alerts } from '../../../core/feedback/alerts';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pagePresence } from '../../../core/navigation/page-hooks';
import { LoadingRing } from '../../../shared/components/loading/loading-ring';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { DirectionsRoute } from './directions-route';
import { MapsApi } from './maps-api';
import { ScheduledParty } from './party-schedule-route';

const PANEL = 'PartyScheduleModalPage';

/**
 * The record keeps its coordinates as text, with the longitude in `log`; the map and the routing
 * service need numbers.
 */
const placeOf = ({ lat, log }: ScheduledParty): GeoPoint => ({ latitude: parseFloat(lat), longitude: parseFloat(log) });

/** Where a party is, and the way there by car for whoever gives his position. */
@Component({
  selector: 'page-party-schedule',
  imports: [LoadingRing, PageHeader],
  template: `
    <page-header whose="" title="TEXT.partySchedule.parties" />
    <div class="map-area">
      <div #map role="region" aria-label="Mapa"></div>
      @if (waits()) {
        <loading-ring />
      }
    </div>
  `,
  // The map's elements know no component.
  encapsulation: ViewEncapsulation.None,
  styleUrl: './party-schedule-map-page.css',
})
export class PartyScheduleMapPage implements OnDestroy {
  private readonly page = pagePresence();
  private readonly alerts = inject(Alerts);
  private readonly directions = inject(DirectionsRoute);
  private readonly geolocation = inject(GeolocationPlugin);
  private readonly modals = inject(ModalInjectable);
  private readonly element = viewChild.required<ElementRef<HTMLElement>>('map');
  private map?: MapsApi;

  readonly party = input<ScheduledParty>();

  /** How many positions and routes are being waited for. */
  protected readonly waits = signal(0);

  constructor() {
    // A required `viewChild` throws when read before the view exists, and the map needs a rendered
    // element to draw in.
    afterNextRender(() => void this.quietly(() => this.initMap()));
  }

  ngOnDestroy(): void {
    // The page may be left before a map was made, hence the `?.`.
    this.map?.remove();
  }

  private async initMap(): Promise<void> {
    const party = this.party();
    // A failure is swallowed here so that the map still opens, centred on the party.
    const position = await this.geolocation.currentPosition().catch(() => undefined);
    const centre = position ?? (party && placeOf(party));
    if (this.page.gone || !centre) return;
    this.map = new MapsApi(this.element().nativeElement, centre);
    if (position) this.map.showPosition(position);
    if (!party) return;
    // Setting the marker moves the view to the party, so the person's position stays the centre
    // only when there is no party.
    this.map.addAMarker({ message: party.festa, place: placeOf(party), tapped: () => void this.openPanel(party) });
    // All that the panel offers is the way from here.
    if (position) void this.openPanel(party);
  }

  private async openPanel(party: ScheduledParty): Promise<void> {
    // Tapping the marker while the panel is open must not stack a second one, and a page that is
    // not shown opens none.
    if (!this.page.shown || this.modals.isShown(PANEL)) return;
    // Both callers drop this promise, so the route needs its own `quietly` to catch its failures.
    // The ring also stays away while the panel merely waits for an answer.
    if (await this.modals.present<boolean>(PANEL, { data: party })) await this.quietly(() => this.initDirection(party));
  }

  private async initDirection(party: ScheduledParty): Promise<void> {
    // Asked again rather than kept from `initMap`, where it may have failed. A failure now ends in
    // `quietly`, without an alert.
    const position = await this.geolocation.currentPosition();
    if (this.page.gone) return;
    const directions = await this.directions.byCar(position, placeOf(party));
    if (this.page.gone) return;
    if ('way' in directions) {
      // Drawn even when another page covers this one; the alert below is kept for a page that is
      // in view.
      this.map?.drawRoute(position, directions.way);
    } else if (this.page.shown) {
      const message = `Directions request failed due to${directions.status}`;
      void this.alerts.choose({ message, options: [{ text: 'OK', value: undefined }] });
    }
  }

  /** Mostly what fails is a position that the person chose not to give, and that is no error to tell. */
  private async quietly(work: () => Promise<void>): Promise<void> {
    // A count, not a flag: the marker can open the panel again while a route is still loading.
    // With two routes under way, the first to end takes 2 to 1 and the ring stays.
    this.waits.update((count) => count + 1);
    try {
      await work();
    } catch (failure) {
      console.warn('The map could not go on', failure);
    } finally {
      // In `finally`, or a failed job would leave the ring turning.
      this.waits.update((count) => count - 1);
    }
  }
}
