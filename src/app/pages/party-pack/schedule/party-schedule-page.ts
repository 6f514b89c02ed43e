/*
 * Lists the parties of the trip as posters and opens the map of the one tapped. On start the
 * schedule is asked for with the id of the session's user and kept in a signal, which decides
 * between the posters and the not-loaded part. The tapped party travels to the map page as a
 * whole.
 */
import { Component, OnInit, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { SessionStore } from '../../../core/session/session-store';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PartyPoster } from '../party-poster';
import { PartySchedule, PartyScheduleRoute, ScheduledParty } from './party-schedule-route';

/** The parties of the trip; each opens its map. */
@Component({
  selector: 'page-party-schedule-list',
  imports: [AssetIcon, EmptyState, IonContent, NotLoaded, PageHeader, PartyPoster],
  template: `
    <page-header whose="" title="TEXT.partySchedule.title" />
    <ion-content>
      @if (partySchedule(); as schedule) {
        <div class="page">
          @for (party of schedule.festas; track $index) {
            <party-poster [picture]="party.imagem && (schedule.url ?? '') + party.imagem">
              <h2 class="grow">
                <button type="button" (click)="goToMap(party)">
                  <span class="grow">{{ party.festa }}</span>
                  <asset-icon name="next" />
                </button>
              </h2>
            </party-poster>
          } @empty {
            <empty-state text="A programação das festas ainda não foi divulgada." />
          }
        </div>
      } @else {
        <div class="page"><not-loaded [requests]="requests" /></div>
      }
    </ion-content>
  `,
  styles: `
    button {
      display: flex;
      align-items: end;
      gap: 12px;
      width: 100%;
      min-height: 150px;
      padding: var(--space);
      border: 0;
      border-radius: var(--radius);
      outline-color: var(--sun);
      outline-offset: -3px;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      cursor: pointer;
    }
  `,
})
export class PartySchedulePage implements OnInit {
  /**
   * The same object runs the load and is handed to `not-loaded`, so both concern one request.
   */
  protected readonly requests = pageRequests();
  private readonly routes = inject(PartyScheduleRoute);
  private readonly session = inject(SessionStore);
  private readonly stack = inject(PageStack);

  /**
   * Undefined until an answer is taken over. A poster's address is the schedule's `url` followed
   * by the party's `imagem`; a party without a picture gets no address.
   */
  protected readonly partySchedule = signal<PartySchedule | undefined>(undefined);

  ngOnInit(): void {
    void this.requests.load(
      () => this.routes.getPartySchedule(this.session.getSessionUser()?.id),
      ([first]) => this.partySchedule.set(first ?? {}),
    );
  }

  protected goToMap(party: ScheduledParty): void {
    // The map page reads the name and coordinates from this record and needs no request for them.
    void this.stack.push('PartyScheduleMapPage', { party });
  }
}
