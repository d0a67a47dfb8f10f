import { toVisit } from '../demo/agenda';
import { companyWith, todayAt } from '../demo/companies';
import { bookOf } from '../demo/ledger/book';
import { leaveDayOpen } from '../demo/ledger/leave-day-open';
import { offersFor } from '../demo/schedule';
import { Permission } from '../src/modules/accounts/types';
import { expect, openTab, test } from './test';

test('an earlier day is charged and closed before today begins, by those who may, and nobody is locked in', async ({
  page,
  server,
  returnAs,
}) => {
  const norte = companyWith('estudio-norte', server.world);
  const { visitId } = leaveDayOpen(server.world, norte);
  const gate = page.getByTestId('cash-gate');
  const enter = () => returnAs('luis', { companyId: norte.id, path: '/hoy' });

  const luis = norte.staff.find(({ personId }) => personId === 'luis')!;
  const { rights } = luis;
  luis.rights = rights.filter((right) => right !== Permission.LedgerBillingManage);
  await enter();
  await expect
    .poll(() => server.received('GET /api/transactions/booking-groups/charge-status/sync').length)
    .toBeGreaterThan(0);
  await page.waitForLoadState('networkidle');
  await expect(openTab(page, 'Hoy')).toBeVisible();
  await expect(gate).toBeHidden();

  luis.rights = rights;
  await enter();
  await expect(gate).toContainText('sin cobrar ni marcar');
  server.goAway();
  await page.reload();
  await gate.getByRole('button', { name: 'Cambiar de cuenta' }).click();
  await page.getByRole('radio', { name: 'Luis Rey' }).click();
  await expect(openTab(page, 'Inicio')).toBeVisible();
  await expect(gate).toBeHidden();

  server.comeBack();
  await enter();
  const charge = gate.getByRole('button', { name: 'Ir a cobrar' });
  await charge.hover();
  await page.goBack();
  await charge.click();
  await page.getByTestId(`billing-${visitId}`).click();
  await page.getByTestId('charge-submit').click();
  await page.getByTestId('charge-confirm').click();
  await expect(page.getByText('Cobrada. Las citas quedaron completadas.')).toBeVisible();
  await expect(gate).toBeHidden();
  await page.getByTestId('charge').getByTestId('cash-back').click();

  await expect(gate).toContainText('Cierra la caja del');
  await gate.getByTestId('close-cash-ok').dblclick();
  await expect(gate).toContainText('Abre la caja de hoy');
  await expect(gate.getByTestId('gate-open')).toBeDisabled();
  await gate.getByTestId('gate-opening').fill('0');
  await gate.getByTestId('gate-open').dblclick();
  await expect(gate).toBeHidden();
  await expect(page.getByTestId('billing-screen')).toBeVisible();
  expect(server.received('POST /api/cash-register/*').map(({ body }) => body)).toEqual([
    { countedAmount: expect.any(Number), discrepancyNote: null },
    { date: todayAt(norte), openingAmount: 0 },
  ]);
});

test('once the register is open again that a colleague had closed, nothing says any more that it is closed', async ({
  page,
  server,
  returnAs,
}) => {
  const norte = companyWith('estudio-norte', server.world);
  const today = todayAt(norte);
  const [offer] = offersFor(norte, { serviceId: 'corte', employeeId: 'marta' });
  const visit = toVisit(norte, 'ana', today, [{ ...offer!, startTime: '10:00' }]);
  server.world.bookings.push(...visit);
  // This device doesn't hear of it.
  server.when('POST /hubs/*', { status: 503 });
  const closeElsewhere = () => {
    bookOf(norte, server.world).registers.find(({ date }) => date === today)!.isOpen = false;
  };
  await returnAs('luis', { companyId: norte.id, path: '/caja' });
  await page.getByTestId('cash-close-register').click();
  await expect(page.getByTestId('close-cash-ok')).toBeEnabled();
  closeElsewhere();
  await page.getByTestId('close-cash-ok').click();
  await page.getByTestId('gate-reopen').click();
  await expect(page.getByTestId('cash-gate')).toBeHidden();
  await expect(page.getByTestId('close-day-panel')).toBeHidden();
  await expect(page.getByRole('alertdialog')).toBeHidden();

  await page.getByTestId('cash-open-cobros').click();
  await page.getByTestId(`billing-${visit[0]!.groupId}`).click();
  await page.getByTestId('charge-submit').click();
  closeElsewhere();
  await page.getByTestId('charge-confirm').click();
  await expect(page.getByTestId('cash-gate')).toBeVisible();
  await expect(page.getByTestId('charge-failed')).toHaveText(/Ese día ya está cerrado/);
  await page.getByTestId('gate-reopen').click();
  await expect(page.getByTestId('charge-failed')).toBeHidden();

  // Any other refusal goes with the next step.
  const refusal = { status: 409, body: { error: { code: 'OVERPAYMENT' } }, times: 1 };
  server.when('POST /api/transactions/booking-groups/charge', refusal);
  await page.getByTestId('charge-submit').click();
  await page.getByTestId('charge-confirm').click();
  await expect(page.getByTestId('charge-failed')).toHaveText(/El pago es mayor/);
  await page.getByTestId('charge-submit').click();
  await expect(page.getByTestId('charge-failed')).toBeHidden();
  await page.getByTestId('charge-confirm').click();
  await expect(page.getByTestId('charge-done')).toBeVisible();
});
