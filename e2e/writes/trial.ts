import { expect, type Locator, type Page } from '@playwright/test';

import type { DemoServer } from '../../demo/server';

import type { SharedApp } from './shared-app';
import type { Write } from './write';

export const DONE = { timesDone: 1, saysDone: true, saysFailed: false };
export const FAILED = { timesDone: 0, saysDone: false, saysFailed: true };
export const IN_DOUBT = { timesDone: 1, saysDone: false, saysFailed: true };
export const TAKEN_BACK = { timesDone: 0, saysDone: false, saysFailed: false };

/** One write, done in an app that may have done others before. */
export class Trial {
  private readonly page: Page;
  private readonly server: DemoServer;
  private buttons: Locator[] = [];
  /** What others have done before. */
  private doneBefore = 0;

  constructor(
    private readonly write: Write,
    private readonly app: SharedApp,
  ) {
    this.page = app.page;
    this.server = app.server;
  }

  async open(): Promise<void> {
    const { path, prepare, press, done, looksFailedBefore = false } = this.write;
    const { world } = this.server;
    await this.app.open(typeof path === 'string' ? path : path(world));
    await prepare?.(this.page, world);
    const names = typeof press === 'function' ? press(world) : press;
    this.buttons = names.map((name) =>
      this.visible(this.page.getByTestId(name).or(this.page.getByRole('button', { name, exact: true }))),
    );
    // A busy machine takes its time to start the app.
    await this.buttons[0]!.waitFor();
    this.doneBefore = Number(done(world));
    expect(await this.state()).toEqual({ timesDone: 0, saysDone: false, saysFailed: looksFailedBefore });
  }

  async press(options?: { timeout: number }): Promise<void> {
    for (const button of this.buttons) await button.click(options);
  }

  /** As people do who see nothing happen: twice at once, and then as long as the screen lets them. */
  async pressAgainAndAgain(): Promise<void> {
    const [first, last] = [this.buttons[0], this.buttons.at(-1)];
    for (const button of this.buttons) await (button === last ? button.dblclick() : button.click());
    // The button may go at any moment.
    const isOpen = async () => (await first!.isVisible()) && first!.isEnabled({ timeout: 2000 });
    if (await isOpen().catch(() => false)) await this.press({ timeout: 2000 }).catch(() => {});
  }

  /** Waits until the app has said how it ended, and sees to it that it stays so. */
  async expectOutcome(outcome: typeof DONE): Promise<void> {
    // At first, the page may still say how an earlier try ended.
    await expect(async () => {
      await expect.poll(() => this.state(), { intervals: [100] }).toEqual(outcome);
      await this.settle();
      expect(await this.state()).toEqual(outcome);
    }).toPass({ timeout: 30_000 });
    if (await this.page.getByRole('alertdialog').isVisible()) await this.page.keyboard.press('Escape');
    // People read this for longer than the app takes a press for the second half of the one before.
    await this.page.evaluate(() => document.dispatchEvent(new Event('pointercancel')));
  }

  /** Waits until the app is at rest, and shows nobody that it is still at work. */
  async settle(): Promise<void> {
    await this.app.comeToRest();
    await expect(this.page.locator('[role=progressbar]:visible, [aria-busy=true]:visible')).toHaveCount(0);
  }

  private async state(): Promise<typeof DONE> {
    const { done, saysDone, saysFailed } = this.write;
    const shows = async (seen: Write['saysDone']) => {
      const found = typeof seen === 'string' ? this.page.getByText(seen) : seen(this.page);
      return this.visible(found).isVisible();
    };
    return {
      timesDone: Number(done(this.server.world)) - this.doneBefore,
      saysDone: await shows(saysDone),
      saysFailed: (await shows(saysFailed)) || (await shows('No sabemos si quedó hecho')),
    };
  }

  /** Other tabs, and the screens below the open one, are on the page as well. */
  private visible(found: Locator): Locator {
    return found.filter({ visible: true }).first();
  }
}
