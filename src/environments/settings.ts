/** What a build of the app has to be told: addresses, secrets and contacts. One file of values per target. */
export interface Settings {
  /** Main user service: users, login, menu, orders, shop, notifications. */
  Tormi: string;
  /** Passengers, proposals and legal documents. */
  Vasku: string;
  /** Maps, schools and commissions. */
  Quendo: string;
  /** Mailer. */
  Postrel: string;
  /** Kit delivery. */
  Delivery: string;
  /** Feature toggles. */
  Toggle: string;
  /** Answers `{ IP }` with the caller's public address. */
  Ip: string;
  /** Routes by car: answers `/route/v1/driving/<from>;<to>` with the way as a GeoJSON line. */
  Directions: string;
  map: {
    /** Address of a tile, with `{z}`, `{x}` and `{y}` in it. */
    tiles: string;
    /** The credit that the tiles' provider asks for, shown in the map's corner. */
    credit: string;
    /** The picture on a party's marker. */
    markerIcon: string;
  };
  /** Where the pictures of the trip offers lie; ends in "/". */
  PROPOSAL_IMAGE_BUCKET: string;
  /** The trip whose programme shows when a menu names none. */
  SCHEDULE_FALLBACK_TRIP: number;
  /** Service token, sent without a prefix. */
  Token: string;
  /** The app's token at the kit delivery, with "Bearer " before it. */
  DeliveryToken: string;
  /** Passphrase of the signed-in record kept on the device. */
  Storage: string;
  /** Passphrase of the copy of the user kept in memory. */
  Session: string;
  /** Signs a person's QR code; the same in every build that reads the same codes. */
  SecretKeyCommission: string;
  /** Real money and real people: dark status bar, quiet console. */
  PROD: boolean;
  /** The operator's web site. */
  site: string;
  contacts: {
    /** Customer service, as shown. */
    numberSac: string;
    /** Customer service, as dialled. */
    callNumberSac: string;
    emailSac: string;
    /** Shop's phone, digits only. */
    storeTavrin: string;
    /** Host of the chat links and the numbers behind them: country and area code, digits only. */
    chat: { host: string; service: string; sales: string; coupons: string };
  };
  store: {
    /** Store pages, for sharing and for updating. */
    Android: string;
    iOS: string;
  };
}
