import type { BrowserContext } from '@playwright/test';

import { createDemoServer } from '../../demo/server';

import { actAsStaff, report, reportDroppedFrames, ROUNDS, type Times, timeUntilDrawn } from './measure';

const CLIENTS = 5000;
const LOOK_MS = 3000;
const FIRST_NAMES = 'Álvaro Beatriz Camilo Daniela Íñigo Lucía Marta Ñandú Óscar Zoe'.split(' ');
const LAST_NAMES = 'Arango Beltrán Cárdenas Echeverri Gómez Henao Lozano Pardo Ruiz'.split(' ');

const CLIENT = '[data-testid^="client-row-"]';
const LAST_CLIENT = '[data-testid="client-row-wanda"]';

/** Measures how long the staff of a salon with many clients looks for one of them. */
export async function benchClients(browser: BrowserContext, appFolder: string): Promise<void> {
  const server = await createDemoServer({ appFolder });
  const { companies, walkIns } = server.world;
  const salon = companies[0]!;
  const [walkIn] = walkIns;
  walkIns.push({ ...walkIn!, id: 'wanda', name: 'Wanda' });
  for (let nth = 0; walkIns.length < CLIENTS; nth++) {
    const name = `${FIRST_NAMES[nth % FIRST_NAMES.length]} ${LAST_NAMES[nth % LAST_NAMES.length]} ${nth}`;
    walkIns.push({ ...walkIn!, id: `client-${nth}`, name, phone: `57300${1_000_000 + nth}` });
  }
  const app = await server.listen();

  const first = await actAsStaff(browser, app, salon);
  await first.getByRole('tab', { name: 'Clientes' }).click();
  await first.evaluate((seen) => window.whenDrawn(seen), CLIENT);
  await first.waitForLoadState('networkidle');
  await first.close();

  const lists: Times[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const home = await browser.newPage();
    await home.goto(`${app}/hoy`);
    const tab = home.getByRole('tab', { name: 'Clientes' });
    await tab.waitFor();
    // People look at what they opened before they go on.
    await home.waitForTimeout(LOOK_MS);
    lists.push(await timeUntilDrawn(home, CLIENT, () => tab.click()));
    await home.close();
  }
  report(`clients tab, ${CLIENTS} clients`, lists);

  const page = await browser.newPage();
  await page.goto(`${app}/clientes`);
  await page.evaluate((seen) => window.whenDrawn(seen), CLIENT);
  await page.waitForLoadState('networkidle');
  const search = page.getByTestId('clients-search');
  const searches: Times[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    searches.push(await timeUntilDrawn(page, LAST_CLIENT, () => search.press('w')));
    await search.clear();
    await page.locator(LAST_CLIENT).waitFor({ state: 'detached' });
  }
  report('a letter of the search', searches);
  await reportDroppedFrames('scrolling the clients', page, '[data-testid="clients-list"]');
  await server.close();
}
