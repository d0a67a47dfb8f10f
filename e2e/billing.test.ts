import { companyWith, todayAt } from '../demo/companies';
import { bookOf } from '../demo/ledger/book';
import { visitAccounts } from '../demo/ledger/visit-accounts';
import { expect, test } from './test';

test('the visits of a day and all that are pending lead to their charge and back', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const norte = companyWith('estudio-norte', world);
  // Somebody who has paid stays for another service.
  const today = todayAt(norte);
  const book = bookOf(norte, world);
  const [settled, owing] = Array.from(visitAccounts(book).values())
    .filter(({ charged, paid, date }) => charged === paid && date < today)
    .reverse();
  const { visitId } = settled!;
  const paid = world.bookings.find(({ groupId }) => groupId === visitId)!;
  const added = { startTime: '19:00', price: 12_345, finalPrice: undefined };
  world.bookings.push({ ...paid, id: 'added', ...added });
  // So does somebody who still owes.
  const owes = world.bookings.find(({ groupId }) => groupId === owing!.visitId)!;
  world.bookings.push({ ...owes, id: 'added too', ...added });
  book.entries = book.entries.filter(
    (entry) => entry.visitId !== owing!.visitId || entry.type !== 'clientPayment',
  );

  // Nothing is said to be charged before the day could be read.
  const restore = server.when('POST /api/admin/bookings/sync', { status: 503 });
  const tellCharges = server.when('GET /api/*/charge-status/sync', { status: 503 });
  await returnAs('luis', { companyId: norte.id, path: '/cobros?date=2026-02-30' });
  const screen = page.getByTestId('billing-screen');
  await expect(screen.getByTestId('retry')).toBeVisible();
  await expect(screen).not.toContainText(/Todo cobrado|No hay visitas/);
  restore();
  await screen.getByTestId('retry').click();
  const retry = screen.getByRole('button', { name: 'Intentar de nuevo' });
  // Until the visits are there, it is still the button that was pressed.
  await expect(screen.getByTestId('billing-list')).toContainText('—');
  await expect(retry).toBeVisible();
  await expect(screen).not.toContainText(/Por cobrar|Cobrada|Con saldo|lo último guardado/);
  tellCharges();
  await retry.click();
  await expect(screen.getByTestId('billing-hint')).toContainText(/^Faltan cobrar \d+ servicios\.$/);

  // The ledger takes nothing before the day of a visit.
  const ahead = world.bookings.find(
    ({ companyId, date, status }) => companyId === norte.id && date > today && status !== 'cancelled',
  )!;
  await page.goto(`/cobros?date=${ahead.date}`);
  await expect(screen.getByTestId(`billing-${ahead.groupId}`)).toContainText('Por cobrar');
  await expect(screen.getByTestId(`billing-${ahead.groupId}`)).not.toHaveRole('button');

  await page.goto('/cobros?date=2020-01-06');
  await expect(screen.getByText('No hay visitas este día.')).toBeVisible();
  await expect(screen.getByTestId('billing-hint')).toHaveText('Todo cobrado este día.');

  await page.goto(`/cobros?date=${paid.date}`);
  const visit = screen.getByTestId(`billing-${visitId}`);
  await expect(visit).toContainText('Con saldo');
  await expect(screen.getByTestId('billing-hint')).not.toContainText('Todo cobrado');

  await screen.getByRole('radio', { name: /^Pendientes · \d+$/ }).click();
  const search = screen.getByRole('searchbox', { name: 'Buscar cliente' });
  await search.fill('nadie así');
  await expect(screen).toContainText('Ningún cliente coincide con la búsqueda.');
  await expect(screen.getByTestId('billing-summary')).toBeHidden();
  await search.clear();
  const owed = screen.getByTestId(`billing-${owing!.visitId}`);
  await owed.first().scrollIntoViewIfNeeded();
  await expect(owed).toHaveCount(1);
  await visit.scrollIntoViewIfNeeded();
  await expect(visit).toContainText('$ 12.345');
  const { y } = (await visit.boundingBox())!;
  await visit.dblclick();
  await expect(page).toHaveURL(new RegExp(`/cobro\\?group=${visitId}&date=${paid.date}`));
  const back = page.getByTestId('charge').getByTestId('cash-back');
  await back.click();
  await expect(visit).toBeVisible();
  expect((await visit.boundingBox())!.y).toBe(y);

  await visit.click();
  await page.getByTestId('charge-submit').click();
  await page.getByTestId('charge-confirm').click();
  await expect(page.getByText('Cobrada. Las citas quedaron completadas.')).toBeVisible();
  const [charge] = server.received('POST /api/transactions/booking-groups/charge');
  expect(charge!.body).toMatchObject({ date: today });
  await back.click();
  await expect(visit).toBeHidden();
  await screen.getByRole('radio', { name: 'Del día' }).click();
  await expect(visit).toContainText('Cobrada');
});
