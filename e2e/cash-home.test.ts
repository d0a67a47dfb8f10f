import { toVisit } from '../demo/agenda';
import { companyWith, todayAt } from '../demo/companies';
import { bookOf, enter } from '../demo/ledger/book';
import { offersFor } from '../demo/schedule';
import { expect, test } from './test';

test('a charge reaches the register and the movements; the day is closed', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const norte = companyWith('estudio-norte', world);
  const today = todayAt(norte);
  const book = bookOf(norte, world);
  book.entries = book.entries.filter(({ date }) => date !== today);
  const [offer] = offersFor(norte, { serviceId: 'corte', employeeId: 'marta' });
  const visit = toVisit(norte, 'ana', today, [{ ...offer!, price: 50_000, startTime: '10:00' }]);
  const [{ id: bookingId, groupId }] = visit as [(typeof visit)[number]];
  world.bookings.push(...visit);
  await returnAs('luis', { companyId: norte.id, path: '/caja' });
  const register = page.getByTestId('cash-register-today');
  await expect(register).toContainText('Efectivo esperado en caja$ 100.000');

  await page.getByTestId('cash-open-cobros').click();
  await page.getByTestId(`billing-${groupId}`).click();
  await page.getByTestId('charge-submit').click();
  await page.getByTestId('charge-confirm').click();
  await page.getByTestId('charge').getByTestId('cash-back').click();
  await page.getByTestId('billing-screen').getByTestId('cash-back').click();
  await expect(register).toContainText('Efectivo esperado en caja$ 150.000');

  // Nothing is said to have come in or gone out before it could be read.
  const restore = server.when('GET /api/transactions/party-movements', { status: 503 });
  await page.getByTestId('cash-open-movimientos').click();
  const movements = page.getByTestId('movements');
  await expect(movements.getByTestId(`service-income-${bookingId}`)).toContainText('$ 50.000');
  await expect(movements.getByTestId('movements-totals')).toContainText('Total—');
  const retry = movements.getByRole('button', { name: 'Intentar de nuevo' });
  await expect(retry).toBeVisible();
  restore();
  await retry.click();
  await expect(movements.getByTestId('movements-totals')).toContainText('Total$ 50.000');
  await movements.getByRole('radio', { name: 'Mes' }).click();
  const opened = page.waitForEvent('popup');
  await movements.getByRole('button', { name: 'Reporte en PDF' }).click();
  await expect((await opened).locator('body')).toContainText('Ana Torres');
  await movements.getByTestId('cash-back').click();

  // Beside the home, sections have nowhere to go back to.
  await page.setViewportSize({ width: 1200, height: 844 });
  await expect(page.getByTestId('billing-screen')).toBeVisible();
  await page.getByTestId('cash-open-movimientos').click();
  await expect(movements).toBeVisible();
  await expect(page.getByTestId('cash-back')).toBeHidden();
  await expect(page).toHaveURL(/\/caja$/);

  // A colleague takes cash, and this device hears nothing of it.
  server.when('POST /hubs/*', { status: 503 });
  await page.reload();
  await page.getByTestId('cash-close-register').click();
  const closing = page.getByTestId('close-day-panel');
  await expect(closing).toContainText('$ 150.000');
  const cash = { type: 'cashInjection', from: 'world', to: 'money', method: 0, description: '' } as const;
  enter(book, { date: today, createdAt: world.now() }, [{ ...cash, amount: 1_000_000 }]);
  await page.getByTestId('close-cash-ok').click();
  await expect(closing).toContainText('El saldo cambió. No se guardó nada: revisa el monto.');
  await expect(closing).toContainText('$ 160.000');
  await page.getByTestId('close-cash-ok').click();
  await page.getByTestId('gate-reopen').click();
  await expect(register).toContainText('$ 160.000');
  await expect(page.getByRole('alertdialog')).toBeHidden();
});
