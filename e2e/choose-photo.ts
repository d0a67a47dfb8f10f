import type { Page } from '@playwright/test';

/** Presses what opens the device's photos, and takes one: a picture of the page as it is. */
export async function choosePhoto(page: Page, testId: string): Promise<void> {
  const buffer = await page.screenshot();
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId(testId).click();
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
}
