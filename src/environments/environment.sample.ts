import { Settings } from './settings';

/** The shape of the settings for real services: copy this file to environment.live.ts and put in the real values. */
export const environment: Settings = {
  Tormi: 'https://users.operator.example',
  Vasku: 'https://passengers.operator.example',
  Quendo: 'https://places.operator.example',
  Postrel: 'https://mailer.operator.example',
  Delivery: 'https://delivery.operator.example',
  Toggle: 'https://toggles.operator.example/feature-toggle/api',
  Ip: 'https://ip.operator.example',
  Directions: 'https://routes.operator.example',
  map: {
    tiles: 'https://tiles.operator.example/{z}/{x}/{y}.png',
    credit: '© the provider of the tiles',
    markerIcon: 'assets/images/logo.svg',
  },
  PROPOSAL_IMAGE_BUCKET: 'https://pictures.operator.example/',
  SCHEDULE_FALLBACK_TRIP: 78424,
  Token: 'the service token',
  DeliveryToken: 'Bearer the token of the kit delivery',
  Storage: 'the passphrase of the stored record',
  Session: 'the passphrase of the record in memory',
  SecretKeyCommission: 'the secret of the QR codes',
  PROD: true,
  site: 'https://www.operator.example',
  contacts: {
    numberSac: '(11) 0000-0000',
    callNumberSac: '1100000000',
    emailSac: 'atendimento@operator.example',
    storeTavrin: '1100000001',
    chat: {
      host: 'https://chat.operator.example',
      service: '5511900000100',
      sales: '5511900000200',
      coupons: '5511900000300',
    },
  },
  store: {
    Android: 'https://store.operator.example/android',
    iOS: 'https://store.operator.example/ios',
  },
};
