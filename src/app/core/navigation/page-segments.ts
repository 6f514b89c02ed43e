/** Segments given before there was a rule; addresses that people kept must go on naming the same page. */
const EXCEPTIONS: Readonly<Record<string, string>> = {
  InformationPage: 'information.page',
  LoginPage: 'login.page',
  LoadingComponent: 'loading.component',
  PartyScheduleMapPage: 'party-schedule',
  PartySchedulePage: 'party-schedule-list',
  RoomlistPage: 'room-list',
  ModalInformacoeSac: 'modal-informacoes-sac',
};

/** A page's part of the address: "PaymentIntroPage" is "payment-intro". */
export function segmentOf(name: string): string {
  return (
    EXCEPTIONS[name] ??
    name
      .replace(/Page(Old)?$/, '$1')
      .replaceAll('_', '-')
      .replace(/([a-z\d])([A-Z])/g, '$1-$2')
      .replace(/([A-Z])([A-Z][a-z])/g, '$1-$2')
      .toLowerCase()
  );
}
