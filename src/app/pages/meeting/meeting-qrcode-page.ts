import { Component, DestroyRef, computed, inject, input, linkedSignal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../core/device/app-in-front';
import { QUIETLY, pageRequests } from '../../core/feedback/page-requests';
import { MeetingInfo } from '../../core/menu/menu-records';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { Utils } from '../../core/text/utils';
import { AssetIcon } from '../../shared/components/asset-icon';
import { EmptyState } from '../../shared/components/empty-state';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { QrCode } from '../../shared/components/qr-code';
import { CurrentMeeting } from './current-meeting';
import { canEnter, isToday } from './meeting-rules';

/** How often it is asked, on the meeting's day, whether it is open by now. */
const ASKED_EVERY = 30_000;

/** When and where the meeting is, and the code for its door. All of it is known, so it works without a network. */
@Component({
  selector: 'page-meeting-qrcode',
  imports: [AssetIcon, EmptyState, IonContent, PageHeader, QrCode, TranslatePipe],
  template: `
    <page-header title="TEXT.qrCodeMeeting.toolbar" />
    <ion-content>
      <div class="page">
        @if (meeting(); as meeting) {
          <div class="card stack centered">
            <span class="mark"><asset-icon name="bigProgNono" /></span>
            <h1>{{ 'TEXT.qrCodeMeeting.cardTitle' | translate }}</h1>
            <div>
              <p class="date">{{ meeting.data }}</p>
              <p class="muted">{{ meeting.local }}</p>
            </div>
            @if (open()) {
              <button type="button" class="button outlined" (click)="loginMeeting()">
                {{ 'TEXT.loginMeeting' | translate }}
              </button>
            }
            <qr-code [value]="code()" [size]="250" />
            <p class="muted">{{ 'TEXT.qrCodeMeeting.cardDetails' | translate }}</p>
          </div>
        } @else {
          <empty-state [text]="current.whyNone" />
        }
      </div>
    </ion-content>
  `,
  styles: `
    .card {
      padding-block: 24px;
      overflow-wrap: anywhere;
    }
    .date {
      font-size: var(--type-20);
      font-weight: 700;
    }
  `,
})
export class MeetingQrcodePage {
  protected readonly current = inject(CurrentMeeting);
  private readonly requests = pageRequests();
  private readonly stack = inject(PageStack);

  /** A message opens the page without it. */
  readonly meetingInfo = input<MeetingInfo>();

  protected readonly meeting = linkedSignal(() => this.meetingInfo() ?? this.current.known);
  protected readonly code = computed(() => String(this.meeting()?.codigoQr ?? ''));
  protected readonly open = computed(() => canEnter(this.meeting()));

  /** The days that are left are counted from then. */
  private countedOn = Utils.currentDate0();

  constructor() {
    // Every answer is a whole home.
    const timer = setInterval(() => {
      if (isToday(this.meeting()) || Utils.isOver(this.countedOn)) this.awaitOpening();
    }, ASKED_EVERY);
    inject(DestroyRef).onDestroy(() => clearInterval(timer));
    onReturnToPage(() => this.awaitOpening());
  }

  protected loginMeeting(): void {
    void this.stack.push('MeetingVideoPage', { params: this.meeting() });
  }

  private awaitOpening(): void {
    const meeting = this.meeting();
    if (!meeting?.reuniaoVirtural || this.open() || !this.requests.shown || document.hidden) return;
    void this.requests.load(
      () => this.current.ask(),
      (fresh) => {
        this.countedOn = Utils.currentDate0();
        // By then the home may tell of the next meeting, but this one's code is what the door wants to see.
        if (fresh.codigoQr === meeting.codigoQr) this.meeting.set(fresh);
      },
      { ...QUIETLY, key: 'meeting' },
    );
  }
}
