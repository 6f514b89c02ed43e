/*
 * Explains the request on a plain screen with a single button and passes the press on as an event;
 * it keeps no state and does not navigate, so what comes next is up to the parent.
 */
import { Component, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '../../core/text/texts';
import { ResultScreen } from '../../shared/components/result-screen';

/** Why the record is asked for. */
@Component({
  selector: 'record-intro',
  imports: [IonContent, ResultScreen, TranslatePipe],
  template: `
    <ion-content>
      <result-screen heading="TEXT.medicalRecordIntro.title" tone="neutral" icon="medkit">
        <p class="muted">{{ 'TEXT.medicalRecordIntro.text' | translate }}</p>
        <button type="button" class="button" (click)="continued.emit()">{{ 'TEXT.continue' | translate }}</button>
      </result-screen>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class RecordIntro {
  /**
   * Carries no value: the press is all there is to tell.
   */
  readonly continued = output();
}
