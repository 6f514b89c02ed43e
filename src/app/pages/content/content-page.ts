import { Component, OnInit, ViewEncapsulation, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ContentRecord, ContentRoute } from '../../core/content/content-route';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { SessionStore } from '../../core/session/session-store';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** One of the operator's legal texts; it can be read before anybody is signed in. */
@Component({
  selector: 'page-content',
  imports: [IonContent, PageHeader],
  template: `
    <page-header [title]="content()?.titulo" />
    <ion-content>
      @if (content()?.texto; as texto) {
        <div class="page"><div [innerHTML]="texto"></div></div>
      }
    </ion-content>
  `,
  // The text's own elements know no page; without this its paragraphs would run together.
  encapsulation: ViewEncapsulation.None,
  styles: `
    page-content .page > div {
      overflow-wrap: anywhere;
    }
    page-content .page > div > * + * {
      margin-top: 12px;
    }
  `,
})
export class ContentPage implements OnInit {
  private readonly route = inject(ContentRoute);
  private readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly session = inject(SessionStore);

  readonly id = input<number>();

  protected readonly content = signal<ContentRecord | undefined>(undefined);

  async ngOnInit(): Promise<void> {
    const id = this.id();
    if (!id) {
      this.modals.openModalErro();
      return;
    }
    const menu = this.session.getCustom('sessionMenu');
    await this.requests.load(() => this.route.content(id, menu?.params?.checkinId), this.content.set);
  }
}
