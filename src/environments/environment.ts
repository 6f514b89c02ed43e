import { Settings } from './settings';

/**
 * Values for the backend of this repository, which serves the app from the same address.
 * A build for real services takes environment.live.ts in its place.
 */
export const environment: Settings = {
  Tormi: '/services/tormi',
  Vasku: '/services/vasku',
  Quendo: '/services/quendo',
  Postrel: '/services/postrel',
  Delivery: '/services/delivery',
  Toggle: '/services/toggle/feature-toggle/api',
  Ip: '/services/ip',
  Directions: '/services/directions',
  map: { tiles: '/files/tiles/{z}/{x}/{y}', credit: 'Mapa ilustrativo', markerIcon: 'assets/images/logo.svg' },
  PROPOSAL_IMAGE_BUCKET: '/',
  SCHEDULE_FALLBACK_TRIP: 78424,
  Token: 'demo-service-token',
  DeliveryToken: 'Bearer demo-delivery-token',
  Storage: 'demo passphrase of the record that this device keeps for them',
  Session: 'demo passphrase of the copy in memory',
  SecretKeyCommission: 'demo012345',
  PROD: false,
  site: 'https://www.tavrin.example',
  contacts: {
    numberSac: '(11) 4000-1234',
    callNumberSac: '1140001234',
    emailSac: 'atendimento@tavrin.example',
    storeTavrin: '1140005678',
    chat: {
      host: 'https://chat.tavrin.example',
      service: '5511940001234',
      sales: '5511940005678',
      coupons: '5511940009012',
    },
  },
  store: {
    Android: 'https://store.tavrin.example/android',
    iOS: 'https://store.tavrin.example/ios',
  },
};
