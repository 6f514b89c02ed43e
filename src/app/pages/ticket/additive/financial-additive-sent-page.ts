/*
 * Shown once the photos have been sent: a header over the shared success panel, with no state or
 * logic of its own.
 */
import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '../../../shared/components/page-header/page-header';
import { SuccessComponent } from './success';

@Component({
  selector: 'page-financial-additive-sent',
  imports: [IonContent, PageHeader, SuccessComponent],
  template: `
    <page-header />
    <ion-content><success /></ion-content>
  `,
})
export class FinancialAdditiveSentPage {}
