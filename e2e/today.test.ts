import { companyWith } from '../demo/companies';
import { inDays } from '../demo/schedule';
import { expect, test } from './test';

test("the company's home leads through the day: what nobody marked, what is to be paid, the register's end", async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const norte = companyWith('estudio-norte', world);
  const booked = world.bookings.filter(({ companyId, date }) => companyId === norte.id && date === inDays(0));
  const visit = booked.find(({ employeeId, status }) => employeeId === 'marta' && status === 'confirmed')!;
  // Whenever this runs, the only visit of today has begun and isn't over.
  Object.assign(visit, { startTime: '00:00', durationMinutes: 24 * 60 - 1 });
  const forgotten = { ...visit, id: 'forgotten', groupId: 'forgotten', date: inDays(-1) };
  world.bookings = [...world.bookings.filter((other) => !booked.includes(other)), visit, forgotten];

  await returnAs('luis', { companyId: norte.id, path: '/hoy' });
  const unmarked = page.getByTestId('today-unmarked');
  await expect(page.getByTestId('today-scheduled')).toHaveText('Programadas1');
  await unmarked.filter({ hasText: '1 cita sin marcar' }).click();
  const restore = server.when('POST /api/admin/bookings/sync', { status: 503 });
  await page.getByTestId('unmarked-forgotten-no-show').click();
  await expect(page.getByText('Todo al día: no quedan citas por marcar.')).toBeVisible();
  restore();
  await page.getByTestId('unmarked-sheet-close').click();
  await expect(unmarked).toBeHidden();

  await page.getByRole('radio', { name: 'Cobros · 1' }).click();
  await page.getByTestId(`collection-${visit.groupId}`).click();
  await expect(page).toHaveURL(`/cobro?group=${visit.groupId}&date=${visit.date}`);
  await page.getByTestId('charge-submit').click();
  const tellBookings = server.when('POST /api/admin/bookings/sync', { status: 503 });
  await page.getByTestId('charge-confirm').click();
  await expect(page.getByText('Cobrada. Las citas quedaron completadas.')).toBeVisible();
  await page.getByTestId('charge').getByTestId('cash-back').click();
  await expect(page.getByText('Todo cobrado por ahora')).toBeVisible();
  await page.setViewportSize({ width: 1200, height: 844 });
  await expect(page.getByTestId('today-completed')).toHaveText('Completadas1');
  tellBookings();

  server.goAway();
  await page.reload();
  await expect(page.getByTestId('today-offline')).toBeVisible();
  await expect(page.getByTestId('today-completed')).toHaveText('Completadas1');
  await expect(page.getByText('Todo cobrado por ahora')).toBeVisible();
  server.comeBack();
  await page.reload();
  await page.getByTestId('finance-close-register').click();
  await page.getByTestId('close-cash-ok').click();
  await expect(page.getByTestId('gate-reopen')).toBeVisible();
});

test('somebody who leads a squad looks at its day or at their own, and finds it as they left it', async ({
  page,
  returnAs,
}) => {
  await returnAs('ines', { companyId: 'estudio-norte', path: '/hoy' });
  await expect(page.getByTestId('today-next').or(page.getByTestId('today-scheduled')).first()).toBeVisible();
  await page.getByRole('radio', { name: 'Mi vista' }).click();
  await expect(page.getByRole('heading', { name: 'Tu día' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Tu día' })).toBeVisible();
});
