/*
 * Loads one room with its passengers and lets a passenger be removed once the person has confirmed
 * it. After the first load the page keeps itself current through bus topics: added passengers are
 * merged into the signal, and a doubtful change leads to a fresh request. A removal runs in a
 * fixed order: question, server request, local change, then a topic for the pages that count
 * occupancy. `details` stays undefined until a load has succeeded, and each listener allows for
 * that.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { DeviceStore } from '../../core/device/device-store';
import { Alerts } from '../../core/feedback/alerts';
import { EventBus, onTopic } from '../../core/feedback/event-bus';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { Asking, QUIETLY, pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { failureText } from '../../core/http/answers';
import { PageStack } from '../../core/navigation/page-stack';
import { CapitalizeNamePipe, GenderPipe } from '../../core/text/pipes';
import { Texts, TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { PersonPhoto } from '../../shared/components/person-photo';
import { SwipeHint, SwipeRow } from '../../shared/components/swipe-row';
import {
  PASSENGER_ADDED,
  PASSENGER_REMOVED,
  PassengerRemoved,
  PassengersAdded,
  ROOMS_IN_DOUBT,
  RoomDetails,
  RoomParams,
  RoomPassenger,
  SWIPE_HINT_READ,
} from './room-list-records';
import { RoomListRoute } from './room-list-route';
import { RoomPlaces } from './room-places';
import { removalQuestion, withPassengers, withoutPassenger } from './room-rules';

const NOT_LISTED = 'TEXT.roomList.errorToListDetails';

/** One room and who is in it. Whom the server puts in charge adds and removes passengers here. */
@Component({
  selector: 'page-room-list-detail',
  templateUrl: './room-list-detail-page.html',
  styles: `
    room-places {
      --bed: 52px;
      gap: 8px;
    }
    .guest {
      display: flex;
      align-items: center;
      gap: 14px;
    }
    .facts {
      display: flex;
      flex-direction: column;
      gap: 6px;
    }
    .facts p {
      display: flex;
      justify-content: space-between;
      gap: 8px;
    }
  `,
  imports: [
    AssetIcon,
    CapitalizeNamePipe,
    EmptyState,
    GenderPipe,
    IonContent,
    NotLoaded,
    PageHeader,
    PersonPhoto,
    RoomPlaces,
    SwipeHint,
    SwipeRow,
    TranslatePipe,
  ],
})
export class RoomListDetailPage implements OnInit {
  private readonly route = inject(RoomListRoute);
  private readonly stack = inject(PageStack);
  private readonly modals = inject(ModalInjectable);
  private readonly alerts = inject(Alerts);
  private readonly texts = inject(Texts);
  private readonly store = inject(DeviceStore);
  private readonly bus = inject(EventBus);
  protected readonly requests = pageRequests();

  readonly params = input<RoomParams>();
  protected readonly details = signal<RoomDetails | undefined>(undefined);
  protected readonly swipeHint = signal(false);

  constructor() {
    // An updater that gets undefined hands undefined back, so passengers announced before the
    // first load do not create a half-filled room.
    onTopic<PassengersAdded>(PASSENGER_ADDED, ({ passengers }) =>
      this.details.update((room) => room && withPassengers(room, passengers)),
    );
    // The `!` holds because `details` is first filled by `load`, which `ngOnInit` calls only after
    // checking the params. A failed removal on this page publishes the same topic, so it reloads
    // this page too.
    onTopic(ROOMS_IN_DOUBT, () => this.details() && this.load(this.params()!, QUIETLY));
  }

  ngOnInit(): void {
    // Inputs are not yet bound in the constructor, which is why the params are read here.
    const params = this.params();
    // `load` reads `room.id`, so it must not run without a room. Leaving here also keeps the swipe
    // hint unspent.
    if (!params?.room) return this.modals.openModalErro(NOT_LISTED);
    this.load(params, { failed: (failure) => this.requests.tell(failure, NOT_LISTED) });
    // A device that cannot keep the flag shows the hint once more.
    this.spendSwipeHint().catch(() => undefined);
  }

  /**
   * Both ids and the list id share one type, so the compiler would not notice a swapped order in
   * this call.
   */
  private load({ checkinId, room, roomlistId }: RoomParams, asking: Asking): void {
    void this.requests.load(() => this.route.getRoomDetails(checkinId, room.id, roomlistId), this.details.set, asking);
  }

  protected openInformationPage(): void {
    this.modals.presentOnce('RoomListTutorialPage');
  }

  protected addPassenger({ sexo, capacidade, passageiros }: RoomDetails): void {
    // `capacity` is the number of places still free, not the size of the room: `capacidade` 4 with
    // 1 passenger inside gives 3.
    const params = { ...this.params(), sexo, capacity: capacidade - passageiros.length };
    void this.stack.push('RoomListAddPassengersPage', { params });
  }

  /**
   * `id` is taken from the loaded details and serves the topic, while the request gets its ids
   * from the params and the passenger.
   */
  protected readonly removePassenger = singleRun(async ({ id }: RoomDetails, passenger: RoomPassenger) => {
    const { checkinId, room, roomlistId } = this.params()!;
    const confirmed = await this.alerts.choose({
      title: this.texts.of('TEXT.roomList.warning'),
      message: removalQuestion(this.texts.of('TEXT.roomList.confirmRemove'), passenger.nome ?? '', room.nome),
      options: [
        { text: this.texts.of('TEXT.roomList.yes'), value: true },
        { text: this.texts.of('TEXT.roomList.no'), value: false },
      ],
    });
    if (!confirmed) return;
    // Two check-in ids go out: first that of the person looking, by which the server judges the
    // rights, then that of the passenger who leaves.
    await this.requests.send(
      () => this.route.removePassengerRoom(checkinId, passenger.checkinId, roomlistId),
      () => {
        // Runs only after the request has succeeded, so a refused removal leaves the passenger on
        // the page.
        this.details.update((details) => details && withoutPassenger(details, passenger.checkinId));
        // The room list answers this by counting one passenger less in the room and one more
        // without a room.
        this.bus.publish(PASSENGER_REMOVED, { roomId: id, checkinId: passenger.checkinId } satisfies PassengerRemoved);
      },
      {
        // Reaches the room list as well as this page; each asks again only if it already has
        // something loaded.
        renew: () => this.bus.publish(ROOMS_IN_DOUBT),
        failed: (failure) =>
          this.modals.openModalGenericError(
            failureText(failure) ?? this.texts.of('TEXT.roomList.errorToRemovePassenger'),
          ),
      },
    );
  });

  /** The hint is for the first room ever opened on the device, whoever opens it. */
  private async spendSwipeHint(): Promise<void> {
    // The flag is written after the hint is switched on, so a failing write still leaves the hint
    // visible. A failing read ends the method before the hint.
    if (await this.store.get(SWIPE_HINT_READ)) return;
    this.swipeHint.set(true);
    await this.store.set(SWIPE_HINT_READ, true);
  }
}
