import { EnvironmentInjector, inject } from '@angular/core';
import { PageParams } from '../app/core/navigation/page-loader';
import { PageStack } from '../app/core/navigation/page-stack';
import { AppRestart } from '../app/core/navigation/restart';
import { SessionStore } from '../app/core/session/session-store';

/** Lets tests reach every page by its name, whatever would lead there. A live build takes no-doors.ts instead. */
export function openDoors(): void {
  const restart = inject(AppRestart);
  const stack = inject(PageStack);
  Object.assign(window, {
    session: inject(SessionStore),
    services: inject(EnvironmentInjector),
    stackNames: async () => (await stack.views()).map(({ page }) => page),
    openPage: (name: string, params?: PageParams) => stack.push(name, params),
    restartApp: () => restart.restart(),
    openSpecimens: async () => stack.pushComponent((await import('./specimens-page')).SpecimensPage),
  });
}
