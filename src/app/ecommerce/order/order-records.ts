import { KitReservation } from '../../core/kit/kit-records';
import { Reais } from '../../core/money/money';
import { CartId } from '../purchase/shop-tables';

/** A card as it was typed. */
export interface EcommerceCardPayload {
  numero?: string;
  nome?: string;
  validade?: string;
  cvv?: string;
  /** Only when two cards pay. */
  valorParcial?: Reais;
}

export interface EcommerceOrderPayload {
  idSessaoCompra: CartId | null;
  cartao?: EcommerceCardPayload;
  localizador?: string;
  pix: boolean;
  cartaoDois?: EcommerceCardPayload;
  reservaKit: KitReservation | null;
  listaEspera: boolean;
}

/** Its further fields name the first slip, and go back to the server as they came. */
export interface EcommerceOrderAnswer {
  /** Only an order that was taken has one. */
  idPagamento?: number | string;
  pixCopiaECola?: string | null;
}
