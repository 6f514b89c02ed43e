import { Component, provideZonelessChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { IonApp } from '@ionic/angular/ion-app';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonNav } from '@ionic/angular/ion-nav';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { provideIonicAngular } from '@ionic/angular/provide';

/** The least that an app on these frameworks can be: one page in a stack. What the real app adds is measured on it. */
@Component({
  selector: 'shell-page',
  imports: [IonContent, IonHeader, IonTitle, IonToolbar],
  template: `
    <ion-header>
      <ion-toolbar><ion-title>Shell</ion-title></ion-toolbar>
    </ion-header>
    <ion-content><button class="ready" type="button">Ready</button></ion-content>
  `,
})
class ShellPage {}

@Component({
  selector: 'app-host',
  imports: [IonApp, IonNav],
  template: '<ion-app><ion-nav [root]="page" /></ion-app>',
})
class Shell {
  protected readonly page = ShellPage;
}

bootstrapApplication(Shell, {
  providers: [provideZonelessChangeDetection(), provideIonicAngular({ mode: 'md' })],
}).catch((failure: unknown) => console.error(failure));
