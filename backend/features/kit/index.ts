/*
 * Puts the kit feature together from its tables, demo families, menu entries, parameters and
 * routes. The seed writes into the tables that the records function creates, so those must exist
 * first, and it finds the places of the demo people through their accounts. Menu entries and
 * pickup options appear once the trip is paid. Delivery, reservations and pickup bring their own
 * routes.
 */
import type { Feature } from '../../feature.ts';
import { page } from '../../menu-entries.ts';
import { day, dayText } from '../../world/days.ts';
import { family, placeIdOf } from '../../world/families.ts';
import type { State } from '../../world/state.ts';
import { add } from '../../world/table.ts';
import { GRAMADO } from '../../world/trips.ts';
import { caio, enzo, lia, maite, nina, otavio } from './accounts.ts';
import { USUAL_ADDRESS, deliveryRoutes } from './delivery.ts';
import { PICKUP_OPTIONS, pickupRoutes } from './pickup.ts';
import { reservationRoutes } from './reservations.ts';

/**
 * Step 5 is what the home counts as paid, so a family with these settings sees the kit entries
 * from the start.
 */
const READY = { step: 5, medicalRecord: true, documents: true } as const;

/** The trip kit, and who picks the passenger up. */
export const kit: Feature = {
  // Being a function, it hands out new empty tables at each call, so two states do not share their
  // orders.
  records: () => ({ kitOrders: {}, kitAddresses: {}, kitReservations: {}, pickups: {} }),
  families: [
    family(nina, { ...READY, responsible: otavio }),
    family(caio, { ...READY, responsible: otavio }),
    family(lia, READY),
    family(enzo, READY),
    family(maite, { ...READY, viagemId: GRAMADO }),
  ],
  seed,
  entries: ({ paid }) => [
    paid && page(70, 'GiftIntroPage', 'Kit exclusivo', 'giftBox', { group: 'Preparations' }),
    paid && page(74, 'TipoRetiradaPage', 'Autorização de desembarque', 'van', { group: 'Preparations' }),
  ],
  // Before payment this gives undefined, and the merge of the menu leaves the pickup options out.
  params: ({ paid }) => (paid ? PICKUP_OPTIONS : undefined),
  hints: ['Trips to Porto Seguro come with a kit, the others with none. Postal code 01310-100 is a known one.'],
  routes(services) {
    deliveryRoutes(services);
    reservationRoutes(services);
    pickupRoutes(services);
  },
};

function seed(state: State): void {
  // Just the differences from the registered address are stored. Caio's street changes, his
  // complemento is blanked and editing is off; the number, city and other fields show through.
  state.kitAddresses[placeIdOf(caio)] = { logradouro: 'Alameda dos Ipês', complemento: '', permiteEdicao: false };
  state.kitAddresses[placeIdOf(enzo)] = { numero: '', enderecoValido: false };

  // The common part of both orders. It has to be spread first, because the delivered order below
  // replaces endereco with a copy that adds loja, and later fields win.
  const order = { placeId: placeIdOf(lia), endereco: USUAL_ADDRESS };
  add(state.kitOrders, {
    ...order,
    id: 48_210,
    placedOn: day(-30),
    status: 'Entregue',
    endereco: { ...USUAL_ADDRESS, loja: true },
    produtos: [{ id: 302, nome: 'MOCHILA TAVRIN', sku: 'MOC-302', COR: { descricao: 'Coral' } }],
  });
  // This order has a carrier and therefore a tracking link. As neither of the two is cancelled,
  // Lia cannot order another kit.
  add(state.kitOrders, {
    ...order,
    id: 48_377,
    placedOn: day(-4),
    status: 'A caminho',
    carrier: 'Rota Sul Entregas',
    produtos: [{ id: 301, nome: 'CAMISETA PORTO SEGURO', sku: 'CAM-301', TAMANHO: { descricao: 'P' } }],
  });

  // The history is written newest first, three days ago before twelve, as saving a new
  // authorisation would leave it. The record matches the first line.
  state.pickups[placeIdOf(caio)] = {
    record: { id: placeIdOf(caio), tipo: 'T', nomeTerceiro: 'Regina Prado' },
    historico: [
      { texto: 'Retirada autorizada para Regina Prado', dataAtualizacao: dayText(day(-3)) },
      { texto: 'Retorno autorizado por transporte: Táxi', dataAtualizacao: dayText(day(-12)) },
    ],
  };

  // No page of the app opens these two notices.
  const notice = { usuarioId: lia.id, data: day(-4) };
  add(state.notifications, { ...notice, id: 10_001, mensagem: 'Confira o seu kit.', acao: 'ModalConfirmDeliveryPage' });
  add(state.notifications, { ...notice, id: 10_002, mensagem: 'Mudou de endereço?', acao: 'WarningAddressPage' });
}
