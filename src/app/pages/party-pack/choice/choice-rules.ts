/*
 * Holds the rules of the party choice as plain functions: which parties are open, which price list
 * applies, what the total is and which step comes next. The price list decides more than prices,
 * since totals and the draft's flags follow it too. afterChoice comes last: it builds the draft
 * for the later steps and picks the extras, the summary or an alert.
 */
import { Reais } from '../../../core/money/money';
import { ExtraGroup, PartyItem, PartyPackOffer } from '../../../core/party-pack/party-pack-records';
import { PartyPackSelection } from '../../../core/party-pack/party-purchase';
import { PriceList, priceListOf, totalOf, totalWithoutCourtesies } from '../prices';
import { Destination, Onward, PartyStepParams, destinationOf, extrasOf, partiesOf } from '../purchase-draft';

/** What the passenger has chosen on the purchase page. */
export interface PartyChoice {
  offer: PartyPackOffer;
  /** The option that is switched on. */
  freepass: boolean;
  ticked: readonly PartyItem[];
  /** A free pass is paid already: the parties that it did not hold go at single prices. Undefined is not known. */
  approved?: boolean;
}

export interface SaleTerms {
  toggleVendaIngressos?: boolean | null;
  /**
   * Categories of extras that only the holder of a free pass may buy; null or undefined reserves
   * nothing.
   */
  ingressoOnlyFreepass?: readonly number[] | null;
}

export const openParties = (offer: PartyPackOffer): PartyItem[] => partiesOf(offer).filter(({ comprada }) => !comprada);

/**
 * An order for a free pass settles it, even after the sale has ended. Without one the sale must be
 * on, and a single bought party is enough to end the offer.
 */
export function offersFreePass(offer: PartyPackOffer, hasFreePassOrder: boolean): boolean {
  return hasFreePassOrder || (Boolean(offer.isFreepassAtivo) && !partiesOf(offer).some(({ comprada }) => comprada));
}

/**
 * Free pass prices hold only while the option is on and no free pass is approved; an approval that
 * is not known counts as none.
 */
export function pricesOf({ freepass, approved }: PartyChoice): PriceList {
  return priceListOf(!freepass || approved);
}

/**
 * The free pass takes every open party and ignores the ticks. The result keeps the offer's order,
 * not the order of ticking.
 */
export function chosenParties({ offer, freepass, ticked }: PartyChoice): PartyItem[] {
  return openParties(offer).filter((party) => freepass || ticked.includes(party));
}

export function choiceTotal(choice: PartyChoice): Reais | undefined {
  // The package's own price, not a sum over its parties; undefined where the package names none.
  if (pricesOf(choice) === 'freepass') return choice.offer.pacoteDisponivel.valorFreepass;
  return totalOf(chosenParties(choice), 'individual');
}

export function choiceText(freepass: boolean, count: number): string {
  if (freepass) return 'Você selecionou FREE PASS';
  if (count === 0) return 'Você ainda não selecionou nenhuma festa =(';
  return `Você selecionou ${count} ${count === 1 ? 'festa' : 'festas'}`;
}

/** Extras can be bought without any party. */
export function afterChoice(choice: PartyChoice, terms: SaleTerms): Onward {
  const draft = draftOf(choice, terms);
  // Has to come before the check for parties, or a passenger without any would get the alert and
  // never reach the extras.
  if (terms.toggleVendaIngressos && extrasOf(choice.offer).length) return { to: 'extras', draft };
  if (draft.partyPack.parties.length) return { to: 'summary', draft };
  const anyOpen = openParties(choice.offer).length > 0;
  return { to: 'alert', message: anyOpen ? 'Você não selecionou nenhuma festa!' : 'Não há mais festas disponíveis!' };
}

function draftOf(choice: PartyChoice, { ingressoOnlyFreepass }: SaleTerms): PartyStepParams {
  const { offer, freepass, approved } = choice;
  const partyPack = selectionOf(choice);
  const firstStep = destinationOf(offer) === Destination.TOURS_ONLY ? ExtraGroup.PASSEIOS : ExtraGroup.FOTOS;
  const draft = {
    partyPack,
    baladas: offer,
    individual: !partyPack.freepass,
    ingressoOnlyFreepass,
    isfreePasssCompraAprovada: approved,
    step: [firstStep],
  };
  if (!freepass) return draft;
  // Both fields start equal. afterStep works out freepassValue anew from the original plus the
  // ticked extras, so the original must stay as it is or going back would count extras twice.
  const value = totalWithoutCourtesies(partyPack.parties, 'freepass');
  return { ...draft, freepassValue: value, freepassValueOriginal: value };
}

/**
 * The flag follows the price list but the courtesies follow the switch. They part after an
 * approved free pass: freepass is then false, while the courtesies are still those of the free
 * pass.
 */
function selectionOf(choice: PartyChoice): PartyPackSelection {
  const { offer, freepass } = choice;
  const pack = offer.pacoteDisponivel;
  return {
    offeredOn: offer.offeredOn,
    parties: chosenParties(choice),
    paymentForms: pack.opcoesPagameto,
    checkinId: offer.checkinId,
    freepass: pricesOf(choice) === 'freepass',
    passeiosBaladasCortesias: freepass ? pack.passeiosBaladasCortesiasFreepass : pack.passeiosBaladasCortesias,
    passeioBaladaPacoteId: pack.id,
    cortesiaTotal: pack.cortesiaTotal,
    toggleExibicaoDataFestas: offer.toggleExibicaoDataFestas,
    ingressos: pack.passeiosBaladasAdicionais,
  };
}
