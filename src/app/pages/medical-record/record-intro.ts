import { Component, inject, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { SessionStore } from '../../core/session/session-store';
import { travellerName } from '../../core/session/traveller-name';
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
        <p>{{ 'TEXT.passenger' | translate }}: {{ passenger }}</p>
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
  /** A message opens it for the chosen one of several children. */
  protected readonly passenger = travellerName(inject(SessionStore));

  readonly continued = output();
}
