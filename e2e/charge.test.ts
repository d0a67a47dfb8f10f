import { toVisit } from '../demo/agenda';
import { companyWith, todayAt } from '../demo/companies';
import { bookOf } from '../demo/ledger/book';
import { visitAccounts } from '../demo/ledger/visit-accounts';
import type { Company } from '../demo/records';
import { offersFor } from '../demo/schedule';
import { Permission } from '../src/modules/accounts/types';
import { expect, test } from './test';

/** Marta does the services one after another. */
function visitToday(company: Company, ...serviceIds: string[]) {
  const places = serviceIds.map((serviceId, index) => {
    const [offer] = offersFor(company, { serviceId, employeeId: 'marta' });
    return { ...offer!, startTime: `${10 + index}:00` };
  });
  return toVisit(company, 'ana', todayAt(company), places);
}

const CHARGE = 'POST /api/transactions/booking-groups/charge';

test('a visit is charged, taken back and charged again, and whatever shows it follows', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const norte = companyWith('estudio-norte', world);
  const visit = visitToday(norte, 'corte', 'color');
  visit[0]!.price = 50_000;
  visit[1]!.price = 30_000;
  world.bookings.push(...visit);
  // One message is sent for either service.
  const opinion = world.messageTriggers.find(({ id }) => id === 'opinion-corte-corte')!;
  world.messageTriggers.push({ ...opinion, id: 'opinion-corte-color', serviceId: 'color' });
  await returnAs('luis', { companyId: 'estudio-norte', path: `/agenda-booking?id=${visit[0]!.id}` });
  await page.getByRole('button', { name: 'Cobrar' }).click();

  const amount = page.getByTestId('charge-payment-0-amount');
  const submit = page.getByTestId('charge-submit');
  await expect(amount).toHaveValue('80.000');
  await amount.fill('50000');
  await expect(page.getByText('Falta cubrir $ 30.000.')).toBeVisible();
  await expect(submit).toBeDisabled();
  await page.getByTestId('charge-payment-add').click();
  await expect(page.getByTestId('charge-payment-1-method-card')).toBeChecked();
  await page.getByRole('switch', { name: '¿Cómo te fue con el corte?' }).click();
  await page.getByRole('switch', { name: 'Cuidados del color' }).click();
  await submit.click();
  await page.goBack();
  await expect(amount).toHaveValue('50.000');
  await submit.click();
  await expect(page.getByTestId('charge')).toContainText('Efectivo$ 50.000Tarjeta$ 30.000');
  await page.getByTestId('charge-confirm').click();
  await expect(page.getByText('Cobrada. Las citas quedaron completadas.')).toBeVisible();
  expect(
    server
      .received('PUT /api/admin/bookings/*/complete')
      .flatMap(({ body }) => (body as { selectedEventTriggerIds: string[] }).selectedEventTriggerIds),
  ).toEqual(['opinion-corte-corte']);
  const [charge] = server.received(CHARGE);
  expect(charge!.body).toMatchObject({
    payments: [
      { amount: 50_000, method: 0 },
      { amount: 30_000, method: 1 },
    ],
  });

  await page.getByTestId('cash-back').click();
  await expect(page.getByTestId('booking-status')).toHaveText('Completada');
  await expect(page.getByTestId('booking-charge-state')).toContainText('Cobrada');
  await page.getByRole('button', { name: 'Ver cobro' }).click();
  const receipt = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Ver recibo (PDF)' }).click();
  await expect((await receipt).locator('body')).toContainText('Ana Torres');

  await page.getByTestId('charge-cancel').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Anular cobro' }).click();
  await page.getByTestId('charge-payment-0-remove').click();
  await page.getByRole('button', { name: 'Cargar sin pagar' }).click();
  await expect(page.getByText('Cargada sin pagar todavía: queda con saldo.')).toBeVisible();
  await expect(page.getByTestId('charge-receipt')).toBeHidden();
  await expect(page.getByTestId('charge-cancel')).toBeEnabled();

  await page.getByTestId('cash-back').click();
  await page.getByTestId('booking-client').click();
  const debt = page.getByTestId(`client-debt-${visit[0]!.groupId}`);
  await expect(debt).toContainText('$ 80.000');
  await debt.getByRole('button', { name: 'Cobrar' }).click();
  await submit.click();
  await page.getByTestId('charge-confirm').click();
  await expect(page.getByText('Cobrada. Las citas quedaron completadas.')).toBeVisible();
  // Nothing here would send them to a client who was charged already.
  visit[0]!.status = 'confirmed';
  await page.reload();
  await expect(page.getByTestId('charge-receipt')).toBeVisible();
  await expect(page.getByText('Mensajes al cliente')).toBeHidden();

  await page.getByTestId('cash-back').click();
  await expect(debt).toBeHidden();

  const keys = server.received(CHARGE).map(({ headers }) => headers['idempotency-key']);
  expect(new Set(keys).size).toBe(3);
  // The client is told once.
  expect(server.received('PUT /api/admin/bookings/*/complete')).toHaveLength(2);
});

