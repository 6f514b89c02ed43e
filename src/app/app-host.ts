/*
 * Wraps the whole app in Ionic's outer element and builds the root component inside it. The loop
 * runs over a list of one value, tracked by that value: when `restart.current()` changes, Angular
 * destroys the old `<app />` and creates a fresh one.
 */
import { Component, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { openDoors } from '../testing/doors';
import { AppComponent } from './app-component';
import { focusHeadings } from './core/navigation/heading-focus';
import { restAfterChange } from './core/navigation/rest-after-change';
import { AppRestart } from './core/navigation/restart';

/** Holds the root component and replaces it at each restart. */
@Component({
  selector: 'app-host',
  imports: [AppComponent, IonApp],
  template: `
    <ion-app>
      @for (run of [restart.current()]; track run) {
        <app />
      }
    </ion-app>
  `,
})
export class AppHost {
  protected readonly restart = inject(AppRestart);

  /**
   * Stands outside the loop, so a restart does not run these again.
   */
  constructor() {
    focusHeadings();
    restAfterChange();
    openDoors();
  }
}
