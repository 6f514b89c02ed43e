import type { Scene } from '../../files/paths.ts';
import type { Centavos } from '../../world/money.ts';
import { GUARANTEE, GUARANTEE_DAYS } from '../../world/prices.ts';
import type { Trip } from '../../world/state.ts';
import { hasKit } from '../kit/catalog.ts';

export const Products = { GUARANTEE: 6101, KIT: 6102, SCHOONER: 6103, PHOTOS: 6104, CUP: 6105 } as const;

export interface Product {
  id: number;
  name: string;
  /** 0 for a bonus. */
  price: Centavos;
  promotion?: Centavos;
  category?: string;
  /** Offered once this is in the cart; `'trip'` for the trip itself. */
  complements?: number | 'trip';
  /** Comes with a coupon only. */
  hidden?: boolean;
  scene: Scene;
  cover?: boolean;
  pitch: string;
  icon: string;
  points: string[];
}

const PRODUCTS: Product[] = [
  {
    id: Products.GUARANTEE,
    name: 'Plano de Garantia de Cancelamento',
    price: GUARANTEE,
    category: 'PGC',
    complements: 'trip',
    scene: 'mountains',
    pitch: 'Imprevistos acontecem. Com o plano, desistir não custa a viagem inteira.',
    icon: 'pgc',
    points: [`Cancele até <b>${GUARANTEE_DAYS} dias</b> antes do embarque`, 'Sem multa e sem precisar justificar'],
  },
  {
    id: Products.KIT,
    name: 'Kit Exclusivo',
    price: 14_990,
    promotion: 12_990,
    category: 'KITP3',
    scene: 'party',
    pitch: 'A turma inteira com a mesma camisa, do embarque à última festa.',
    icon: 'tshirt',
    points: ['Peças oficiais da viagem, <b>no seu tamanho</b>', 'Entrega em casa antes do embarque'],
  },
  {
    id: Products.SCHOONER,
    name: 'Passeio de Escuna',
    price: 16_015,
    scene: 'sunset',
    cover: true,
    pitch: 'Uma tarde no mar, com parada para mergulho nos recifes.',
    icon: 'coconut',
    points: ['<b>4 horas</b> de passeio, com monitores', 'Frutas e água a bordo'],
  },
  {
    id: Products.PHOTOS,
    name: 'Álbum Digital do Passeio',
    price: 0,
    complements: Products.SCHOONER,
    scene: 'beach',
    cover: true,
    pitch: 'Presente para quem vai de escuna: as fotos do dia são por nossa conta.',
    icon: 'camera',
    points: ['Fotógrafo a bordo', 'Álbum disponível em até 48 horas'],
  },
  { id: Products.CUP, name: 'Copo Oficial', price: 0, hidden: true, scene: 'party', pitch: '', icon: '', points: [] },
];

export function productsOf(trip: Trip): Product[] {
  return PRODUCTS.filter(({ id }) => id !== Products.KIT || hasKit(trip.destinoId));
}

export function productOf(id: number): Product | undefined {
  return PRODUCTS.find((product) => product.id === id);
}

export interface Coupon {
  /** Off the trip; or off all of the cart, for one that leaves nothing to pay. */
  percent: number;
  /** So many cups come with it. */
  cups?: number;
  /** It goes when this product does. */
  needs?: number;
  /** For trying what the shop does when the cart changes behind it. */
  sideEffect?: 'outdates' | 'sellsOut';
}

export const COUPONS: Record<string, Coupon> = {
  FORMANDO10: { percent: 10, cups: 2 },
  ESCUNA5: { percent: 5, cups: 1, needs: Products.SCHOONER },
  CORTESIA: { percent: 100 },
  DESATUALIZA: { percent: 1, sideEffect: 'outdates' },
  ESGOTADO: { percent: 1, sideEffect: 'sellsOut' },
};
