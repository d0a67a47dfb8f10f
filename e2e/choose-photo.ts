import type { FileChooser, Page } from '@playwright/test';

/** Presses what opens the device's photos, and takes one. */
export async function choosePhoto(
  page: Page,
  testId: string,
  photo: Parameters<FileChooser['setFiles']>[0] = 'assets/icon.png',
): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId(testId).click();
  await (await chooser).setFiles(photo);
}
