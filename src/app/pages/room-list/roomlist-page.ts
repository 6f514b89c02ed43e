/*
 * Lists the rooms of a trip with their occupancy and leads on to one room or to the passengers
 * without a room. The list is loaded once on opening; after that, topics about added and removed
 * passengers adjust the counts in place without a request. A change of unknown outcome has the
 * list fetched again instead. Whoever may change rooms also gets the tutorial, until its flag is
 * set.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { DeviceStore } from '../../core/device/device-store';
import { onTopic } from '../../core/feedback/event-bus';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { QUIETLY, pageRequests } from '../../core/feedback/page-requests';
import { MenuParams } from '../../core/menu/menu-records';
import { PageStack } from '../../core/navigation/page-stack';
import { GenderPipe } from '../../core/text/pipes';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { StatusBadge } from '../../shared/components/status-badge';
import {
  PASSENGER_ADDED,
  PASSENGER_REMOVED,
  PassengerRemoved,
  PassengersAdded,
  ROOMS_IN_DOUBT,
  RoomListId,
  RoomListResponse,
  RoomSummary,
  TUTORIAL_READ,
} from './room-list-records';
import { RoomListRoute } from './room-list-route';
import { RoomPlaces } from './room-places';
import { withOccupancy } from './room-rules';

const NOT_LISTED = 'TEXT.roomList.errorToList';

/** The rooms of the trip's hotel, and how many passengers have none yet. */
@Component({
  selector: 'room-list',
  templateUrl: './roomlist-page.html',
  styleUrl: './roomlist-page.css',
  imports: [
    AssetIcon,
    EmptyState,
    GenderPipe,
    IonContent,
    NotLoaded,
    PageHeader,
    RoomPlaces,
    StatusBadge,
    TranslatePipe,
  ],
})
export class RoomlistPage implements OnInit {
  private readonly route = inject(RoomListRoute);
  private readonly stack = inject(PageStack);
  private readonly modals = inject(ModalInjectable);
  private readonly store = inject(DeviceStore);
  protected readonly requests = pageRequests();

  readonly params = input<MenuParams>();
  protected readonly roomList = signal<RoomListResponse | undefined>(undefined);

  constructor() {
    // Two passengers entering a room with 2 of 4 taken make it 4 and "Completo", and 6 passengers
    // without a room become 4.
    onTopic<PassengersAdded>(PASSENGER_ADDED, ({ roomId, passengers }) => this.count(roomId, passengers.length));
    onTopic<PassengerRemoved>(PASSENGER_REMOVED, ({ roomId }) => this.count(roomId, -1));
    // Only `set` is handed over as the receiver, so this reload never opens the tutorial. Without
    // a loaded list there is nothing to renew.
    onTopic(
      ROOMS_IN_DOUBT,
      () => this.roomList() && this.requests.load(() => this.rooms(), this.roomList.set, QUIETLY),
    );
  }

  ngOnInit(): void {
    const { viagemId, checkinId } = this.params() ?? {};
    // Tested for truth, so 0 and an empty string count as missing too, unlike on the page of
    // waiting passengers.
    if (!viagemId || !checkinId) return this.modals.openModalErro(NOT_LISTED);
    void this.requests.load(
      () => this.rooms(),
      async (list) => {
        // Set before the flag is read, so the rooms do not wait for the device's store.
        this.roomList.set(list);
        // The store is asked only if the person may change rooms; for others the flag does not
        // matter.
        if (list.permissao && !(await this.store.get(TUTORIAL_READ))) this.openInformationPage();
      },
      { failed: (failure) => this.requests.tell(failure, NOT_LISTED) },
    );
  }

  /**
   * The `!` rests on the check in `ngOnInit`: the first load comes after it, and the reload needs
   * a list that such a load has set.
   */
  private rooms(): Promise<RoomListResponse | null> {
    const { viagemId, checkinId } = this.params()!;
    return this.route.getRooms(viagemId!, checkinId!);
  }

  protected openInformationPage(): void {
    this.modals.presentOnce('RoomListTutorialPage');
  }

  protected goToPassengersRemaining({ permissao, roomListId }: RoomListResponse): void {
    const { checkinId, viagemId } = this.params() ?? {};
    // The server's `roomListId` becomes `roomlistId` here, the spelling that the opened pages and
    // the requests use.
    const params = { checkinId, viagemId, permissao, roomlistId: roomListId };
    void this.stack.push('RoomListPassengersRemainingPage', { params });
  }

  protected goToRoomDetail({ roomListId }: RoomListResponse, room: RoomSummary): void {
    const { checkinId, viagemId } = this.params() ?? {};
    void this.stack.push('RoomListDetailPage', { params: { room, checkinId, viagemId, roomlistId: roomListId } });
  }

  /**
   * A negative number stands for passengers leaving. Before the list is loaded this does nothing,
   * as the coming answer brings the server's own counts.
   */
  private count(roomId: RoomListId, passengers: number): void {
    this.roomList.update((list) => list && withOccupancy(list, roomId, passengers));
  }
}
