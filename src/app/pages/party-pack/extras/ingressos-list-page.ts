/*
 * Runs one step of the extras on the purchase draft that comes in as params. It first checks the
 * draft, then asks for earlier purchases if a free pass decides about an extra and the answer is
 * still open, and only then marks the extras and shows them. The screen signal is a snapshot taken
 * by stepScreen, while the marks live in the draft and are changed in place, so a change of marks
 * has to be followed by a new snapshot.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { singleRun } from '../../../core/feedback/single-run';
import { pageRequests } from '../../../core/feedback/page-requests';
import { ReaisPipe } from '../../../core/money/money-pipes';
import { PartyItem } from '../../../core/party-pack/party-pack-records';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { freePassFlags } from '../orders/order-rules';
import { NOT_LISTED, PurchasedParties } from '../orders/purchased-parties';
import { PartyStepParams, extrasOf } from '../purchase-draft';
import { PurchaseNavigation } from '../purchase-navigation';
import { markOnEntry, needsFreePass, tick } from './extra-marks';
import { afterStep } from './extra-steps';
import { IngressosCardPage } from './ingressos-card-page';
import { StepScreen, explanationTitle, stepScreen } from './step-screen';

/** One group of extras. Each further group is another such page above it. */
@Component({
  selector: 'page-ingressos-list',
  templateUrl: './ingressos-list-page.html',
  imports: [AssetIcon, EmptyState, IngressosCardPage, IonContent, NotLoaded, PageHeader, ReaisPipe, ServerMarkup],
  styleUrl: '../total-line.css',
  styles: `
    header {
      display: flex;
      align-items: center;
      gap: var(--space);
    }
    header img {
      max-width: 34%;
      max-height: 40px;
    }
    .cart {
      font-size: var(--type-14);
    }
  `,
})
export class IngressosListPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  private readonly navigation = inject(PurchaseNavigation);
  private readonly purchased = inject(PurchasedParties);
  protected readonly requests = pageRequests();

  readonly params = input<PartyStepParams>();

  protected readonly screen = signal<StepScreen | undefined>(undefined);

  ngOnInit(): void {
    const draft = this.params();
    // A page opened without a usable draft is left at once. The return keeps begin from running,
    // so screen stays undefined.
    if (!draft?.partyPack?.parties || !draft.baladas?.pacoteDisponivel || !draft.step) {
      this.navigation.leaveWithoutPurchase();
      return;
    }
    void this.begin(draft);
  }

  /** What was ticked on a later step is in the cart here too. */
  ionViewWillEnter(): void {
    // Ionic calls this whenever the page becomes the active one, also before begin has finished.
    // An undefined screen then stays undefined. The assertion on params holds because a screen is
    // set only after ngOnInit has found a draft.
    this.screen.update((screen) => screen && stepScreen(this.params()!));
  }

  /** Some extras are for those with a free pass. The others are on sale also where nobody can tell who has one. */
  private async begin(draft: PartyStepParams): Promise<void> {
    const show = (): void => {
      // Marking comes first, since stepScreen copies each extra's checked into the cards and adds
      // up the cart from the marks.
      markOnEntry(draft);
      this.screen.set(stepScreen(draft));
    };
    // Once nobody could tell, only the steps that need to know ask again.
    const asking = extrasOf(draft.baladas).filter(
      ({ grupo }) => !draft.freePassUnknown || (grupo && draft.step.includes(grupo)),
    );
    const tied = asking.some((extra) => needsFreePass(extra, draft));
    // Only undefined means that the question is open: a false already in the draft is an answer
    // and spares the request. A purchase that is not individual does not need it either.
    if (!tied || !draft.individual || draft.isfreePasssCompraAprovada !== undefined) return show();
    await this.requests.load(
      () => this.purchased.fetch(),
      (packs) => {
        draft.isfreePasssCompraAprovada = freePassFlags(packs).isfreePasssCompraAprovada;
        show();
      },
      {
        failed: (failure) => {
          // The step is shown all the same, with isfreePasssCompraAprovada left undefined. The
          // note in the draft narrows the next check to extras whose group belongs to the step at
          // hand.
          draft.freePassUnknown = true;
          this.requests.tell(failure, NOT_LISTED);
          show();
        },
      },
    );
  }

  protected choose(extra: PartyItem, checked: boolean, draft: PartyStepParams): void {
    // The whole list of extras is handed over, not just the cards of this step. The snapshot on
    // the next line must come after it, or cards and total would show the old marks.
    tick(extra, checked, extrasOf(draft.baladas));
    this.screen.set(stepScreen(draft));
  }

  protected readonly done = singleRun((draft: PartyStepParams) => this.navigation.go(afterStep(draft)));

  protected readonly saibaMais = singleRun(async (extra: PartyItem) => {
    const { saibaMais: message, saibaMaisUrl, grupo } = extra;
    // A tour is titled with its own name, any other extra with the text of its group, which may be
    // missing.
    await this.modals.openGenericMessage({ title: explanationTitle(extra), message, inner: true, saibaMaisUrl, grupo });
  });

  protected openInformationPage(): void {
    this.modals.openModalInformation();
  }
}
