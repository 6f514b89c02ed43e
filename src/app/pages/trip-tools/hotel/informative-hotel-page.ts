/*
 * Loads the notes on one hotel when the page is initialised and shows each of them as a card that
 * starts unfolded. The ids come from the page's parameters and the answer lands in one signal,
 * from which the template chooses between the cards, the empty text and the not-loaded block. That
 * block is given the same `requests` object that runs the loading. A refusal that carries a
 * message of its own is told in those words, other failures in the general way.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { saidNo } from '../../../core/http/answers';
import { failureBody } from '../../../core/http/http-interceptor';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { FoldCard } from '../fold-card';
import { ToolParams } from '../tool-params';
import { HotelInformative, HotelInfosRoute } from './hotel-infos-route';

/** What travellers should know about their hotel. */
@Component({
  selector: 'page-informative-hotel',
  imports: [AssetIcon, EmptyState, FoldCard, IonContent, NotLoaded, PageHeader, TranslatePipe],
  template: `
    <page-header [whose]="params()" />
    <ion-content>
      <div class="page">
        <header class="card">
          <asset-icon name="building" />
          <div class="grow">
            @if (informative()?.hotel; as hotel) {
              <h1>{{ hotel }}</h1>
            }
            <p>{{ 'TEXT.informativeHotel.importantsInformations' | translate }}</p>
          </div>
        </header>
        @if (informative(); as all) {
          @for (card of all.informativos; track $index) {
            <fold-card
              class="card"
              [heading]="card.titulo"
              [icon]="all.url + card.icone + '.' + all.extensao"
              [expanded]="true"
            >
              @if (card.texto) {
                <p>{{ card.texto }}</p>
              }
              @if (card.textoExtra) {
                <p class="extra">{{ card.textoExtra }}</p>
              }
            </fold-card>
          } @empty {
            <empty-state text="O hotel ainda não tem informações publicadas." />
          }
        } @else {
          <not-loaded [requests]="requests" />
        }
      </div>
    </ion-content>
  `,
  styles: `
    header {
      display: flex;
      align-items: center;
      gap: var(--space);
      padding-block: 24px;
      background: var(--ocean-deep);
      color: var(--white);
    }
    header asset-icon {
      width: 48px;
      height: 48px;
      color: var(--sun);
    }
    h1 {
      margin-bottom: 4px;
      font-size: var(--type-22);
    }
    fold-card {
      padding: 0;
    }
    p {
      white-space: pre-line;
    }
    .extra {
      padding: 10px 12px;
      border-radius: 10px;
      background: var(--warning-pale);
      color: var(--warning);
      font-weight: 600;
    }
  `,
})
export class InformativeHotelPage implements OnInit {
  private readonly route = inject(HotelInfosRoute);
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();

  readonly params = input<ToolParams>();
  protected readonly informative = signal<HotelInformative | undefined>(undefined);

  /**
   * Angular has set the inputs by the time this hook runs, but not yet in the constructor, so the
   * ids are read here. They are read once: a later change of `params` starts no new request.
   */
  ngOnInit(): void {
    const { hotelId, propostaId } = this.params() ?? {};
    // Compared with undefined and not by truthiness, so an id of 0 is still requested. If either
    // id is missing, nothing is sent and `informative` stays undefined.
    if (hotelId === undefined || propostaId === undefined) return this.modals.openModalErro();
    void this.requests.load(() => this.route.getInformative(hotelId, propostaId), this.informative.set, {
      failed: (failure) => {
        // This service writes its words beside `error`, not into it.
        const { message } = failureBody<{ message: string }>(failure);
        // Both conditions must hold for the service's own words to be shown. A message on a
        // failure that `saidNo` does not accept, or a refusal with an empty message, goes to
        // `requests.tell` instead.
        if (message && saidNo(failure)) this.modals.openModalGenericError(message);
        else this.requests.tell(failure);
      },
    });
  }
}
