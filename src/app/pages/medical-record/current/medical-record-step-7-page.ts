/*
 * Confirms that the record was sent and offers one way on, back to the home page. Leaving also
 * clears the shared draft, so a later visit does not find the answers of the record just sent.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';
import { MedicalModel } from './medical-model';

/** The record is sent. */
@Component({
  selector: 'page-medical-record-step-7',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
  template: `
    <page-header />
    <ion-content>
      <result-screen heading="TEXT.medicalRecordStep7.title">
        <button type="button" class="button" (click)="pushPage()">
          {{ 'TEXT.medicalRecordStep7.btn2' | translate }}
        </button>
      </result-screen>
    </ion-content>
  `,
})
export class MedicalRecordStep_7Page {
  private readonly medicalModel = inject(MedicalModel);
  private readonly stack = inject(PageStack);

  /**
   * Clears before it navigates, so the draft is already gone when the next page appears. Once the
   * record is cleared, getDraft in the model returns null.
   */
  protected pushPage(): void {
    this.medicalModel.clearMedicalTemp();
    void this.stack.backToHome();
  }
}
