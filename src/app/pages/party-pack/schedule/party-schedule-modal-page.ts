import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { ScheduledParty } from './party-schedule-route';

/** A party's panel over its map. Answers true when the way there is wanted. */
@Component({
  selector: 'page-party-schedule-modal',
  imports: [AssetIcon, TranslatePipe],
  template: `
    <div class="sheet-body">
      <button type="button" class="icon-button" aria-label="Fechar" (click)="dismissModal()">
        <asset-icon name="closeUi" />
      </button>
      <h1>{{ data()?.festa }}</h1>
      <button type="button" class="button" (click)="goToParty()">
        <asset-icon name="gps" />
        {{ 'TEXT.partySchedule.goTo' | translate }}
      </button>
    </div>
  `,
  styleUrl: '../../../shared/components/modal/sheet-close.css',
})
export class PartyScheduleModalPage {
  private readonly dialog = inject(IonModalToken);

  readonly data = input<ScheduledParty>();

  protected dismissModal(): void {
    void this.dialog.dismiss();
  }

  protected goToParty(): void {
    void this.dialog.dismiss(true);
  }
}
