import { expect, openTab, test } from './test';

test('somebody new signs in and completes the profile by keyboard alone', async ({ page, server }) => {
  await page.goto('/');
  const email = page.getByTestId('login-email-input');
  const send = page.getByTestId('login-submit-button');
  await expect(email).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(email).toBeFocused();
  await page.keyboard.type(' One@Example.com ');
  await expect(send).toBeDisabled();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('checkbox')).toBeFocused();
  await page.keyboard.press('Space');
  await expect(send).toBeEnabled();
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Enter');

  await expect(page.getByText('one@example.com')).toBeVisible();
  expect(server.received('POST /api/auth/request-email-code')[0]?.body).toEqual({ email: 'one@example.com' });
  const confirm = page.getByTestId('verify-code-submit-button');
  await page.keyboard.type('12345');
  await expect(confirm).toBeDisabled();
  await page.keyboard.type('6');
  await expect(confirm).toBeEnabled();
  await page.keyboard.press('Enter');

  await expect(page).toHaveURL('/complete-profile');
  await page.keyboard.press('Tab');
  await expect(page.getByTestId('complete-profile-name-input')).toBeFocused();
  await page.keyboard.type('Uno');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.type('300 111 2233');
  await page.keyboard.press('Enter');
  await expect(openTab(page, 'Inicio')).toBeVisible();
  await expect(page).toHaveURL('/');
  expect(server.received('PUT /api/clients/me')[0]?.body).toEqual({ name: 'Uno', phone: '573001112233' });

  // Past the last tab the page begins again, and the tab that was left lies behind this one.
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await expect(openTab(page, 'Perfil')).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Notificaciones' })).toBeFocused();
});

test('a slow server gets one request for two presses, and its refusals are told', async ({
  page,
  server,
}) => {
  await page.goto('/');
  await page.getByTestId('login-email-input').fill('ana@example.com');
  await page.getByRole('checkbox').click();
  const tooMany = { error: { code: 'TOO_MANY', retryAfterSeconds: 30 } };
  const lift = server.when('POST /api/auth/request-email-code', { status: 429, body: tooMany, times: 1 });
  const send = page.getByTestId('login-submit-button');
  await send.click();
  await expect(page.getByText('Espera 30 segundos')).toBeVisible();
  lift();

  server.when('POST /api/auth/*', { delayMs: 500 });
  await send.dblclick();
  const code = page.getByTestId('verify-code-input');
  await code.fill('000000');
  await page.getByTestId('verify-code-submit-button').dblclick();
  await expect(page.getByRole('alert')).toHaveText('Código incorrecto o vencido. Intenta de nuevo.');
  await expect(code).toBeFocused();
  await code.fill('123 456');
  await code.press('Enter');
  await expect(openTab(page, 'Inicio')).toBeVisible();
  expect(server.received('POST /api/auth/*').map(({ name }) => name)).toEqual([
    'POST /api/auth/request-email-code',
    'POST /api/auth/request-email-code',
    'POST /api/auth/verify-email-code',
    'POST /api/auth/verify-email-code',
  ]);
});
