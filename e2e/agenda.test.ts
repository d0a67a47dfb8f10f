import type { Page } from '@playwright/test';

import { companyWith, todayAt } from '../demo/companies';
import { NORTE_CLOSED_ON } from '../demo/salon-schedules';
import { openDay } from '../demo/schedule';
import { dayInText, dayLabel, longDayLabel } from '../src/ui/format/date-labels';
import { expect, test } from './test';

const block = (page: Page, id: string) => page.getByTestId(`agenda-block-${id}`);

test("a day's work: a visit is booked, goes on, is moved, marked and deleted, and another device sees it all", async ({
  page,
  browser,
  baseURL,
  server,
  returnAs,
}) => {
  const { world } = server;
  const day = openDay(companyWith('estudio-norte', world), 6);
  const visit = () => world.bookings.filter(({ date }) => date === day);
  const path = `/agenda-day?date=${day}`;
  await returnAs('luis', { companyId: 'estudio-norte', path });
  const column = page.getByTestId('agenda-column-marta');
  await expect(column).toBeVisible();
  const elsewhere = await browser.newContext({ baseURL, storageState: await page.context().storageState() });
  const other = await elsewhere.newPage();
  await other.goto(path);
  await expect(other.getByTestId('agenda-column-marta')).toBeVisible();

  // About a quarter past ten, on a day from eight to eight.
  const { width, height } = (await column.boundingBox())!;
  await column.click({ position: { x: width / 2, y: (height * 2.25) / 12 } });
  await page.getByTestId('new-client-search').pressSequentially('Rosa', { delay: 40 });
  await page.waitForTimeout(600);
  expect(server.received('GET /api/admin/clients/search')).toHaveLength(1);
  await page.getByTestId('new-client-create').click();
  await expect(page.getByTestId('new-client-name')).toHaveValue('Rosa');
  await expect(page.getByTestId('new-client-name')).toBeFocused();
  await page.keyboard.type(' Díaz');
  await page.getByTestId('new-client-save').click();
  // Who was created is found from then on.
  await page.getByTestId('new-booking-change-client').click();
  await page.getByRole('button', { name: 'Rosa Díaz' }).click();
  await page.getByTestId('new-booking-service-corte').click();
  await expect(page.getByTestId('new-booking-time-value')).toHaveText('10:00 – 10:45');
  await expect(page.getByTestId('new-booking-price')).toContainText('45.000');

  // The agenda has the new booking before all else is up to date: it isn't in its own way.
  const answer = server.when('POST /api/admin/catalog/sync', { delayMs: 10_000 });
  const isTold = page.waitForResponse('**/api/admin/bookings/sync');
  await page.getByTestId('new-booking-save').click();
  await isTold;
  await page.waitForTimeout(300);
  expect(await page.getByTestId('new-booking-time-busy').isVisible()).toBe(false);
  answer();
  await expect(page.getByTestId('new-booking-done')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Nueva cita' })).toBeVisible();
  await page.getByTestId('new-booking-add-another').click();
  await expect(page.getByRole('heading', { name: 'Otro servicio de la visita' })).toBeVisible();
  const [cut] = visit();
  await expect(block(other, cut!.id)).toContainText('Rosa Díaz');

  await page.getByTestId('new-booking-service-cepillado').click();
  await expect(page.getByTestId('new-booking-time-value')).toHaveText('10:45 – 11:30');
  await expect(page.getByRole('button', { name: 'Día siguiente' })).toBeHidden();
  await page.getByTestId('new-booking-save').click();
  await page.getByTestId('new-booking-finish').dblclick();
  const [, styling] = visit();
  expect(styling).toMatchObject({ groupId: cut!.groupId, personId: cut!.personId, startTime: '10:45' });

  // The services of a visit lead to each other, and back to the day.
  await block(page, cut!.id).click();
  await page.getByTestId(`booking-service-${styling!.id}`).click();
  await expect(page).toHaveURL(new RegExp(styling!.id));
  await page.getByTestId('booking-detail-back').click();
  await block(page, styling!.id).click();
  await page.getByTestId('booking-edit').click();
  await page.getByRole('slider').press('ArrowRight');
  await page.getByTestId('new-booking-save').click();
  await expect(page.getByTestId(`booking-service-${styling!.id}`)).toContainText('11:00–11:45');

  // The detail of the same booking, open elsewhere, follows.
  await block(other, styling!.id).click();
  await expect(other.getByTestId(`booking-service-${styling!.id}`)).toContainText('11:00–11:45');
  // The new status shows although the booking can't be read again.
  const reads = '**/api/admin/bookings/*';
  await page.route(reads, (route) => (route.request().method() === 'GET' ? route.abort() : route.continue()));
  await page.getByTestId('booking-mark-completed').click();
  await expect(page.getByTestId('booking-mark-scheduled')).toBeVisible();
  await page.unroute(reads);
  await expect(page.getByTestId('booking-edit')).toBeHidden();
  await expect(other.getByTestId('booking-status')).toHaveText('Completada');

  await page.getByTestId('booking-delete').click();
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect(block(page, cut!.id)).toBeVisible();
  await expect(block(page, styling!.id)).toBeHidden();
  expect(visit()).toEqual([cut]);
  await expect(other.getByText('Esta cita ya no está en la agenda.')).toBeVisible();
  await elsewhere.close();
});

test("clients and artists that can't be read are not called unknown, and a time that was just taken is chosen anew", async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const date = openDay(companyWith('estudio-norte', world), 6);
  const lifts = ['GET /api/admin/clients/search', 'POST /api/services/catalog/sync'].map((requests) =>
    server.when(requests, { status: 503 }),
  );
  await returnAs('luis', {
    companyId: 'estudio-norte',
    path: `/agenda-new?date=${date}&time=10:00&employeeId=marta`,
  });
  await page.getByTestId('new-client-search').fill('0057 300 444');
  await expect(page.getByRole('alert')).toContainText(['Sin conexión.', 'Sin conexión.']);
  for (const lift of lifts) lift();
  const retry = page.getByRole('button', { name: 'Intentar de nuevo' });
  await retry.last().click();
  await expect(retry).toHaveCount(1);
  await retry.click();
  await page.getByTestId('new-client-result-ana').click();
  await page.getByTestId('new-booking-service-corte').click();
  // Who is chosen already keeps the service.
  await page.getByTestId('new-booking-artist-marta').click();
  const save = page.getByTestId('new-booking-save');
  await expect(save).toBeEnabled();

  Object.assign(world.bookings[0]!, { date, startTime: '10:15' });
  await save.click();
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('Esa hora ya la tomó otra cita.');
  await alert.getByRole('button').click();
  await expect(page.getByTestId('new-booking-time-value')).toBeHidden();
  const slider = page.getByRole('slider');
  await slider.press('ArrowRight');
  while ((await slider.getAttribute('aria-valuetext')) !== '10:30 – 11:15') await slider.press('ArrowRight');
  await expect(page.getByTestId('new-booking-time-busy')).toBeVisible();
  await expect(save).toBeDisabled();
  for (const _ of '12') await slider.press('ArrowRight');
  await expect(save).toBeEnabled();

  // The business is closed then: no other time would help.
  const closedDay = NORTE_CLOSED_ON === 0 ? 'Domingo' : 'Martes';
  const day = page.getByTestId('new-booking-day');
  while (!(await day.innerText()).includes(closedDay)) {
    await page.getByTestId('new-booking-day-next').click();
  }
  await slider.press('ArrowRight');
  await expect(page.getByText('Este servicio no cabe en el horario de ese día.')).toBeVisible();
  await expect(page.getByTestId('new-booking-time-busy')).toBeHidden();
});

