/*
 * Lets a person choose among the trips of the traveller in the session and tells the opener when
 * the choice is made. The list is requested once, on init, and kept in `travels`, while
 * `selectedTravelId` follows the mark. Marking a trip stores nothing; only the confirming handler
 * saves it, closes the dialog and calls the opener's function, in that order. A failed request is
 * reported by a toast that goes away with the page.
 */
import { Component, DestroyRef, Injectable, OnInit, inject, input, linkedSignal, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { environment } from '../../../environments/environment';
import { Alerts } from '../../core/feedback/alerts';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { listOf } from '../../core/http/answers';
import { HeaderRoute } from '../../core/http/header-route';
import { HttpInterceptor } from '../../core/http/http-interceptor';
import { SessionStore } from '../../core/session/session-store';
import { TripOnFocus } from '../../core/session/trip-on-focus';
import { EmptyState } from '../../shared/components/empty-state';
import { LoadingRing } from '../../shared/components/loading/loading-ring';

interface TravelRecord {
  viagemId: number;
  /** Booking code, by which families know their trip. */
  localizador?: string | null;
  destino?: string;
}

@Injectable({ providedIn: 'root' })
class TravelSelectionRoute {
  private readonly http = inject(HttpInterceptor);
  private readonly headerRoute = inject(HeaderRoute);

  getTravels(userId: number): Promise<TravelRecord[]> {
    const path = `${environment.Tormi}/usuarios/${encodeURIComponent(userId)}/viagens`;
    return listOf(this.http.get(path, { headers: this.headerRoute.header() }));
  }
}

/** Which of the passenger's trips the home shows. The device remembers the chosen one. */
@Component({
  selector: 'page-travel-selection',
  templateUrl: './travel-selection-page.html',
  imports: [EmptyState, LoadingRing],
  styleUrl: './travel-selection-page.css',
})
export class TravelSelectionPage implements OnInit {
  private readonly alerts = inject(Alerts);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialog = inject(IonModalToken);
  protected readonly requests = pageRequests();
  private readonly session = inject(SessionStore);
  private readonly trip = inject(TripOnFocus);
  private readonly usersService = inject(TravelSelectionRoute);

  /** The trip that the home shows now. */
  readonly travelId = input<number>();
  /** The home's, which then loads anew. A message opens the page without it, and changes nothing. */
  readonly onSwitchTravel = input<() => unknown>();

  /**
   * Undefined until an answer has been set, which keeps a list that is not there yet apart from an
   * empty one.
   */
  protected readonly travels = signal<readonly TravelRecord[] | undefined>(undefined);
  /**
   * Starts with the input and can be overwritten by a tap. If the input is 7, marking 9 makes this
   * 9; should the input then change to 8, the mark is dropped and this becomes 8.
   */
  protected readonly selectedTravelId = linkedSignal(this.travelId);

  async ngOnInit(): Promise<void> {
    const userId = this.session.getTraveller()?.id;
    // Without a traveller no request goes out, and `travels` stays undefined.
    if (!userId) return;
    await this.requests.load(() => this.usersService.getTravels(userId), this.travels.set, {
      overlay: false,
      failed: () => this.tellFailure(),
    });
  }

  protected onCheck(travelId: number): void {
    this.selectedTravelId.set(travelId);
  }

  protected readonly onSwitchTravelClick = singleRun(async () => {
    const travel = this.travels()?.find(({ viagemId }) => viagemId === this.selectedTravelId());
    const switched = this.onSwitchTravel();
    // Ends without saving or closing when the marked id is not in the list, when the list is not
    // loaded, or when the opener gave no function.
    if (!travel || !switched) return;
    // The order matters: the trip is stored before the home loads anew, so that it can find the
    // new choice. If storing fails, the dialog stays open and the home is not told.
    await this.trip.choose(travel.viagemId);
    await this.dialog.dismiss();
    switched();
  });

  protected onDismiss(): void {
    void this.dialog.dismiss();
  }

  private async tellFailure(): Promise<void> {
    const message = 'Falha ao carregar dados. Por favor, tente novamente mais tarde.';
    // The way back is at the bottom.
    const takeAway = await this.alerts.toast(message, { button: 'Okay!', position: 'top' });
    // The page may have been closed while the toast was still being put up. Then it is taken away
    // at once, because a callback registered now would come too late; otherwise it goes when the
    // page does.
    if (this.destroyRef.destroyed) takeAway();
    else this.destroyRef.onDestroy(takeAway);
  }
}
