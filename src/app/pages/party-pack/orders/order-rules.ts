import { OrderStatus } from '../../../core/ids';
import { PurchasedPack, PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { Tone } from '../../../shared/components/tone';
import { PartyPaymentType } from '../payment-types';

export type OwnParty = NonNullable<PurchasedPack['passeiosBaladas']>[number];

export interface OrderLook {
  tone: Tone;
  icon: string;
  /** Translation key. */
  label: string;
}

const PAID: OrderLook = { tone: 'ok', icon: 'check', label: 'TEXT.partyPack.statusFollow.pay' };
const PENDING: OrderLook = { tone: 'waiting', icon: 'alert', label: 'TEXT.partyPack.statusFollow.pending' };
// Another shape than the pending one's, for those who can't tell the two colours apart.
const REFUSED: OrderLook = { tone: 'bad', icon: 'warning', label: 'TEXT.partyPack.statusFollow.refuse' };
export const ORDER_LOOKS = [PAID, PENDING, REFUSED];

export function orderLook(status: number): OrderLook {
  if (status === OrderStatus.APROVED) return PAID;
  return status === OrderStatus.PENDING ? PENDING : REFUSED;
}

export function paymentLabel({ pagamentoTipoId }: PurchasedPack): string {
  if (pagamentoTipoId === PartyPaymentType.SLIP) return 'Boleto';
  return pagamentoTipoId === PartyPaymentType.PIX ? 'PIX' : 'Cartão';
}

/** What can be done about an order that waits for its money. */
export function orderAction({ status, pagamentoTipoId }: PurchasedPack): 'cancel' | 'copyPix' | undefined {
  if (status !== OrderStatus.PENDING) return undefined;
  if (pagamentoTipoId === PartyPaymentType.SLIP) return 'cancel';
  return pagamentoTipoId === PartyPaymentType.PIX ? 'copyPix' : undefined;
}

export function allOrders(packs: PurchasedPacks | undefined): PurchasedPack[] {
  return [packs?.pacotesPendentes, packs?.pacotesAprovados, packs?.pacotesCancelados].flatMap((list) => list ?? []);
}

export function ownParties({ pacotesAprovados }: PurchasedPacks): OwnParty[] {
  return (pacotesAprovados ?? []).flatMap(({ passeiosBaladas }) => passeiosBaladas ?? []);
}

/** What a purchase must know of earlier orders for a free pass. Undefined is not known, which is no "none". */
export interface FreePassFlags {
  /** There is one that was not cancelled. */
  compraFreePass?: boolean;
  freePassCompraPendente: boolean;
  isfreePasssCompraAprovada?: boolean;
}

export function freePassFlags({ pacotesPendentes, pacotesAprovados }: PurchasedPacks): FreePassFlags {
  const livePasses = (orders: PurchasedPack[] | undefined): PurchasedPack[] =>
    (orders ?? []).filter(({ freepass, status }) => freepass && status !== OrderStatus.CANCELED);
  const pending = livePasses(pacotesPendentes);
  const approved = livePasses(pacotesAprovados);
  return {
    compraFreePass: pending.length + approved.length > 0,
    freePassCompraPendente: pending.some(({ status }) => status !== OrderStatus.APROVED),
    isfreePasssCompraAprovada: approved.some(({ status }) => status === OrderStatus.APROVED),
  };
}

/** Where "see the parties" leads: to those that are paid, or else to the purchase. */
export function partiesPage({ pacotesAprovados }: PurchasedPacks): 'MyPartiesPage' | 'PartyPackPurchasePage' {
  return pacotesAprovados?.length ? 'MyPartiesPage' : 'PartyPackPurchasePage';
}
