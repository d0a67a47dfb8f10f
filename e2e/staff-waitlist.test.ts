import { companyWith } from '../demo/companies';
import { openDay } from '../demo/schedule';
import { daysBetween } from '../src/ui/format/calendar';

import { expect, test } from './test';

test('a client is put on the waiting list, is offered a time that is free, and sees it', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const norte = companyWith('estudio-norte', world);
  const luis = norte.staff.find(({ personId }) => personId === 'luis')!;
  luis.rights = luis.rights.filter((right) => right !== 'holidays.read');
  await returnAs('luis', { companyId: 'estudio-norte', path: '/clientes' });
  await page.getByTestId('clients-segment-waitlist').click();
  await page.getByRole('button', { name: 'Agregar a la lista de espera' }).click();
  await page.getByTestId('waitlist-client-search').fill('300 444');
  await page.getByTestId('waitlist-client-ana').click();
  await page.getByTestId('waitlist-service-search').fill('córte');
  await page.getByTestId('waitlist-service-row').getByRole('radio').click();
  await page.getByTestId('waitlist-from-next').click();
  await page.getByTestId('waitlist-add-save').click();
  await expect(page.getByTestId('waitlist-add')).toBeHidden();
  await expect(page.getByText('3 · Ana Torres')).toBeVisible();
  const entry = world.waitlist.at(-1)!;
  expect(entry).toMatchObject({ personId: 'ana', employeeId: null, fromTime: '08:00', toTime: '20:00' });
  expect(entry.toDate).toBe(entry.fromDate);

  await page.getByTestId(`waitlist-open-${entry.id}`).click();
  await expect(page.getByTestId('client-head')).toContainText('Ana Torres');
  await page.getByTestId('clients-back').click();

  await page.getByTestId(`waitlist-offer-${entry.id}`).click();
  // Whoever is away looks free.
  await expect(page.getByText('No tienes permiso para ver una parte de esto.')).toBeVisible();
  const freeDay = openDay(norte, 6);
  for (let day = 1; day < daysBetween(entry.fromDate, freeDay); day++) {
    await page.getByTestId('waitlist-offer-day-next').click();
  }
  const offer = page.getByTestId('waitlist-offer-save');
  await expect(offer).toHaveText('Elige la hora');
  const start = page.getByRole('slider');
  await start.press('ArrowRight');
  await expect(page.getByTestId('waitlist-offer-time-value')).toContainText('08:00');
  // The salon opens at nine.
  await expect(offer).toBeDisabled();
  for (let quarter = 0; quarter < 4; quarter++) await start.press('ArrowRight');
  await offer.click();
  await expect(page.getByTestId(`waitlist-entry-${entry.id}`)).toContainText('Turno ofrecido');

  await page.evaluate(() => localStorage.clear());
  await returnAs('ana', { path: '/citas' });
  await expect(page.getByTestId(`waitlist-entry-${entry.id}`)).toContainText('09:00');
});
