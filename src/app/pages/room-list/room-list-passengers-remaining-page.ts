/*
 * Fetches the passengers who still have no room and shows them by name and photo. The ids come
 * from the params that the room list hands over; without them a message opens and no request is
 * made. It listens to no bus topic, so later room changes do not alter a list already shown.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { TranslatePipe } from '../../core/text/texts';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ListedPassenger, PassengerList } from '../../shared/components/passenger-list';
import { RoomListId } from './room-list-records';
import { RoomListRoute } from './room-list-route';

const NOT_LISTED = 'TEXT.roomList.errorToListPassengers';

/** Who has no room yet. */
@Component({
  selector: 'room-list-passengers-remaining',
  imports: [IonContent, NotLoaded, PageHeader, PassengerList, TranslatePipe],
  template: `
    <page-header
      [whose]="params()"
      title="TEXT.roomList.title"
      [help]="!!params()?.permissao"
      (helped)="openInformationPage()"
    />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.roomList.passengers' | translate }}</h1>
        @if (passengers()) {
          <passenger-list nobody="Ninguém está sem quarto." [passengers]="passengers()" />
        } @else {
          <not-loaded [requests]="requests" />
        }
      </div>
    </ion-content>
  `,
})
export class RoomListPassengersRemainingPage implements OnInit {
  private readonly route = inject(RoomListRoute);
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();

  /**
   * `permissao` only decides whether the header offers help; it plays no part in the request.
   */
  readonly params = input<{ viagemId?: RoomListId; roomlistId?: RoomListId; permissao?: boolean }>();
  /**
   * Undefined and empty differ here: an empty array is truthy, so the template shows the "nobody"
   * text, while undefined shows the not-loaded part.
   */
  protected readonly passengers = signal<readonly ListedPassenger[] | undefined>(undefined);

  ngOnInit(): void {
    const { viagemId, roomlistId } = this.params() ?? {};
    // Compared with undefined rather than tested for truth, so an id of 0 would still be asked
    // for.
    if (viagemId === undefined || roomlistId === undefined) return this.modals.openModalErro(NOT_LISTED);
    void this.requests.load(
      () => this.route.getPassengersRemainging(viagemId, roomlistId),
      (waiting) => this.passengers.set(waiting.map(({ nome, image }) => ({ name: nome, photo: image }))),
      { failed: (failure) => this.requests.tell(failure, NOT_LISTED) },
    );
  }

  protected openInformationPage(): void {
    this.modals.presentOnce('RoomListTutorialPage');
  }
}
