import type { Locator, Page } from '@playwright/test';

import { choosePhoto } from './choose-photo';
import { expect, test } from './test';

test('texts are written on a photo, moved, turned and deleted, and published as they look', async ({
  page,
  returnAs,
}) => {
  await returnAs('luis', { path: '/new-post', companyId: 'estudio-norte' });
  await choosePhoto(page, 'new-post-photo-1');
  const tile = page.getByTestId('new-post-photo-1');
  // The one before it may still be fading out.
  const photo = tile.locator('img').last();
  const original = await photo.getAttribute('src');
  await tile.click();

  const canvas = page.getByTestId('photo-text-editor-canvas');
  const input = page.getByTestId('text-overlay-input');
  const done = page.getByTestId('photo-text-editor-done');
  const textOnPhoto = (text: string) => canvas.getByRole('button', { name: text, exact: true });
  const write = async (text: string) => {
    await page.getByTestId('photo-text-editor-add-text').click();
    await expect(input).toBeFocused();
    await page.keyboard.type(text);
  };
  await write('Oferta\n\n');
  await page.getByTestId('text-overlay-background').click();
  await page.getByTestId('text-overlay-color-FF3B30').click();
  await page.getByTestId('text-overlay-size').press('ArrowUp');
  await page.getByTestId('text-overlay-done').click();
  const offer = textOnPhoto('Oferta');
  const middle = await middleOf(canvas);
  expect(await middleOf(offer)).toEqual({ x: expect.closeTo(middle.x, 0), y: expect.closeTo(middle.y, 0) });

  await drag(page, offer, { x: middle.x - 60, y: middle.y + 190 });
  expect(await middleOf(offer)).toEqual({
    x: expect.closeTo(middle.x - 60, -1),
    y: expect.closeTo(middle.y + 190, -1),
  });
  await offer.hover();
  for (let notch = 0; notch < 3; notch++) await page.mouse.wheel(0, 100);
  await expect(offer).toHaveCSS('transform', /^matrix\(0\.9659/);

  await write('Hoy');
  // The way back out of a text keeps it.
  await page.goBack();
  await textOnPhoto('Hoy').click();
  await expect(input).toHaveValue('Hoy');
  await input.fill('Mañana');
  await page.getByTestId('text-overlay-done').click();

  const shown = (await canvas.screenshot()).toString('base64');
  await page.evaluate(() => {
    const { toBlob } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.toBlob = function (callback) {
      HTMLCanvasElement.prototype.toBlob = toBlob;
      callback(null);
    };
  });
  await done.click();
  await expect(page.getByText('No pudimos poner el texto en la foto.')).toBeVisible();
  await done.click();
  await expect(canvas).toBeHidden();
  await expect(photo).not.toHaveAttribute('src', original!);
  const published = await photo.getAttribute('src');
  expect(await shareOfOtherPixels(page, `data:image/png;base64,${shown}`, published!)).toBeLessThan(0.01);

  await tile.click();
  await expect(offer).toBeFocused();
  expect(await middleOf(canvas.locator('img'))).toEqual(await middleOf(canvas));
  for (const text of ['Oferta', 'Mañana']) {
    await drag(page, textOnPhoto(text), { x: 195, y: 802 });
    await expect(textOnPhoto(text)).toBeHidden();
  }
  await done.click();
  await expect(photo).toHaveAttribute('src', original!);

  await tile.click();
  await expect(canvas).toBeVisible();
  await page.goBack();
  await expect(canvas).toBeHidden();
  await expect(tile).toBeVisible();
});

async function middleOf(target: Locator) {
  const { x, y, width, height } = (await target.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

async function drag(page: Page, target: Locator, to: { x: number; y: number }): Promise<void> {
  // Waits until the editor has slid in.
  await target.hover();
  const from = await middleOf(target);
  await page.mouse.down();
  // What it takes to tell a drag from a click doesn't count.
  await page.mouse.move(from.x + 4, from.y);
  await page.mouse.move(to.x, to.y, { steps: 5 });
  await page.mouse.up();
}

/** Below the editor's buttons, which lie over the upper part of the first picture alone. */
function shareOfOtherPixels(page: Page, ...addresses: [string, string]): Promise<number> {
  return page.evaluate(async (sources) => {
    const [one, other] = await Promise.all(
      sources.map(async (source) => {
        const image = new Image();
        image.src = source;
        await image.decode();
        const context = new OffscreenCanvas(390, 390).getContext('2d')!;
        context.imageSmoothingQuality = 'high';
        context.drawImage(image, 0, 0, 390, 390);
        return context.getImageData(0, 70, 390, 320).data;
      }),
    );
    const others = one!.filter((value, at) => Math.abs(value - other![at]!) > 80);
    return others.length / one!.length;
  }, addresses);
}
