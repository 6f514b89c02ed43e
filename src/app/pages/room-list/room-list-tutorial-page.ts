/*
 * Explains the room task in a modal and records on the device that its button was pressed. The
 * room list reads that flag after loading and opens this modal by itself only while the flag is
 * unset and the person may change rooms. The help in the page headers opens it whatever the flag
 * says.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { DeviceStore } from '../../core/device/device-store';
import { TranslatePipe } from '../../core/text/texts';
import { AssetIcon } from '../../shared/components/asset-icon';
import { NoticeBox } from '../../shared/components/notice-box';
import { TUTORIAL_READ } from './room-list-records';

/** Tells the person in charge of the rooms what the task is. Only its button counts as having read it. */
@Component({
  selector: 'page-room-list-tutorial',
  imports: [AssetIcon, IonContent, NoticeBox, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <span class="spring"></span>
        <span class="mark"><asset-icon name="roomList" /></span>
        <h1>{{ 'TEXT.roomList.title' | translate }}</h1>
        <p>{{ 'TEXT.roomList.tutorialText1' | translate }}</p>
        <notice-box>
          <strong>{{ 'TEXT.roomList.tutorialText2' | translate }}</strong>
        </notice-box>
        <span class="spring"></span>
        <div class="page-footer">
          <button type="button" class="button" (click)="goToRoomList()">
            {{ 'TEXT.roomList.okContinue' | translate }}
          </button>
        </div>
      </div>
    </ion-content>
  `,
  styles: `
    .page {
      padding-top: calc(8px + env(safe-area-inset-top));
    }
  `,
})
export class RoomListTutorialPage {
  private readonly dialog = inject(IonModalToken);
  private readonly store = inject(DeviceStore);

  protected goToRoomList(): void {
    // A device that cannot keep the flag shows the tutorial once more.
    this.store.set(TUTORIAL_READ, true).catch(() => undefined);
    // Closing does not wait for the flag to be written, so a slow or failing store cannot hold the
    // modal open. Closing it in another way skips this method and leaves the flag unset.
    void this.dialog.dismiss();
  }
}
