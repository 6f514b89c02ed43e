/*
 * Supplies the pages that follow a party purchase with an account, fixed parameters or a party
 * fetched from the backend. That request needs the stage, so it is passed on as a function instead
 * of a value.
 */
import { renata } from '../../backend/features/party-orders/accounts.ts';
import { environment } from '../../src/environments/environment.ts';
import { LONG, Samples, Stage } from '../sample.ts';

export const AT_THE_HOTEL = { latitude: -16.4452, longitude: -39.0718 };

/**
 * Takes the second party of the first entry. An empty answer would throw here, while an entry with
 * a single party would give an undefined `party`.
 */
async function party({ page }: Stage) {
  const answer = await page.request.get(`${environment.Tormi}/programacao/festas`, {
    headers: { Authorization: environment.Token },
    params: { usuarioId: renata.id },
  });
  return { party: (await answer.json())[0].festas[1] };
}

/**
 * The id is a sum that keeps the three orders apart: 858 with 18 gives 50,000,976, 858 with 1505
 * gives 50,002,463 and 859 with 392 gives 50,001,351.
 */
const order = (status: number, pagamentoTipoId: number) => ({
  id: 50_000_100 + status + pagamentoTipoId,
  status,
  pagamentoTipoId,
  pedidoData: '2024-03-05T14:30:00.000Z',
  codigoPix: '000201',
  passeiosBaladas: [{ passeioBaladaComercial: `Aniversário de ${LONG}` }],
});
const baladas = [
  { passeioBalada: `Aniversário de ${LONG}`, valor: 12_345.67 },
  { passeioBalada: 'Noite neon', valor: 79.9 },
];
const refund = { params: { reembolso: { baladas }, tiposPagamento: [392, 392] } };

export const afterPurchase: Samples = {
  MyPartiesPage: { as: renata },
  PartyPackAvailableDataRefundPage: refund,
  PartyPackAvailableRefundPage: refund,
  PartyPackCancelModalPage: {},
  PartyPackRefundSuccessPage: refund,
  PartyPackStatusPage: {
    params: {
      partyPack: { pacotesPendentes: [order(858, 18), order(858, 1505)], pacotesAprovados: [order(859, 392)] },
    },
  },
  PartyScheduleConfirmedPassengersPage: { params: party },
  PartyScheduleMapPage: {
    prepare: async ({ page }) => {
      // Granted so that no permission prompt holds up the position set next.
      await page.context().grantPermissions(['geolocation']);
      await page.context().setGeolocation(AT_THE_HOTEL);
    },
    params: party,
  },
  PartyScheduleModalPage: { params: { data: { festa: `Aniversário de ${LONG}` } } },
  PartySchedulePage: { as: renata },
  RequestRefundModalPage: {},
  WaitingPage: { as: renata },
};
