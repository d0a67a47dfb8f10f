import type { CDPSession } from '@playwright/test';

import { inDays } from '../demo/schedule';
import { monthOf, monthRange } from '../src/ui/format/calendar';
import { expect, test } from './test';

type Point = readonly [x: number, y: number];

const STEPS = 10;

/** Moves fingers from where they come down to where they leave, each in a straight line. */
async function drag(devTools: CDPSession, ...fingers: { from: Point; to: Point }[]): Promise<void> {
  for (let step = 0; step <= STEPS; step++) {
    const touchPoints = fingers.map(({ from, to }, id) => {
      const [x, y] = [0, 1].map((axis) => from[axis]! + ((to[axis]! - from[axis]!) * step) / STEPS);
      return { x: x!, y: y!, id };
    });
    await devTools.send('Input.dispatchTouchEvent', { type: step ? 'touchMove' : 'touchStart', touchPoints });
    await new Promise((resolve) => setTimeout(resolve, 16));
  }
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test.describe('on a phone', () => {
  test.use({ hasTouch: true });

  test('one finger scrolls a day and turns to the next, two zoom, and a mouse does it all too', async ({
    page,
    returnAs,
  }) => {
    await returnAs('luis', { companyId: 'estudio-norte', path: '/hoy' });
    await page.getByRole('button', { name: 'Ver el día' }).click();
    const timeline = page.getByTestId('agenda-timeline');
    const title = page.getByRole('heading', { level: 1 });
    await expect(page.getByTestId(/agenda-block-/).first()).toBeVisible();
    const today = (await title.textContent())!;
    const height = () => timeline.evaluate(({ scrollHeight }) => scrollHeight);
    const offset = () => timeline.evaluate(({ scrollTop }) => scrollTop);
    const usual = await height();
    const devTools = await page.context().newCDPSession(page);

    // A browser on a busy machine gives up a touch that the page is slow to answer.
    await expect(async () => {
      // Today opens at the present hour, which late in the day leaves nothing to scroll.
      await timeline.evaluate((element) => element.scrollTo({ top: 0 }));
      await drag(devTools, { from: [200, 600], to: [200, 500] });
      await expect.poll(offset, { timeout: 2000 }).toBeGreaterThan(50);
    }).toPass();
    await drag(devTools, { from: [200, 380], to: [200, 320] }, { from: [200, 420], to: [200, 480] });
    await expect.poll(height).toBeGreaterThan(2 * usual);

    await drag(devTools, { from: [300, 400], to: [150, 405] });
    await expect(title).not.toHaveText(today);
    await drag(devTools, { from: [100, 400], to: [250, 405] });
    await expect(title).toHaveText(today);
    await drag(devTools, { from: [100, 400], to: [140, 405] });
    expect(await height()).toBeGreaterThan(2 * usual);

    await page.mouse.move(200, 400);
    await page.keyboard.down('Control');
    for (let turn = 0; turn < 8; turn++) await page.mouse.wheel(0, 100);
    await page.keyboard.up('Control');
    await expect.poll(height).toBeLessThan(usual);
    // What lies under the mouse stays shut.
    await page.mouse.down();
    await page.mouse.move(50, 400, { steps: 5 });
    await page.mouse.up();
    await expect(title).not.toHaveText(today);
    await expect(page).toHaveURL(/agenda-day/);
  });
});

test('a wide window shows a booking beside few artists, and over many', async ({ page, returnAs }) => {
  await page.setViewportSize({ width: 1200, height: 800 });
  await returnAs('luis', { companyId: 'estudio-norte', path: '/agenda-day' });
  const [dock, card] = ['agenda-dock', 'agenda-floating-detail'].map((id) => page.getByTestId(id));
  const block = page
    .getByTestId('agenda-column-marta')
    .getByTestId(/agenda-block-/)
    .first();
  const client = (await block.getAttribute('aria-label'))!.split(', ')[1]!;
  await block.click();
  await expect(card!).toContainText(client);
  await expect(block).toBeFocused();
  await block.press('Enter');
  await expect(card!).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(card!).toBeHidden();
  await expect(block).toBeFocused();

  await page.getByTestId('agenda-filter').click();
  await page.getByTestId('agenda-filter-artist-marta').click();
  await page.getByTestId('agenda-filter-done').click();
  await expect(dock!).toHaveText(/Toca una cita/);
  await expect(card!).toBeHidden();
  await expect(page.getByTestId('agenda-filter')).toBeFocused();
  await block.press('Space');
  await expect(dock!).toContainText(client);
  await expect(dock!).toBeFocused();
  await page.getByTestId('agenda-next-day').click();
  await expect(dock!).toHaveText(/Toca una cita/);
  await page.getByTestId('agenda-day-title').click();
  await page.getByTestId('agenda-today').click();
  await expect(dock!).toContainText(client);
  await expect(page).toHaveURL('/agenda-day');

  // The day outlasts the page.
  await page.getByTestId('agenda-next-day').click();
  await expect(page).toHaveURL(/date=/);
  const title = page.getByRole('heading', { level: 1 });
  const tomorrow = (await title.textContent())!;
  await page.reload();
  await expect(title).toHaveText(tomorrow);

  // No booking stays under the button.
  await expect(async () => {
    await page.getByTestId('agenda-timeline').evaluate((day) => (day.scrollTop = day.scrollHeight));
    const column = (await page.getByTestId('agenda-column-marta').boundingBox())!;
    const button = (await page.getByTestId('agenda-new-booking').boundingBox())!;
    expect(column.y + column.height).toBeLessThanOrEqual(button.y);
  }).toPass();
});

test('the day that was drawn ahead reads nothing until it opens, then for its date and with what is new', async ({
  page,
  server,
  returnAs,
}) => {
  const visit = server.world.bookings.find(
    ({ date, employeeId }) => date === inDays(0) && employeeId === 'marta',
  )!;
  await returnAs('luis', { companyId: 'estudio-norte', path: '/hoy' });
  const block = page.getByTestId(`agenda-block-${visit.id}`);
  await expect(block).toBeAttached();
  await expect(block).toBeHidden();
  await expect(page).toHaveTitle(/^Hoy/);

  visit.status = 'cancelled';
  const sync = page.waitForRequest(/api\/admin\/bookings\/sync/);
  await page.getByRole('button', { name: 'Ver el día' }).click();
  await sync;
  await expect(block).toHaveAttribute('aria-label', /Cancelada/);
  await expect(page).toHaveURL(`/agenda-day?date=${inDays(0)}`);
  const title = page.getByRole('heading', { level: 1 });
  const today = (await title.textContent())!;

  // The browser's way back has the same one ahead again, from another day.
  await page.getByTestId('agenda-next-day').click();
  await expect(title).not.toHaveText(today);
  await page.goBack();
  await page.getByRole('button', { name: 'Ver el día' }).click();
  await expect(title).toHaveText(today);

  // The next one is drawn for today too, and another day is opened.
  await page.getByTestId('agenda-day-back').click();
  await expect(block).toBeAttached();
  await page.getByRole('button', { name: 'Ver el mes' }).click();
  await page.getByTestId(`agenda-day-${inDays(inDays(0).endsWith('01') ? 1 : -1)}`).click();
  await expect(title).toBeVisible();
  await expect(title).not.toHaveText(today);
  await expect(block).toBeHidden();
});

test('a phone on its side leads to the last of the month too', async ({ page, returnAs }) => {
  await page.setViewportSize({ width: 667, height: 375 });
  await returnAs('luis', { companyId: 'estudio-norte', path: '/agenda-day' });
  await page.getByTestId('agenda-filter').click();
  await page.getByTestId('agenda-filter-done').click();
  await page.getByTestId('agenda-day-title').click();
  await expect(page.getByTestId('agenda-jump-close')).toBeInViewport({ ratio: 1 });
  const { to: last } = monthRange(monthOf(inDays(0)));
  await page.getByTestId(`agenda-day-${last}`).click();
  await expect(page.getByTestId('agenda-jump-sheet')).toBeHidden();
  await expect(page).toHaveURL(last === inDays(0) ? '/agenda-day' : `/agenda-day?date=${last}`);
});
