import { provideZonelessChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { AppHost } from './app/app-host';
import { PAGE_TABLE } from './app/core/navigation/page-table';
import { provideFramework } from './app/core/navigation/provide-framework';
import { PAGES } from './app/pages';

bootstrapApplication(AppHost, {
  providers: [
    provideZonelessChangeDetection(),
    { provide: PAGE_TABLE, useValue: PAGES },
    provideFramework({
      // One look on every phone, so that a screen that was checked once is right everywhere.
      mode: 'md',
      animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
      useSetInputAPI: true,
      // The browser's back key closes modals and pages as the phone's does.
      hardwareBackButton: true,
      scrollAssist: false,
      inputBlurring: false,
      rippleEffect: false,
    }),
  ],
}).catch((failure: unknown) => console.error('The app did not start', failure));
