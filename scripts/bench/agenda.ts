import type { BrowserContext } from '@playwright/test';

import { makeBusy } from '../../demo/make-busy';
import { createDemoServer } from '../../demo/server';

import { actAsStaff, report, reportDroppedFrames, ROUNDS, type Times, timeTap } from './measure';

const HOME = '[data-testid="today-scheduled"]';
const BLOCK = '[data-testid^="agenda-block-"]';
const BUSY_DATE = '[data-testid^="agenda-day-2"][aria-label*="Citas"]';
const TIMELINE = '[data-testid="agenda-timeline"]';

/** Measures how long the staff of the busiest salon waits for its agenda. */
export async function benchAgenda(browser: BrowserContext, appFolder: string): Promise<void> {
  const server = await createDemoServer({ appFolder });
  const salon = server.world.companies[0]!;
  makeBusy(server.world, salon);
  const app = await server.listen();

  const first = await actAsStaff(browser, app, salon);
  await first.getByRole('button', { name: 'Ver el día' }).click();
  await first.evaluate((seen) => window.whenDrawn(seen), BLOCK);
  await first.waitForLoadState('networkidle');
  // A second page beside it would have to sign in anew.
  await first.close();

  const homes: Times[] = [];
  const days: Times[] = [];
  const months: Times[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    homes.push(await timeTap(browser, `${app}/mi-negocio`, '[data-testid="tab-today"]', HOME));
    days.push(await timeTap(browser, `${app}/hoy`, 'role=button[name="Ver el día"]', BLOCK));
    months.push(await timeTap(browser, `${app}/hoy`, 'role=button[name="Ver el mes"]', BUSY_DATE));
  }
  report("the company's home on such a day", homes);
  report('day of 8 artists and 80 bookings', days);
  report('month of 600 bookings', months);
  const page = await browser.newPage();
  await page.goto(`${app}/agenda-day`);
  await reportDroppedFrames('scrolling the day', page, TIMELINE);
  await reportDroppedFrames('zooming it', page, TIMELINE, { move: 'zoom' });
  await server.close();
}
