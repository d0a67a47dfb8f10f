import type { Locator } from '@playwright/test';

import { openDay } from '../demo/schedule';
import { choosePhoto } from './choose-photo';
import { expect, test } from './test';

test.use({ hasTouch: true });

async function middleOf(locator: Locator): Promise<[x: number, y: number]> {
  const { x, y, width, height } = (await locator.boundingBox())!;
  return [x + width / 2, y + height / 2];
}

test("two quick taps on a booking's last step but one leave the last to be read", async ({
  page,
  server,
  returnAs,
}) => {
  await returnAs('ana', { path: '/agendar/estudio-norte?serviceId=corte' });
  const day = page.getByTestId(`booking-day-${openDay(server.world.companies[0]!, 6)}`);
  const nextMonth = page.getByTestId('booking-next-month');
  await expect(nextMonth).toBeVisible();
  if (!(await day.isVisible())) await nextMonth.click();
  await day.click();
  await page.getByTestId('booking-time-corte-10:30').click();
  const proceed = page.getByTestId('booking-continue');
  await expect(proceed).toBeEnabled();

  const place = await middleOf(proceed);
  await page.touchscreen.tap(...place);
  const confirm = page.getByTestId('booking-confirm');
  await expect(confirm).toBeVisible();
  await page.touchscreen.tap(...place);
  await expect(confirm).toBeDisabled();
  await expect(confirm).toBeEnabled();
  expect(server.received('POST /api/bookings')).toHaveLength(0);
  await confirm.tap();
  await expect(page.getByTestId('booking-done')).toBeVisible();
});

test('a button that moves under the mouse, or takes the focus, waits until it was seen', async ({
  page,
  server,
  returnAs,
}) => {
  await returnAs('ana', { path: `/cita/${server.world.bookings[0]?.groupId}` });
  const confirm = page.getByTestId('visit-confirm');
  const cancel = page.getByTestId('visit-cancel');
  const alert = page.getByRole('alertdialog');
  await expect(confirm).toBeEnabled();
  // Until the visits are read again, nothing covers the buttons.
  server.when('POST /api/bookings/mine/sync', { delayMs: 1500 });
  const place = await middleOf(confirm);
  await page.mouse.click(...place);
  await expect(confirm).toHaveCount(0);
  await page.mouse.click(...place);
  await expect(alert).toContainText('Tu cita quedó confirmada.');
  await alert.getByRole('button').click();
  await expect(alert).toHaveCount(0);

  await cancel.focus();
  await page.keyboard.press('Enter');
  const no = alert.getByRole('button', { name: 'No' });
  await expect(no).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(alert).toBeVisible();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Enter');
  await expect(alert).toHaveCount(0);
});

test('a tap on a text on a photo opens it, and leaves it open', async ({ page, returnAs }) => {
  await returnAs('luis', { path: '/new-post', companyId: 'estudio-norte' });
  await choosePhoto(page, 'new-post-photo-1');
  const tile = page.getByTestId('new-post-photo-1');
  await expect(tile.locator('img').last()).toBeVisible();
  await tile.tap();
  await page.getByTestId('photo-text-editor-add-text').tap();
  const input = page.getByTestId('text-overlay-input');
  await input.fill('Oferta');
  await page.getByTestId('text-overlay-done').tap();
  const text = page.getByTestId('text-block-Oferta');
  // Once opened, another button lies there than in the middle.
  await text.hover();
  const [x, y] = await middleOf(text);
  await page.mouse.down();
  await page.mouse.move(x, y + 130, { steps: 5 });
  await page.mouse.up();
  await page.waitForTimeout(500);
  await page.touchscreen.tap(...(await middleOf(text)));
  await expect(input).toBeFocused();
  await page.waitForTimeout(500);
  await expect(input).toBeVisible();
});
