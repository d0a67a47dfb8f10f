import type { Page } from '@playwright/test';

import { companyWith } from '../demo/companies';
import { openDay } from '../demo/schedule';
import type { DemoServer } from '../demo/server';
import { chooseDay, expect, test } from './test';

function salon({ world }: DemoServer, id: string) {
  return world.companies.find((company) => company.id === id)!;
}

const alert = (page: Page) => page.getByRole('alertdialog');

test('a visit is booked once, although its answer is lost, and shows among the visits', async ({
  page,
  server,
  returnAs,
}) => {
  await returnAs('ana', { path: '/citas' });
  await page.getByTestId(`visit-${server.world.bookings[0]?.groupId}`).click();
  await page.getByTestId('visit-book-again').click();
  await page.getByTestId('booking-service-corte').click();
  await page.getByRole('button', { name: 'Continuar con "Corte"' }).click();

  const day = openDay(salon(server, 'estudio-norte'), 7);
  await chooseDay(page, day);
  await page.getByTestId('booking-time-corte-10:30').click();
  await expect(page.getByText('1 servicio · 45 min')).toBeVisible();
  const proceed = page.getByTestId('booking-continue');
  await proceed.click();
  const confirm = page.getByTestId('booking-confirm');
  await expect(confirm).toBeVisible();
  await page.goBack();
  // What the salon puts into force meanwhile lowers the price that is about to be agreed on.
  salon(server, 'estudio-norte').promotions.find(({ id }) => id === 'aniversario')!.status = 0;
  await proceed.click();
  await expect(page.getByText(/32\.300/).first()).toBeVisible();

  const lift = server.when('POST /api/bookings', { delayMs: 60_000 });
  await confirm.click();
  const booked = () =>
    server.world.bookings.filter(({ date, startTime }) => date === day && startTime === '10:30');
  await expect.poll(() => booked().length).toBe(1);
  await page.goBack();
  await expect(page.getByTestId('booking-back')).toBeDisabled();
  server.goAway();
  lift();
  await expect(alert(page)).toContainText('No sabemos si quedó hecho');
  await alert(page).getByRole('button', { name: 'Cerrar' }).click();
  server.comeBack();
  server.when('POST /api/bookings', { status: 409, body: { error: { code: 'SLOT_TAKEN' } } });
  await confirm.click();
  await expect(page.getByTestId('booking-done')).toContainText('¡Cita agendada!');
  expect(booked()).toHaveLength(1);

  await page.getByTestId('booking-see-visits').click();
  await expect(page).toHaveURL('/citas');
  await expect(page.getByRole('link', { name: /Por confirmar.*10:30 am/ })).toBeVisible();
  await page.goBack();
  await expect(page).not.toHaveURL(/agendar/);
});

test('services of one visit arrange themselves around each other', async ({ page, server, returnAs }) => {
  const norte = salon(server, 'estudio-norte');
  await returnAs('ana', { path: '/agendar/estudio-norte?serviceId=corte' });
  await page.getByTestId('booking-add-service').click();
  await expect(page.getByTestId('booking-service-corte')).toContainText('Ya está en tu visita');
  await page.getByTestId('booking-service-color').click();
  await page.getByTestId('booking-service-continue').click();

  await chooseDay(page, openDay(norte, 6));
  await expect(page.getByTestId(`booking-day-${openDay(norte, 3)}`)).toBeDisabled();
  const proceed = page.getByTestId('booking-continue');
  const answer = server.when('POST /api/availability/multi-service/item-day', { delayMs: 60_000 });
  await page.getByTestId('booking-time-corte-10:00').click();
  await expect(proceed).toBeDisabled();
  answer();
  await expect(page.getByTestId('booking-time-color-11:00')).toHaveAttribute('aria-selected', 'true');
  await expect(proceed).toBeEnabled();
  // What people scroll to is not pressed by mistake.
  await page.mouse.wheel(0, 1);
  await page.getByTestId('booking-time-corte-15:00').click();
  await expect(page.getByTestId('booking-time-color-16:00')).toHaveAttribute('aria-selected', 'true');
  await expect(proceed).toBeEnabled();
  await expect(page.getByText(/166\.000/)).toBeVisible();
  await proceed.click();

  await expect(page.getByText(/Corte.*15:00.*Color.*16:00/s)).toBeVisible();
  await page.getByTestId('booking-confirm').click();
  await expect(page.getByTestId('booking-done')).toBeVisible();
  expect(server.received('POST /api/bookings/multi-service')[0]?.body).toMatchObject({
    items: [
      { serviceId: 'color', startTime: '16:00' },
      { serviceId: 'corte', startTime: '15:00' },
    ],
  });
  const charged = server.world.bookings.slice(-2).map(({ price }) => price);
  expect(charged).toEqual([128_000, 38_000]);
  await page.getByTestId('booking-see-visits').click();
  await expect(page.getByText('Corte · Color')).toBeVisible();
});

