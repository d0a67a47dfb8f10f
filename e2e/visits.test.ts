import { expect, test } from './test';

test('a visit is confirmed once that is possible, and cancelled after a question', async ({
  page,
  server,
  returnAs,
}) => {
  const visit = server.world.bookings[0]!;
  const opensAt = visit.confirmationOpensAt;
  visit.confirmationOpensAt = new Date(Date.now() + 3_600_000).toISOString();
  await returnAs('ana', { path: `/cita/${visit.groupId}` });
  await expect(page.getByTestId('visit-confirm-later')).toContainText('Podrás confirmar desde');
  await expect(page.getByTestId('visit-cancel')).toBeVisible();
  await expect(page.getByTestId('visit-confirm')).toHaveCount(0);

  visit.confirmationOpensAt = opensAt;
  await page.reload();
  await expect(page.getByTestId('visit-confirm')).toBeVisible();
  // The answer to what is asked before the visit is confirmed comes after it.
  server.when('POST /api/bookings/mine/sync', { delayMs: 1500, times: 1 });
  await page.reload();
  const answer = server.when('POST /api/bookings/*/confirm', { delayMs: 60_000 });
  await page.getByTestId('visit-confirm').click();
  // The business has moved it since she saw it.
  visit.startTime = '17:30';
  answer();
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText(/el negocio la había movido. Nuevo horario: .* · 5:30 pm/);
  await expect(page.getByTestId('visit-company')).toContainText('Confirmada');
  await alert.getByRole('button').click();

  const cancel = async (answer: string) => {
    await page.getByTestId('visit-cancel').click();
    await alert.getByRole('button', { name: answer }).click();
  };
  await cancel('No');
  await expect(alert).toHaveCount(0);
  expect(server.received('POST /api/bookings/*/cancel')).toHaveLength(0);
  await cancel('Sí, cancelar');
  await expect(alert).toContainText('Cita cancelada');
  await alert.getByRole('button').click();
  await expect(page.getByTestId('visit-cancel')).toHaveCount(0);
  await page.getByTestId('visit-back').click();
  await expect(page.getByRole('link', { name: /Cancelada.*5:30 pm/ })).toBeVisible();
});

test('the inbox tells what happened and takes the answers, each by itself', async ({
  page,
  server,
  returnAs,
}) => {
  const { notifications, bookings } = server.world;
  const idOf = (type: string) => notifications.find((notification) => notification.type === type)?.id;
  const [request, offer] = [idOf('BookingConfirmationRequested'), idOf('WaitlistOffer')];
  notifications.find(({ type }) => type === 'ServiceEvent')!.bookingGroupId = bookings[0]!.groupId;
  await returnAs('ana');
  const bell = page.getByTestId('notifications-bell');
  const unread = bell.locator('..');
  await expect(unread).toHaveText(/3/);
  await bell.click();
  await expect.poll(() => notifications.every(({ read }) => read)).toBe(true);

  const answer = server.when('POST /api/*/confirm', { delayMs: 60_000 });
  await page.getByTestId(`notification-confirm-${request}`).click();
  await page.getByTestId(`notification-confirm-${offer}`).click();
  answer();
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('¡Listo! Tu cita quedó agendada.');
  await alert.getByRole('button').click();
  await expect(page.getByText('La tomaste')).toBeVisible();
  await expect(page.getByText('Confirmaste')).toBeVisible();
  expect(bookings[0]?.status).toBe('confirmed');

  await page.getByText('Estrenamos sala de color').click();
  await expect(page.getByTestId('message-body')).toContainText('20 % de descuento');
  await page.getByTestId('message-open-visit').click();
  await expect(page).toHaveURL(`/cita/${bookings[0]!.groupId}`);
  await page.getByTestId('visit-back').click();
  await page.getByTestId('message-back').click();
  await page.getByTestId('notifications-back').click();
  // What came while the inbox was open is news until it is opened again.
  await expect(unread).toHaveText(/1/);
  await page.getByRole('tab', { name: 'Citas' }).click();
  await expect(page.getByRole('link', { name: /Por confirmar.*4:00 pm/ })).toBeVisible();
});

test("a list that can't be read is not called empty, and one that was read shows without the server", async ({
  page,
  server,
  returnAs,
}) => {
  const lift = server.when('POST /api/*/sync', { status: 503 });
  await returnAs('ana', { path: '/notificaciones' });
  const retry = page.getByRole('button', { name: 'Intentar de nuevo' });
  await expect(retry).toBeVisible();
  // Back from another screen, the visits would be read again without a press.
  await page.goto('/citas');
  await expect(retry).toBeVisible();
  lift();
  await retry.click();
  const visit = page.getByTestId(`visit-${server.world.bookings[0]?.groupId}`);
  await expect(visit).toBeVisible();

  server.goAway();
  await page.reload();
  await visit.click();
  await expect(page.getByTestId('visit-company')).toContainText('Estudio Norte');
});
