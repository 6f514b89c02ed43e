import { provideZonelessChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { AppHost } from './app/app-host';
import { PAGE_TABLE } from './app/core/navigation/page-table';
import { provideFramework } from './app/core/navigation/provide-framework';
import { PAGES } from './app/pages';
import { IntroPage } from './app/pages/intro/intro-page';
import { VerifyUserPage } from './app/pages/verify-user/verify-user-page';

// The two pages that a start may show lie in the first download: in files of their own they would cost a phone round
// trips. They are put in here, since tests read the table where no page can be loaded yet.
const pages: typeof PAGES = {
  ...PAGES,
  IntroPage: () => Promise.resolve({ IntroPage }),
  VerifyUserPage: () => Promise.resolve({ VerifyUserPage }),
};

bootstrapApplication(AppHost, {
  providers: [
    provideZonelessChangeDetection(),
    { provide: PAGE_TABLE, useValue: pages },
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
