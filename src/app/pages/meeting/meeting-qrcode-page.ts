import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { MeetingInfo } from '../../core/menu/menu-records';
import { PageStack } from '../../core/navigation/page-stack';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { QrCode } from '../../shared/components/qr-code';
import { canEnter } from './meeting-rules';

/** When and where the meeting is, and the code for its door. Asks nothing, so it works without a network. */
@Component({
  selector: 'page-meeting-qrcode',
  imports: [AssetIcon, IonContent, PageHeader, QrCode, TranslatePipe],
  template: `
    <page-header title="TEXT.qrCodeMeeting.toolbar" />
    <ion-content>
      <div class="page">
        <div class="card stack centered">
          <span class="mark"><asset-icon name="bigProgNono" /></span>
          <h1>{{ 'TEXT.qrCodeMeeting.cardTitle' | translate }}</h1>
          <div>
            <p class="date">{{ meetingInfo()?.data }}</p>
            <p class="muted">{{ meetingInfo()?.local }}</p>
          </div>
          @if (open()) {
            <button type="button" class="button outlined" (click)="loginMeeting()">
              {{ 'TEXT.loginMeeting' | translate }}
            </button>
          }
          <qr-code [value]="code()" [size]="250" />
          <p class="muted">{{ 'TEXT.qrCodeMeeting.cardDetails' | translate }}</p>
        </div>
      </div>
    </ion-content>
  `,
  styles: `
    .card {
      padding-block: 24px;
      overflow-wrap: anywhere;
    }
    .date {
      font-size: 20px;
      font-weight: 700;
    }
  `,
})
export class MeetingQrcodePage {
  private readonly stack = inject(PageStack);

  readonly meetingInfo = input<MeetingInfo>();

  protected readonly code = computed(() => String(this.meetingInfo()?.codigoQr ?? ''));
  protected readonly open = computed(() => canEnter(this.meetingInfo()));

  protected loginMeeting(): void {
    void this.stack.push('MeetingVideoPage', { params: this.meetingInfo() });
  }
}
