/*
 * Shows a party's name and reports through the dialog whether the person wants to go there. It
 * knows neither map nor route; `PartyScheduleMapPage` waits for the answer and acts on it.
 */
import { Component, inject, input } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { CloseButton } from '../../../shared/components/modal/close-button';
import { ScheduledParty } from './party-schedule-route';

/** A party's panel over its map. Answers true when the way there is wanted. */
@Component({
  selector: 'page-party-schedule-modal',
  imports: [AssetIcon, CloseButton, TranslatePipe],
  template: `
    <div class="sheet-body">
      <close-button (closed)="dismissModal()" />
      <h1>{{ data()?.festa }}</h1>
      <button type="button" class="button" (click)="goToParty()">
        <asset-icon name="gps" />
        {{ 'TEXT.partySchedule.goTo' | translate }}
      </button>
    </div>
  `,
})
export class PartyScheduleModalPage {
  private readonly dialog = inject(IonModalToken);

  readonly data = input<ScheduledParty>();

  protected dismissModal(): void {
    // No value is given, which the map page's check takes as not wanting the way.
    void this.dialog.dismiss();
  }

  protected goToParty(): void {
    // Only this answer makes the map page ask for a position and a route.
    void this.dialog.dismiss(true);
  }
}
