import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { ResultScreen } from '../../../shared/components/result-screen';

/** A sample screen with fixed content: it leads nowhere. */
@Component({
  selector: 'page-generate-ticket',
  template: `
    <page-header />
    <ion-content>
      <result-screen heading="TEXT.generateTicket.content" tone="neutral" icon="ticket">
        <p class="price">5x {{ 'TEXT.currency' | translate }} 691,00</p>
        <button type="button" class="button">{{ 'TEXT.generateTicket.btn' | translate }}</button>
      </result-screen>
    </ion-content>
  `,
  styleUrl: '../price.css',
  imports: [IonContent, PageHeader, ResultScreen, TranslatePipe],
})
export class GenerateTicketPage {}
