import { Reais } from '../../core/money/money';
import { ExtraGroup, PartyItem, PartyPackOffer } from '../../core/party-pack/party-pack-records';
import { PartyPackSelection } from '../../core/party-pack/party-purchase';

/** What a purchase carries from the choice of the parties, through the extras, to the summary. */
export interface PartyStepParams {
  partyPack: PartyPackSelection;
  /** The offer. The marks on its records are shared by all steps. */
  baladas: PartyPackOffer;
  /** At single prices: also what is still open after an approved free pass. */
  individual: boolean;
  /** The groups of extras that the step shows. */
  step: readonly ExtraGroup[];
  ingressoOnlyFreepass?: readonly number[] | null;
  /** There is a free pass that is paid. Not known yet where the home opens the extras. */
  isfreePasssCompraAprovada?: boolean;
  /** An earlier step has asked for it in vain. */
  freePassUnknown?: boolean;
  /** The free pass with the extras chosen so far, and without any. */
  freepassValue?: Reais;
  freepassValueOriginal?: Reais;
  /** These two come from the home's entry, which sells extras alone. */
  isNonoAno?: boolean;
  isNotPorto?: boolean;
}

/** Where a tap on the main button leads, or why it leads nowhere. */
export type Onward = { to: 'extras' | 'summary'; draft: PartyStepParams } | { to: 'alert'; message: string };

/** The destinations whose extras come in an order of their own. */
export const Destination = { TOURS_ONLY: 54, WITH_STORE: 55 } as const;

export const destinationOf = (offer: PartyPackOffer): number | undefined =>
  offer.pacoteDisponivel.destinoId ?? offer.destinoId;

export const partiesOf = (offer: PartyPackOffer): PartyItem[] => offer.pacoteDisponivel.passeiosBaladas ?? [];

export const extrasOf = (offer: PartyPackOffer): PartyItem[] => offer.pacoteDisponivel.passeiosBaladasAdicionais ?? [];

export const chosenOf = (items: readonly PartyItem[]): PartyItem[] =>
  items.filter(({ checked, comprada }) => checked && !comprada);
