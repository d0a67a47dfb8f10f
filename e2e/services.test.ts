import { companyWith } from '../demo/companies';
import { choosePhoto } from './choose-photo';
import { expect, test } from './test';

test('a service is added once although its photo fails at first, then translated, changed, deleted or paused', async ({
  page,
  server,
  returnAs,
}) => {
  const norte = companyWith('estudio-norte', server.world);
  const added = () => norte.services.filter(({ name }) => name === 'Diseño de cejas');
  const row = (id: string) => page.getByTestId(`my-service-${id}`);
  const save = page.getByTestId('service-save');
  const price = page.getByTestId('service-price');
  const confirm = page.getByTestId('alert-button-1');

  const recover = server.when('GET /api/admin/my-business/catalog', { status: 503 });
  await returnAs('luis', { companyId: norte.id, path: '/service-form?serviceId=corte' });
  const retry = page.getByTestId('retry');
  await expect(retry).toBeVisible({ timeout: 15_000 });
  await expect(save).toBeHidden();
  recover();
  await retry.click();
  await expect(price).toHaveValue('45000');
  await page.goto('/service-form?serviceId=gone');
  await expect(page).toHaveURL('/my-services');

  await page.getByTestId('my-services-add-mirada').click();
  await page.getByTestId('service-name').fill(' Diseño de cejas ');
  await page.getByTestId('service-duration-other').click();
  await page.getByTestId('service-minutes').fill('');
  await save.click();
  await expect(page.getByText('Escribe un precio válido.')).toBeVisible();
  await expect(page.getByText('La duración va de 5 minutos a 10 horas.')).toBeVisible();
  await page.getByTestId('service-duration-45').click();
  await price.fill('25.000');
  await choosePhoto(page, 'service-photo');
  await expect(page.getByText('Cambiar foto')).toBeVisible();

  const accept = server.when('POST /api/admin/services/*/photo', { status: 409 });
  await save.click();
  await expect(page.getByText('No pudimos guardar el servicio. Intenta de nuevo.')).toBeVisible();
  await page.keyboard.press('Escape');
  accept();
  await save.click();
  await expect(save).toBeHidden();
  expect(added()).toMatchObject([
    { categoryId: 'mirada', durationMinutes: 45, price: 25_000, description: '' },
  ]);
  const [service] = added();
  expect(server.world.uploadedPhotos.has(service!.photoBlobId!)).toBe(true);
  await expect(row(service!.id)).toHaveText('Diseño de cejas45 min · $ 25.000');
  // Customers can't book it yet.
  const lacksArtist = page.getByText('Ningún artista activo lo hace');
  await expect(lacksArtist).toHaveCount(1);
  norte.employees[0]!.services.push({ serviceId: service!.id, price: 25_000, durationMinutes: 45 });
  server.world.journal.update();
  await expect(lacksArtist).toHaveCount(0);

  await row(service!.id).click();
  await page.getByTestId('service-language-fr').click();
  await page.getByTestId('service-translation-copy').click();
  await page.getByTestId('service-translation-save').click();
  await expect(page.getByTestId('service-language-fr')).toContainText('Traducida');
  service!.description = 'Con hilo';
  await price.fill('30000');
  await save.click();
  await expect(row(service!.id)).toContainText('$ 30.000');
  expect(added()).toMatchObject([{ price: 30_000, description: 'Con hilo' }]);

  await row(service!.id).click();
  await page.getByTestId('service-delete').click();
  // A colleague is faster.
  norte.services = norte.services.filter(({ id }) => id !== service!.id);
  await confirm.click();
  await expect(save).toBeHidden();
  await expect(page).toHaveURL('/my-services');
  await expect(row(service!.id)).toBeHidden();

  await row('corte').click();
  await page.getByTestId('service-delete').click();
  await confirm.click();
  await expect(page.getByText('Este servicio tiene historial')).toBeVisible();
  await confirm.click();
  await expect(row('corte')).toHaveText('CortePausado');
  await page.getByTestId('my-service-corte-visible').click();
  await expect(row('corte')).toContainText('45 min');
  norte.services = norte.services.filter(({ id }) => id !== 'lifting');
  await page.getByTestId('my-service-lifting-visible').click();
  await expect(page.getByText('Algo cambió mientras editabas.')).toBeVisible();
  await expect(row('lifting')).toBeHidden();

  server.goAway();
  await expect(page.getByText('Sin conexión: ves lo último que se sincronizó.')).toBeVisible();
  await expect(row('corte')).toBeVisible();
});
