import { defineConfig } from '@playwright/test';

import { findChromium } from './scripts/chromium';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/build-app.ts',
  fullyParallel: true,
  // Each keeps one core busy; the other checks end long before.
  workers: '75%',
  forbidOnly: Boolean(process.env.CI),
  // There, a test that fails once in hundreds of runs must not stop everybody; its name is printed all the same.
  retries: process.env.CI ? 1 : 0,
  reporter: 'list',
  // A busy machine takes its time to start the app.
  timeout: 60_000,
  expect: { timeout: 15_000 },
  use: {
    launchOptions: {
      executablePath: findChromium(),
      // Else every start compiles the app and the database's engine again, to speed up what no test does long enough.
      args: ['--js-flags=--liftoff-only --no-opt --no-maglev'],
    },
    viewport: { width: 390, height: 844 },
    locale: 'es',
  },
});
