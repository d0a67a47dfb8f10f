import type { Page } from '@playwright/test';

import { expect, openTab, signIn, test } from './test';

async function confirmSignOut(page: Page) {
  await page.getByTestId('settings-sign-out').click();
  // Unlike a click, it doesn't wait for what the page does next.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cerrar sesión' }).dispatchEvent('click');
}

test('new terms stand before the app until they are accepted', async ({
  page,
  context,
  server,
  returnAs,
}) => {
  await returnAs('pablo');
  const accept = page.getByTestId('accept-terms-submit');
  await expect(accept).toBeDisabled();

  // Somebody else agrees in another tab.
  const other = await context.newPage();
  await other.goto('/');
  await other.getByTestId('login-email-input').fill('ana@example.com');
  await other.getByRole('checkbox').click();
  await other.getByTestId('login-submit-button').click();
  await expect(other.getByTestId('verify-code-input')).toBeVisible();
  await page.reload();
  await expect(accept).toBeDisabled();
  await page.getByRole('checkbox').click();
  await accept.click();
  await expect(openTab(page, 'Inicio')).toBeVisible();
  expect(server.received('POST /api/clients/me/terms-acceptance')).toHaveLength(1);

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
  server.when('POST /api/auth/logout', { delayMs: 60_000 });
  await returnAs('ana', { path: '/settings' });
  await page.getByRole('link', { name: 'Mis alertas' }).click();
  await expect.poll(() => server.received(alerts)).toHaveLength(1);
  await page.getByTestId('alerts-back').click();
  await confirmSignOut(page);
  await expect(page).toHaveURL('/login', { timeout: 5000 });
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

test('a sign-out holds although the app is closed at once', async ({ page, context, server, returnAs }) => {
  const company = server.world.companies[0]!;
  company.staff.push({ ...company.staff[0]!, personId: 'ana' });
  await returnAs('ana', { companyId: company.id, path: '/citas' });
  await page.getByRole('button', { name: 'Cambiar a mi cuenta' }).click();
  await expect(page.getByText(company.name).first()).toBeVisible();
  await page.goto('/settings');
  server.when('POST /api/staff-auth/logout', { delayMs: 60_000 });
  await confirmSignOut(page);
  await page.close();

  const next = await context.newPage();
  await next.goto('/');
  server.when('POST /api/bookings/mine/sync', { status: 500 });
  await signIn(next, 'marta@example.com');
  await next.getByRole('tab', { name: 'Citas' }).click();
  await expect(next.getByText('Esto necesita conexión')).toBeVisible();
});

test('a merge that answers after the session has ended brings nobody back', async ({
  page,
  server,
  returnAs,
}) => {
  const accounts = 'POST /api/clients/me/staff-session';
  const forgive = server.when(accounts, { status: 401 });
  const refuse = server.when(accounts, { delayMs: 60_000, status: 401 });
  const answerMerge = server.when('POST /api/clients/merge', { delayMs: 60_000 });
  await returnAs('ana', { path: '/merge-account?phone=573001112233' });
  await page.getByTestId('merge-send-button').click();
  await page.getByTestId('merge-code-input').fill('123456');
  await page.getByTestId('merge-confirm-button').click();
  await expect.poll(() => server.received('POST /api/clients/merge')).toHaveLength(1);
  refuse();
  await page.getByRole('alertdialog', { name: 'Tu sesión se cerró' }).getByRole('button').click();
  await expect(page).toHaveURL('/login');
  forgive();
  const answer = page.waitForResponse('**/api/clients/merge');
  answerMerge();
  await (await answer).finished();
  await page.reload();
  await expect(page.getByTestId('login-email-input')).toBeVisible();
});

test('a company that gives no new session just now keeps whoever works there on their screen', async ({
  page,
  server,
  returnAs,
}) => {
  await returnAs('luis', { companyId: 'estudio-norte', path: '/my-alerts' });
  const alert = page.getByRole('switch').first();
  await expect(alert).toBeVisible();
  const sessions = 'POST /api/clients/me/staff-session';
  const recover = [
    server.when('POST /api/staff-auth/token/refresh', { status: 401 }),
    server.when('PUT /api/admin/*', { status: 401, times: 1 }),
    server.when(sessions, { status: 503 }),
  ];
  // The list of companies comes.
  server.when(sessions, { times: 1 });
  const asked = server.received(sessions).length;
  await alert.click();
  await expect.poll(() => server.received(sessions).length).toBe(asked + 2);
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page).toHaveURL('/my-alerts');

  for (const end of recover) end();
  await page.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
  await expect.poll(() => server.received(sessions).length).toBe(asked + 4);
  await alert.click();
  await expect(alert).not.toBeChecked();
});
