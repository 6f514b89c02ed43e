/*
 * Shows a single text with markup and a button that leads back to the purchase. The text is
 * fetched when the page opens, and the first entry of the answer supplies both title and body. The
 * button stands outside the condition around the text, so the way back is there while loading and
 * after a failure.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { FaqInfoText, FaqRoute } from './faq-route';

/** Questions about tours and parties, read in the middle of their purchase. */
@Component({
  selector: 'page-faq-info',
  imports: [IonContent, NotLoaded, PageHeader, ServerMarkup, TranslatePipe],
  template: `
    <page-header [title]="textHtml()?.titulo" />
    <ion-content>
      <div class="page">
        @if (textHtml()?.texto; as texto) {
          <server-markup class="card" [html]="texto" />
        } @else if (requests.missing()) {
          <not-loaded [requests]="requests" />
        }
        <div class="page-footer">
          <button type="button" class="button" (click)="goBack()">{{ 'TEXT.faq.BackToBuy' | translate }}</button>
        </div>
      </div>
    </ion-content>
  `,
})
export class FaqInfoPage implements OnInit {
  private readonly faqRoute = inject(FaqRoute);
  protected readonly requests = pageRequests();
  private readonly stack = inject(PageStack);

  /**
   * Undefined until an entry arrives; the header then has no title and the body waits on the state
   * of the requests.
   */
  protected readonly textHtml = signal<FaqInfoText | undefined>(undefined);

  async ngOnInit(): Promise<void> {
    await this.requests.load(
      () => this.faqRoute.getInfos(),
      ([first]) => this.textHtml.set(first),
    );
  }

  protected goBack(): void {
    // Takes one step back on the stack instead of opening a page by name, so it returns to
    // whichever page lies below this one.
    void this.stack.back();
  }
}