test('a booking that is being changed follows what others do to the rest of it, until it is over', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const booking = world.bookings[0]!;
  const salon = companyWith('estudio-norte', world);
  // The right to change bookings is enough.
  const luis = salon.staff.find(({ personId }) => personId === 'luis')!;
  luis.rights = luis.rights.filter((right) => !['bookings.create', 'holidays.read'].includes(right));
  await returnAs('luis', { companyId: 'estudio-norte', path: `/agenda-edit?id=${booking.id}` });
  const notes = page.getByTestId('new-booking-notes');
  const time = page.getByTestId('new-booking-time-value');
  await notes.fill('Trae fotos');

  booking.startTime = '15:00';
  world.journal.update('Inés');
  await expect(time).toHaveText('15:00 – 15:45');
  await expect(page.getByText('No tienes permiso para ver una parte de esto.')).toBeVisible();
  // Of this nobody has heard yet.
  const moved = { date: openDay(salon, 6), startTime: '16:00', employeeId: 'ines' };
  Object.assign(booking, moved);
  await page.getByTestId('new-booking-save').click();
  await expect(notes).toBeHidden();
  expect(booking).toMatchObject({ ...moved, note: 'Trae fotos' });

  await page.goto(`/agenda-edit?id=${booking.id}`);
  await expect(time).toBeVisible();
  booking.status = 'cancelled';
  world.journal.update();
  await expect(page.getByText('Cancelada')).toBeVisible();
  world.bookings.shift();
  world.journal.update();
  await expect(page.getByText('Esta cita ya no está en la agenda.')).toBeVisible();
});

