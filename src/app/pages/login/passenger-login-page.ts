import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { EmptyState } from '../../shared/components/empty-state';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** Known by its name only: passengers sign in on the login page. Not every phone has a back key, so the bar has one. */
@Component({
  selector: 'page-passenger-login',
  imports: [EmptyState, IonContent, PageHeader],
  template: `
    <page-header title="Passageiro" />
    <ion-content>
      <div class="page"><empty-state text="Não há nada para fazer nesta página." /></div>
    </ion-content>
  `,
})
export class PassengerLoginPage {}
