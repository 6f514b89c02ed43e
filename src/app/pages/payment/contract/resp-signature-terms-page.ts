/*
 * Loads the clauses of the chosen passenger's contract, puts them in order and shows them as cards
 * under the contract's title. The list goes through the purchase's cache, so coming back to the
 * page during the same purchase can reuse it. The title is taken from the first clause after
 * sorting. While the list is empty, the template shows the not-loaded component, which is given
 * the same requests object that does the loading.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PaymentErrorHandler } from '../../../core/payment/payment-error-handler';
import { ContractClause } from '../../../core/payment/payment-records';
import { PaymentService } from '../../../core/payment/payment-service';
import { TripPurchase } from '../../../core/payment/trip-purchase';
import { SessionStore } from '../../../core/session/session-store';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { chosenPassenger } from '../chosen-passenger';

/** The clauses of the trip's contract, to read. */
@Component({
  selector: 'page-resp-signature-terms',
  template: `
    <page-header />
    <ion-content>
      <div class="page" tabindex="0">
        @if (agreementTerms()[0]?.tituloContrato; as title) {
          <h1>{{ title }}</h1>
        }
        @for (clause of agreementTerms(); track $index) {
          <section class="card stack">
            @if (clause.tituloTexto) {
              <h2>{{ clause.tituloTexto }}</h2>
            }
            <server-markup [html]="clause.texto" />
          </section>
        } @empty {
          <not-loaded [requests]="requests" />
        }
      </div>
    </ion-content>
  `,
  imports: [IonContent, NotLoaded, PageHeader, ServerMarkup],
})
export class RespSignatureTermsPage implements OnInit {
  private readonly errors = inject(PaymentErrorHandler);
  private readonly payments = inject(PaymentService);
  private readonly purchase = inject(TripPurchase);
  protected readonly requests = pageRequests();
  private readonly session = inject(SessionStore);

  protected readonly agreementTerms = signal<readonly ContractClause[]>([]);

  ngOnInit(): void {
    void this.requests.load(
      () => this.purchase.cached('agreementTerms', () => this.loadClauses()),
      this.agreementTerms.set,
      { overlay: !this.purchase.cache().agreementTerms, failed: this.errors.handleError },
    );
  }

  private async loadClauses(): Promise<ContractClause[]> {
    // chosenPassenger throws without a passenger. Inside this async method that becomes a rejected
    // promise, which ends in the load's failed handler instead of breaking ngOnInit.
    const clauses = await this.payments.getAgreementTerms(chosenPassenger(this.session).paxId, true);
    // A clause without ordem counts as 0 and so comes before the numbered ones from 1 up: 2, none,
    // 1 becomes none, 1, 2. Equal values keep the server's order, because the sort is stable.
    return clauses.sort((a, b) => (a.ordem ?? 0) - (b.ordem ?? 0));
  }
}
