import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

const PORT = Number(process.env['E2E_PORT'] ?? 4210);

const SWITCHED_OFF = [
  // Each test gets a window, and each window would render an address bar's popups and a spare page: that costs more
  // than starting the app.
  'InitialWebUI,PreloadTopChromeWebUI,SpareRendererForSitePerProcess,WebUIReloadButton',
  'WebUIOmniboxAimPopup,WebUIOmniboxFullPopup,WebUIOmniboxPopup',
  // The browser reads one such list only, so this one repeats what matters of the test runner's own.
  'AimEnabled,AvoidUnnecessaryBeforeUnloadCheckSync,DestroyProfileOnBrowserClose,HttpsUpgrades,LensOverlay',
  'MediaRouter,OptimizationHints,PaintHolding,ThirdPartyStoragePartitioning',
];

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.e2e.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env['CI']),
  workers: process.env['CI'] ? 4 : 5,
  // No second tries: a test that fails now and then has found a race, in the app or in itself.
  retries: 0,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: [['list']],
  use: {
    // Not "localhost": for each new connection the tests' own requests would ask the network for its IPv6 address too, and
    // an answer that is lost there costs five seconds or more.
    baseURL: `http://127.0.0.1:${PORT}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        `--disable-features=${SWITCHED_OFF.join()}`,
        '--disable-gpu',
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--no-first-run',
      ],
    },
  },
  webServer: {
    command: 'node --import tsx backend/main.ts',
    env: { PORT: String(PORT), HOST: '127.0.0.1' },
    port: PORT,
    reuseExistingServer: !process.env['CI'],
  },
});
