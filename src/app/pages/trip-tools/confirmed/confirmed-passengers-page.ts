/*
 * Loads the confirmed passengers of a trip and shows them under the heading that comes with the
 * list. The route's answer is split into two signals, one for the heading and one for the
 * passengers. The second also decides the view: as long as it is undefined, the loading component
 * stands in its place.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { CapitalizeNamePipe } from '../../../core/text/pipes';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ListedPassenger, PassengerList } from '../../../shared/components/passenger-list';
import { ToolParams } from '../tool-params';
import { ConfirmedPassengersRoute } from './confirmed-passengers-route';

/** Who is going. */
@Component({
  selector: 'page-confirmed-passengers',
  imports: [CapitalizeNamePipe, IonContent, NotLoaded, PageHeader, PassengerList],
  template: `
    <page-header [whose]="params()" title="Passageiros Confirmados" />
    <ion-content>
      <div class="page">
        @if (heading()) {
          <div>
            <h1 class="grow">{{ heading() | capitalizeName }}</h1>
          </div>
        }
        @if (passengers()) {
          <passenger-list nobody="Ainda não há passageiros confirmados." [passengers]="passengers()" />
        } @else {
          <not-loaded [requests]="requests" />
        }
      </div>
    </ion-content>
  `,
})
export class ConfirmedPassengersPage implements OnInit {
  private readonly route = inject(ConfirmedPassengersRoute);
  protected readonly requests = pageRequests();

  readonly params = input<ToolParams>();
  protected readonly heading = signal<string | undefined>(undefined);
  /**
   * Undefined means not loaded, an empty list means nobody has confirmed. The template relies on
   * this, since an empty array counts as true and so reaches the list with its own text for
   * nobody.
   */
  protected readonly passengers = signal<readonly ListedPassenger[] | undefined>(undefined);

  /**
   * Runs once, so a later change of the parameters loads nothing. Without parameters no request
   * starts and the passengers stay undefined.
   */
  ngOnInit(): void {
    const params = this.params();
    if (!params) return;
    void this.requests.load(
      // This list is kept by proposal, though the server calls the number a trip's.
      () => this.route.getPassengers(params.propostaId),
      ({ nome, passageiros }) => {
        this.heading.set(nome);
        // Renames the server's fields to those of the shared list: nome 'Ana' with foto null
        // becomes name 'Ana' with photo null. A missing or null list turns into an empty one, so
        // the page leaves its loading state.
        this.passengers.set(passageiros?.map(({ nome, foto }) => ({ name: nome, photo: foto })) ?? []);
      },
    );
  }
}
