import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { PlaceSearch } from './place-search';

/** A sample screen with fixed content: it leads nowhere. */
@Component({
  selector: 'page-agency-location',
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.agency.paymentLocation' | translate }}</h1>
        <place-search label="Estado" />
        <place-search label="Cidade" />
        <div class="page-footer">
          <button type="button" class="button">{{ 'TEXT.continue' | translate }}</button>
        </div>
      </div>
    </ion-content>
  `,
  imports: [IonContent, PageHeader, PlaceSearch, TranslatePipe],
})
export class AgencyLocationPage {}
