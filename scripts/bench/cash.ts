import type { BrowserContext } from '@playwright/test';

import { todayAt } from '../../demo/companies';
import { bookOf, enter } from '../../demo/ledger/book';
import { createDemoServer } from '../../demo/server';

import {
  actAsStaff,
  report,
  reportDroppedFrames,
  ROUNDS,
  type Times,
  timeTap,
  timeUntilDrawn,
} from './measure';

const MOVEMENTS = 1500;
/** People look at what they opened before they go on. */
const LOOK_MS = 3000;
const ARTIST = '[data-testid="artist-marta"]';
const MOVEMENT = '[data-testid^="movement-"]';
const MONTH = '[data-testid="movements-period-month"]';
const SERVICE = '[data-testid="service-income-0"]';

/** Measures how long the staff waits for a long month of the ledger. */
export async function benchCash(browser: BrowserContext, appFolder: string): Promise<void> {
  const server = await createDemoServer({ appFolder });
  const { world } = server;
  const salon = world.companies[0]!;
  const book = bookOf(salon, world);
  const { service: charged } = book.entries.find(({ service }) => service)!;
  book.entries = [];
  const today = todayAt(salon);
  // Today has none of them.
  const date = today.replace(/..$/, today.endsWith('01') ? '02' : '01');
  const loan = { type: 'loan', from: 'money', to: 'employee/marta', amount: 1000, method: 0 } as const;
  for (let nth = 0; nth < MOVEMENTS; nth++) {
    const service = { ...charged!, bookingId: `${nth}` };
    const charge = { ...loan, type: 'serviceCharge', from: 'world', to: 'client/ana', service } as const;
    enter(book, { date, createdAt: world.now() }, [
      { ...loan, description: `Préstamo ${nth}` },
      { ...charge, description: '', visitId: `${nth}` },
    ]);
  }
  const app = await server.listen();

  const first = await actAsStaff(browser, app, salon);
  await first.goto(`${app}/artistas`);
  await first.locator(ARTIST).click();
  await first.evaluate((seen) => window.whenDrawn(seen), MOVEMENT);
  await first.waitForLoadState('networkidle');
  await first.goto(`${app}/movimientos`);
  await first.locator(MONTH).click();
  await first.evaluate((seen) => window.whenDrawn(seen), SERVICE);
  await first.waitForLoadState('networkidle');
  await first.close();

  const books: Times[] = [];
  const months: Times[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const artists = await browser.newPage();
    await artists.goto(`${app}/artistas`);
    await artists.locator(ARTIST).waitFor();
    await artists.waitForTimeout(LOOK_MS);
    months.push(await timeUntilDrawn(artists, MOVEMENT, () => artists.locator(ARTIST).click()));
    await artists.close();
    books.push(await timeTap(browser, `${app}/movimientos`, MONTH, SERVICE));
  }
  report(`an artist's month of ${MOVEMENTS} movements`, months);
  report(`the business's month of as many, and of as many services`, books);
  const page = await browser.newPage();
  await page.goto(`${app}/artista?id=marta`);
  await reportDroppedFrames('scrolling it', page, '[data-testid="artist-movements"]');
  await server.close();
}