test('a visit whose services lie on several days is not joined: the client gets another one, on the day that shows', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const salon = companyWith('estudio-norte', world);
  const [friday, saturday] = [openDay(salon, 6), openDay(salon, 7)];
  const visit = { ...world.bookings[0]!, status: 'pending' as const };
  const moved = { ...visit, id: 'moved', date: saturday, startTime: '10:00' };
  world.bookings.splice(0, 1, { ...visit, date: friday, startTime: '10:00' }, moved);
  await returnAs('luis', { companyId: 'estudio-norte', path: '/agenda-booking?id=moved' });
  await expect(page.getByTestId(`booking-service-${visit.id}`)).toContainText(dayLabel(friday, 'es'));

  await page.getByRole('button', { name: 'Nueva cita' }).click();
  await page.getByTestId('new-booking-artist-marta').click();
  await page.getByTestId('new-booking-service-corte').click();
  await page.getByTestId('new-booking-save').click();
  await expect(page.getByTestId('new-booking-done')).toBeVisible();
  const made = world.bookings.at(-1)!;
  expect(made).toMatchObject({ date: saturday, personId: visit.personId, startTime: '10:45' });
  expect(made.groupId).not.toBe(visit.groupId);

  await page.getByTestId('new-booking-add-another').click();
  await page.getByTestId('new-booking-service-cepillado').click();
  await expect(page.getByTestId('new-booking-save')).toBeEnabled();
  // What joins a visit goes with it, also when nobody here has heard yet where to.
  made.date = friday;
  world.journal.update('Inés');
  await expect(page.getByText(longDayLabel(friday, 'es'))).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Otro servicio de la visita' })).toBeVisible();
  await expect(page.getByTestId('new-booking-save')).toBeEnabled();
  made.date = saturday;
  await page.getByTestId('new-booking-save').click();
  await expect(page.getByTestId('new-booking-done')).toContainText(`es el ${dayInText(saturday, 'es')}.`);
  expect(world.bookings.at(-1)).toMatchObject({ date: saturday, groupId: made.groupId });
});

