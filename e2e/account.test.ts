import { expect, openTab, signIn, test } from './test';

test('new terms stand before the app until they are accepted', async ({ page, server, returnAs }) => {
  await returnAs('pablo');
  const accept = page.getByTestId('accept-terms-submit');
  await expect(accept).toBeDisabled();
  await page.getByRole('checkbox').click();
  await accept.click();
  await expect(openTab(page, 'Inicio')).toBeVisible();
  expect(server.received('* /api/clients/me/terms-acceptance')).toHaveLength(1);

  server.when('GET /api/clients/me', { status: 500 });
  await page.reload();
  await expect(openTab(page, 'Inicio')).toBeVisible();
});

test('an owner has the account deleted, and comes back to keep it', async ({ page, server, returnAs }) => {
  await returnAs('luis', { path: '/delete-account' });
  await expect(page.getByTestId('delete-account-company-estudio-norte')).toContainText('1');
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
