/*
 * Shows one text of the operator, found by the number in the page's input. On opening, the page
 * asks ContentRoute for the record and keeps it in a signal, from which the template takes both
 * title and markup. Without a text, the not-loaded notice appears once the requests report
 * something missing.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ContentRecord, ContentRoute } from '../../core/content/content-route';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { SessionStore } from '../../core/session/session-store';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../shared/components/server-markup';

/** One of the operator's legal texts; it can be read before anybody is signed in. */
@Component({
  selector: 'page-content',
  imports: [IonContent, NotLoaded, PageHeader, ServerMarkup],
  template: `
    <page-header [title]="content()?.titulo" />
    <ion-content>
      @if (content()?.texto; as texto) {
        <div class="page"><server-markup [html]="texto" /></div>
      } @else if (requests.missing()) {
        <div class="page"><not-loaded [requests]="requests" /></div>
      }
    </ion-content>
  `,
})
export class ContentPage implements OnInit {
  private readonly route = inject(ContentRoute);
  protected readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly session = inject(SessionStore);

  readonly id = input<number>();

  protected readonly content = signal<ContentRecord | undefined>(undefined);

  async ngOnInit(): Promise<void> {
    const id = this.id();
    // Neither a missing id nor 0 can name a text, so the error modal opens and no request is sent.
    if (!id) {
      this.modals.openModalErro();
      return;
    }
    // There may be no menu in the session; checkinId is then undefined and the text is requested
    // by its id alone.
    const menu = this.session.getCustom('sessionMenu');
    await this.requests.load(() => this.route.content(id, menu?.params?.checkinId), this.content.set);
  }
}
