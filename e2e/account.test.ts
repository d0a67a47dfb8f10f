import { expect, openTab, signIn, test } from './test';

test('new terms stand before the app until they are accepted', async ({ page, server, returnAs }) => {
  await returnAs('pablo');
  const accept = page.getByTestId('accept-terms-submit');
  await expect(accept).toBeDisabled();
  await page.getByRole('checkbox').click();
  await accept.click();
  await expect(openTab(page, 'Inicio')).toBeVisible();
  expect(server.received('POST /api/clients/me/terms-acceptance')).toHaveLength(1);
  // Once for the question, and once before accepting.
  expect(server.received('GET /api/clients/me')).toHaveLength(2);

  server.when('GET /api/clients/me', { status: 500 });
  await page.reload();
  await expect(openTab(page, 'Inicio')).toBeVisible();
});

test('an owner has the account deleted, and comes back to keep it', async ({ page, server, returnAs }) => {
  await returnAs('luis', { path: '/delete-account' });
  await expect(page.getByTestId('delete-account-company-estudio-norte')).toContainText('Citas por venir');
  await page.getByRole('radio', { name: 'No avisar' }).click();
  const confirm = page.getByTestId('delete-account-confirm');
  const prove = async (code: string) => {
    await page.getByTestId('delete-account-send-code').click();
    await page.getByTestId('delete-account-code').fill(code);
  };
  await prove('000000');
  await expect(confirm).toBeDisabled();
  await page.getByTestId('delete-account-type').fill('eliminar');
  await confirm.click();
  await expect(page.getByText('El código es incorrecto o venció. Pide uno nuevo.')).toBeVisible();
  await prove('123456');
  await confirm.click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page).toHaveURL('/login');
  expect(server.received('POST /api/auth/logout')).toHaveLength(1);

  await signIn(page, 'luis@example.com');
  await expect(page.getByTestId('deletion-pending-companies')).toContainText('Estudio Norte, Barbería Sur');
  await page.getByTestId('deletion-pending-cancel').click();
  await expect(openTab(page, 'Inicio')).toBeVisible();
});

test('whoever signs in next sees nothing of the person before, however late an answer comes', async ({
  page,
  server,
  returnAs,
}) => {
  const alerts = 'GET /api/clients/me/notification-preferences';
  const answer = server.when(alerts, { delayMs: 60_000 });
  await returnAs('ana', { path: '/settings' });
  await page.getByRole('link', { name: 'Mis alertas' }).click();
  await expect.poll(() => server.received(alerts)).toHaveLength(1);
  await page.getByTestId('alerts-back').click();
  await page.getByTestId('settings-sign-out').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cerrar sesión' }).click();
  await expect(page).toHaveURL('/login');
  answer();

  server.when(alerts, { status: 500 });
  await signIn(page, 'marta@example.com');
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Configuración' }).click();
  await page.getByRole('link', { name: 'Mis alertas' }).click();
  await expect(page.getByText('No pudimos cargar tus alertas.')).toBeVisible();

  server.when(alerts, { status: 401 });
  await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('Tu sesión se cerró');
  await expect(page).toHaveURL('/login');
});
