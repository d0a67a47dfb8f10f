import type { Page } from '@playwright/test';

import { companyWith } from '../demo/companies';
import type { StaffMember } from '../demo/records';
import { openDay } from '../demo/schedule';
import type { World } from '../demo/world';
import { expect, test } from './test';

const norteOf = (world: World) => companyWith('estudio-norte', world);

/** Leaves one booking, which Marta has from 19:00 to 19:45. */
function leaveEveningVisit(world: World) {
  const [booking] = world.bookings;
  const date = openDay(norteOf(world), 6);
  Object.assign(booking!, { date, employeeId: 'marta', startTime: '19:00', durationMinutes: 45 });
  world.bookings = [booking!];
  return booking!;
}

async function closeAt(page: Page, time: string) {
  const hours = page.getByTestId('business-hours-range-value');
  while (!(await hours.textContent())?.endsWith(time)) {
    await page.getByRole('slider', { name: 'Hasta' }).press('ArrowLeft');
  }
}

test('the opening hours change around the bookings, and hold what a colleague changes meanwhile', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const norte = norteOf(world);
  Object.assign(norte.businessHours, { maxBookingsPerRequest: 3, maxBookingsForNewClients: 3 });
  const { id } = leaveEveningVisit(world);
  await returnAs('luis', { companyId: norte.id, path: '/horarios' });
  await page.getByTestId('business-hours').click();

  const step = (name: string) => page.getByTestId(`business-hours-${name}`);
  await expect(step('max-loyal-less')).toBeDisabled();
  await expect(step('max-new-more')).toBeDisabled();
  await step('max-loyal-more').click();
  await expect(step('max-loyal-less')).toBeEnabled();
  await expect(step('max-new-more')).toBeEnabled();
  await page.getByRole('switch', { name: 'Permitir varias citas' }).click();
  await expect(step('max-loyal')).toBeHidden();

  const save = page.getByTestId('business-hours-save');
  await closeAt(page, '19:30');
  const conflict = page.getByTestId(`business-hours-conflicts-${id}`);
  await expect(conflict).toContainText('19:00 – 19:45 · Marta');
  await expect(save).toBeDisabled();
  // The booking opens in another tab, from which people come back to what they have begun.
  await conflict.click();
  await expect(page).toHaveURL(/agenda-booking/);
  await page.getByTestId('booking-detail-back').click();
  await expect(page.getByTestId('business-hours-range-value')).toHaveText('09:00 – 19:30');
  await closeAt(page, '19:00');
  world.bookings = [];
  world.journal.update();
  await expect(conflict).toBeHidden();
  norte.businessHours = { ...norte.businessHours, bookingWindowMonths: 5 };
  await save.click();
  await expect(page.getByTestId('business-hours')).toContainText('De 09:00 a 19:00');
  await expect(page.getByTestId('business-hours')).toContainText('hasta 5 meses\nSin cita múltiple');
  expect(norte.businessHours).toMatchObject({ maxBookingsPerRequest: 4, maxBookingsForNewClients: 3 });
});