test('a full day leads to the waiting list, and a refused booking back to the times', async ({
  page,
  server,
  returnAs,
}) => {
  const fullDay = openDay(salon(server, 'estudio-norte'), 3);
  await returnAs('ana', { path: '/agendar/estudio-norte?serviceId=corte&employeeId=marta' });
  // First on a phone on its side.
  for (const size of [
    { width: 568, height: 320 },
    { width: 390, height: 844 },
  ]) {
    await page.setViewportSize(size);
    await chooseDay(page, openDay(salon(server, 'estudio-norte'), 4));
    await expect(page.getByTestId('booking-busy-corte-09:00')).toBeAttached();
    await expect(page.getByTestId(/booking-time-corte/).first()).toBeInViewport({ ratio: 1 });
  }
  await chooseDay(page, fullDay);
  await expect(page.getByText('Este día está lleno. Toca una hora')).toBeVisible();
  for (const title of ['¡Listo, estás en la lista de espera!', 'Ya estabas en esta lista de espera']) {
    await page.getByTestId('booking-busy-corte-10:30').click();
    await expect(page.getByTestId('waitlist-join-exact')).toHaveText('Solo a las 10:30');
    await page.getByRole('button', { name: 'Cualquier hora de 10:30 a 19:45' }).click();
    await expect(alert(page)).toContainText(title);
    await alert(page).getByRole('button').click();
  }
  expect(server.received('POST /api/clients/me/waitlist')[0]?.body).toMatchObject({
    date: fullDay,
    fromTime: '10:30:00',
    toTime: '19:45:00',
  });

  await chooseDay(page, openDay(salon(server, 'estudio-norte'), 6));
  await page.getByTestId('booking-time-corte-10:30').click();
  await page.getByTestId('booking-continue').click();
  server.when('POST /api/bookings', { status: 409, body: { error: { code: 'SLOT_TAKEN' } }, times: 1 });
  await page.getByTestId('booking-confirm').click();
  await expect(alert(page)).toContainText('Ese horario ya lo tomó alguien más. Elige otro.');
  await alert(page).getByRole('button').click();
  await expect(page.getByTestId('booking-continue')).toBeDisabled();
  await page.getByTestId('booking-time-corte-11:00').click();
  await page.getByTestId('booking-continue').click();
  await page.getByTestId('booking-confirm').click();
  await page.getByTestId('booking-see-visits').click();
  await expect(page.getByTestId('waitlist-section')).toContainText(/Corte · Marta.*10:30 a 19:45/s);
  const keys = server.received('POST /api/bookings').map(({ headers }) => headers['idempotency-key']);
  expect(new Set(keys).size).toBe(2);
});

test('a company may keep its prices to itself and do without a waiting list', async ({
  page,
  server,
  returnAs,
}) => {
  const sur = salon(server, 'barberia-sur');
  await returnAs('ana', { path: '/agendar/barberia-sur' });
  const expectNoPrice = () => expect(page.getByText(/€|Total|desde/)).toHaveCount(0);
  await page.getByTestId('booking-service-barba').click();
  await expectNoPrice();
  await page.getByTestId('booking-service-continue').click();
  await chooseDay(page, openDay(sur, 2));
  await expect(page.getByTestId('booking-continue')).toBeDisabled();
  await expect(page.getByText('Este día está lleno')).toHaveCount(0);
  await expect(page.getByTestId(/booking-(busy|time)/)).toHaveCount(0);

  await chooseDay(page, openDay(sur, 3));
  await page.getByRole('button', { name: '1:30 PM' }).click();
  await expectNoPrice();
  await page.getByTestId('booking-continue').click();
  await expect(page.getByText('Cualquier profesional · 1:30 PM')).toBeVisible();
  await expectNoPrice();
  await page.getByTestId('booking-confirm').click();
  await expect(page.getByTestId('booking-done')).toBeVisible();
});

