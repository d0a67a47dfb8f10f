import { type Browser, type BrowserContext, expect, type Page, type Request } from '@playwright/test';

import { createDemoServer, type DemoServer } from '../../demo/server';
import { storedSession } from '../stored-session';

/** The app puts off nothing for longer that has to do with a write. */
const SOON_MS = 700;
/** Time for the database, and for what an answer sets off. */
const PAUSE_MS = 300;

/** The app on a demo server of its own, started once for several writes of one person. */
export class SharedApp {
  private readonly unanswered = new Set<Request>();
  private opened = 0;

  private constructor(
    readonly server: DemoServer,
    readonly page: Page,
    private readonly context: BrowserContext,
  ) {
    page.on('request', (request) => this.unanswered.add(request));
    page.on('requestfinished', (request) => this.unanswered.delete(request));
    page.on('requestfailed', (request) => this.unanswered.delete(request));
  }

  static async create(browser: Browser, personId: string, companyId?: string): Promise<SharedApp> {
    const server = await createDemoServer({ appFolder: process.env.APP_FOLDER });
    const origin = await server.listen();
    const stored = Object.entries(storedSession(server, personId, companyId));
    const localStorage = stored.map(([name, value]) => ({ name, value }));
    const context = await browser.newContext({
      baseURL: origin,
      storageState: { cookies: [], origins: [{ origin, localStorage }] },
    });
    await context.addInitScript(watchTimers);
    return new SharedApp(server, await context.newPage(), context);
  }

  /** Starts the app there the first time. Later it goes there by itself, and nothing of before is left on the page. */
  async open(path: string): Promise<void> {
    this.server.startAnew();
    this.opened += 1;
    if (this.opened === 1) {
      await this.page.goto(path);
      return;
    }
    this.page.removeAllListeners('filechooser');
    const alert = this.page.getByRole('alertdialog');
    if (await alert.isVisible()) await alert.getByRole('button', { name: 'Listo' }).click();
    await expect(alert).toHaveCount(0);
    // The router would take the same address for the same page, with all that was done there.
    const address = `${path}${path.includes('?') ? '&' : '?'}opened=${this.opened}`;
    await this.page.evaluate((url) => {
      // What was announced stays for some seconds.
      document.querySelector('body > [aria-live]')?.replaceChildren();
      history.pushState(null, '', url);
    }, address);
    await this.page.waitForURL((url) => url.href.endsWith(address));
    await this.page.evaluate(() => dispatchEvent(new PopStateEvent('popstate')));
  }

  /** Waits until the app asks for nothing more, and has put nothing off. */
  async comeToRest(): Promise<void> {
    let received;
    let isAtRest;
    do {
      received = this.server.received().length;
      await this.page.waitForTimeout(PAUSE_MS);
      isAtRest = await this.page.evaluate(isIdle, SOON_MS);
    } while (!isAtRest || this.unanswered.size > 0 || received !== this.server.received().length);
  }

  async close(): Promise<void> {
    await this.context.close();
    await this.server.close();
  }
}

declare global {
  /** When the timers of the page end. */
  var timerEnds: Map<number | undefined, number>;
}

/** Runs in the page before the app does. */
function watchTimers(): void {
  const { setTimeout: start, clearTimeout: stop } = window;
  window.timerEnds = new Map();
  const setTimer = (act: (...args: unknown[]) => void, ms = 0, ...args: unknown[]) => {
    const timer = start(() => {
      timerEnds.delete(timer);
      act(...args);
    }, ms);
    timerEnds.set(timer, performance.now() + ms);
    return timer;
  };
  const clearTimer = (timer?: number) => {
    timerEnds.delete(timer);
    stop(timer);
  };
  Object.assign(window, { setTimeout: setTimer, clearTimeout: clearTimer });
}

/** Runs in the page: whether it has done all that it could, and no timer ends within that time. */
async function isIdle(soonMs: number): Promise<boolean> {
  await new Promise((resolve) => requestIdleCallback(resolve));
  return [...timerEnds.values()].every((end) => end > performance.now() + soonMs);
}
