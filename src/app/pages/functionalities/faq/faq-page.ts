/*
 * Offers the destinations it is handed and opens the questions of the one tapped. It makes no
 * request of its own: the list comes from the caller, and only the chosen id goes on to the next
 * page, which fetches the questions. An empty list shows the empty notice.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { EmptyState } from '../../../shared/components/empty-state';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { FaqDestination } from './faq-route';

/** The destinations that have questions and answers. */
@Component({
  selector: 'page-faq',
  imports: [AssetIcon, EmptyState, IonContent, PageHeader, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.faq.title' | translate }}</h1>
        @if (destinations(); as boards) {
          @if (boards.length) {
            <ul class="rows">
              @for (board of boards; track $index) {
                <li>
                  <button type="button" class="row" (click)="pushFaqContent(board.destinoId)">
                    <asset-icon name="destination" />
                    <span class="grow">{{ board.destino }}</span>
                    <asset-icon class="muted" name="chevron" />
                  </button>
                </li>
              }
            </ul>
          } @else {
            <empty-state text="TEXT.faq.notFound" />
          }
        }
      </div>
    </ion-content>
  `,
})
export class FaqPage {
  private readonly stack = inject(PageStack);

  /**
   * Without a list only the title appears, as undefined is not taken for an empty list.
   */
  readonly destinations = input<readonly FaqDestination[]>();

  protected pushFaqContent(destinationId: number): void {
    // The key must keep the name of the destinationId input in FaqContentPage, which fetches its
    // questions by it.
    void this.stack.push('FaqContentPage', { destinationId });
  }
}
