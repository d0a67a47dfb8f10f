import type { Page } from '@playwright/test';

import { expect, test } from './test';

const rings = (page: Page) => page.getByTestId(/^stories-bar-/);
const ring = (companyId: string) => `stories-bar-${companyId}`;

test('stories play by themselves, under the finger and by keyboard', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const follow = (...ids: string[]) => {
    world.followedCompanies = ids.map((id) => ({ id, personId: 'ana', at: world.now() }));
  };
  const ringOrder = () => rings(page).evaluateAll((all) => all.map((element) => element.dataset.testid));
  const company = page.getByTestId('story-viewer-company');
  const picture = (id: string) => page.getByTestId(`story-slide-${id}`);
  const drag = async (right: number, down: number) => {
    await page.mouse.move(200, 400);
    await page.mouse.down();
    await page.mouse.move(200 + right, 400 + down, { steps: 5 });
    await page.mouse.up();
  };

  // One picture, two pictures, and one after a story of three.
  follow('ceja-fina', 'taller-lila', 'estudio-norte');
  await returnAs('ana');
  await expect.poll(ringOrder).toEqual(['ceja-fina', 'taller-lila', 'estudio-norte'].map(ring));

  await page.getByTestId(ring('taller-lila')).click();
  await expect(picture('taller-lila-story-1-1')).toBeInViewport({ ratio: 0.9 });
  await page.mouse.click(300, 400);
  await expect(picture('taller-lila-story-1-2')).toBeInViewport({ ratio: 0.9 });
  // The end of a hold is no tap.
  await page.mouse.down();
  await page.waitForTimeout(300);
  await page.mouse.up();
  await expect(company).toHaveText('Taller Lila');
  // Its time ends.
  await expect(company).toHaveText('Estudio Norte');

  const shows = (id: string) => expect(picture(`estudio-norte-story-${id}`)).toBeInViewport({ ratio: 0.9 });
  await page.mouse.click(300, 400);
  await page.mouse.click(300, 400);
  await shows('2-3');
  await page.mouse.click(50, 400);
  await shows('2-2');
  await drag(-150, 0);
  await shows('2-3');
  await page.keyboard.press('ArrowLeft');
  await shows('2-2');
  await drag(0, 80);
  await shows('2-2');
  await drag(0, 100);
  await expect(company).toHaveCount(0);
  await expect(page.getByTestId(ring('taller-lila'))).toBeFocused();

  const seenLast = ['ceja-fina', 'estudio-norte', 'taller-lila'].map(ring);
  await expect.poll(ringOrder).toEqual(seenLast);
  await page.reload();
  await expect.poll(ringOrder).toEqual(seenLast);
  await page.getByTestId(ring('estudio-norte')).click();
  await shows('1-1');
  await page.keyboard.press('Escape');

  // The strip goes with its only story, and the thanks stay.
  follow('ceja-fina');
  await page.reload();
  await expect(rings(page)).toHaveCount(1);
  await rings(page).click();
  await page.getByTestId('story-viewer-more').click();
  await page.getByTestId('moderation-report').click();
  await page.getByTestId('moderation-reason-spam').click();
  await page.getByTestId('moderation-send').click();
  await expect(page.getByText('Gracias por avisarnos')).toBeVisible();
  await expect(rings(page)).toHaveCount(0);
  await page.getByTestId('moderation-done').click();
  await expect(company).toHaveCount(0);
});
