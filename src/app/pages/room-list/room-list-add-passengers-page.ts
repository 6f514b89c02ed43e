/*
 * Lists passengers without a room, lets up to `capacity` of them be ticked, sends their check-in
 * ids to the server and then goes back. `passengers` is undefined until the list has loaded, which
 * the template tells apart from an empty list. A successful send is published on the event bus
 * with the passengers added. Once `renew` has run, `inDoubt` stays set, and `ROOMS_IN_DOUBT` is
 * published instead.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Alerts } from '../../core/feedback/alerts';
import { EventBus } from '../../core/feedback/event-bus';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { failureText } from '../../core/http/answers';
import { PageStack } from '../../core/navigation/page-stack';
import { CapitalizeNamePipe } from '../../core/text/pipes';
import { Texts, TranslatePipe } from '../../core/text/texts';
import { EmptyState } from '../../shared/components/empty-state';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { TickMark } from '../../shared/components/tick-mark';
import { PASSENGER_ADDED, ROOMS_IN_DOUBT, PassengersAdded, RoomParams, RoomPassenger } from './room-list-records';
import { RoomListRoute } from './room-list-route';

const NOT_LISTED = 'TEXT.roomList.errorToListPassengers';

/** Picks passengers without a room for the free places of one. */
@Component({
  selector: 'page-room-list-add-passengers',
  imports: [CapitalizeNamePipe, EmptyState, IonContent, NotLoaded, PageHeader, TickMark, TranslatePipe],
  template: `
    <page-header [whose]="params()" title="TEXT.roomList.title" [help]="true" (helped)="openInformationPage()" />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.roomList.passengers' | translate }}</h1>
        @if (passengers()?.length === 0) {
          <empty-state text="Não há passageiros para colocar neste quarto." />
        } @else if (!passengers()) {
          <not-loaded [requests]="requests" />
        }
        <div class="rows">
          @for (passenger of passengers(); track passenger) {
            @let selected = chosen().includes(passenger);
            <button
              type="button"
              class="row"
              role="checkbox"
              [class.active]="selected"
              [attr.aria-checked]="selected"
              (click)="selectPassenger(passenger)"
            >
              <span class="grow">{{ passenger.nome | capitalizeName }}</span>
              <tick-mark [ticked]="selected" />
            </button>
          }
        </div>
        <div class="page-footer">
          <button type="button" class="button" (click)="addPassengers()">
            {{ 'TEXT.roomList.continue' | translate }}
          </button>
        </div>
      </div>
    </ion-content>
  `,
  styles: `
    .row {
      outline-offset: -3px;
    }
    .active {
      background: var(--ocean-pale);
      font-weight: 600;
    }
  `,
})
export class RoomListAddPassengersPage implements OnInit {
  private readonly route = inject(RoomListRoute);
  private readonly stack = inject(PageStack);
  private readonly modals = inject(ModalInjectable);
  private readonly alerts = inject(Alerts);
  private readonly texts = inject(Texts);
  private readonly bus = inject(EventBus);
  protected readonly requests = pageRequests();

  /** `capacity` is the number of free places. */
  readonly params = input<RoomParams & { sexo?: number; capacity: number }>();
  protected readonly passengers = signal<readonly RoomPassenger[] | undefined>(undefined);
  /**
   * Holds the same objects as `passengers`. `includes` compares by reference, so a copy of a
   * passenger would not count as ticked.
   */
  protected readonly chosen = signal<readonly RoomPassenger[]>([]);

  /**
   * Set by `renew` in `addPassengers` and not reset while the page lives, so it still applies when
   * a repeated send succeeds.
   */
  private inDoubt = false;

  ngOnInit(): void {
    const params = this.params();
    // Without a room the error is shown and no request goes out; `passengers` stays undefined.
    if (!params?.room) return this.modals.openModalErro(NOT_LISTED);
    const { viagemId, roomlistId, sexo } = params;
    void this.requests.load(() => this.route.getPassengersRemainging(viagemId, roomlistId, sexo), this.passengers.set, {
      failed: (failure) => this.requests.tell(failure, NOT_LISTED),
    });
  }

  protected openInformationPage(): void {
    this.modals.presentOnce('RoomListTutorialPage');
  }

  /**
   * A second click takes the tick away, even when the room is full. With a capacity of 2 and two
   * ticked, a third passenger brings the warning and leaves the choice as it was. Each change sets
   * a new array, because a signal does not notify when it is given the same reference.
   */
  protected selectPassenger(passenger: RoomPassenger): void {
    const chosen = this.chosen();
    if (chosen.includes(passenger)) this.chosen.set(chosen.filter((each) => each !== passenger));
    else if (chosen.length < this.params()!.capacity) this.chosen.set([...chosen, passenger]);
    else void this.warn('TEXT.roomList.capacityOverflow');
  }

  protected addPassengers(): void {
    // Filtering the list keeps its order, not that of the clicks: with A, B and C listed and C
    // ticked before A, the result is A, C. A list that has not loaded counts as empty and ends in
    // the warning below.
    const passengers = (this.passengers() ?? []).filter((passenger) => this.chosen().includes(passenger));
    if (!passengers.length) return void this.warn('TEXT.roomList.warningSelectPassengers');
    // `params()` can be relied on here: passengers are loaded only after `ngOnInit` has found a
    // room, and at least one is chosen by now.
    const { checkinId, room, roomlistId } = this.params()!;
    const ids = passengers.map((passenger) => passenger.checkinId);
    // The first `checkinId` comes from the page's parameters; those of the chosen passengers
    // travel separately in `ids`.
    void this.requests.send(
      () => this.route.addPassengers(checkinId, room.id, ids, roomlistId),
      async () => {
        // Since a failure the pages below are read anew, and may hold them already.
        if (this.inDoubt) this.bus.publish(ROOMS_IN_DOUBT);
        else this.bus.publish(PASSENGER_ADDED, { roomId: room.id, passengers } satisfies PassengersAdded);
        // However the note is closed the page is left: its choice has been carried out.
        await this.say('TEXT.roomList.success', 'TEXT.roomList.successPassengersAdded');
        // Asked after the wait for the note, since the page may have been left meanwhile and
        // `back` would then close a different one.
        if (this.requests.shown) await this.stack.back();
      },
      {
        // The pages below are told at once, without waiting for another attempt, and the flag
        // makes a later success tell them the same.
        renew: () => {
          this.inDoubt = true;
          this.bus.publish(ROOMS_IN_DOUBT);
        },
        // The failure's own text comes first. The general message replaces it only when it is null
        // or undefined, not when it is empty.
        failed: (failure) =>
          this.modals.openModalGenericError(
            failureText(failure) ?? this.texts.of('TEXT.roomList.errorToAddPassengers'),
          ),
      },
    );
  }

  /**
   * A field, so that `selectPassenger` and `addPassengers` share one `singleRun` wrapper; wrapping
   * at each call would give every warning a run of its own.
   */
  private readonly warn = singleRun((message: string) => this.say('TEXT.roomList.warning', message));

  /**
   * Waits for the alert but ignores its answer, which lets `addPassengers` hold the page until the
   * note is gone.
   */
  private async say(title: string, message: string): Promise<void> {
    const options = [{ text: 'Ok', value: true }];
    await this.alerts.choose({ title: this.texts.of(title), message: this.texts.of(message), options });
  }
}