test('amounts are in the currency of the company, for its customers and its staff', async ({
  page,
  server,
  returnAs,
}) => {
  const nails = companyWith('unas-chamberi', server.world);
  nails.hasFullService = true;
  await returnAs('ana', { path: `/agendar/${nails.slug}?serviceId=${nails.services[0]!.id}` });
  await chooseDay(page, openDay(nails, 6));
  await page
    .getByTestId(/^booking-time-/)
    .first()
    .click();
  await page.getByTestId('booking-continue').click();
  await expect(page.getByText('Total', { exact: true }).locator('..')).toContainText('€');

  await returnAs('luis', { companyId: 'barberia-sur', path: '/artistas' });
  await expect(page.getByTestId('artists-totals')).toContainText('€');
});

test('nobody books at a price that the day may not have', async ({ page, server, returnAs }) => {
  await returnAs('ana', { path: '/agendar/estudio-norte?serviceId=color' });
  await expect(page.getByText(/Semana del color/)).toBeVisible();
  server.when('GET /api/services/color/price', { delayMs: 60_000 });
  await chooseDay(page, openDay(salon(server, 'estudio-norte'), 11));
  await page.getByTestId('booking-time-color-10:00').click();
  await page.getByTestId('booking-continue').click();
  const confirm = page.getByTestId('booking-confirm');
  await expect(confirm).toBeVisible();
  // At first it is disabled anyway, against a double press.
  await page.waitForTimeout(500);
  expect(await confirm.isDisabled()).toBe(true);
  await expect(page.getByText(/160\.000/)).toHaveCount(2);
  await expect(page.getByText(/Semana del color/)).toHaveCount(0);
  await expect(confirm).toBeEnabled();
});

test('what the company has changed since the last visit counts', async ({ page, server, returnAs }) => {
  const norte = salon(server, 'estudio-norte');
  await returnAs('ana', { path: '/agendar/estudio-norte' });
  await page.getByTestId('booking-service-corte').click();

  const [corte] = norte.services;
  const [marta] = norte.employees;
  const [offer] = marta!.services;
  norte.services.push({ ...corte!, id: 'flequillo', name: 'Flequillo' });
  marta!.services.push({ ...offer!, serviceId: 'flequillo' });
  offer!.price = 52_000;
  server.when('POST /api/services/catalog/sync', { delayMs: 1000 });
  await page.goto('/agendar/estudio-norte?serviceId=flequillo&employeeId=marta');
  await expect(page.getByTestId('booking-employee-marta')).toHaveAttribute('aria-selected', 'true');

  await page.goto('/agendar/estudio-norte?serviceId=corte&employeeId=marta');
  await chooseDay(page, openDay(norte, 6));
  await page.getByTestId('booking-time-corte-10:30').click();
  await page.getByTestId('booking-continue').click();
  await expect(page.getByText(/52\.000/)).toHaveCount(2);
  await page.getByTestId('booking-confirm').click();
  await expect(page.getByTestId('booking-done')).toBeVisible();
  expect(server.world.bookings.at(-1)).toMatchObject({ employeeId: 'marta', price: 52_000 });

  marta!.isActive = false;
  await page.goto('/agendar/estudio-norte?serviceId=corte&employeeId=marta');
  const otherDay = openDay(norte, 7);
  await chooseDay(page, otherDay);
  await expect(alert(page)).toContainText('Esa persona ya no hace este servicio.');
  await alert(page).getByRole('button').click();
  for (const choice of ['employee-any-corte', `day-${otherDay}`]) {
    await expect(page.getByTestId(`booking-${choice}`)).toHaveAttribute('aria-selected', 'true');
  }

  await page.goto('/agendar/estudio-norte?serviceId=flequillo');
  await expect(page.getByText('Por ahora nadie ofrece este servicio.')).toBeVisible();

  corte!.isActive = false;
  await page.goto('/agendar/estudio-norte?serviceId=corte');
  await expect(alert(page)).toContainText('Ese servicio ya no está disponible. Elige otro.');
  await alert(page).getByRole('button').click();
  await expect(page.getByTestId('booking-service-continue')).toBeDisabled();

  norte.services = [];
  await page.goto('/agendar/estudio-norte');
  await expect(page.getByText('Este negocio todavía no tiene servicios publicados.')).toBeVisible();
});
