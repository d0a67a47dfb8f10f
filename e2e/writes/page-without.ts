import type { Locator, Page } from '@playwright/test';

/** Shows once all of these are gone. */
export function pageWithout(page: Page, ...testIds: string[]): Locator {
  return page.locator(`body${testIds.map((id) => `:not(:has([data-testid=${id}]))`).join('')}`);
}
