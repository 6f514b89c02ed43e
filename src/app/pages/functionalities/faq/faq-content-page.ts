/*
 * Shows a list of questions from one of two sources. A caller that already has the questions
 * passes them in and no request is made; otherwise the destination's id is used to fetch them. The
 * template prefers the list passed in, shows the empty notice for a list without entries, and the
 * not-loaded notice only when there is no list at all.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { TranslatePipe } from '../../../core/text/texts';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { FaqQuestion, FaqRoute } from './faq-route';

/** Questions with their answers: those it is handed, or else those of a destination. */
@Component({
  selector: 'page-faq-content',
  imports: [EmptyState, IonContent, NotLoaded, PageHeader, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.faq.title' | translate }}</h1>
        @if (questions() ?? loaded(); as questions) {
          @for (question of questions; track $index) {
            <section class="card">
              <h2>{{ question.questao }}</h2>
              <p>{{ question.resposta }}</p>
            </section>
          } @empty {
            <empty-state text="TEXT.faq.notFound" />
          }
        } @else if (requests.missing()) {
          <not-loaded [requests]="requests" />
        }
      </div>
    </ion-content>
  `,
  styles: `
    .card {
      overflow-wrap: anywhere;
    }
    h2 {
      margin-bottom: 6px;
      color: var(--ocean-deep);
      font-size: var(--type-17);
    }
    p {
      white-space: pre-line;
    }
  `,
})
export class FaqContentPage implements OnInit {
  private readonly faqRoute = inject(FaqRoute);
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();

  readonly questions = input<readonly FaqQuestion[]>();
  /**
   * May come as text, so it is turned into a number before use.
   */
  readonly destinationId = input<number | string>();

  /**
   * Null stands for no list, both before loading and when the server has nothing for the
   * destination; an empty array is a real list and leads to the empty notice.
   */
  protected readonly loaded = signal<readonly FaqQuestion[] | null>(null);

  async ngOnInit(): Promise<void> {
    // An empty array counts as handed over too, so it also prevents the request.
    if (this.questions()) return;
    const id = Number(this.destinationId());
    // Catches a missing id and text that is no number, since both become NaN, as well as 0.
    if (!id) return this.modals.openModalErro();
    await this.requests.load(() => this.faqRoute.getFaqContentByDestination(id), this.loaded.set, { unchecked: true });
  }
}
