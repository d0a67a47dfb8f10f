import { expect, type Locator, type Page, test as base } from '@playwright/test';

import { ONE_TIME_CODE } from '../demo/one-time-codes';
import { createDemoServer, type DemoServer } from '../demo/server';

import { storedSession } from './stored-session';

export { expect };

interface Fixtures {
  server: DemoServer;
  /** Opens the app as somebody who signed in earlier, and who perhaps acted for a company then. */
  returnAs: (personId: string, at?: { path?: string; companyId?: string }) => Promise<void>;
}

/** Each test has a demo server of its own, and its pages are on that server's address. */
export const test = base.extend<Fixtures>({
  page: async ({ page }, provide) => {
    // When a window comes or goes, the browser's history moves for a moment. People are slower than that.
    const [goBack, reload, goto] = [page.goBack.bind(page), page.reload.bind(page), page.goto.bind(page)];
    const settle = () => page.waitForTimeout(200);
    page.goBack = (options) => settle().then(() => goBack(options));
    page.reload = (options) => settle().then(() => reload(options));
    page.goto = async (url, options) => {
      const isAppRunning = !/^about:|favicon/.test(page.url());
      if (isAppRunning) await settle();
      return goto(url, options);
    };
    await provide(page);
  },
  // eslint-disable-next-line no-empty-pattern
  server: async ({}, provide) => {
    const server = await createDemoServer({ appFolder: process.env.APP_FOLDER });
    await provide(server);
    await server.close();
  },
  baseURL: async ({ server }, provide) => provide(await server.listen()),

  returnAs: async ({ page, server }, provide) =>
    provide(async (personId, { path = '/', companyId } = {}) => {
      const stored = storedSession(server, personId, companyId);
      // Any page of the app's address gives access to its storage.
      await page.goto('/favicon.ico');
      await page.evaluate((entries) => Object.assign(localStorage, entries), stored);
      await page.goto(path);
    }),
});

/** The tab of that name, when it is the one that is open. */
export function openTab(page: Page, name: string): Locator {
  return page.getByRole('tab', { name, selected: true });
}

export async function signIn(page: Page, email: string): Promise<void> {
  await page.getByTestId('login-email-input').fill(email);
  await page.getByRole('checkbox').click();
  await page.getByTestId('login-submit-button').click();
  await page.getByTestId('verify-code-input').fill(ONE_TIME_CODE);
  await page.getByTestId('verify-code-submit-button').click();
}

/** In the booking's calendar. */
export async function chooseDay(page: Page, date: string): Promise<void> {
  const day = page.getByTestId(`booking-day-${date}`);
  const nextMonth = page.getByTestId('booking-next-month');
  await expect(nextMonth).toBeVisible();
  if (!(await day.isVisible())) await nextMonth.click();
  await day.click();
}

/** From a page that names the account which is active. */
export async function switchAccount(page: Page, name: string): Promise<void> {
  await page.getByRole('button', { name: 'Cambiar de cuenta' }).click();
  await page.getByRole('radio', { name }).click();
}
