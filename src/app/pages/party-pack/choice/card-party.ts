/*
 * Turns the current choice into the rows and price columns of the party card. The choice comes in
 * from the parent and is not changed here: the switch and the ticks go out as events, and the
 * parent's new choice makes the computed values run again. Prices follow the price list that
 * pricesOf picks, and the columns follow the tiers.
 */
import { Component, computed, input, output } from '@angular/core';
import { formatReais } from '../../../core/money/money';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { PartyItem, PartyPackTiers } from '../../../core/party-pack/party-pack-records';
import { TranslatePipe } from '../../../core/text/texts';
import { nextFieldId } from '../../../shared/components/form-field/field-error';
import { isCourtesy, priceOf } from '../prices';
import { partiesOf } from '../purchase-draft';
import { PartyChoice, choiceTotal, openParties, pricesOf } from './choice-rules';
import { TierColumn, tierColumns } from './tier-columns';

/**
 * Used until the tiers are there: each party then has one price column, the current one, without a
 * heading.
 */
const UNKNOWN_TIER: TierColumn = { tier: 'current', label: '' };

/** The switch between the two options, and every party with its price in this tier and in the coming ones. */
@Component({
  selector: 'card-party',
  templateUrl: './card-party.html',
  styleUrl: './card-party.css',
  imports: [ReaisPipe, TranslatePipe],
  host: { class: 'stack' },
})
export class CardParty {
  readonly choice = input.required<PartyChoice>();
  readonly tiers = input<PartyPackTiers>();
  readonly showFreePass = input(false);
  readonly changeFreepass = output<boolean>();
  readonly toggled = output<PartyItem>();

  private readonly id = nextFieldId();
  protected readonly options = [
    { label: 'FREE PASS', freepass: true },
    { label: 'FESTAS AVULSAS', freepass: false },
  ];
  protected readonly allBought = computed(() => openParties(this.choice().offer).length === 0);
  protected readonly prices = computed(() => pricesOf(this.choice()));
  protected readonly total = computed(() => choiceTotal(this.choice()));
  protected readonly columns = computed(() => {
    const tiers = this.tiers();
    return tiers ? tierColumns(tiers) : [UNKNOWN_TIER];
  });
  protected readonly rows = computed(() => {
    const { offer, freepass, ticked } = this.choice();
    return partiesOf(offer).map((party, index) => {
      // Asked with the price list in force, so a switch of option has it judged again.
      const courtesy = isCourtesy(party, this.prices());
      const forSale = !courtesy && !party.comprada;
      // With the free pass on no row is live: what is not yet bought shows as checked and what is
      // bought as unchecked, whatever was ticked. A live row follows the ticks, which are compared
      // by reference, so the parent must keep the very records of the offer.
      const live = forSale && !freepass;
      // Built on this card's own id and the row number; the name and price ids add to it, as in
      // "-0-name" and "-0-current" for the first row.
      const boxId = `${this.id}-${index}`;
      return {
        party,
        boxId,
        nameId: `${boxId}-name`,
        priceIds: this.columns().map(({ tier }) => `${boxId}-${tier}`),
        courtesy,
        live,
        checked: live ? ticked.includes(party) : !party.comprada,
        prices: this.columns().map(({ tier }) => (forSale ? formatReais(priceOf(party, this.prices(), tier)) : '')),
      };
    });
  });
}
