import { companyWith } from '../demo/companies';
import { inDays, openDay } from '../demo/schedule';
import { monthOf, monthRange, shiftMonth, weekdayOf } from '../src/ui/format/calendar';
import { expect, test } from './test';

test('the owner closes a weekday, gives an artist hours of her own and closes for a day', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const norte = companyWith('estudio-norte', world);
  const day = openDay(norte, 6);
  const weekday = weekdayOf(day);
  // The only one of all.
  const [booking] = world.bookings.splice(0);
  Object.assign(booking!, { date: day, employeeId: 'marta', startTime: '13:00', durationMinutes: 60 });
  world.bookings.push(booking!);
  norte.workOverrides = [];

  await returnAs('luis', { companyId: norte.id, path: '/horarios' });
  await page.getByTestId(`weekly-closures-day-${weekday}`).click();
  const saveClosure = page.getByTestId('weekly-closure-save');
  await expect(page.getByTestId(`weekly-closure-day-${weekday}`)).toBeChecked();
  await expect(saveClosure).toBeDisabled();
  await page.getByRole('radio', { name: 'Todo el negocio' }).click();
  await expect(page.getByTestId(`weekly-closure-conflicts-${booking!.id}`)).toContainText(
    '13:00 – 14:00 · Marta',
  );
  await expect(saveClosure).toBeDisabled();
  await page.getByRole('switch', { name: 'Todo el día' }).click();
  await saveClosure.click();

  const closure = page.getByTestId('weekly-closures').getByText('08:00 – 09:00');
  await closure.click();
  await page.getByTestId('weekly-closure-delete').click();
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect(page.getByTestId(`weekly-closures-day-${weekday}`)).toContainText('Abierto');
  await expect(closure).toBeHidden();

  await page.getByTestId('work-overrides-add').click();
  await page.getByRole('radio', { name: 'Marta' }).click();
  await page.getByTestId(`work-override-day-${weekday}`).click();
  await page.getByTestId('work-override-save').click();
  await page.getByTestId('work-overrides').getByText('10:00 – 14:00').click();
  // On its day, she has a booking that only these hours hold.
  await page.getByTestId(`work-override-delete-conflicts-${booking!.id}`).click();
  await page.getByTestId('booking-detail-back').click();
  await expect(page.getByTestId('work-override-delete')).toBeDisabled();
  await page.getByTestId(`work-override-day-${(weekday + 1) % 7}`).click();
  const left = page.getByTestId(`work-override-conflicts-${booking!.id}`);
  await expect(left).toBeVisible();
  // Deleted from here, the booking is in nobody's way any more, and the form is as it was.
  await left.click();
  await page.getByTestId('booking-delete').click();
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect(page.getByTestId(`work-override-day-${(weekday + 1) % 7}`)).toBeChecked();
  await expect(left).toBeHidden();
  await page.getByTestId('work-override-delete').click();
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect(page.getByText('Nadie tiene un horario especial.')).toBeVisible();

  const { from: firstDay } = monthRange(shiftMonth(monthOf(inDays(0)), 1));
  await page.getByTestId('day-offs-month-next').click();
  await page.getByTestId('day-offs-add').click();
  await page.getByRole('button', { name: 'Cerrar el negocio' }).click();
  await expect(page).toHaveURL(`/day-off?date=${firstDay}&business=1`);
  await page.getByTestId('absence-save').click();
  await expect(page.getByTestId('day-offs')).toContainText('Todo el negocio');
});

test('what was never read is not told as free', async ({ page, server, returnAs }) => {
  const accept = ['catalog', 'holidays'].map((list) =>
    server.when(`POST /api/admin/${list}/sync`, { status: 503 }),
  );
  await returnAs('luis', { companyId: 'estudio-norte', path: '/horarios' });
  const failures = page.getByText('No pudimos cargar la agenda');
  await expect(failures.last()).toBeVisible();
  await expect(page.getByText(/todavía no tiene|Abierto|Nada este mes|Nadie tiene/)).toHaveCount(0);

  for (const list of accept) list();
  for (let left = await failures.count(); left > 0; left = await failures.count()) {
    await page.getByRole('button', { name: 'Intentar de nuevo' }).first().click();
    await expect(failures).not.toHaveCount(left);
  }
  await expect(page.getByText('Abierto').first()).toBeVisible();
});

test('a closure that the app can’t read leaves the closures unknown, and an artist out of no total', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const norte = companyWith('estudio-norte', world);
  // As a newer server would have them.
  Object.assign(norte.weeklyClosures[0]!, { dayOfWeek: 'first Monday' });
  Object.assign(
    norte.employees.find(({ id }) => id === 'camilo')!,
    { isActive: 'on leave' },
  );
  await returnAs('luis', { companyId: norte.id, path: '/horarios' });
  await expect(page.getByText('No pudimos cargar la agenda')).toHaveCount(1);
  await expect(page.getByTestId('business-hours')).toBeVisible();
  await expect(page.getByText(/Abierto|Sin conexión/)).toHaveCount(0);
  await page.goto('/artistas');
  await expect(page.getByTestId('artist-marta')).toBeVisible();
  await expect(page.getByTestId('artist-camilo')).toContainText('Le debe al negocio');
});
