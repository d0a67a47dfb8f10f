import { expect, test } from './test';

test('who unmutes a business without a network finds it so after a restart, and the server hears of it later', async ({
  page,
  server: { world },
  returnAs,
}) => {
  await returnAs('ana', { path: '/settings' });
  await page.getByTestId('settings-muted-companies').click();
  const row = page.getByTestId('muted-company-barberia-los-primos');
  await expect(row).toBeVisible();

  await page.route('**/api/**', (route) => route.abort());
  await row.getByRole('button', { name: 'Dejar de silenciar' }).click();
  await expect(page.getByTestId('muted-empty')).toBeVisible();
  await page.reload();
  await expect(page.getByTestId('muted-empty')).toBeVisible();
  expect(world.mutedCompanies).toHaveLength(1);

  await page.unroute('**/api/**');
  await page.reload();
  await expect.poll(() => world.mutedCompanies).toHaveLength(0);
  await expect(page.getByTestId('muted-empty')).toBeVisible();
});
