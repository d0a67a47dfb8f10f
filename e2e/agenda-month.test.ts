import { companyWith } from '../demo/companies';
import { inDays } from '../demo/schedule';
import { monthOf, monthRange, shiftDate, shiftMonth } from '../src/ui/format/calendar';
import { longDayLabel, monthTitle } from '../src/ui/format/date-labels';
import { expect, test } from './test';

test('a month leads to its days and their bookings, by keyboard too, as far as the filter lets them show', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const { from: first } = monthRange(shiftMonth(monthOf(inDays(0)), 1));
  const date = shiftDate(first, 14);
  const salon = companyWith('estudio-norte', world);
  Object.assign(salon, { dayOffs: [], weeklyClosures: [] });
  world.bookings = world.bookings.filter((booking) => booking.date !== date);
  Object.assign(world.bookings[0]!, { date, employeeId: 'marta' });
  const booking = page.getByTestId(`agenda-booking-${world.bookings[0]!.id}`);
  const day = page.getByTestId(`agenda-day-${date}`);
  const heading = page.getByRole('heading', { name: longDayLabel(date, 'es'), exact: true });

  await returnAs('luis', { companyId: salon.id, path: '/hoy' });
  await page.getByRole('button', { name: 'Ver el mes' }).click();
  await page.getByTestId('agenda-next-month').click();
  await page.getByTestId(`agenda-day-${first}`).press('ArrowDown');
  await page.keyboard.press('PageUp');
  await page.keyboard.press('PageDown');
  await page.keyboard.press('ArrowDown');
  await expect(day).toBeFocused();
  await expect(day).toHaveAccessibleName(`${longDayLabel(date, 'es')}. Citas`);
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(`/agenda-day?date=${date}`);
  await page.goBack();
  await expect(heading).toBeVisible();
  await expect(booking).toBeVisible();

  await page.getByTestId('agenda-filter').click();
  await page.getByTestId('agenda-filter-artist-ines').click();
  await page.getByRole('switch', { name: 'Ausencias y cierres' }).click();
  // Something always shows.
  await page.getByRole('switch', { name: 'Citas' }).click();
  await expect(page.getByRole('switch', { name: 'Citas' })).toBeChecked();
  await page.getByTestId('agenda-filter-done').click();
  await expect(booking).toBeHidden();
  await expect(day).toHaveAccessibleName(longDayLabel(date, 'es'));
  await page.reload();
  await expect(page.getByTestId('agenda-filter-active')).toBeVisible();

  // The day hides the same; where one looks for another day, nothing is hidden.
  await page.getByTestId('agenda-next-month').click();
  await day.click();
  await expect(page.getByTestId('agenda-column-ines')).toBeVisible();
  await expect(page.getByTestId('agenda-column-marta')).toBeHidden();
  await page.getByTestId('agenda-day-title').click();
  await expect(page.getByTestId('agenda-jump-sheet').getByTestId(`agenda-day-${date}`)).toHaveAccessibleName(
    `${longDayLabel(date, 'es')}. Citas`,
  );
  await page.getByTestId('agenda-jump-sheet').getByTestId('agenda-today').click();
  await expect(page.getByTestId('agenda-day-title')).toHaveAccessibleName(longDayLabel(inDays(0), 'es'));
});

test('a month that can not be read is not called empty', async ({ page, server, returnAs }) => {
  const lift = server.when('POST /api/admin/bookings/sync', { status: 503 });
  await returnAs('marta', { companyId: 'estudio-norte', path: '/agenda' });
  await expect(page.getByRole('alert')).toContainText('No pudimos cargar la agenda.');
  lift();
  await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await expect(page.getByTestId(/^agenda-booking-/).first()).toBeVisible();
});

test('a swipe to the side shows another month; anything less or slanted does not', async ({
  page,
  returnAs,
}) => {
  await returnAs('marta', { companyId: 'estudio-norte', path: '/agenda' });
  const days = page.getByRole('grid');
  let month = monthOf(inDays(0));
  for (const [right, down, months] of [
    [-50, 0, 1],
    [-49, 0, 0],
    [-90, 60, 0],
    [90, 59, -1],
  ] as const) {
    const { x, y } = (await days.boundingBox())!;
    await page.mouse.move(x + 150, y + 120);
    await page.mouse.down();
    await page.mouse.move(x + 150 + right, y + 120 + down);
    await page.mouse.up();
    month = shiftMonth(month, months);
    await expect(days).toHaveAccessibleName(monthTitle(month, 'es'));
  }
});
