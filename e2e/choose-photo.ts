import type { Page } from '@playwright/test';

/** Presses what opens the device's photos, and takes one. */
export async function choosePhoto(page: Page, testId: string): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId(testId).click();
  await (await chooser).setFiles('assets/icon.png');
}
