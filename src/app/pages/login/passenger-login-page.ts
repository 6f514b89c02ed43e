import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonToolbar } from '@ionic/angular/ion-toolbar';

/** Known by its name only, and empty: passengers sign in on the login page. */
@Component({
  selector: 'page-passenger-login',
  imports: [IonContent, IonHeader, IonToolbar],
  template: `
    <ion-header class="ion-no-border"><ion-toolbar /></ion-header>
    <ion-content><div class="content"></div></ion-content>
  `,
})
export class PassengerLoginPage {}
