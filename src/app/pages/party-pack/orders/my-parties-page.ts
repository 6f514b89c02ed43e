/*
 * Shows the paid parties as slides, from one of two sources. Packs handed in by the opening page
 * are used at once without a request; otherwise the purchased packs are loaded. Both pass through
 * ownParties into the parties signal, which stays undefined until there is an answer, so that
 * loading and an empty list can be told apart.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { PurchasedPacks } from '../../../core/party-pack/party-pack-records';
import { SessionStore } from '../../../core/session/session-store';
import { MomentDatePipe } from '../../../core/text/pipes';
import { TranslatePipe } from '../../../core/text/texts';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { StatusBadge } from '../../../shared/components/status-badge';
import { StepSliderComponent, slideInView } from '../../../shared/components/step-slider';
import { PartyPoster } from '../party-poster';
import { OwnParty, ownParties } from './order-rules';
import { NOT_LISTED, PurchasedParties } from './purchased-parties';

/** The parties that are paid for, one slide each. */
@Component({
  selector: 'page-my-parties',
  imports: [
    EmptyState,
    IonContent,
    MomentDatePipe,
    NotLoaded,
    PageHeader,
    PartyPoster,
    StatusBadge,
    StepSliderComponent,
    TranslatePipe,
  ],
  templateUrl: './my-parties-page.html',
  styleUrl: './my-parties-page.css',
})
export class MyPartiesPage implements OnInit {
  protected readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly purchased = inject(PurchasedParties);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /** The menu opens the page without it. */
  readonly partyPack = input<PurchasedPacks>();

  protected readonly parties = signal<readonly OwnParty[] | undefined>(undefined);
  /**
   * This and the next switch start as true and keep that value when the list is loaded here. Only
   * packs that were handed in can turn them off.
   */
  protected readonly habilitaCompra = signal(true);
  protected readonly habilitaDataFesta = signal(true);
  protected readonly slide = signal(0);

  ngOnInit(): void {
    // Read in ngOnInit because inputs have no value yet while the page is constructed. It is read
    // once, so a later change of the input is not followed.
    const given = this.partyPack();
    if (given) {
      this.habilitaCompra.set(Boolean(given.pacoteAtivo));
      // Any falsy setting, a missing one included, turns this off.
      this.habilitaDataFesta.set(Boolean(this.session.getCustom('toggleExibicaoDataFestas')));
      this.parties.set(ownParties(given));
      // Without this return the request below would run as well and replace the packs that were
      // handed in.
      return;
    }
    void this.purchased.load(this.requests, (packs) => {
      this.parties.set(ownParties(packs));
      // A missing pacotesAprovados counts like an empty one. The signal is set before, so the page
      // has its list, even an empty one, by the time the message opens.
      if (!packs.pacotesAprovados?.length) this.modals.openModalErro(NOT_LISTED);
    });
  }

  protected changedSlide(row: HTMLElement): void {
    // The position is worked out from the row element itself, so slide follows the scrolling and
    // does not cause it.
    this.slide.set(slideInView(row));
  }

  protected goToPartyPurchase(): void {
    void this.stack.push('PartyPackPurchasePage');
  }
}
