import type { Page } from '@playwright/test';

import { companyWith } from '../demo/companies';
import { expect, test } from './test';

const ROW_HEIGHT = 64;

test.use({ hasTouch: true });

/** By the place where they stand. */
async function chosenOn(page: Page): Promise<string[]> {
  const rows = page.getByTestId(/^chosen-category-[a-z]+$/);
  const places = await rows.evaluateAll((elements) =>
    elements.map((element) => ({
      id: element.dataset.testid!.replace('chosen-category-', ''),
      top: element.getBoundingClientRect().top,
    })),
  );
  return places.sort((one, other) => one.top - other.top).map(({ id }) => id);
}

test('categories are put in order by mouse, finger and keyboard, and chosen; what is refused comes back', async ({
  page,
  server,
  returnAs,
}) => {
  const norte = companyWith('estudio-norte', server.world);
  const stored = () => norte.categories.map(({ id }) => id);
  await returnAs('luis', { companyId: 'estudio-norte', path: '/service-categories' });
  const handle = (name: string) => page.getByRole('slider', { name });
  const placeOf = async (name: string) => {
    const { x, y, width, height } = (await handle(name).boundingBox())!;
    return { x: x + width / 2, y: y + height / 2 };
  };
  await expect(handle('Cabello')).toBeEnabled();

  const mouse = await placeOf('Cabello');
  await page.mouse.move(mouse.x, mouse.y);
  await page.mouse.down();
  await page.mouse.move(mouse.x, mouse.y + 1.6 * ROW_HEIGHT, { steps: 5 });
  // It makes room before the row is dropped, and the row is there at once.
  const moved = ['color', 'manos', 'cabello', 'mirada'];
  expect(await chosenOn(page)).toEqual(moved);
  const answer = server.when('PUT /api/admin/categories', { delayMs: 60_000 });
  await page.mouse.up();
  expect(await chosenOn(page)).toEqual(moved);
  await expect(handle('Cabello')).toBeDisabled();
  answer();
  await expect(handle('Cabello')).toBeEnabled();
  expect(stored()).toEqual(moved);

  const finger = await placeOf('Cejas y pestañas');
  const devTools = await page.context().newCDPSession(page);
  for (let step = 0; step <= 10; step++) {
    await devTools.send('Input.dispatchTouchEvent', {
      type: step ? 'touchMove' : 'touchStart',
      touchPoints: [{ x: finger.x, y: finger.y - (step / 10) * 3 * ROW_HEIGHT }],
    });
  }
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await expect.poll(stored).toEqual(['mirada', 'color', 'manos', 'cabello']);
  await expect(handle('Cabello')).toBeEnabled();

  await handle('Manos y pies').press('ArrowUp');
  await expect.poll(stored).toEqual(['mirada', 'manos', 'color', 'cabello']);
  await expect(handle('Manos y pies')).toBeFocused();

  // One with services stays; another can be taken away, unless the server knows better.
  await expect(page.getByRole('checkbox', { name: 'Cejas y pestañas' }).first()).toBeDisabled();
  await page.getByTestId('service-categories-search').fill('unas');
  await page.getByRole('checkbox', { name: 'Uñas' }).click();
  await expect.poll(stored).toEqual(['mirada', 'manos', 'color', 'cabello', 'unas']);
  await expect(handle('Uñas')).toBeEnabled();
  await handle('Uñas').press('ArrowUp');
  const kept = ['mirada', 'manos', 'color', 'unas', 'cabello'];
  await expect.poll(stored).toEqual(kept);
  server.when('PUT /api/admin/categories', {
    status: 409,
    body: { error: { code: 'CATEGORY_IN_USE' } },
    times: 1,
  });
  await page.getByTestId('chosen-category-unas-remove').click();
  await expect(page.getByTestId('alert')).toContainText('Una promoción usa esta categoría.');
  await page.getByTestId('alert-button-0').click();
  expect(await chosenOn(page)).toEqual(kept);
  // What is on its way shows also to whoever has left and come back, and isn't undone by what they do next.
  const lateAnswer = server.when('PUT /api/admin/categories', { delayMs: 60_000 });
  await page.getByTestId('chosen-category-unas-remove').click();
  await expect.poll(stored).not.toContain('unas');
  await page.getByTestId('service-categories-back').click();
  await page.getByTestId('showcase-open-service-categories').click();
  await expect(handle('Cabello')).toBeDisabled();
  await expect(handle('Uñas')).toHaveCount(0);
  lateAnswer();
  await expect(handle('Cabello')).toBeEnabled();
});
