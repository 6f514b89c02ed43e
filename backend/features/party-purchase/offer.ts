/*
 * Describes what a place can buy: the offer lists the pack's parties and extras with their prices,
 * and the tiers answer shows the free pass price tier by tier. Amounts are reckoned in centavos
 * and turned into reais or text only when they go into an answer. The discount, the instalment
 * limits, the gifts and the two id offsets are exported because the order code checks a purchase
 * with them; a change here therefore moves both what is shown and what is accepted.
 */
import { type Scene, picturePath, tablePath } from '../../files/paths.ts';
import type { Call } from '../../http/service.ts';
import { addDays } from '../../world/days.ts';
import { type Centavos, decimalText, moneyText, toReais } from '../../world/money.ts';
import {
  FREEPASS_ONLY,
  type Pack,
  type PackItem,
  TIERS_BEGIN,
  boughtIds,
  packOf,
  priceOf,
} from '../../world/parties.ts';
import { tripOf } from '../../world/places.ts';
import type { Place, Trip } from '../../world/state.ts';

/** Off the parties of a free pass that is paid at once. */
export const CASH_DISCOUNT_PERCENT = 10;
/**
 * These limits divide the displayed prices and are also the highest counts that `checkPayment`
 * accepts. The two card limits differ: `cartao` is for a free pass, `cartaoIndividual` for single
 * items.
 */
export const MOST_INSTALMENTS = { cartao: 6, cartaoIndividual: 3, boleto: 3, pix: 1 };
/** The id of a place's pack lies so far above that of the place. */
export const PACK_IDS = 7_000_000;

/** An order names an item by another number than the offer does. */
export const orderedId = ({ id }: PackItem): number => id + 300;

/**
 * Rounds to whole centavos, with halves going up: 8985 gives 898.5 and so 899.
 */
export const cashDiscount = (parties: Centavos): Centavos => Math.round((parties * CASH_DISCOUNT_PERCENT) / 100);

/**
 * A gift is a party whose price is 0 under the given way of buying, so the same pack can have
 * other gifts with a free pass than without one.
 */
export const giftsOf = (pack: Pack, freepass: boolean): PackItem[] =>
  pack.parties.filter((party) => !priceOf(party, freepass, pack.tier));

/**
 * The tier is passed in rather than taken from the pack, so that `tiersAnswer` can also price
 * tiers that are not in force. Extras are left out of the sum.
 */
const freePassPrice = ({ parties }: Pack, tier: number): Centavos =>
  parties.reduce((sum, party) => sum + priceOf(party, true, tier), 0);

/**
 * The parts need not add up to the amount again: 10000 in 3 parts gives 3333 each, or 9999
 * together. `checkPayment` rounds the same way, so a displayed share is also an accepted one.
 */
const share = (amount: Centavos, parts: number): Centavos => Math.round(amount / parts);

export function offerAnswer(call: Call, place: Place) {
  const trip = tripOf(call.state, place);
  const pack = packOf(call.state, place);
  const bought = boughtIds(call.state, place);
  // `comprada` compares the offer's own `item.id`, not the number from `orderedId`, with the
  // bought ids.
  const answer = (item: PackItem) => ({ ...itemAnswer(call, item, pack, trip), comprada: bought.includes(item.id) });
  const price = freePassPrice(pack, pack.tier);
  return {
    toggleCupomBaladasLiberado: true,
    toggleVendaIngressos: true,
    toggleExibicaoDataFestas: true,
    ingressoOnlyFreepass: [FREEPASS_ONLY],
    porcentagemDesconto: CASH_DISCOUNT_PERCENT,
    viagensPacotes: [
      {
        checkinId: place.id,
        isFreepassAtivo: pack.freepassOnSale,
        toggleExibicaoDataFestas: true,
        pacoteDisponivel: {
          // The tiers are asked for by this id alone, and a teacher's prices are his own.
          id: place.id + PACK_IDS,
          destinoId: trip.destinoId,
          passeiosBaladas: pack.parties.map(answer),
          passeiosBaladasAdicionais: pack.extras.map(answer),
          passeiosBaladasCortesias: giftsOf(pack, false).map(orderedId),
          passeiosBaladasCortesiasFreepass: giftsOf(pack, true).map(orderedId),
          cortesiaTotal: pack.courtesy,
          opcoesPagameto: { cartao: true, boleto: true, pix: true, parcelas: MOST_INSTALMENTS },
          valorFreepass: toReais(price),
          valorFreepassFormatado: decimalText(price),
          valorFreepassParcelado: toReais(share(price, MOST_INSTALMENTS.cartao)),
        },
      },
    ],
  };
}

/**
 * Turns one item into the record of the offer, with prices for the current tier and for tiers 2
 * and 3 side by side. Fields ending in `Front` carry prices split into reais and centavos.
 * `ordemCortesia` is the id for an item with a single price and 100 + id for one without, so a
 * courtesy with id 3 gets 103.
 */
