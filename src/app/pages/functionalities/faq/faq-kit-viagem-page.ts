/*
 * Lists the kit's questions and lets each answer be opened and closed on its own. The questions
 * are fetched on opening and given a folded state, which lives in the same signal as the texts. A
 * click on a heading replaces the list with one in which that entry is turned over, and the
 * template follows. Until there are questions, the page shows either its ring or the not-loaded
 * notice, as the requests report.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { QUIETLY, pageRequests } from '../../../core/feedback/page-requests';
import { AccordionListComponent } from '../../../shared/components/accordion-list';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { FoldHeading } from '../../../shared/components/fold-heading';
import { LoadingRing } from '../../../shared/components/loading/loading-ring';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { FaqQuestion, FaqRoute } from './faq-route';

/**
 * The folded state is the page's own addition and does not come from the server.
 */
type FoldedQuestion = FaqQuestion & { expanded: boolean };

/** Questions about the trip's kit, each answer folded under its question. */
@Component({
  selector: 'page-faq-kit-viagem',
  imports: [AccordionListComponent, AssetIcon, FoldHeading, IonContent, LoadingRing, NotLoaded, PageHeader],
  template: `
    <page-header whose="" [help]="true" (helped)="modals.openModalInformation()" />
    <ion-content>
      <div class="page">
        <span class="mark"><asset-icon name="question" /></span>
        <div>
          <h1>FAQ</h1>
          <p class="muted">KIT EXCLUSIVO DA VIAGEM</p>
        </div>
        @if (faq().length) {
          <ul class="rows">
            @for (item of faq(); track $index) {
              <li>
                <fold-heading [folded]="!item.expanded" (foldedChange)="expandItem(item)">
                  {{ item.questao }}
                </fold-heading>
                <accordion-list [expanded]="item.expanded">
                  <p>{{ item.resposta }}</p>
                </accordion-list>
              </li>
            }
          </ul>
        } @else if (requests.waiting()) {
          <loading-ring />
        } @else if (requests.missing()) {
          <not-loaded [requests]="requests" />
        }
      </div>
    </ion-content>
  `,
  styles: `
    li + li {
      border-top: 1px solid var(--line);
    }
    li p {
      padding: 0 var(--space) var(--space);
      white-space: pre-line;
      overflow-wrap: anywhere;
    }
  `,
})
export class FaqKitViagemPage implements OnInit {
  private readonly faqRoute = inject(FaqRoute);
  protected readonly requests = pageRequests();
  /**
   * Open to the template, where the header's help button calls it.
   */
  protected readonly modals = inject(ModalInjectable);

  /**
   * Starts empty instead of undefined, so the template tests the length and leaves it to the
   * requests to tell waiting from missing.
   */
  protected readonly faq = signal<readonly FoldedQuestion[]>([]);

  async ngOnInit(): Promise<void> {
    await this.requests.load(
      () => this.faqRoute.getFaqKit(),
      (questions) => this.faq.set(questions.map((question) => ({ ...question, expanded: false }))),
      QUIETLY,
    );
  }

  /**
   * Finds the entry by identity, so it must be an object of the present list; one from an earlier
   * list would match nothing. The others stay as they are, so several answers can be open at once.
   */
  protected expandItem(item: FoldedQuestion): void {
    // A new array with a new object for the entry is what makes the signal report a change;
    // altering the entry in place would not. The rows are tracked by index, so the replaced entry
    // keeps its row.
    this.faq.update((faq) => faq.map((each) => (each === item ? { ...item, expanded: !item.expanded } : each)));
  }
}
