import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PriceTag } from '../../../shared/components/price-tag';
import { ResultScreen } from '../../../shared/components/result-screen';

/** A sample screen with fixed content: it leads nowhere. */
@Component({
  selector: 'page-generate-ticket',
  template: `
    <page-header />
    <ion-content>
      <result-screen heading="TEXT.generateTicket.content" tone="neutral" icon="ticket">
        <price-tag amount="5x {{ 'TEXT.currency' | translate }} 691,00" />
        <button type="button" class="button">{{ 'TEXT.generateTicket.btn' | translate }}</button>
      </result-screen>
    </ion-content>
  `,
  imports: [IonContent, PageHeader, PriceTag, ResultScreen, TranslatePipe],
})
export class GenerateTicketPage {}
