import { companyWith } from '../demo/companies';
import { expect, test } from './test';

test('a business that has just been approved is led through its first steps, which it can leave and take up', async ({
  page,
  server,
  returnAs,
}) => {
  const nova = Object.assign(companyWith('nova', server.world), { photoBlobId: '1', description: 'Uñas' });
  const welcome = page.getByTestId('onboarding-welcome');
  const done = page.getByTestId('onboarding-done');
  const card = page.getByTestId('setup-card');
  const step = page.getByTestId('guided-step');
  const showcase = page.getByRole('tab', { name: 'Vitrina' });

  await returnAs('dora', { companyId: nova.id, path: '/vitrina' });
  await expect(welcome).toContainText('Te damos la bienvenida, Nova');
  await expect(welcome).toContainText('En 4 pasos y unos 6 minutos');
  await page.getByTestId('onboarding-later').click();
  await expect(welcome).toBeHidden();
  await page.reload();
  await expect(card).toContainText('1 de 4 pasos');
  await expect(welcome).toBeHidden();

  // A post needs a category, and waits until there is one.
  await page.goto('/new-post');
  await page.getByTestId('new-post-caption').fill('Abrimos');
  await page.getByTestId('post-choose-categories').click();
  await expect(page).toHaveURL('/service-categories');
  await page.goBack();
  await expect(page.getByTestId('new-post-caption')).toHaveValue('Abrimos');
  await page.goto('/vitrina');

  // So does a service.
  await page.getByTestId('setup-services').click();
  await expect(page).toHaveURL('/service-categories?guided=categories');
  await expect(step).toContainText('Paso 1 de 4 · Elige tus categorías');
  const goOn = page.getByTestId('service-categories-continue');
  await expect(goOn).toBeDisabled();
  await page.getByRole('checkbox', { name: 'Uñas' }).click();
  await goOn.click();
  await expect(page).toHaveURL('/service-form?guided=services');
  await page.getByTestId('guided-step-skip').click();
  await expect(page).toHaveURL(/artist-form\?guided=artists/);
  // The browser's way back leads out of the steps too.
  await page.goBack();
  await expect(page).toHaveURL('/vitrina');
  await page.goForward();
  await page.getByTestId('artist-name').fill('Lía');
  await page.getByTestId('artist-email').fill('lia@example.com');
  await page.getByTestId('artist-save').click();
  await expect(page.getByTestId('alert')).toContainText('lia@example.com');
  await page.getByTestId('alert-button-0').click();
  await expect(page).toHaveURL(/company-settings\?guided=profile/);
  await expect(step).toContainText('Paso 4 de 4');
  await page.getByTestId('profile-guided-continue').click();
  await expect(page).toHaveURL('/vitrina');
  await expect(card).toContainText('3 de 4 pasos');

  await page.getByTestId('setup-services').click();
  // The next one takes as long.
  await page.getByTestId('service-duration-45').click();
  for (const [name, buttonId] of [
    ['Esmaltado', 'service-save-add-another'],
    ['Esculpidas', 'service-save'],
  ] as const) {
    await expect(page.getByTestId('service-name')).toHaveValue('');
    await page.getByTestId('service-name').fill(name);
    await page.getByTestId('service-price').fill('30000');
    await page.getByTestId(buttonId).scrollIntoViewIfNeeded();
    await page.getByTestId(buttonId).click();
  }
  await expect(page).toHaveURL(/artist-form\?guided=artists/);
  expect(nova.services).toMatchObject([
    { name: 'Esmaltado', durationMinutes: 45 },
    { name: 'Esculpidas', durationMinutes: 45 },
  ]);
  await expect(done).toBeHidden();
  await page.getByTestId('artist-form-back').click();
  await expect(page).toHaveURL('/mi-negocio');
  await showcase.click();
  for (const count of ['Categorías: 1', 'Servicios: 2', 'Artistas: 1'])
    await expect(done).toContainText(count);
  await page.getByTestId('onboarding-publish').click();
  await expect(page).toHaveURL('/new-post');

  await page.setViewportSize({ width: 1200, height: 800 });
  await page.goto('/vitrina');
  await expect(page.getByTestId('company-profile-new-post')).toBeVisible();
  await page.getByTestId('showcase-open-my-services').click();
  await expect(page.getByTestId('my-services')).toContainText('Esculpidas');
  await expect(page).toHaveURL('/vitrina');
  await expect(done).toBeHidden();
});

test('a new business hears what it lacks, not that something failed or is done', async ({
  page,
  server,
  returnAs,
}) => {
  companyWith('nova', server.world).hasFullService = true;
  await returnAs('dora', { companyId: 'nova', path: '/promociones' });
  await page.getByRole('button', { name: 'Nueva promoción' }).click();
  await page.getByTestId('promotion-add-rule').click();
  await expect(page.getByText('Primero elige las categorías de tus servicios.')).toBeVisible();
  await page.getByRole('radio', { name: 'Un servicio' }).click();
  await expect(page.getByText('Todavía no tienes servicios.')).toBeVisible();

  for (const path of ['/agenda-absence', '/work-override', '/escuadras']) {
    await page.goto(path);
    if (path === '/escuadras') await page.getByTestId('squads-new').click();
    await expect(page.getByText('No hay artistas.')).toBeVisible();
  }
});
