import { provideZonelessChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideIonicAngular } from '@ionic/angular/provide';
import { AppHost } from './app/app-host';

bootstrapApplication(AppHost, {
  providers: [
    provideZonelessChangeDetection(),
    provideIonicAngular({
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
