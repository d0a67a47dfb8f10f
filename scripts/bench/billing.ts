import type { BrowserContext } from '@playwright/test';

import { makeBusy } from '../../demo/make-busy';
import { inDays } from '../../demo/schedule';
import { createDemoServer } from '../../demo/server';

import { actAsStaff, report, ROUNDS, type Times, timeTap } from './measure';

const VISIT = '[data-testid^="billing-"][aria-label*="Por cobrar"]';

/** Measures how long the staff of a busy salon waits for the visits to charge. */
export async function benchBilling(browser: BrowserContext, appFolder: string): Promise<void> {
  const server = await createDemoServer({ appFolder });
  const { world } = server;
  const salon = world.companies[0]!;
  makeBusy(world, salon);
  const today = world.bookings.filter(({ companyId, date }) => companyId === salon.id && date === inDays(0));
  // Everybody comes for one service, and nobody has paid.
  for (const booking of today) Object.assign(booking, { groupId: booking.id, status: 'confirmed' });
  const app = await server.listen();

  const first = await actAsStaff(browser, app, salon);
  await first.getByRole('tab', { name: 'Caja' }).click();
  await first.goto(`${app}/cobros`);
  const visitOfToday = `[data-testid="billing-${today[0]!.id}"]`;
  await first.evaluate((seen) => window.whenDrawn(seen), visitOfToday);
  await first.waitForLoadState('networkidle');
  await first.close();

  const days: Times[] = [];
  const pending: Times[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const yesterday = `${app}/cobros?date=${inDays(-1)}`;
    days.push(await timeTap(browser, yesterday, '[data-testid="billing-day-next"]', visitOfToday));
    pending.push(await timeTap(browser, yesterday, '[data-testid="billing-tab-pending"]', VISIT));
  }
  report(`day of ${today.length} visits to charge`, days);
  report('all that are pending', pending);
  await server.close();
}
