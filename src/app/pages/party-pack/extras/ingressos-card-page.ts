/*
 * Puts one extra on a card whose size, price list, instalments and box state are computed signals
 * over the party and the step's params. The card keeps no mark of its own: the parent passes it in
 * as checked, and a new tick is meant to travel back through the outputs before the box can
 * change.
 */
import { Component, computed, input, output } from '@angular/core';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { ExtraGroup, PartyItem, SplitAmount } from '../../../core/party-pack/party-pack-records';
import { TranslatePipe } from '../../../core/text/texts';
import { CheckboxComponent } from '../../../shared/components/checkbox';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { isCourtesy, priceListOf } from '../prices';
import { PartyStepParams } from '../purchase-draft';

const LARGE: readonly ExtraGroup[] = [ExtraGroup.FOTOS, ExtraGroup.CAMAROTE];

/** One extra, at its single price or at that of the free pass. */
@Component({
  selector: 'page-ingressos-card',
  templateUrl: './ingressos-card-page.html',
  styleUrl: './ingressos-card-page.css',
  imports: [CheckboxComponent, ReaisPipe, ServerMarkup, TranslatePipe],
  host: {
    class: 'card',
    role: 'group',
    '[attr.aria-label]': 'party().passeioBaladaComercial',
    '[class.large]': 'large()',
    '[class.chosen]': 'box().checked',
  },
})
export class IngressosCardPage {
  readonly party = input.required<PartyItem>();
  readonly checked = input(false);
  readonly params = input.required<PartyStepParams>();
  readonly ticked = output<boolean>();
  readonly explain = output();

  protected readonly large = computed(() => this.params().step.some((group) => LARGE.includes(group)));
  protected readonly courtesy = computed(() => isCourtesy(this.party(), priceListOf(this.params().individual)));
  protected readonly most = computed(() => this.params().baladas.pacoteDisponivel.opcoesPagameto?.parcelas);
  /**
   * The order of the cases matters. A bought party is locked and unticked whatever checked says. A
   * courtesy in an individual purchase is locked and ticked, so it cannot be dropped. Only then
   * does the parent's mark count, with a missing disabled read as unlocked.
   */
  protected readonly box = computed(() => {
    const { comprada, disabled } = this.party();
    if (comprada) return { checked: false, locked: true };
    if (this.params().individual && this.courtesy()) return { checked: true, locked: true };
    return { checked: this.checked(), locked: Boolean(disabled) };
  });

  /** Cents that come as a number have lost their leading zero. */
  protected print({ valor = 0, centavos = 0 }: SplitAmount): string {
    // An amount of 12 and 5 prints as R$ 12,05, and one without fields as R$ 0,00. The no-break
    // space keeps sign and figure on one line.
    return `R$\u00a0${valor},${String(centavos).padStart(2, '0')}`;
  }
}
