/*
 * Supplies the pages of the party purchase with the session and parameters they need to be opened
 * on their own. The free pass is built from the backend's real answer, while the payment pages
 * share one made-up amount and differ only in the method and instalments chosen. The samples for
 * after the purchase are merged in.
 */
import { lara } from '../../backend/features/party-purchase/accounts.ts';
import { tablePath } from '../../backend/files/paths.ts';
import { placeIdOf } from '../../backend/world/families.ts';
import { environment } from '../../src/environments/environment.ts';
import { LONG, Sample, Samples, Stage } from '../sample.ts';
import { setSession } from '../support.ts';
import { afterPurchase } from './after-purchase-samples.ts';

const checkinId = placeIdOf(lara);

/** A free pass with all parties of the real offer, as the page of the choice hands it on. */
async function freePass({ page }: Stage) {
  const answer = await page.request.get(`${environment.Tormi}/usuarios/passeiosBaladas/pacotes`, {
    headers: { Authorization: environment.Token },
    params: { paxId: lara.paxId, checkinId },
  });
  // Only the first package is used. The parties are not copied, so the long name set below shows
  // up in baladas as well.
  const [baladas] = (await answer.json()).viagensPacotes;
  const parties = baladas.pacoteDisponivel.passeiosBaladas;
  parties[1].passeioBaladaComercial = `Aniversário de ${LONG}`;
  const value = { freepassValue: 209.7, freepassValueOriginal: 209.7 };
  return { baladas, partyPack: { parties, freepass: true, checkinId }, individual: false, step: ['F'], ...value };
}

/**
 * An id that matches none of the methods, such as 0, leaves all unselected.
 */
const method = (id: number, name: string, installments: number, chosen: number) => ({
  id,
  title: `TEXT.genericPayment.paymentMethod.${name}`,
  installments,
  selected: id === chosen,
});

/**
 * Without an instalment the page opens with none chosen yet. The same parties go in twice, inside
 * the metadata and beside it.
 */
function paying(chosen: number, installment?: number): Sample {
  const parties = [{ grupo: 'B', valorFreepass: 12_345.67 }];
  const methods = [
    method(392, 'creditCard', 6, chosen),
    method(18, 'bankSlip', 3, chosen),
    method(1505, 'pix', 1, chosen),
  ];
  const data = { methods, installment, totalValue: 12_345.67, metadata: { freepass: true, parties } };
  return {
    as: lara,
    // The discount is read from the session, so it must be there before the page opens.
    before: ({ page }) => setSession(page, { porcentagemDescontoBalada: 10 }),
    params: { data, parties, ingressosSelecionados: parties, checkinId },
  };
}

/**
 * The keys are page names. Those written here win over equal ones from the spread.
 */
export const samples: Samples = {
  ...afterPurchase,
  GenericBankSlipPaymentPage: paying(18, 3),
  GenericBankSlipPaymentSuccess: {
    params: { params: { pedidoPIX: { pixCopiaECola: `000201${'0123456789'.repeat(12)}` } } },
  },
  GenericCreditCardPaymentPage: paying(392, 6),
  GenericInstallmentsPaymentPage: paying(392),
  GenericPaymentMethodPage: paying(0),
  IngressosListPage: { as: lara, params: async (stage) => ({ params: await freePass(stage) }) },
  PartyPackContractPage: paying(0),
  PartyPackDescriptionPage: { as: lara },
  PartyPackInformationModalPage: {},
  PartyPackPurchasePage: { as: lara },
  PartyPackPurchaseSummaryPage: {
    as: lara,
    before: ({ page }) => setSession(page, { toggleCupomBaladasLiberado: true, toggleExibicaoDataFestas: true }),
    params: freePass,
  },
  PurchaseRulesPage: { as: lara },
  TicketsPerTierPage: {
    params: {
      link: tablePath('Valores por lote', [
        ['Lote', 'Free pass'],
        ['1º lote', 'R$ 209,70'],
      ]),
    },
  },
};
