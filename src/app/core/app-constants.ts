import { version } from '../../../package.json';
import { environment } from '../../environments/environment';

export const AppConstants = {
  VERSION_APP: version,
  TYPE_PAX: 'pax',
  TYPE_RESP: 'resp',
  TYPE_CASH: 'cash',
  TYPE_INSTALLMENTS: 'installments',
  TYPE_ALL: 'all',
  LINK_MARKET: environment.store,
  STATUSBAR_COLOR: { prod: '#000000', hom: '#FF0000' },
  CONTACTS: environment.contacts,
  /** `tipo` of a user. A teacher (3) is a passenger who is his own responsible. */
  PROFILE: { passenger: { type: 0 }, responsible: { type: 1 }, teacher: { type: 3 } },
} as const;

/** Topics of the event bus, spelled as all listeners expect them. */
export const EVENTS = {
  showLoading: 'loading:toogle',
  modalError: 'modal:error',
  notifications: 'notifications:on',
  uploadImageMenu: 'image:set',
  pushaPagePermission: 'pushPage:permissions',
  continueProcess: 'avancarProcessoCompra',
  /** The responsible's data are saved, and the shop may go on. */
  continueShopProcess: 'avancarProcessoCompraVelmor',
} as const;

/** Ids of the home's top entries that are treated by id. */
export const HomeMenus = { ADD_PAX: 32, MY_ORDER: 34, DESTINY: 38, THE_TAVRIN: 39, MEETING: 99 } as const;

/** Device-storage key of the trip that the person looks at. */
export const TRAVEL_ON_FOCUS = 'TRAVEL_ON_FOCUS';
