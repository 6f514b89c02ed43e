/*
 * Offers two stores in a radio group above two buttons that have no handlers. The form control
 * takes the picked value, and nothing else in the class reads it.
 */
import { Component } from '@angular/core';
import { FormControl } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '../../../core/text/texts';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { RadioGroup } from '../../../shared/components/radio-group';

/**
 * The five details become one string with line breaks between them, as an option carries a single
 * detail.
 */
const STORE = {
  label: 'Tavrin Jardim das Acácias',
  detail: [
    'Rua das Palmeiras, 250',
    'Jardim das Acácias, São Paulo - SP',
    '(11) 3000-0000',
    'Segunda a sexta, das 9h às 18h',
    'Sábado, das 9h às 13h',
  ].join('\n'),
};

/** A sample screen with fixed content: the choice is kept nowhere. */
@Component({
  selector: 'page-agency-selection',
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>{{ 'TEXT.agency.nearYou' | translate }}</h1>
        <radio-group label="Loja" [labelHidden]="true" [control]="store" [options]="stores" />
        <div class="page-footer">
          <button type="button" class="button">{{ 'TEXT.continue' | translate }}</button>
          <button type="button" class="button outlined">{{ 'TEXT.agency.otherAgency' | translate }}</button>
        </div>
      </div>
    </ion-content>
  `,
  imports: [IonContent, PageHeader, RadioGroup, TranslatePipe],
})
export class AgencySelectionPage {
  /**
   * Null means that no store is picked yet; afterwards it holds 1 or 2.
   */
  protected readonly store = new FormControl<number | null>(null);
  /**
   * Both options share the label and details of the one store, so only the value tells them apart.
   */
  protected readonly stores = [1, 2].map((value) => ({ value, ...STORE }));
}