test('a charged visit is deleted once its charge is taken back, which also goes without the visit', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const norte = companyWith('estudio-norte', world);
  const [first, second] = Array.from(visitAccounts(bookOf(norte, world)).values()).filter(
    ({ charged, paid }) => charged === paid,
  );
  const bookingOf = (visit: typeof first) =>
    world.bookings.find(({ groupId }) => groupId === visit!.visitId)!;
  const booking = bookingOf(first);
  const tellCharges = server.when('GET /api/*/charge-status/sync', { delayMs: 60_000 });
  await returnAs('luis', { companyId: norte.id, path: `/agenda-booking?id=${booking.id}` });
  const alert = page.getByRole('alertdialog');
  await page.getByTestId('booking-delete').click();
  // The device hears of the charge while it asks.
  tellCharges();
  await expect(page.getByTestId('booking-charge-state')).toContainText('Cobrada');
  await alert.getByRole('button', { name: 'Eliminar' }).click();
  await alert.getByRole('button', { name: 'Volver' }).click();
  await page.getByTestId('booking-delete').click();
  await alert.getByRole('button', { name: 'Ver cobro' }).click();
  await page.getByTestId('charge-cancel').click();
  await alert.getByRole('button', { name: 'Anular cobro' }).click();
  await expect(page.getByTestId('charge-submit')).toBeVisible();
  await page.getByTestId('cash-back').click();
  await page.getByTestId('booking-delete').click();
  await alert.getByRole('button', { name: 'Eliminar' }).click();
  await expect(page.getByTestId('booking-detail')).toBeHidden();
  expect(world.bookings).not.toContain(booking);

  // It is only somewhere else.
  const moved = bookingOf(second);
  const { date } = moved;
  moved.date = todayAt(norte);
  await page.goto(`/cobro?group=${moved.groupId}&date=${date}`);
  await expect(page.getByText('No se encontró esta visita.')).toBeVisible();
  world.bookings = world.bookings.filter(({ groupId }) => groupId !== moved.groupId);
  await page.reload();
  await expect(page.getByTestId('charge-totals')).toContainText('Ya pagado');
  await page.getByTestId('charge-cancel').click();
  await alert.getByRole('button', { name: 'Anular cobro' }).click();
  await expect(page.getByText('El cobro de esta visita quedó anulado.')).toBeVisible();
  expect(visitAccounts(bookOf(norte, world)).get(moved.groupId)).toMatchObject({ charged: 0, paid: 0 });
});

test('whoever only charges types what the artists get, and leaves the agenda to others', async ({
  page,
  server,
  returnAs,
}) => {
  const norte = companyWith('estudio-norte', server.world);
  const luis = norte.staff.find(({ personId }) => personId === 'luis')!;
  luis.rights = luis.rights.filter(
    (right) => right !== Permission.EmployeesRead && !/^bookings\.(create|update|delete)/.test(right),
  );
  const [cut] = visitToday(norte, 'corte');
  server.world.bookings.push(cut!);
  const path = `/cobro?group=${cut!.groupId}&date=${cut!.date}`;
  await returnAs('luis', { companyId: norte.id, path });

  const submit = page.getByTestId('charge-submit');
  const missing = page.getByText('Escribe la comisión del artista para poder cobrar.');
  await expect(missing).toBeVisible();
  await expect(submit).toBeDisabled();
  await page.getByTestId(`charge-row-toggle-${cut!.id}`).click();
  await expect(page.getByTestId('charge-row-commission-value')).toHaveValue('');
  await page.getByTestId('charge-row-commission-value').fill('40');
  await expect(page.getByTestId('charge-row-no-show')).toBeHidden();
  await expect(page.getByTestId('charge-add-service')).toBeHidden();
  await page.getByTestId('charge-payment-0-remove').click();
  await submit.click();
  await expect(page.getByText('Tiene que marcarlas alguien con permiso')).toBeVisible();
  await expect(page.getByTestId('charge-retry-complete')).toBeHidden();
  expect(server.received(CHARGE)[0]!.body).toMatchObject({ events: [{ commissionValue: 40 }] });

  await page.reload();
  await expect(submit).toBeEnabled();
  await expect(missing).toBeHidden();

  await page.goto('/movimiento-artista?id=marta');
  await expect(page.getByTestId('artist-movement-description')).toHaveValue('Pago a Marta');
});
