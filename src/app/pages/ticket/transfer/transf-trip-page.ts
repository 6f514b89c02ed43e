/*
 * Loads the transfer request of a trip and shows the view that fits its state. A pending request
 * shows the terms to accept, an accepted one the history, and any other state a note with a retry.
 * One signal holds the request and decides between these views, the note that there is none, and
 * the loading state. Accepting sends the consent to the server and then changes that signal, which
 * swaps the terms for the history.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { MenuParams } from '../../../core/menu/menu-records';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { TransfTripContract } from './transf-trip-contract';
import { TransfTripHistoric } from './transf-trip-historic';
import { STATUS, TransfTripRoute, TripTransferRequest } from './transf-trip-route';

/** A transfer to another trip: its terms to accept, or what was accepted. */
@Component({
  selector: 'page-transf-trip',
  imports: [EmptyState, IonContent, NotLoaded, PageHeader, TransfTripContract, TransfTripHistoric],
  template: `
    <page-header [whose]="params()" />
    <ion-content>
      <div class="page">
        <h1>Autorização de transferência</h1>
        @if (contract(); as contract) {
          @if (contract.statusId === status.pending) {
            <transf-trip-contract [contract]="contract" (accepted)="acceptTerms(contract)" />
          } @else if (contract.statusId === status.accept) {
            <transf-trip-historic [contract]="contract" />
          } @else {
            <empty-state text="A situação desta solicitação não está disponível no momento.">
              <button type="button" class="button outlined" (click)="getTerms()">Tentar novamente</button>
            </empty-state>
          }
        } @else if (contract() === null) {
          <empty-state text="Não há solicitação de transferência para esta viagem." />
        } @else {
          <not-loaded [requests]="requests" />
        }
      </div>
    </ion-content>
  `,
})
export class TransfTripPage implements OnInit {
  protected readonly requests = pageRequests();
  private readonly route = inject(TransfTripRoute);

  readonly params = input<MenuParams | null>();

  /**
   * Gives the template access to the constants, which it can't reach as module variables.
   */
  protected readonly status = STATUS;
  /** Null once the server has said that there is none. */
  protected readonly contract = signal<TripTransferRequest | null | undefined>(undefined);

  /**
   * The inputs are not yet set in the constructor, so the first load, which reads the passenger
   * and the trip from them, starts here.
   */
  ngOnInit(): void {
    void this.getTerms();
  }

  /**
   * Also called by the retry button. The server answers with a list, of which the first entry
   * counts; an empty list gives undefined, which becomes null and so the note that there is no
   * request. Without a passenger id, or with 0, the route fails before anything is sent.
   */
  protected async getTerms(): Promise<void> {
    await this.requests.load(
      () => this.route.getTerms(this.params()?.paxId, this.params()?.viagemId),
      ([first]) => this.contract.set(first ?? null),
    );
  }

  /**
   * Takes the contract from the template, so the id that is sent belongs to the terms on display.
   * After the answer a copy with the new state is set: statusId goes from 1 to 2 and the page
   * shows the history without a second load. It has to be a new object, as a signal that is set to
   * the same one tells nobody of a change.
   */
  protected async acceptTerms(contract: TripTransferRequest): Promise<void> {
    await this.requests.send(
      // Those terms are the passenger's whom the menu or a message has named, not those of the child chosen in the app.
      () => this.route.acceptTerms(contract.solicitacaoId, this.params()?.paxId),
      () => this.contract.set({ ...contract, statusId: STATUS.accept }),
    );
  }
}
