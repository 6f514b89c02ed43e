import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ContactComponent } from '../../shared/components/contact';
import { PageHeader } from '../../shared/components/page-header/page-header';

/** Every way to talk to the operator. */
@Component({
  selector: 'page-contact-center',
  imports: [ContactComponent, IonContent, PageHeader],
  template: `
    <page-header />
    <ion-content>
      <div class="page">
        <h1>FALE COM A GENTE</h1>
        <contact />
      </div>
    </ion-content>
  `,
})
export class ContactCenterPage {}
