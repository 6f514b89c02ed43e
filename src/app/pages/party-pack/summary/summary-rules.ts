import { OrderStatus } from '../../../core/ids';
import { Reais, readAmount, roundReais } from '../../../core/money/money';
import { PartyItem, PartyPackOffer, PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { GenericPaymentData, GenericPaymentMethod, PartyPackSelection } from '../../../core/party-pack/party-purchase';
import { PartyCoupon } from '../../../core/payment/payment-records';
import { PartyPaymentType } from '../payment-types';
import { isCourtesy, priceListOf, priceOf, totalOf } from '../prices';
import { PartyStepParams, extrasOf, partiesOf } from '../purchase-draft';

export type Purchase = Pick<PartyStepParams, 'partyPack' | 'baladas' | 'individual' | 'freepassValue'>;

export type Ordered = Pick<PartyPackSelection, 'freepass' | 'parties'>;

export interface SummaryRow {
  item: PartyItem;
  courtesy: boolean;
  price?: Reais;
}

/** Those without a place in the order come last. */
export function sortedParties({ parties }: PartyPackSelection): PartyItem[] {
  const place = ({ ordemCortesia }: PartyItem): number => ordemCortesia ?? Number.MAX_SAFE_INTEGER;
  return [...parties].sort((a, b) => place(a) - place(b));
}

/** What is bought, then the parties that come free with single ones. */
export function summaryRows({ partyPack, baladas, individual }: Purchase): SummaryRow[] {
  const list = priceListOf(individual);
  const gifts = individual ? partiesOf(baladas).filter((party) => isCourtesy(party, list)) : [];
  const items = new Set([...sortedParties(partyPack), ...gifts]);
  return [...items].map((item) => ({ item, courtesy: isCourtesy(item, list), price: priceOf(item, list) }));
}

/** A coupon is always worked out from the total without one, so coupons don't add up. */
export function summaryTotal({ partyPack, individual, freepassValue }: Purchase, coupon?: PartyCoupon): Reais {
  const plain = individual ? totalOf(partyPack.parties, 'individual') : freepassValue;
  return roundReais(readAmount(coupon?.novoValor) ?? plain);
}

export function paymentData(
  purchase: Purchase,
  coupon: PartyCoupon | undefined,
  payMethod: GenericPaymentMethod['payMethod'],
): GenericPaymentData {
  const { partyPack, individual } = purchase;
  const totalValue = summaryTotal(purchase, coupon);
  return {
    methods: methodsOf(partyPack).map((method) => ({ ...method, payMethod })),
    totalValue,
    // The order of a free pass names the plain sum; the server takes coupon and discount off by itself.
    metadata: {
      ...partyPack,
      totalValue: individual ? totalValue : totalOf(partyPack.parties, 'freepass'),
      cupom: coupon?.cupom,
    },
    valorCupom: coupon?.novoValor,
    cupomValor: coupon?.valor,
  };
}

/** A free pass that is a gift and holds no paid extra, or a coupon that left nothing. */
export function nothingToPay({ metadata, valorCupom }: GenericPaymentData): boolean {
  const { freepass, cortesiaTotal, ingressos, parties } = metadata;
  const paidIds = (ingressos ?? []).filter((extra) => !extra.cortesiaFreepass).map((extra) => extra.passeioBaladaId);
  const paidExtra = parties.some(({ passeioBaladaId }) => paidIds.includes(passeioBaladaId));
  return Boolean(freepass && cortesiaTotal && !paidExtra) || valorCupom === 0;
}

/** Whether an order stands for any of this. Orders know their items by name only, and the same gift may be in several. */
export function isOrdered({ freepass, parties }: Ordered, packs: PurchasedPacks): boolean {
  const names = parties.flatMap(({ passeioBaladaComercial }) => passeioBaladaComercial || []);
  const orders = [...(packs.pacotesPendentes ?? []), ...(packs.pacotesAprovados ?? [])];
  return orders
    .filter(({ status }) => status !== OrderStatus.CANCELED)
    .some(
      (order) =>
        (freepass && order.freepass) ||
        order.passeiosBaladas?.some((item) => !item.cortesia && names.includes(item.passeioBaladaComercial ?? '')),
    );
}

/** Whether any of this has another price by now, or is off sale. */
export function isOutdated({ freepass, parties }: Ordered, offer: PartyPackOffer): boolean {
  const list = priceListOf(!freepass);
  const onSale = [...partiesOf(offer), ...extrasOf(offer)];
  return parties.some((item) => {
    const now = onSale.find(({ passeioBaladaId }) => passeioBaladaId === item.passeioBaladaId);
    return !now || priceOf(now, list) !== priceOf(item, list);
  });
}

function methodsOf({ paymentForms, freepass }: PartyPackSelection): Omit<GenericPaymentMethod, 'payMethod'>[] {
  const { cartao, boleto, pix, parcelas } = paymentForms ?? {};
  const method = (id: number, name: string, installments = 0) =>
    ({
      id,
      title: `TEXT.genericPayment.paymentMethod.${name}`,
      installments,
      finishPage: id === PartyPaymentType.CARD ? 'GenericCreditCardPaymentPage' : 'GenericBankSlipPaymentPage',
    }) as const;
  return [
    cartao && method(PartyPaymentType.CARD, 'creditCard', freepass ? parcelas?.cartao : parcelas?.cartaoIndividual),
    boleto && method(PartyPaymentType.SLIP, 'bankSlip', parcelas?.boleto),
    pix && method(PartyPaymentType.PIX, 'pix', parcelas?.pix),
  ].flatMap((offered) => offered || []);
}
