/*
 * Loads the trip's offer and shows what the free pass brings, or passes straight on to the
 * purchase rules. The offer comes first and fills the parties; its pack id is then used to load
 * the tiers into lote, from which promotion, advantages and tiers are derived. Until then the
 * derived lists are empty rather than undefined.
 */
import { Component, OnInit, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { PageStack } from '../../../core/navigation/page-stack';
import { PartyItem, PartyPackTiers } from '../../../core/party-pack/party-pack-records';
import { TranslatePipe } from '../../../core/text/texts';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { OfferLoader } from '../offer-loader';
import { partiesOf } from '../purchase-draft';

const MOST_ADVANTAGES = 4;
const MOST_TIERS = 3;

/** Advertises the trip's free pass. Where none is on sale it gives way to the rules at once. */
@Component({
  selector: 'page-party-pack-description',
  templateUrl: './party-pack-description-page.html',
  styleUrl: './party-pack-description-page.css',
  imports: [IonContent, NotLoaded, PageHeader, ServerMarkup, TranslatePipe],
})
export class PartyPackDescriptionPage implements OnInit {
  /**
   * Made in a field initialiser because OfferLoader calls inject itself, which throws outside an
   * injection context.
   */
  protected readonly loader = new OfferLoader();
  private readonly modals = inject(ModalInjectable);
  private readonly stack = inject(PageStack);

  protected readonly parties = signal<readonly PartyItem[] | undefined>(undefined);
  protected readonly lote = signal<PartyPackTiers | undefined>(undefined);
  protected readonly promotion = computed(() => this.lote()?.textoPromocao);
  protected readonly advantages = computed(() => this.promotion()?.vantagens?.slice(0, MOST_ADVANTAGES) ?? []);
  protected readonly tiers = computed(() => this.lote()?.lotes?.slice(0, MOST_TIERS) ?? []);

  ngOnInit(): void {
    void this.loader.loadPacks(({ offer }) => {
      // This has to come before partiesOf and loadLots: with isFreepassAtivo false, the loader
      // also lets an offer through that has no pacoteDisponivel. The parameter makes the rules
      // page take this one out of the stack.
      if (!offer.isFreepassAtivo) return this.stack.push('PurchaseRulesPage', { isFreepassInativo: true });
      this.parties.set(partiesOf(offer));
      return this.loader.loadLots(offer, this.lote.set);
    });
  }

  protected goToPurchase(): void {
    void this.stack.push('PurchaseRulesPage');
  }

  protected openInformationPage(): void {
    this.modals.presentOnce('PartyPackInformationModalPage');
  }
}
