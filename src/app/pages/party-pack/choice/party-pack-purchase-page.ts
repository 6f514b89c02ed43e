/*
 * Runs the page where a passenger picks the free pass or single parties. Loading fills the signals
 * for the offer, the orders and the tiers; choice is computed from them with the switch and the
 * ticks, and the total comes from choice. Coming back to the page loads again if the offer's day
 * is over, which also drops the ticks. Going on asks for confirmation if any party is chosen, then
 * hands the choice to afterChoice and its result to the navigation.
 */
import { Component, OnInit, computed, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../../core/device/app-in-front';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { singleRun } from '../../../core/feedback/single-run';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { PartyItem, PartyPackOffer, PartyPackTiers } from '../../../core/party-pack/party-pack-records';
import { keepSaleTerms } from '../../../core/party-pack/sale-terms';
import { SessionStore } from '../../../core/session/session-store';
import { Utils } from '../../../core/text/utils';
import { TranslatePipe } from '../../../core/text/texts';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PriceTag } from '../../../shared/components/price-tag';
import { OfferLoader } from '../offer-loader';
import { FreePassFlags } from '../orders/order-rules';
import { PurchaseNavigation } from '../purchase-navigation';
import { CardParty } from './card-party';
import { PartyChoice, afterChoice, choiceText, choiceTotal, chosenParties, offersFreePass } from './choice-rules';

const PENDING = 'Há uma compra pendente, você poderá comprar produtos adicionais após a aprovação do seu pedido.';
const FREE_PASS = {
  title: 'Você selecionou a opção FREE PASS:',
  text: 'Pacote completo com todas as festas, descontos e benefícios exclusivos.',
};
const SINGLE_PARTIES = { title: 'Você selecionou a opção FESTAS AVULSAS:', text: 'Sem desconto.' };

/** The free pass, or parties one by one. */
@Component({
  selector: 'page-party-pack-purchase',
  templateUrl: './party-pack-purchase-page.html',
  imports: [CardParty, EmptyState, IonContent, NotLoaded, PageHeader, PriceTag, ReaisPipe, TranslatePipe],
  styleUrl: '../total-line.css',
  styles: `
    .banner {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--space);
      background: var(--ocean-deep);
      color: var(--white);
    }
    .banner img {
      width: 84px;
    }
    .banner .grow {
      flex-basis: 12ch;
    }
    .banner price-tag {
      color: var(--sun);
    }
  `,
})
export class PartyPackPurchasePage implements OnInit, ViewWillEnter {
  protected readonly loader = new OfferLoader();
  private readonly modals = inject(ModalInjectable);
  private readonly navigation = inject(PurchaseNavigation);
  private readonly session = inject(SessionStore);

  private readonly offer = signal<PartyPackOffer | undefined>(undefined);
  protected readonly ordered = signal<FreePassFlags | undefined>(undefined);
  private readonly ticked = signal<readonly PartyItem[]>([]);
  protected readonly tiers = signal<PartyPackTiers | undefined>(undefined);
  protected readonly showFreePass = signal(false);
  /** This phone has ordered a free pass, and only the list that did not come says whether another can be sold. */
  protected readonly withheld = signal(false);
  protected readonly freepass = signal(true);

  /**
   * Undefined until the first offer is there, and so is the total. Until the orders are known,
   * approved is undefined, which pricesOf takes as not approved.
   */
  protected readonly choice = computed<PartyChoice | undefined>(() => {
    const offer = this.offer();
    const approved = this.ordered()?.isfreePasssCompraAprovada;
    return offer && { offer, freepass: this.freepass(), ticked: this.ticked(), approved };
  });
  protected readonly selectionText = computed(() => choiceText(this.freepass(), this.ticked().length));
  protected readonly total = computed(() => {
    const choice = this.choice();
    return choice && choiceTotal(choice);
  });

  constructor() {
    onReturnToPage(() => this.renew());
  }

  ngOnInit(): void {
    this.load();
  }

  /**
   * Ionic keeps a page alive beneath those opened over it, so ngOnInit does not run again on the
   * way back; this hook does.
   */
  ionViewWillEnter(): void {
    this.renew();
  }

  /** Lots end with a day: whoever comes back the next morning chooses among what there is now. */
  private renew(): void {
    if (Utils.isOver(this.offer()?.offeredOn)) this.load();
  }

  protected load(): void {
    void this.loader.loadPurchase(({ offer, answer }, ordered) => {
      keepSaleTerms(this.session, answer);
      // The ticks hold records of the former offer. Fresh records would not match them, as they
      // are compared by reference, yet selectionText would still count them.
      this.ticked.set([]);
      // Without this the former lots would head the new prices until loadLots answers; CardParty
      // shows one unnamed column meanwhile.
      this.tiers.set(undefined);
      this.ordered.set(ordered);
      this.offer.set(offer);
      // An unknown order counts as none here, and the next line then tells the two apart. With the
      // sale on, nothing bought and compraFreePass undefined, offered is true, withheld becomes
      // true, and the page falls back to single parties.
      const offered = offersFreePass(offer, Boolean(ordered.compraFreePass));
      this.withheld.set(offered && ordered.compraFreePass === undefined);
      this.showFreePass.set(offered && !this.withheld());
      // Starts each load on the free pass if it can be sold, whatever the switch said before;
      // otherwise only single parties are left.
      this.freepass.set(this.showFreePass());
      return this.loader.loadLots(offer, this.tiers.set);
    });
  }

  protected toggle(party: PartyItem): void {
    // Makes a new array each time: a signal compares by reference, so a change inside the old
    // array would not reach choice or the text.
    this.ticked.update((all) => (all.includes(party) ? all.filter((each) => each !== party) : [...all, party]));
  }

  protected readonly done = singleRun(async () => {
    // A pending order stops only a further free pass. Single parties may go on, and so may a free
    // pass whose orders are not known.
    if (this.freepass() && this.ordered()?.freePassCompraPendente) return this.navigation.warn(PENDING, 'Fechar');
    // Read once, before the dialog opens: what is confirmed is what goes on, even if a reload
    // resets the signals meanwhile.
    const choice = this.choice();
    // Without a chosen party there is nothing to confirm, and afterChoice decides between the
    // extras and an alert.
    if (!choice || (chosenParties(choice).length && !(await this.confirm()))) return;
    const terms = {
      toggleVendaIngressos: this.session.getCustom('toggleVendaIngressos'),
      ingressoOnlyFreepass: this.session.getCustom('ingressoOnlyFreepass'),
    };
    await this.navigation.go(afterChoice(choice, terms));
  });

  protected openInformationPage(): void {
    this.modals.presentOnce('PartyPackInformationModalPage');
  }

  /**
   * Gives undefined where the dialog closes without an answer; the caller treats that like a no.
   */
  private confirm(): Promise<boolean | undefined> {
    const { title, text } = this.freepass() ? FREE_PASS : SINGLE_PARTIES;
    return this.modals.openDialog({
      title,
      paragraphs: [text, { strong: 'Deseja continuar?' }],
      options: [
        { text: 'Sim, é isso mesmo', value: true },
        { text: 'Não, quero voltar', value: false },
      ],
    });
  }
}