test('hours ranges are added, changed and deleted', async ({ page, server: { world }, returnAs }) => {
  const norte = norteOf(world);
  await returnAs('luis', { companyId: norte.id, path: '/horarios' });
  await page.getByRole('button', { name: 'Añadir tramo' }).click();
  const day = (name: string) => page.getByRole('checkbox', { name, exact: true });
  const save = page.getByTestId('hours-range-save');
  for (const name of ['Lun', 'Mar', 'Mié', 'Jue', 'Vie']) await day(name).click();
  await expect(save).toBeDisabled();
  await expect(page.getByText('Elige al menos un día')).toBeVisible();
  for (const name of ['Vie', 'Dom']) await day(name).click();
  await save.click();
  const row = page.getByRole('button', { name: '09:00 – 13:00' });
  await expect(row).toContainText('Vie, Dom · Calendario y reservas');
  expect(norte.hoursRanges.at(-1)).toMatchObject({ daysOfWeek: [0, 5], endTime: '13:00' });

  // An end between two steps stays when only the start is moved.
  norte.hoursRanges.at(-1)!.endTime = '23:59';
  await page.reload();
  await page.getByRole('button', { name: '09:00 – 23:59' }).click();
  await page.getByRole('slider', { name: 'Desde' }).press('ArrowRight');
  await page.getByRole('switch', { name: 'Se ve en el calendario' }).click();
  await save.click();
  const changed = page.getByRole('button', { name: '09:15 – 23:59' });
  await expect(changed).toContainText('Los clientes pueden reservar');

  const isRead = page.waitForResponse('**/api/admin/catalog/sync');
  await changed.click();
  await isRead;
  await page.getByRole('slider', { name: 'Desde' }).press('ArrowRight');
  // A colleague moves the end meanwhile, to before the start that is chosen here.
  norte.hoursRanges.at(-1)!.endTime = '09:15';
  await save.click();
  await page.getByRole('alertdialog', { name: 'Algo cambió mientras editabas' }).getByRole('button').click();
  await expect(page.getByText('La hora de fin tiene que ser después de la de inicio.')).toBeVisible();

  await page.getByTestId('hours-range-delete').click();
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect(page.getByTestId('hours')).toBeVisible();
  await expect(changed).toBeHidden();
  await page.getByTestId('schedules-back').click();
  await expect(page).toHaveURL(/mi-negocio/);
  expect(norte.hoursRanges).toHaveLength(1);

  await page.goto('/hours-range?id=gone');
  await expect(page.getByTestId('hours')).toBeVisible();
});

test('everybody changes what their rights allow, and sees no more', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const norte = norteOf(world);
  const luis = norte.staff.find(({ personId }) => personId === 'luis')!;
  const allow = (...rights: string[]) =>
    Object.assign(luis, { isOwner: false, rights } satisfies Partial<StaffMember>);
  const { id, date } = leaveEveningVisit(world);
  // Whoever may not see that Marta works longer then leaves the judgement to the server.
  const own = { id: 'own', employeeId: 'marta', date, dayOfWeek: null, startTime: '09:00', endTime: '20:00' };
  norte.workOverrides = [own];
  allow('bookings.read', 'business-hours.read', 'business-hours.update');
  await returnAs('luis', { companyId: norte.id, path: '/business-hours' });
  await closeAt(page, '18:00');
  await expect(page.getByTestId(`business-hours-conflicts-${id}`)).toBeVisible();
  await page.getByTestId('business-hours-save').click();
  await expect(page.getByTestId('business-hours-form')).toBeHidden();
  expect(norte.businessHours.endTime).toBe('18:00');

  allow('bookings.read', 'business-hours.read');
  await returnAs('luis', { companyId: norte.id, path: '/horarios' });
  await expect(page.getByRole('heading', { level: 2 })).toHaveText(['Horario de atención']);
  await expect(page.getByRole('button', { name: 'Añadir tramo' })).toBeHidden();
  await page.getByTestId('business-hours').click();
  await expect(page.getByText('No tienes permiso para cambiar el horario.')).toBeVisible();
  await expect(page.getByTestId('business-hours-range')).toHaveText('09:00 – 18:00');
  await expect(page.getByTestId('business-hours-window')).toContainText('2');
  await expect(page.getByTestId('business-hours-window-more')).toBeHidden();
  await expect(page.getByTestId('business-hours-save')).toBeHidden();

  allow('bookings.read', 'business-hours.read', 'weekly-closures.read');
  await returnAs('luis', { companyId: norte.id });
  const rows = {
    'hours-range': norte.hoursRanges[0]!,
    'weekly-closure': norte.weeklyClosures[0]!,
    'work-override': own,
  };
  for (const [form, row] of Object.entries(rows)) {
    await page.goto(`/${form}?id=${row.id}`);
    await expect(page.getByText('No tienes permiso para cambiar')).toBeVisible();
    await expect(page.getByTestId(`${form}-delete`)).toBeHidden();
  }
});
