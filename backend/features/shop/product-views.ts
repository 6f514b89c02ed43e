/*
 * Builds the pages that present a trip or an extra product. Both share the same template shape,
 * put together from pictures, HTML texts and sections, and every picture path passes through
 * call.url to become an address for the current call. proposalView extends tripView with prices,
 * conditions and the state of an existing order. Nothing here changes the state.
 */
import { type Scene, picturePath } from '../../files/paths.ts';
import type { Call } from '../../http/service.ts';
import { dayText } from '../../world/days.ts';
import { moneyText, split, toReais } from '../../world/money.ts';
import { ordersOf } from '../../world/orders.ts';
import { tripOf } from '../../world/places.ts';
import { BOARDING_FEE, validUntil } from '../../world/prices.ts';
import type { Place, Trip } from '../../world/state.ts';
import type { Product } from './catalog.ts';

/**
 * Only for the advertised monthly price. The plans that can really be chosen have their own counts
 * in plans.ts.
 */
const INSTALMENTS = 10;

const picture = (call: Call, scene: Scene, variant: number): string => call.url(picturePath(scene, { variant }));

/**
 * Unlike picture, the title and subtitle are part of the path, so a cover is specific to its
 * texts.
 */
const cover = (call: Call, scene: Scene, title: string, subtitle: string): string =>
  call.url(picturePath(scene, { width: 600, height: 1200, title, subtitle }));

/**
 * Each section carries an empty imagens list. A caller that wants pictures spreads the section and
 * sets imagens afterwards, as tripView does; the other way round the empty list would win.
 */
function section(call: Call, titulo: string, icon: string, points: string[]) {
  const marcadores = points.map((descricao) => ({ descricao }));
  return { titulo, iconeTitulo: call.url(`/assets/icons/${icon}.svg`), marcadores, imagens: [] };
}

/**
 * The part that depends on the trip alone, not on who travels or what was ordered.
 */
export function tripView(call: Call, trip: Trip) {
  const included = ['<b>7 noites</b> em hotel com café e jantar', 'Passagens aéreas e traslados', 'Monitores 24 horas'];
  return {
    id: trip.id,
    template: {
      imagemCapa: cover(call, 'beach', 'Formatura', `${trip.destino} · ${trip.turma}`),
      imagemCabecalho: picture(call, 'beach', 1),
      corFundo: 'F7F4EF',
      descricao: `<h1>${trip.destino}</h1><p>A viagem de formatura do ${trip.turma}, com embarque em <b>${dayText(trip.embarque)}</b>.</p>`,
      secoes: [
        section(call, 'O que está incluso', 'backpack', included),
        {
          ...section(call, 'Praia de dia, festa à noite', 'music', []),
          descricao: 'Uma programação diferente a cada dia, só para a turma.',
          imagens: (['beach', 'sunset', 'party'] as const).map((scene) => ({ endereco: picture(call, scene, 2) })),
        },
      ],
      descricaoRodape: 'Valores por passageiro, sujeitos à disponibilidade.',
    },
  };
}

/** The trip as the first product of a purchase. */
export function proposalView(call: Call, place: Place) {
  const trip = tripOf(call.state, place);
  // With no trip order yet the destructuring gives undefined, and pedidoApp below is then
  // undefined too. With several, only the first is shown.
  const [order] = ordersOf(call.state, place, 'trip');
  // trip.price already has the discount taken off, so the full price is the sum of both: 450_000
  // with a discount of 50_000 shows 500_000 centavos, in reais, as valorSemDesconto. Without a
  // discount that field is 0. The POST route in index.ts also reads propostaWM from this result,
  // so the key must stay.
  return {
    ...tripView(call, trip),
    planoPagamentoRegiaoA: {
      descricaoDestaque: `${INSTALMENTS}x de <b>${moneyText(split(trip.price, INSTALMENTS)[0]!)}</b>`,
      valorSemDesconto: trip.discount ? toReais(trip.price + trip.discount) : 0,
    },
    planoPagamentoRegiaoB: { descricaoDestaque: `ou ${moneyText(trip.price)} à vista` },
    lancamentos: [{ tipo: { nome: 'TAXA DE EMBARQUE JÁ INCLUÍDA' }, valor: toReais(BOARDING_FEE) }],
    descricaoCondicaoGarantida: 'Condição garantida até',
    terminoCondicaoGarantidaCliente: `${validUntil(trip)}T00:00:00.000Z`,
    contrato: { tipoTransporte: 'A', cidadeEmbarque: 'São Paulo', publicoAlvo: `${trip.turma} do ${trip.colegio}` },
    pedidoApp: order && { status: order.statusId },
    propostaWM: { id: trip.id, textoAutorizacao: 'Aceito receber mensagens sobre a viagem por <b>SMS e WhatsApp</b>' },
  };
}

/**
 * A price of zero makes the product a gift, which switches bonificado to 'S' and changes the cover
 * title and the footer. The two price fields are left out altogether when withPrices is false,
 * since spreading false adds nothing. A missing promotion is sent as 0.
 */
export function productView(call: Call, product: Product, withPrices: boolean) {
  const { id, name, price, promotion, scene } = product;
  return {
    id,
    codigoCategoria: product.category,
    bonificado: price ? 'N' : 'S',
    template: {
      imagemCapa: product.cover ? cover(call, scene, price ? 'Novidade' : 'Presente', name) : undefined,
      imagemCabecalho: picture(call, scene, id),
      descricao: `<h1>${name}</h1><p>${product.pitch}</p>`,
      secoes: [section(call, 'O que você ganha', product.icon, product.points)],
      descricaoRodape: price ? 'Entra no mesmo plano de pagamento da viagem.' : 'Sem custo adicional.',
    },
    ...(withPrices && { valorUnitario: toReais(price), valorComDescontoPromocao: toReais(promotion ?? 0) }),
  };
}
