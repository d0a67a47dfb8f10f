import { companyWith } from '../demo/companies';
import { openDay } from '../demo/schedule';
import { shiftDate } from '../src/ui/format/calendar';
import { expect, test } from './test';

test('an absence of some hours is entered around the bookings of that day, changed and deleted', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const norte = companyWith('estudio-norte', world);
  const day = openDay(norte, 6);
  const [booking] = world.bookings;
  Object.assign(booking!, { date: day, employeeId: 'marta', startTime: '10:00', durationMinutes: 45 });
  const absences = () =>
    norte.dayOffs.filter(({ date, employeeId }) => date === day && employeeId === 'marta');

  await returnAs('luis', { companyId: norte.id, path: `/agenda-absence?date=${day}` });
  const save = page.getByTestId('absence-save');
  await expect(save).toBeDisabled();
  await page.getByRole('radio', { name: 'Marta' }).click();
  const conflict = page.getByTestId(`absence-conflicts-${booking!.id}`);
  await expect(conflict).toContainText('10:00 – 10:45 · Marta');
  await expect(save).toBeDisabled();

  await page.getByRole('switch', { name: 'Todo el día' }).click();
  await expect(conflict).toBeHidden();
  // Past the booking, by hand, and back to before it, by keyboard.
  const hours = page.getByTestId('absence-range-value');
  const end = page.getByRole('slider', { name: 'Hasta' });
  const { x, y } = (await end.boundingBox())!;
  await page.mouse.move(x + 14, y + 14);
  await page.mouse.down();
  await page.mouse.move(x + 74, y + 14, { steps: 5 });
  await expect(hours).not.toHaveText('08:00 – 09:00');
  await page.mouse.up();
  await expect(conflict).toBeVisible();
  while ((await hours.textContent()) !== '08:00 – 10:00') await end.press('ArrowLeft');
  await save.click();
  await expect(page.getByTestId('absence-form')).toBeHidden();
  expect(absences()).toMatchObject([{ startTime: '08:00', endTime: '10:00' }]);

  const { id } = absences()[0]!;
  await page.goto(`/agenda-absence?id=${id}&date=${day}`);
  await page.getByRole('slider', { name: 'Desde' }).press('ArrowUp');
  await page.getByTestId('absence-notes').fill('Dentista');
  // A colleague moves it to another month meanwhile.
  const stored = () => norte.dayOffs.find((dayOff) => dayOff.id === id);
  const date = shiftDate(day, 31);
  Object.assign(stored()!, { date, endTime: '11:00' });
  world.journal.update();
  await expect(page.getByTestId('absence-range-value')).toHaveText('08:15 – 11:00');
  await save.click();
  await expect(page.getByTestId('absence-form')).toBeHidden();
  expect(stored()).toMatchObject({ date, startTime: '08:15', endTime: '11:00', description: 'Dentista' });

  await page.goto(`/agenda-absence?id=${id}&date=${day}`);
  await page.getByTestId('absence-delete').click();
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect(page.getByTestId('absence-form')).toBeHidden();
  expect(stored()).toBeUndefined();

  // Nor does one of several days overlook what lies behind its first.
  await page.goto(`/agenda-absence?date=${shiftDate(day, -1)}`);
  await page.getByRole('radio', { name: 'Marta' }).click();
  await page.getByTestId('absence-multi-day').click();
  await expect(conflict).toBeVisible();
});

test('an artist enters absences of her own only, whatever a link asks for', async ({ page, returnAs }) => {
  await returnAs('marta', {
    companyId: 'estudio-norte',
    path: '/agenda-absence?employeeId=ines&date=2026-13-45',
  });
  await expect(page.getByRole('radio', { name: 'Marta' })).toBeChecked();
  await expect(page.getByRole('radio', { name: 'Inés' })).toBeHidden();

  await page.goto('/agenda-absence?business=1');
  await expect(page.getByText('No tienes permiso para cambiar esta ausencia.')).toBeVisible();
  await expect(page.getByTestId('absence-save')).toBeHidden();
});