test.describe('far away', () => {
  test.use({ timezoneId: 'Pacific/Kiritimati' });

  test("a booking begins on the company's own day, and says when there is nobody to book for", async ({
    page,
    server: { world },
    returnAs,
  }) => {
    const salon = companyWith('estudio-norte', world);
    // There it is never the same day, and the cash may be closed on it.
    salon.timeZone = 'Etc/GMT+12';
    salon.requiresCashRegister = false;
    // A link may put any name over a client.
    const path = '/agenda-new?clientId=ana&clientName=Otra';
    await returnAs('luis', { companyId: salon.id, path });
    await expect(page.getByText('Ana Torres')).toBeVisible();
    await page.getByTestId('new-booking-artist-marta').click();
    await page.getByTestId('new-booking-service-corte').click();
    await expect(page.getByText(longDayLabel(todayAt(salon), 'es'))).toBeVisible();

    // When somebody changed it, people are told by their own clock.
    const [booking] = world.bookings;
    booking!.startTime = '09:00';
    world.journal.update('Inés');
    await page.goto(`/agenda-booking?id=${booking!.id}`);
    await page.getByTestId('booking-history-toggle').click();
    const here = { timeZone: 'Pacific/Kiritimati', day: 'numeric', month: 'short' } as const;
    await expect(page.getByText(`${new Date().toLocaleString('es', here)}, `)).toBeVisible();

    await page.goto('/agenda-new');
    for (const artist of salon.employees) artist.isActive = false;
    await page.reload();
    await expect(page.getByText('No hay servicios con artistas que puedas agendar.')).toBeVisible();
  });
});

test('a screen that stays open while the network goes says so, until it is back', async ({
  page,
  server,
  returnAs,
}) => {
  // Only a connection that was there can be lost.
  const connected = page.waitForEvent('websocket').then((hub) => hub.waitForEvent('framereceived'));
  await returnAs('luis', { companyId: 'estudio-norte', path: '/agenda-day' });
  await expect(page.getByTestId('agenda-column-marta')).toBeVisible();
  await connected;
  const note = page.getByTestId('agenda-offline');
  await expect(note).toBeHidden();
  server.goAway();
  await expect(note).toBeVisible();
  server.comeBack();
  await expect(note).toBeHidden();
});

test("a client's package and a promotion are ticked by hand on a booking, which then costs less", async ({
  page,
  server: { world },
  returnAs,
}) => {
  const booking = world.bookings[0]!;
  const path = `/agenda-edit?id=${booking.id}`;
  await returnAs('luis', { companyId: 'estudio-norte', path });
  const cuts = page.getByRole('checkbox', { name: 'Cinco cortes · −20 %' });
  const regulars = page.getByRole('checkbox', { name: 'Cliente frecuente · −10 %' });
  const save = page.getByTestId('new-booking-save');
  await regulars.click();
  await cuts.click();
  await save.click();
  await expect(save).toBeHidden();
  expect(booking).toMatchObject({
    price: 32_400,
    packages: [{ delta: -8100 }],
    promotions: [{ delta: -4500 }],
  });

  await page.goto('/cliente?id=ana');
  await expect(page.getByText('Usados: 1 de 5')).toBeVisible();

  // What others have used up meanwhile stays ticked where it is.
  world.clientPackages.find(({ clientId }) => clientId === 'ana')!.usedCount = 4;
  await page.goto(path);
  await expect(cuts).toBeChecked();
  await regulars.click();
  await save.click();
  await expect(save).toBeHidden();
  expect(booking).toMatchObject({ price: 36_000, promotions: [] });
});

test('whoever moves a booking sees its new time, also without the real-time connection', async ({
  page,
  server,
  returnAs,
}) => {
  server.when('POST /hubs/*', { status: 503 });
  const { id } = server.world.bookings[0]!;
  await returnAs('luis', { companyId: 'estudio-norte', path: `/agenda-booking?id=${id}` });
  const service = page.getByTestId(`booking-service-${id}`);
  await expect(service).toContainText('18:00–18:45');
  await page.getByTestId('booking-edit').click();
  await page.getByRole('slider').press('ArrowLeft');
  await page.getByTestId('new-booking-save').click();
  await expect(service).toContainText('17:45–18:30');
});
