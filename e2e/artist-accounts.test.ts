import { companyWith, todayAt } from '../demo/companies';
import { balanceOf, bookOf, enter } from '../demo/ledger/book';
import { choosePhoto } from './choose-photo';
import { expect, test } from './test';

// The company's clock counts, not that of the device.
test.use({ timezoneId: 'Asia/Kolkata' });

test('an artist is paid once, with a photo that may fail; who owes the business is asked to return it', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const norte = companyWith('estudio-norte', world);
  const book = bookOf(norte, world);
  const loan = { type: 'loan', from: 'money', to: 'employee/marta', method: 1, description: '' } as const;
  const amountOwed = balanceOf(book, 'employee/marta');
  enter(book, { date: todayAt(norte), createdAt: world.now() }, [{ ...loan, amount: amountOwed - 8000 }]);
  await returnAs('luis', { companyId: norte.id, path: '/artistas' });
  await expect(page.getByTestId('artists-totals')).toContainText('Le deben al negocio$ 60.000');
  await expect(page.getByTestId('artist-camilo')).toContainText('Le debe al negocio$ 60.000');
  await page.getByTestId('artists-search').fill(' MAR');
  await expect(page.getByTestId('artist-camilo')).toBeHidden();
  await page.getByTestId('artist-marta').click();

  const figures = page.getByTestId('artist-figures');
  await expect(figures).toContainText('Saldo$ 80Se le debe');
  await expect(page.getByTestId('artist-offsetCommission')).toBeHidden();

  // A colleague may have paid since: what is stored is shown as such, and proposed to nobody.
  const answer = server.when('GET /api/transactions/balance', { status: 503 });
  await page.reload();
  await expect(page.getByTestId('artist-account')).toContainText('Sin conexión: ves lo último guardado.');
  await expect(figures).toContainText('Saldo$ 80');
  await page.getByTestId('artist-repayment').click();
  const form = page.getByTestId('artist-movement');
  await expect(form).toContainText('No se pudo leer el saldo.');
  await expect(form.getByTestId('artist-movement-amount')).toHaveValue('');
  answer();
  await form.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await expect(form).toContainText('Se le debe$ 80');

  // A colleague may just have paid it.
  const tellBalance = server.when('GET /api/transactions/balance', { delayMs: 20_000 });
  const coffee = { type: 'expense', from: 'money', to: 'world', method: 0, description: '' } as const;
  enter(book, { date: todayAt(norte), createdAt: world.now() }, [{ ...coffee, amount: 100 }]);
  world.journal.update();
  await expect(page.getByTestId('artist-movement-save')).toBeDisabled();
  tellBalance();
  await expect(page.getByTestId('artist-movement-save')).toBeEnabled();

  await choosePhoto(page, 'artist-movement-pick-photo');
  await expect(page.getByTestId('artist-movement-photo')).toBeVisible();

  const amount = page.getByTestId('artist-movement-amount');
  const save = page.getByTestId('artist-movement-save');
  await expect(amount).toHaveValue('80');
  await amount.fill('');
  await expect(save).toBeDisabled();
  await expect(amount).toHaveValue('');
  await page.getByRole('radio', { name: 'Pagar' }).click();
  await expect(amount).toHaveValue('80');
  await amount.fill('100');
  await expect(page.getByText('Es más de lo que se le debe.')).toBeVisible();

  server.when('POST /api/transactions/*/attachment', { status: 503 });
  await save.dblclick();
  await expect(page.getByText('El pago quedó, pero la foto no se pudo subir.')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Listo' }).click();
  await expect(figures).toContainText('Saldo$ 20Le debe al negocio');
  expect(book.entries.filter(({ description }) => description === 'Pago a Marta')).toHaveLength(1);

  await page.getByTestId('artist-repayment').click();
  await page.getByRole('radio', { name: 'Prestar' }).click();
  await amount.fill('50');
  await save.click();
  await page.getByRole('button', { name: 'Listo' }).click();
  await expect(figures).toContainText('Saldo$ 70');
  const { createdAt } = book.entries.findLast(({ type }) => type === 'loan')!;
  await expect(page.getByTestId('artist-account')).toContainText(
    ` · ${new Date(createdAt).toTimeString().slice(0, 5)} · Préstamo`,
  );
  // Only a payment settles the account.
  expect(book.cutoffs.filter(({ date }) => date === todayAt(norte))).toHaveLength(1);

  // Whom the agenda's list has in a form that the app can't read, the company's catalog still names.
  Object.assign(
    norte.employees.find(({ id }) => id === 'camilo')!,
    { isActive: 'on leave' },
  );
  await page.goto('/artista?id=camilo');
  await page.getByTestId('artist-artistReturnsCash').click();
  await expect(amount).toHaveValue('60.000');
  await expect(page.getByTestId('artist-movement-description')).toHaveValue('Devolución de Camilo');

  // Two write down the same money, and the device of one hears nothing of the other.
  server.when('POST /hubs/*', { status: 503 });
  await page.reload();
  await expect(amount).toHaveValue('60.000');
  const returned = {
    type: 'loan',
    from: 'employee/camilo',
    to: 'money',
    method: 0,
    description: '',
  } as const;
  const returnSome = () =>
    enter(book, { date: todayAt(norte), createdAt: world.now() }, [{ ...returned, amount: 2_000_000 }]);
  returnSome();
  await save.click();
  await expect(form).toContainText('El saldo cambió. No se guardó nada: revisa el monto.');
  await expect(amount).toHaveValue('40.000');
  server.when('GET /api/transactions/balance', { status: 503, times: 1 });
  await save.click();
  await expect(form).toContainText('No se pudo guardar.');
  returnSome();
  await amount.fill('40000');
  await save.click();
  await page.getByRole('button', { name: 'Listo' }).click();

  // Nobody is paid whom the business doesn't know.
  for (const screen of ['artista', 'movimiento-artista']) {
    await page.goto(`/${screen}?id=nobody`);
    await expect(page).toHaveURL('/artistas');
  }

  // Whoever may not read the artists sees all that is owed too, also to somebody who has left.
  const luis = norte.staff.find(({ personId }) => personId === 'luis')!;
  luis.rights = luis.rights.filter((right) => right !== 'employees.read');
  norte.employees.find(({ id }) => id === 'camilo')!.isActive = false;
  await page.goto('/artistas');
  await expect(page.getByTestId('artist-camilo')).toContainText('CamiloSe le debe$ 20.000');
});
