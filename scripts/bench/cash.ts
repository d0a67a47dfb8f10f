import type { BrowserContext } from '@playwright/test';

import { todayAt } from '../../demo/companies';
import { bookOf, enter } from '../../demo/ledger/book';
import { createDemoServer } from '../../demo/server';

import { actAsStaff, report, reportDroppedFrames, ROUNDS, type Times, timeUntilDrawn } from './measure';

const MOVEMENTS = 1500;
/** People look at what they opened before they go on. */
const LOOK_MS = 3000;
const ARTIST = '[data-testid="artist-marta"]';
const MOVEMENT = '[data-testid^="movement-"]';

/** Measures how long the staff waits for a long month of the ledger. */
export async function benchCash(browser: BrowserContext, appFolder: string): Promise<void> {
  const server = await createDemoServer({ appFolder });
  const { world } = server;
  const salon = world.companies[0]!;
  const loan = { type: 'loan', from: 'money', to: 'employee/marta', amount: 1000, method: 0 } as const;
  for (let nth = 0; nth < MOVEMENTS; nth++) {
    const when = { date: todayAt(salon), createdAt: world.now() };
    enter(bookOf(salon, world), when, [{ ...loan, description: `Préstamo ${nth}` }]);
  }
  const app = await server.listen();

  const first = await actAsStaff(browser, app, salon);
  await first.goto(`${app}/artistas`);
  await first.locator(ARTIST).click();
  await first.evaluate((seen) => window.whenDrawn(seen), MOVEMENT);
  await first.waitForLoadState('networkidle');
  await first.close();

  const months: Times[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const artists = await browser.newPage();
    await artists.goto(`${app}/artistas`);
    await artists.locator(ARTIST).waitFor();
    await artists.waitForTimeout(LOOK_MS);
    months.push(await timeUntilDrawn(artists, MOVEMENT, () => artists.locator(ARTIST).click()));
    await artists.close();
  }
  report(`an artist's month of ${MOVEMENTS} movements`, months);
  const page = await browser.newPage();
  await page.goto(`${app}/artista?id=marta`);
  await reportDroppedFrames('scrolling it', page, '[data-testid="artist-movements"]');
  await server.close();
}
