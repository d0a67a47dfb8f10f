import { companyWith } from '../demo/companies';
import { expect, test } from './test';

const NORTE = 'estudio-norte';

test('an owner sets how the company works, beside what others change of it', async ({
  page,
  context,
  server,
  returnAs,
}) => {
  const company = companyWith(NORTE, server.world);
  Object.assign(company, {
    numberFormat: 'comma_thousands',
    toleranceHours: 1.5,
    waitlistOfferIntervalMinutes: 15,
  });
  const at = (name: string) => page.getByTestId(`operations-${name}`);
  const save = async () => {
    await at('save').click();
    await expect(at('saved')).toBeVisible();
  };

  // The form waits until it is known how the company writes numbers.
  const tellFormat = server.when('GET /api/admin/me', { delayMs: 60_000, times: 1 });
  const read = page.waitForResponse('**/api/admin/my-company');
  await returnAs('luis', { companyId: NORTE, path: '/company-operations' });
  await read;
  await expect(page.getByRole('progressbar')).toBeVisible();
  tellFormat();
  await expect(at('tolerance')).toHaveValue('1.50');
  await at('tolerance').press('End');
  await at('tolerance').press('Backspace');
  await expect(at('tolerance')).toHaveValue('1.5');
  await expect(at('save')).toBeDisabled();

  // A value from outside the limits leads back into them.
  await expect(at('waitlist-value')).toHaveText('15 min');
  await expect(at('waitlist-more')).toBeDisabled();
  await at('waitlist-less').click();
  Object.assign(company, { defaultCommissionEnabled: true, defaultCommissionPercentage: 35 });
  await save();
  expect(company).toMatchObject({ waitlistOfferIntervalMinutes: 10, defaultCommissionPercentage: 35 });
  await expect(at('commission-percentage')).toHaveValue('35');

  for (let hour = 10; hour < 21; hour += 1) await at('reminder-more').click();
  await expect(at('cutoff-value')).toHaveText('22:00');
  await at('language-fr').click();
  await at('default-language-en').click();

  await at('commission-percentage').fill('');
  await at('save').click();
  await expect(page.getByText('El porcentaje va de 0 a 100.')).toBeVisible();
  await at('commission-percentage').fill('12.5');
  await expect(page.getByText('El porcentaje va de 0 a 100.')).toBeHidden();

  await at('location-use').click();
  await expect(page.getByText('No tenemos permiso para usar tu ubicación')).toBeVisible();
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 4.7, longitude: -74.1 });
  await at('location-use').click();
  await expect(at('location-value')).toHaveText('Ubicación: 4.70000, -74.10000');

  // The button may lie where the last press was, which keeps a second one from saving.
  await page.mouse.wheel(0, 1);
  // Nothing typed while it is being saved is lost.
  const answer = server.when('PUT /api/admin/my-company', { delayMs: 60_000, times: 1 });
  await at('save').click();
  await expect(at('save')).toHaveText('Guardando…');
  await at('commission-percentage').fill('40');
  answer();
  await expect(at('save')).toHaveText('Guardar cambios');
  expect(company).toMatchObject({
    defaultCommissionPercentage: 12.5,
    reminderSendHour: 21,
    confirmationCutoffHour: 22,
    supportedLanguages: ['es', 'en'],
    defaultLanguage: 'en',
    position: { latitude: 4.7, longitude: -74.1 },
  });
  await expect(at('commission-percentage')).toHaveValue('40');
  await at('location-clear').click();
  await save();
  expect(company).toMatchObject({ defaultCommissionPercentage: 40, position: null });
});

test('staff choose how they are told, also after a start without a network', async ({
  page,
  server,
  returnAs,
}) => {
  const { alertSwitches } = server.world;
  const email = (code: string) => page.getByTestId(`alert-channel-${code}-email`);
  const isOn = (code: string) => alertSwitches.get(`luis/${NORTE}/${code}/2`);
  await returnAs('luis', { companyId: NORTE, path: '/my-alerts' });

  // Each change sends the whole list.
  server.when('PUT /api/admin/me/alert-subscriptions', { delayMs: 500 });
  await email('new-booking').click();
  await email('register-left-open').click();
  await expect.poll(() => [isOn('new-booking'), isOn('register-left-open')]).toEqual([false, false]);

  server.goAway();
  await page.reload();
  await expect(page.getByTestId('alerts-offline')).toBeVisible();
  await expect(email('new-booking')).not.toBeChecked();
});
