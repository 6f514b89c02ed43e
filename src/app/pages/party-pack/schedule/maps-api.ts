import * as leaflet from 'leaflet';
import { environment } from '../../../../environments/environment';
import { GeoPoint } from '../../../core/device/geolocation-plugin';

export interface MapMarker {
  /** Plain text for its window. */
  message: string;
  place: GeoPoint;
  tapped: () => void;
}

const STREETS_ZOOM = 15;
const PIN = 48;

const latLng = ({ latitude, longitude }: GeoPoint): leaflet.LatLng => leaflet.latLng(latitude, longitude);

/** One map in an element; all that the app knows of the map library. Its look is in `party-schedule-map-page.css`. */
export class MapsApi {
  private readonly map: leaflet.Map;
  private readonly resizing: ResizeObserver;
  private mylocation?: leaflet.CircleMarker;

  constructor(element: HTMLElement, centre: GeoPoint) {
    // The library's zoom animation ends by a timer, which throws when the map was removed in between.
    this.map = leaflet.map(element, { zoomControl: false, zoomAnimation: false });
    this.map.setView(latLng(centre), STREETS_ZOOM);
    // Its own credit is a link, which would put another site where the app is.
    this.map.attributionControl.setPrefix(false);
    leaflet.control.zoom({ position: 'topright', zoomInTitle: 'Aproximar', zoomOutTitle: 'Afastar' }).addTo(this.map);
    leaflet.tileLayer(environment.map.tiles, { attribution: environment.map.credit }).addTo(this.map);
    this.resizing = new ResizeObserver(() => this.map.invalidateSize());
    this.resizing.observe(element);
  }

  /** Where the person is now. */
  showPosition(position: GeoPoint): void {
    const look = { radius: 9, className: 'own-position', interactive: false };
    this.mylocation ??= leaflet.circleMarker(latLng(position), look).addTo(this.map);
    this.mylocation.setLatLng(latLng(position)).bringToFront();
  }

  /** Moves the map there, and opens the marker's window. */
  addAMarker({ message, place, tapped }: MapMarker): void {
    const picture = Object.assign(new Image(), { src: environment.map.markerIcon, alt: '' });
    const icon = leaflet.divIcon({
      html: picture,
      className: 'pin',
      iconSize: [PIN, PIN],
      iconAnchor: [PIN / 2, PIN + 8],
      popupAnchor: [0, -PIN],
    });
    // The library would read a text as markup.
    const text = Object.assign(document.createElement('span'), { textContent: message });
    this.map.setView(latLng(place), STREETS_ZOOM, { animate: false });
    const marker = leaflet.marker(latLng(place), { icon, title: message }).addTo(this.map);
    marker.bindPopup(text, { closeButton: false, maxWidth: 220, autoPan: false }).openPopup();
    const open = (): void => {
      marker.openPopup();
      tapped();
    };
    marker.on('click', open).on('keypress', ({ originalEvent }) => originalEvent.key === 'Enter' && open());
  }

  /** Shows the whole way from where the person is now. Earlier ways stay. */
  drawRoute(position: GeoPoint, way: readonly GeoPoint[]): void {
    const line = leaflet.polyline(way.map(latLng), { className: 'route', weight: 6, interactive: false });
    line.addTo(this.map);
    this.showPosition(position);
    // Above the way there must be room for the marker and its window.
    this.map.fitBounds(line.getBounds(), { paddingTopLeft: [70, 130], paddingBottomRight: [70, 40], animate: false });
  }

  remove(): void {
    this.resizing.disconnect();
    this.map.remove();
  }
}
