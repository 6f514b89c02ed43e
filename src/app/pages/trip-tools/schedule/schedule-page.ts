/*
 * Loads the programme of one trip when the page is initialised, and keeps the result and the index
 * of the chosen day as two signals for the template. No failure handler is given here, so failures
 * are left to `requests`.
 */
import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { environment } from '../../../../environments/environment';
import { pageRequests } from '../../../core/feedback/page-requests';
import { EmptyState } from '../../../shared/components/empty-state';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ServerMarkup } from '../../../shared/components/server-markup';
import { VideoFrame } from '../../../shared/components/video-frame';
import { FoldCard } from '../fold-card';
import { ToolParams } from '../tool-params';
import { DayStrip } from './day-strip';
import { ScheduleRoute, TripSchedule } from './schedule-route';

/** The trip's programme, day by day. */
@Component({
  selector: 'page-schedule',
  templateUrl: './schedule-page.html',
  styleUrl: './schedule-page.css',
  imports: [DayStrip, EmptyState, FoldCard, IonContent, NotLoaded, PageHeader, ServerMarkup, VideoFrame],
})
export class SchedulePage implements OnInit {
  private readonly route = inject(ScheduleRoute);
  protected readonly requests = pageRequests();

  readonly params = input<ToolParams>();
  /**
   * Undefined until a programme arrives. An empty answer does not get here, as `getSchedule`
   * throws on it.
   */
  protected readonly schedule = signal<TripSchedule | undefined>(undefined);
  protected readonly activeDay = signal(0);

  ngOnInit(): void {
    const params = this.params();
    if (!params) return;
    // With `||` a trip id of 0 gives way to the configured trip, just as a missing one does; `??`
    // would let the 0 through.
    const viagemId = params.viagemId || environment.SCHEDULE_FALLBACK_TRIP;
    void this.requests.load(() => this.route.getSchedule(viagemId), this.schedule.set);
  }
}
