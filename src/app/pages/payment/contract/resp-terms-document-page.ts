/*
 * Fetches the terms for the chosen passenger and the current proposal or trip, and shows them when
 * the answer says that they may be shown. Otherwise the page body stays blank and a message gives
 * the reason. Failures go through the page's requests, which the not-loaded component also
 * receives.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { SessionStore } from '../../../core/session/session-store';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { chosenPassenger } from '../chosen-passenger';
import { TermsDocument, TermsRoute } from './terms-route';

/** The terms that the operator holds for this passenger and trip. */
@Component({
  selector: 'page-resp-terms-document',
  template: `
    <page-header />
    <ion-content>
      @if (terms()?.exibirTermo) {
        <div class="page" tabindex="0">
          <div class="card"><server-markup [html]="terms()?.termo" /></div>
        </div>
      } @else if (!terms()) {
        <div class="page"><not-loaded [requests]="requests" /></div>
      }
    </ion-content>
  `,
  imports: [IonContent, NotLoaded, PageHeader, ServerMarkup],
})
export class RespTermsDocumentPage implements OnInit {
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  private readonly route = inject(TermsRoute);
  private readonly session = inject(SessionStore);

  /**
   * Undefined means that no answer has arrived, and the template then shows not-loaded. An answer
   * without exibirTermo matches neither branch of the template, so the message opened on load is
   * all that the user sees.
   */
  protected readonly terms = signal<TermsDocument | undefined>(undefined);

  ngOnInit(): void {
    void this.requests.load(
      async () => {
        // The proposal takes precedence and the trip is the fallback. Both this check and
        // chosenPassenger throw inside the async loader, so a missing record counts as a failed
        // load.
        const proposal = this.session.getProposal() ?? this.session.getTrip();
        if (!proposal) throw new Error('ERRORS.proposalId');
        return this.route.getTerms(chosenPassenger(this.session).paxId, proposal.id);
      },
      (terms) => {
        this.terms.set(terms);
        // The fallback title covers an empty texto as well as a missing one, because of the ||
        // operator.
        if (!terms.exibirTermo)
          void this.modals.openGenericMessage({ title: terms.texto || 'Não há termo para exibir.' });
      },
    );
  }
}
