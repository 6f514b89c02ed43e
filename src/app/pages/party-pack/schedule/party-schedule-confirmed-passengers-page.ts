/*
 * Lists who confirmed presence at one party. The party comes directly or inside a notification's
 * `params`; on start its id and date go to the server, and `listed` turns the answer into rows for
 * the list component.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { pageRequests } from '../../../core/feedback/page-requests';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ListedPassenger, PassengerList } from '../../../shared/components/passenger-list';
import { PartyConfirmedPassengersResponse, PartyScheduleRoute, ScheduledParty } from './party-schedule-route';

/** Who goes to one party. */
@Component({
  selector: 'page-party-schedule-confirmed-passengers',
  imports: [IonContent, NotLoaded, PageHeader, PassengerList],
  template: `
    <page-header whose="" [title]="shownParty()?.festa" />
    <ion-content>
      <div class="page">
        <h1>Confirmados</h1>
        @if (passengers()) {
          <passenger-list nobody="Ninguém confirmou presença ainda." [passengers]="passengers()" />
        } @else if (shownParty()) {
          <not-loaded [requests]="requests" />
        }
      </div>
    </ion-content>
  `,
})
export class PartyScheduleConfirmedPassengersPage implements OnInit {
  protected readonly requests = pageRequests();
  private readonly modals = inject(ModalInjectable);
  private readonly routes = inject(PartyScheduleRoute);

  readonly party = input<ScheduledParty>();
  /** A notification's values come wrapped. */
  readonly params = input<{ party?: ScheduledParty } | null>();

  /**
   * The direct input wins over the wrapped one. The title follows later changes of either, while
   * the load below takes the party just once.
   */
  protected readonly shownParty = computed(() => this.party() ?? this.params()?.party);
  protected readonly passengers = signal<readonly ListedPassenger[] | undefined>(undefined);

  ngOnInit(): void {
    const party = this.shownParty();
    if (!party) {
      // With no party the template shows neither the list nor the not-loaded part, so this modal
      // explains the bare page.
      this.modals.openModalErro();
      return;
    }
    void this.requests.load(
      () => this.routes.getConfirmedPassengers(party.passeioBaladaId, party.passeioBaladaData),
      (answer) => this.passengers.set(listed(answer)),
    );
  }
}

/**
 * Missing names are dropped before joining, so "Ana" without a surname gets no trailing space.
 * With a base address, user 7 gets that address followed by `7.png`; without one there is no
 * photo.
 */
function listed({ url, passageiros }: PartyConfirmedPassengersResponse): ListedPassenger[] {
  return (passageiros ?? []).map(({ usuarioId, nome, sobrenome }) => ({
    name: [nome, sobrenome].filter(Boolean).join(' '),
    photo: url && `${url}${encodeURIComponent(usuarioId)}.png`,
  }));
}
