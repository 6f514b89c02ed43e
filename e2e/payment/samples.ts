/*
 * Gives each payment page what it needs to be shown on its own: who is signed in, the chosen
 * passenger, the session's purchase and the page's parameters. Pages that depend on a purchase go
 * through `buyer`, so they show one and the same choice; an empty entry needs nothing beyond the
 * defaults.
 */
import { alice, bruno, claudia, sergio } from '../../backend/features/trip-checkout/accounts.ts';
import { pricesOf } from '../../backend/world/prices.ts';
import { PORTO, trip } from '../../backend/world/trips.ts';
import { Sample, Samples } from '../sample.ts';
import { beginPurchase } from './road.ts';

/**
 * Prices are in cents, so this trip costs R$ 12.890,00.
 */
const proposalCheckout = pricesOf(trip(PORTO, { price: 1_289_000 }), true);
const choice = { paymentMethodId: 1, installments: 10, pgc: true };

const buyer = (params?: Sample['params']): Sample => ({
  as: claudia,
  child: alice,
  // `beginPurchase` reads the proposal and the passenger from the session, so it can only run once
  // both are there.
  before: ({ page }) => beginPurchase(page, choice),
  params,
});

export const samples: Samples = {
  AgencyLocationPage: {},
  AgencySelectionPage: {},
  CupomAuthorizationPage: {},
  CupomPage: { params: { tipoCupom: 2 } },
  GenerateTicketPage: {},
  PaymentCreditCardPage: buyer({ checkout: proposalCheckout }),
  PaymentInstallmentPage: { params: { type: { value: 11 }, proposalCheckout } },
  PaymentMethodOptionsPage: buyer({ hasInstallments: true, proposalCheckout }),
  PaymentMethodPage: buyer({ verificarSessaoLiberada: true }),
  PaymentPgcPage: buyer(),
  PaymentPgcTermsPage: buyer(),
  PaymentSentPage: buyer({ customMessage: 'Em breve, você receberá um e-mail com a confirmação do pagamento.' }),
  PaymentServiceVoucherPage: { as: sergio, child: bruno },
  PurchaseSummaryPage: buyer(),
  RespSignaturePage: buyer({ proposalCheckout }),
  RespSignatureSignPage: {},
  RespSignatureTermsPage: buyer(),
  RespTermsDocumentPage: buyer(),
};
