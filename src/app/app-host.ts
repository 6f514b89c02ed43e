import { Component, inject } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { environment } from '../environments/environment';
import { AppComponent } from './app-component';
import { focusHeadings } from './core/navigation/heading-focus';
import { PageParams } from './core/navigation/page-loader';
import { PageStack } from './core/navigation/page-stack';
import { AppRestart } from './core/navigation/restart';
import { SessionStore } from './core/session/session-store';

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

  constructor() {
    focusHeadings();
    if (environment.PROD) return;
    // Tests reach every page by its name, whatever would lead there. No build for real services has this.
    const stack = inject(PageStack);
    Object.assign(window, {
      session: inject(SessionStore),
      stackNames: async () => (await stack.views()).map(({ page }) => page),
      openPage: (name: string, params?: PageParams) => stack.push(name, params),
      restartApp: () => this.restart.restart(),
      openSpecimens: async () => stack.pushComponent((await import('../testing/specimens-page')).SpecimensPage),
    });
  }
}
