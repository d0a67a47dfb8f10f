import { companyWith } from '../demo/companies';

import { expect, switchAccount, test } from './test';

const NORTE = 'estudio-norte';
const RECEPTION = { companyId: NORTE, path: '/clientes' };

test('rights count from the moment they change, in the running app and at the next start', async ({
  page,
  server,
  returnAs,
}) => {
  const luis = companyWith(NORTE, server.world).staff.find(({ personId }) => personId === 'luis')!;
  const all = luis.rights;
  const withoutClients = all.filter((right) => right !== 'clients.read');
  await returnAs('luis', RECEPTION);
  const clients = page.getByRole('tab', { name: 'Clientes' });
  await expect(page.getByTestId('clients-list')).toBeVisible();
  luis.rights = withoutClients;
  server.world.journal.update();
  await expect(clients).toBeHidden();
  await expect(page).toHaveURL('/hoy');

  await page.goto('about:blank');
  luis.rights = all;
  await page.goto('/hoy');
  await expect(clients).toBeVisible();
  await page.goto('about:blank');
  luis.rights = withoutClients;
  await page.goto('/clientes');
  await expect(page).toHaveURL('/hoy');
  await expect(clients).toBeHidden();
});

test('whoever loses a right while saving money hears that it wasn’t saved', async ({
  page,
  server,
  returnAs,
}) => {
  const luis = companyWith(NORTE, server.world).staff.find(({ personId }) => personId === 'luis')!;
  await returnAs('luis', { companyId: NORTE, path: '/gasto' });
  await page.getByTestId('cash-movement-amount').fill('30000');
  await page.getByTestId('cash-movement-description').fill('Toallas');
  server.when('POST /api/transactions/expenses', { status: 403 });
  await page.getByTestId('cash-movement-save').click();
  const message = page.getByRole('alertdialog');
  await expect(message).toContainText('No se pudo guardar');
  luis.rights = luis.rights.filter((right) => !right.startsWith('ledger.'));
  server.world.journal.update();
  await expect(page).toHaveURL('/hoy');
  await expect(message).toBeVisible();
});

test('whoever is taken out of a team is told so, and goes on as a customer', async ({
  page,
  server,
  returnAs,
}) => {
  await returnAs('luis', RECEPTION);
  await expect(page.getByTestId('clients-list')).toBeVisible();
  const norte = companyWith(NORTE, server.world);
  norte.staff = norte.staff.filter(({ personId }) => personId !== 'luis');
  server.world.journal.update();
  const message = page.getByRole('alertdialog');
  await expect(message).toContainText('Ya no tienes acceso a Estudio Norte');
  await message.getByRole('button').click();
  await expect(message).toBeHidden();
  await expect(page).toHaveURL('/');
});

test('a list of companies that fails once hides nobody’s business', async ({ page, server, returnAs }) => {
  server.when('POST /api/clients/me/staff-session', { status: 503, times: 1 });
  await returnAs('luis', { path: '/profile' });
  await switchAccount(page, 'Estudio Norte');
  await expect(page).toHaveURL('/hoy');
});

test('what somebody may not see leads nowhere, and says why', async ({ page, server, returnAs }) => {
  const { world } = server;
  const [first, second] = world.bookings.filter(({ companyId }) => companyId === NORTE);
  Object.assign(first!, { employeeId: 'marta' });
  Object.assign(second!, { employeeId: 'ines', groupId: first!.groupId, date: first!.date });
  await returnAs('marta', { companyId: NORTE, path: `/agenda-booking?id=${first!.id}` });
  const service = page.getByTestId(`booking-service-${second!.id}`);
  await expect(service).toBeVisible();
  await expect(service).not.toHaveRole('button');

  server.when('POST /api/admin/catalog/sync', { status: 403 });
  await returnAs('luis', { companyId: NORTE, path: '/escuadras' });
  await expect(page.getByRole('alert')).toContainText('No tienes permiso para ver esto.');
});
