import { companyWith, todayAt } from '../demo/companies';

import { expect, test } from './test';

test('an artist sees what they earn, sets a goal and opens the statement', async ({
  page,
  server,
  returnAs,
}) => {
  const norte = companyWith('estudio-norte', server.world);
  // Whoever may read their own terms is told what the bookings ahead will bring.
  const marta = norte.staff.find(({ personId }) => personId === 'marta')!;
  marta.rights = [...marta.rights, 'employees.read'];
  Object.assign(server.world.bookings[0]!, { employeeId: 'marta', date: todayAt(norte) });
  const earned = { today: 0, thisWeek: 150, thisMonth: 90, previousWeek: 100, previousMonth: 100 };
  server.when('GET /api/transactions/my-earnings-summary', { status: 200, body: earned });
  // Nobody is said to have earned nothing before it could be read.
  const restore = server.when('GET /api/*', { status: 503 });
  await returnAs('marta', { companyId: norte.id, path: '/mis-ganancias' });
  await expect(page.getByText('Esto necesita conexión.')).toBeVisible();
  await expect(page.getByTestId('my-projection')).toBeHidden();
  restore();
  await page.getByTestId('retry').click();
  await expect(page.getByTestId('my-earned')).toHaveText(/Hoy\$\s0Semana\$\s150\+50\s%Mes\$\s90-10\s%$/);
  await expect(page.getByTestId('my-projection')).toContainText(
    /Este mes\$\s[\d.]{5,}De \d+ citas? programadas? este mes/,
  );

  await page.getByRole('button', { name: 'Configurar meta mensual' }).click();
  const goal = page.getByRole('textbox', { name: 'Meta mensual' });
  await expect(goal).toBeFocused();
  for (const nothing of ['', '0', '-5']) {
    await goal.fill(nothing);
    await expect(page.getByTestId('goal-save')).toBeDisabled();
  }
  await goal.fill('360');
  await page.getByTestId('goal-save').click();
  await expect(page.getByTestId('goal-progress')).toHaveText(/^25 % de tu meta de \$\s360$/);
  await page.getByRole('button', { name: 'Editar' }).click();
  await expect(goal).toHaveValue('360');

  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Estado de cuenta del mes' }).click();
  await expect((await opened).getByRole('heading')).toBeVisible();
  server.when('POST /api/receipts/*', { status: 503 });
  await page.getByRole('button', { name: 'Reporte de comisiones' }).click();
  await expect(page.getByText('No se pudo abrir el PDF. Intenta de nuevo.')).toBeVisible();

  // What is known stays when the ledger can't be reached.
  server.when('GET /api/*', { status: 503 });
  await page.reload();
  await expect(page.getByTestId('my-earnings-offline')).toBeVisible();
  await expect(page.getByTestId('goal-progress')).toContainText('25 %');
});
