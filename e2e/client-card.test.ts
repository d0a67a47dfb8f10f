import { toVisit } from '../demo/agenda';
import { companyWith } from '../demo/companies';
import { offersFor, openDay } from '../demo/schedule';
import { expect, openTab, test } from './test';

const DEBTS = 'GET /api/transactions/booking-groups/pending/sync';

test("a client's card tells of visits, debts, packages and waits, and what can be done about them", async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const norte = companyWith('estudio-norte', world);
  const [cut] = offersFor(norte, { serviceId: 'corte', employeeId: 'marta' });
  const [cancelled, attended] = toVisit(norte, 'ana', openDay(norte, -3), [
    { ...cut!, startTime: '10:00' },
    { ...cut!, startTime: '11:00' },
  ]);
  const [missed] = toVisit(norte, 'ana', openDay(norte, -4), [{ ...cut!, startTime: '10:00' }]);
  cancelled!.status = 'cancelled';
  attended!.status = 'completed';
  missed!.status = 'noShow';
  world.bookings.push(cancelled!, attended!, missed!);
  const debts = [attended!.groupId, 'long ago', 'longer ago'].map((bookingGroupId, index) => ({
    bookingGroupId,
    transactionId: bookingGroupId,
    clientId: 'ana',
    serviceDate: attended!.date,
    totalCharged: 50,
    totalPaid: 40,
    remainingBalance: [10.5, 20, 0.25][index],
  }));
  const answer = (changed: unknown[], removedIds: string[]) => ({
    status: 200,
    body: { changed, removedIds, syncedAt: world.now(), nextCursor: null },
  });
  server.when(DEBTS, answer(debts, []));

  // Nobody is said to be unknown before the clients could be read.
  const restore = server.when('GET /api/admin/clients', { status: 503 });
  await returnAs('luis', {
    companyId: 'estudio-norte',
    path: `/agenda-booking?id=${world.bookings[0]!.id}`,
  });
  await expect(openTab(page, 'Hoy')).toBeVisible();
  await page.getByRole('button', { name: 'Cliente: Ana Torres' }).click();
  await expect(page.getByText('Sin conexión. Vuelve a intentarlo cuando tengas internet.')).toBeVisible();
  restore();
  await page.getByTestId('retry').click();
  await expect(page.getByTestId('client-stats')).toContainText(/^4visitas.*2no asistió$/);
  await expect(page.getByTestId('client-debt')).toContainText('Debe $ 30,75');
  await expect(page.getByTestId(`client-debt-${attended!.groupId}`)).toContainText('Corte · Marta');

  await page.getByRole('button', { name: 'Ver todo (6)' }).click();
  const history = page.getByTestId('client-history');
  await expect(history).toContainText('Ana Torres · visitas: 6');
  const visits = history.getByTestId(/^client-visit-/);
  await expect(visits.first()).toContainText(/ · 11:00.*Corte · Marta.*45\.000.*Atendida/);
  await history.getByRole('radio', { name: 'Faltas' }).click();
  await expect(visits).toHaveCount(2);

  // Paid meanwhile.
  server.when(
    DEBTS,
    answer(
      [],
      debts.map(({ bookingGroupId }) => bookingGroupId),
    ),
  );
  await history.getByTestId('clients-back').click();
  await expect(page.getByTestId('client-debt')).toBeHidden();

  const answerAlert = (name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();
  await page.getByRole('button', { name: 'Quitar de la lista' }).first().click();
  await answerAlert('Quitar de la lista');
  await expect(page.getByTestId(/^waitlist-entry-/)).toHaveCount(1);
  await page.getByRole('button', { name: 'Quitar bono' }).click();
  await answerAlert('Eliminar');
  await expect(page.getByText('No tiene bonos.')).toBeVisible();

  await page.getByTestId('client-block-control').click();
  await page.getByTestId('client-block-save').click();
  await expect(page.getByTestId('client-blocked')).toBeVisible();
  await page.getByRole('button', { name: 'Desbloquear cliente' }).click();
  await answerAlert('Desbloquear');
  await expect(page.getByTestId('client-blocked')).toBeHidden();

  await page.goto('/cliente?id=nobody');
  await expect(page.getByText('No encontramos este cliente.')).toBeVisible();
});
