/*
 * Shows the meeting's video and reports the person's presence to the server. The page's hooks and
 * the document's visibility both lead to `reportPresence`, which enters or leaves through
 * `MeetingPresence`. On a phone, coming to the front also turns the screen to landscape, and
 * leaving turns it back to portrait.
 */
import { Component, OnDestroy, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { DeviceInformation } from '../../core/device/device-information';
import { OrientationPlugin } from '../../core/device/orientation-plugin';
import { MeetingInfo } from '../../core/menu/menu-records';
import { SessionStore } from '../../core/session/session-store';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { VideoFrame } from '../../shared/components/video-frame';
import { MeetingPresence } from './meeting-presence';
import { MeetingRoutes, PresenceEntry } from './meeting-routes';
import { videoLink } from './meeting-rules';

/** The virtual meeting. The person counts as present while this page and the app are both in front. */
@Component({
  selector: 'page-meeting-video',
  imports: [IonContent, PageHeader, VideoFrame],
  template: `
    <page-header whose="" title="TEXT.qrCodeMeeting.toolbar" />
    <ion-content [scrollY]="false">
      <video-frame label="TEXT.qrCodeMeeting.toolbar" [url]="link()" [fill]="true" />
    </ion-content>
  `,
  host: { '(document:visibilitychange)': 'reportPresence()' },
})
export class MeetingVideoPage implements OnDestroy {
  private readonly device = inject(DeviceInformation);
  private readonly orientation = inject(OrientationPlugin);
  private readonly routes = inject(MeetingRoutes);
  private readonly userId = inject(SessionStore).getSessionUser()?.id;
  /**
   * The parameters are read at each entry and not here, since the inputs are not yet set while the
   * fields are initialised.
   */
  private readonly presence = new MeetingPresence(
    () => this.routes.recordInputMeeting(this.getParams()),
    (record) => this.routes.recordOutputMeeting(record),
  );
  /**
   * Tells of the page only. Whether the app is in front is asked of the document, so coming back
   * to the app enters again without a page hook.
   */
  private inFront = false;

  readonly params = input<MeetingInfo>();

  protected readonly link = computed(() => videoLink(this.params()));

  ionViewWillEnter(): void {
    this.setInFront(true);
  }

  ionViewWillLeave(): void {
    this.setInFront(false);
  }

  /** A restart of the app takes the page away without a leaving. */
  ngOnDestroy(): void {
    // After an ordinary leaving this does nothing, because `setInFront` stops when nothing
    // changes.
    this.setInFront(false);
  }

  /**
   * Can be called at any time: `enter` ignores a stay that is already running, and `leave` does
   * nothing without one.
   */
  protected reportPresence(): void {
    if (this.inFront && !document.hidden && this.params()) void this.presence.enter();
    else this.presence.leave();
  }

  private setInFront(inFront: boolean): void {
    if (inFront === this.inFront) return;
    // Has to be set before the report, which reads it.
    this.inFront = inFront;
    this.reportPresence();
    if (this.device.isPhone) void (inFront ? this.orientation.setToLandscape() : this.orientation.setToPortrait());
  }

  private getParams(): PresenceEntry {
    return { agendaId: this.params()?.agendaId, participanteId: this.params()?.participanteId, usuarioId: this.userId };
  }
}
