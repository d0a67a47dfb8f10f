import { companyWith } from '../demo/companies';
import { expect, test } from './test';

const NORTE = 'estudio-norte';

test('a private company answers who asks to follow it, also after a start without a network', async ({
  page,
  server,
  returnAs,
}) => {
  const { world, sessions } = server;
  const ask = (personId: string) => {
    const { accessToken } = sessions.start('client', { sub: personId });
    const headers = { Authorization: `Bearer ${accessToken}` };
    return page.request.post(`/api/companies/${NORTE}/follow`, { headers });
  };
  const count = page.getByTestId('follow-requests-count');
  const accept = (personId: string) => page.getByTestId(`follow-request-accept-${personId}`);
  companyWith(NORTE, world).isPrivate = true;
  for (const personId of ['pablo', 'noa', 'eva']) await ask(personId);

  await returnAs('luis');
  await page.getByTestId('notifications-bell').click();
  await page.getByText('Alguien quiere seguirte').first().click();
  await expect(page).toHaveURL('/follow-requests');
  await expect(count).toHaveText('Solicitudes: 3');

  // Each is answered by itself.
  const answer = server.when('POST /api/admin/follow-requests/*/accept', { delayMs: 60_000 });
  await accept('pablo').click();
  await accept('noa').click();
  await expect(accept('noa')).toBeDisabled();
  await expect(accept('pablo')).toBeDisabled();
  answer();
  await expect(count).toHaveText('Solicitudes: 1');
  await ask('clara');
  await expect(count).toHaveText('Solicitudes: 2');

  server.goAway();
  await page.reload();
  await expect(page.getByTestId('follow-requests-offline')).toBeVisible();
  await expect(count).toHaveText('Solicitudes: 2');
  await accept('clara').click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(accept('clara')).toBeEnabled();
});

test('an owner sets up the company from one place, and loses nothing of what was typed meanwhile', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const company = companyWith(NORTE, world);
  // As the server may write it.
  company.whatsApp = '+57 301 555 0101';
  const row = (key: string) => page.getByTestId(`business-${key}`);
  const description = page.getByTestId('settings-company-description');
  const saveDescription = page.getByTestId('settings-company-save-description');

  await returnAs('luis', { companyId: NORTE, path: '/mi-negocio' });
  await page.setViewportSize({ width: 800, height: 900 });
  await row('company-settings').click();
  await expect(page).toHaveURL('/company-settings');
  await page.getByTestId('company-admin-back').click();
  await page.setViewportSize({ width: 1280, height: 900 });
  await row('company-settings').click();
  await expect(page).toHaveURL('/mi-negocio');
  await expect(page.getByTestId('company-admin-back')).toBeHidden();
  expect(await page.getByTestId('master-detail-master').boundingBox()).toMatchObject({ width: 380 });

  await row('squads').click();
  await expect(page.getByRole('heading', { name: 'Escuadras' })).toBeVisible();
  company.modules.squads = false;
  world.journal.update();
  await expect(page.getByRole('heading', { name: 'Mis alertas' })).toBeVisible();
  await expect(row('squads')).toBeHidden();

  await row('company-settings').click();
  await expect(description).not.toBeEmpty();
  expect((await description.boundingBox())!.width).toBeLessThan(640);
  await expect(page.getByTestId('settings-company-save-whatsapp')).toBeHidden();
  await description.fill('Cortes');
  const answer = server.when('PATCH /api/admin/my-company/description', { delayMs: 60_000, times: 1 });
  await saveDescription.click();
  await description.fill('Cortes y color');
  await expect(saveDescription).toHaveText('Guardando…');
  answer();
  await expect(saveDescription).toHaveText('Guardar descripción');
  expect(company.description).toBe('Cortes');
  // What is saved shows although it can't be read again.
  server.when('GET /api/companies/*/profile', { status: 404 });
  await saveDescription.click();
  await expect(saveDescription).toBeHidden();
  await expect(description).toHaveValue('Cortes y color');

  await page.getByTestId('settings-company-address').fill('   ');
  await page.getByTestId('settings-company-save-address').click();
  await expect(page.getByText('Todavía no tienes dirección.')).toBeVisible();
  expect(company.address).toBeNull();

  await page.getByTestId('settings-company-privacy').click();
  await page.getByRole('switch', { name: 'Cuenta privada' }).click();
  await expect(page.getByText('Mientras tu cuenta sea privada')).toBeVisible();
  await expect(page.getByText('Primero agrega la dirección')).toHaveCount(2);
  await expect.poll(() => company.isPrivate).toBe(true);
});