function itemAnswer(call: Call, item: PackItem, { tier }: Pack, trip: Trip) {
  const { id, name, group, about } = item;
  // Leaving out `inTier` means the pack's current tier.
  const reais = (freepass: boolean, inTier = tier): number => toReais(priceOf(item, freepass, inTier));
  const scene: Scene = group === 'P' ? 'beach' : 'BCIU'.includes(group) ? 'party' : 'sunset';
  const picture = (options: object): string => call.url(picturePath(scene, { variant: id, ...options }));
  return {
    id,
    passeioBaladaId: orderedId(item),
    passeioBaladaComercial: name,
    passeioBaladaData: item.day === undefined ? null : `${addDays(trip.embarque, item.day)}T00:00:00.000Z`,
    grupo: group,
    categoria: String(item.category ?? 1),
    atracoesVinculadas: item.attractions ? 'S' : 'N',
    cortesiaInidividual: !item.single,
    cortesiaFreepass: !item.freepass,
    ordemCortesia: item.single ? id : 100 + id,
    valorIndividual: reais(false),
    valorFreepass: reais(true),
    valorIndividualSegundoLote: reais(false, 2),
    valorFrepassSegundoLote: reais(true, 2),
    valorIndividualTerceiroLote: reais(false, 3),
    valorFrepassTerceiroLote: reais(true, 3),
    valorIndividualFront: inTwo(share(item.single, MOST_INSTALMENTS.cartaoIndividual)),
    valorFreepassFront: { ...inTwo(share(item.freepass, MOST_INSTALMENTS.cartao)), totalBlr: inTwo(item.freepass) },
    urlCard: picture({ width: 300, height: 300 }),
    flyerUrl:
      group === 'B'
        ? picture({ width: 600, height: 600, title: name })
        : picture({ height: 420, title: 'FC'.includes(group) ? name : undefined }),
    descricao: `<p>${about}</p>`,
    descricaoFreepass: `<p>${about}</p>`,
    saibaMais: `<p>${about}</p><p>Vale apenas para o passageiro, e pode ser cancelado em até 7 dias após a compra.</p>`,
    saibaMaisUrl: group === 'P' ? picture({ height: 400 }) : null,
  };
}

/**
 * Relies on `decimalText` putting a comma before the centavos: the text `209,70` becomes `valor`
 * 209 and `centavos` 70, both strings.
 */
function inTwo(amount: Centavos) {
  const [valor, centavos] = decimalText(amount).split(',');
  return { valor, centavos };
}

export function tiersAnswer(call: Call, place: Place) {
  const trip = tripOf(call.state, place);
  const pack = packOf(call.state, place);
  const most = MOST_INSTALMENTS.cartao;
  // Each entry of `TIERS_BEGIN` counts days before departure. The first one belongs to tier 2,
  // because tier 1 needs no beginning of its own.
  const begins = TIERS_BEGIN.map((days) => addDays(trip.embarque, -days));
  // Cuts the text instead of parsing a date, so no time zone can shift the day. It expects year,
  // month and day with no time behind them.
  const dayText = (day: string): string => `${day.slice(8)}/${day.slice(5, 7)}`;
  const numbers = Array.from({ length: pack.tiers }, (_, index) => index + 1);
  const picture = (scene: Scene, variant: number): string =>
    call.url(picturePath(scene, { variant, width: 480, height: 240 }));
  // The instalment is a share of the full price, while the cash value has the discount taken off:
  // a price of 20970 gives 6 parts of 3495, or 18873 at once.
  const lotes = numbers.map((lote) => {
    const price = freePassPrice(pack, lote);
    // A tier ends the day before the next one begins: if tier 2 begins on the 10th, tier 1 holds
    // until the 9th. A tier with no successor in `begins` ends the day before departure, and a
    // single tier lasts until the day of departure itself.
    const until = pack.tiers === 1 ? trip.embarque : addDays(begins[lote - 1] ?? trip.embarque, -1);
    return {
      lote,
      ativo: Number(lote === pack.tier),
      texto1: pack.tiers === 1 ? 'Lote único' : `${lote}º lote`,
      texto2: `até ${dayText(until)}`,
      validade: until,
      qtdParcela: most,
      valorParcelaFormatada: decimalText(share(price, most)),
      valorAVistaFormatada: decimalText(price - cashDiscount(price)),
    };
  });
  const table = numbers.map((lote) => [`${lote}º lote`, moneyText(freePassPrice(pack, lote))]);
  return {
    lotes,
    link: call.url(tablePath('Valores por lote', [['Lote', 'Free pass'], ...table])),
    textoPromocao: {
      titulo: `As noites de <b>${trip.destino}</b>`,
      subtitulo: 'Só para quem viaja com a Tavrin',
      textoFreePass: {
        parteUm: 'Com o',
        parteDois: 'FREE PASS',
        parteTres: 'você entra em',
        parteQuatro: 'todas as festas,',
        parteCinco: 'paga em até',
        parteSeis: `${most} vezes`,
        parteSete: 'e tem desconto nos opcionais.',
      },
      textoIndividual: { textoUm: 'Prefere escolher? Compre', textoDois: 'festas avulsas', textoTres: 'uma a uma.' },
      vantagens: [
        { imagem: picture('party', 5), texto: 'Entrada em todas as festas' },
        { imagem: picture('sunset', 6), texto: 'Ida e volta com os monitores' },
        { imagem: picture('beach', 7), texto: 'Um passeio de cortesia' },
        { imagem: picture('party', 8), texto: `${CASH_DISCOUNT_PERCENT}% de desconto à vista` },
      ],
      textoCortesia: giftsOf(pack, false).map(({ name }) => `* ${name}: cortesia em qualquer compra de festas.`),
      imgValorFreepass: call.url(picturePath('party', { variant: 9, height: 260, title: 'FREE PASS' })),
    },
  };
}
