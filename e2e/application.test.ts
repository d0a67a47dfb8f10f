import type { Page } from '@playwright/test';

import { approve, reject } from '../demo/areas/company-applications';

import { choosePhoto } from './choose-photo';
import { expect, test } from './test';

const FORM = '/company-application';

/** Puts the marker on the map by keyboard and by mouse, and drags it on. Gives how far east of the middle it lies then, in degrees. */
async function markPlace(page: Page): Promise<number> {
  const map = page.getByTestId('location-map');
  await map.frameLocator('iframe').locator('#map').press('Enter');
  await expect(page.getByText('Toca el mapa o arrastra')).toBeVisible();
  await map.click({ position: { x: 100, y: 100 } });
  const { x, y, width } = (await map.boundingBox())!;
  await page.mouse.move(x + 100, y + 85);
  await page.mouse.down();
  await page.mouse.move(x + 150, y + 120, { steps: 5 });
  await page.mouse.up();
  return ((150 - width / 2) * 360) / (256 * 2 ** 5);
}

test('a consumer asks to open a company, corrects what was rejected, and gets it', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const submissions = () =>
    server.received('POST /api/company-applications').map(({ body }) => body as FormData);
  const submit = page.getByTestId('application-submit');
  const recover = server.when('GET /api/company-applications/mine', { status: 500 });
  const recoverCategories = server.when('GET /api/posts/categories/all', { status: 500 });
  await returnAs('ana', { path: FORM });
  const retry = page.getByTestId('retry');
  await expect(retry).toBeVisible();
  recover();
  await retry.click();

  await page.getByTestId('application-name').fill('Salón Aurora');
  await page.getByTestId('application-description').fill('Cortes y color');
  recoverCategories();
  await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await page.getByTestId('application-category-cabello').click();
  await expect(page.getByTestId('application-name')).toHaveValue('Salón Aurora');
  await choosePhoto(page, 'application-add-photos');
  await expect(page.getByText('(1/5)')).toBeVisible();
  await choosePhoto(page, 'application-add-photos');
  await expect(page.getByText('(2/5)')).toBeVisible();
  await page.getByTestId('application-address').fill('Calle 45 # 12-34');
  await page.getByTestId('application-whatsapp').fill('3001112233');
  await page.getByTestId('application-instagram').fill('@Salon.Aurora');
  await expect(submit).toBeDisabled();
  const east = await markPlace(page);
  // Nobody else moves it, and what the map runs reaches nothing of the app's.
  await page.evaluate(() => postMessage('{"type":"move","latitude":0,"longitude":0}', '*'));
  await expect(page.frames()[1]!.evaluate(() => localStorage.length)).rejects.toThrow('SecurityError');
  await submit.click();
  await page.getByRole('button', { name: 'Cerrar' }).click();
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await page.getByTestId('application-pending').click();
  await expect(page.getByTestId('application-summary-location')).toBeVisible();
  await expect(submit).toBeHidden();
  const [application] = world.applications;
  expect(application).toMatchObject({ contactWhatsApp: '573001112233', instagram: 'salon.aurora' });
  expect(application!.longitude).toBeCloseTo(-74.1 + east, 0);

  reject(application!, world, 'Falta una foto de la fachada');
  await page.goto('/notificaciones');
  await expect(page.getByText('Mira en tu perfil qué le falta a Salón Aurora')).toBeVisible();
  await page.goto('/profile');
  await page.getByTestId('application-rejected').click();
  await choosePhoto(page, 'application-add-photos');
  await expect(page.getByText('(3/5)')).toBeVisible();
  // What people scroll to is not pressed by mistake.
  await page.mouse.wheel(0, 2000);
  await submit.click();
  await page.getByRole('button', { name: 'Cerrar' }).click();
  const files = submissions()[1]!.getAll('files') as File[];
  const kept = application!.photos.map(({ id }) => `application-${id}.jpg`);
  expect(files.map(({ name }) => name)).toEqual([...kept, expect.stringMatching(/^photo-/)]);

  const loads = () => server.received('POST /api/clients/me/staff-session').length;
  const loadsBefore = loads();
  approve(world.applications[0]!, world);
  await page.getByRole('tab', { name: 'Inicio' }).click();
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Cambiar de cuenta' }).click();
  expect(loads()).toBe(loadsBefore + 1);
  await page.getByRole('radio', { name: 'Salón Aurora' }).click();
  await expect(page).toHaveURL(/vitrina/);
});
