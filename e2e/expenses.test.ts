import type { Page } from '@playwright/test';

import { expect, test } from './test';

async function writeDown(page: Page, kind: 'expense' | 'income', amount: string, description: string) {
  await page.getByTestId(`expenses-new-${kind}`).click();
  await page.getByTestId('cash-movement-amount').fill(amount);
  await page.getByTestId('cash-movement-description').fill(description);
  await page.getByTestId('cash-movement-save').click();
}

async function cancel(page: Page, description: string) {
  const movement = page.getByTestId(/^movement-/).filter({ hasText: description });
  await movement.getByRole('button', { name: 'Anular' }).click();
  await page.getByTestId('alert-button-1').click();
}

test('an expense and an income are written down and cancelled side by side; a cost that comes back is planned and paused', async ({
  page,
  server,
  returnAs,
}) => {
  const book = server.world.books.get('estudio-norte')!;
  book.entries = book.entries.filter(({ type }) => type !== 'expense' && type !== 'cashInjection');
  const net = page.getByTestId('expenses-net');
  await returnAs('luis', { companyId: 'estudio-norte', path: '/gastos' });
  await expect(net).toHaveText('$ 0');

  await page.getByTestId('expenses-new-expense').click();
  const dayBefore = page.getByTestId('cash-movement-date-prev');
  for (let day = 0; day < 31; day++) await dayBefore.click();
  await expect(dayBefore).toBeDisabled();
  // Some keypads have only the mark that the company puts between thousands.
  const amount = page.getByTestId('cash-movement-amount');
  await amount.fill('120050');
  for (const key of ['ArrowLeft', 'ArrowLeft', '.', '2']) await amount.press(key);
  await expect(amount).toHaveValue('1.200,25');
  await page.goBack();

  const form = page.getByTestId('cash-movement');
  await writeDown(page, 'expense', '30000', 'Toallas');
  await expect(form).toBeHidden();

  const answer = server.when('POST /api/transactions/cash-injections', { delayMs: 60_000 });
  const written = page.waitForResponse('**/cash-injections');
  await writeDown(page, 'income', '50000', 'Monedas');
  await page.getByRole('tab', { name: 'Hoy' }).click();
  answer();
  await written;
  await expect(net).toHaveText('$ 20.000');
  await page.getByRole('tab', { name: 'Caja' }).click();
  await expect(net).toBeVisible();
  await expect(form).toBeHidden();

  const answerNow = server.when('POST /api/transactions/*/cancel', { delayMs: 20_000 });
  await cancel(page, 'Toallas');
  await cancel(page, 'Monedas');
  await expect.poll(() => server.received('POST /api/transactions/*/cancel')).toHaveLength(2);
  answerNow();
  await expect(page.getByText('Anulado', { exact: true })).toHaveCount(2);
  await expect(net).toHaveText('$ 0');

  await page.goto('/recurrentes');
  await page.getByTestId('recurring-add').click();
  await page.getByTestId('recurring-description').fill('Internet');
  await page.getByTestId('recurring-amount').fill('90000');
  await page.getByTestId('recurring-date-next').click();
  await page.getByTestId('recurring-save').click();
  const internet = page.getByTestId(/^recurring-/).filter({ hasText: 'Internet' });
  await expect(internet).toContainText('Cada mes · Efectivo');
  await internet.getByRole('switch').click();
  await expect(internet).toContainText('Pausado');
  await internet.getByRole('button').click();
  await expect(page.getByTestId('recurring-amount')).toHaveValue('90.000');
  await expect(page.getByRole('switch', { name: 'Activo', checked: false })).toBeVisible();
  // A colleague has deleted it.
  book.recurringExpenses = book.recurringExpenses.filter(({ description }) => description !== 'Internet');
  await page.getByTestId('recurring-save').click();
  await expect(page.getByText('Este gasto ya no existe. No se guardó nada.')).toBeVisible();
});
