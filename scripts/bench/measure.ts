import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { type BrowserContext, type CDPSession, chromium, type Page } from '@playwright/test';

import type { Company } from '../../demo/records';
import { signIn, switchAccount } from '../../e2e/test';
import { findChromium } from '../chromium';

import { median } from './median';

export const ROUNDS = 9;
const MOVE_MS = 2500;
const MOVE_FRAMES = (MOVE_MS * 60) / 1000;

/** Milliseconds, by what they went to. */
export type Times = Record<string, number>;

declare global {
  interface Window {
    /** Gives the page's time once an element has been drawn. */
    whenDrawn: (selector: string) => Promise<number>;
    tappedAt: number;
  }
}

/** A browser that keeps on disk what its pages store, as long as it is used. */
export async function withBrowser(
  viewport: { width: number; height: number },
  measure: (browser: BrowserContext) => Promise<void>,
): Promise<void> {
  const profile = mkdtempSync(path.join(tmpdir(), 'quorvane-'));
  const settings = { executablePath: findChromium(), viewport, locale: 'es' };
  const browser = await chromium.launchPersistentContext(profile, settings);
  await browser.addInitScript(addClock);
  await measure(browser);
  await browser.close();
  rmSync(profile, { recursive: true });
}

function addClock(): void {
  window.whenDrawn = async (selector) => {
    while (!Array.from(document.querySelectorAll(selector)).some((element) => element.checkVisibility())) {
      await new Promise(requestAnimationFrame);
    }
    await new Promise(requestAnimationFrame);
    return performance.now();
  };
  for (const event of ['pointerup', 'keydown']) {
    window.addEventListener(event, ({ timeStamp }) => (window.tappedAt = timeStamp), { capture: true });
  }
}

/** Gives a page of the owner, who has begun to act for the company. */
export async function actAsStaff(browser: BrowserContext, app: string, { name }: Company): Promise<Page> {
  const page = await browser.newPage();
  await page.goto(app);
  await signIn(page, 'luis@example.com');
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await switchAccount(page, name);
  return page;
}

export async function timeStart(browser: BrowserContext, address: string, seen: string): Promise<Times> {
  const page = await browser.newPage();
  await page.goto(address, { waitUntil: 'commit' });
  const total = await page.evaluate((selector) => window.whenDrawn(selector), seen);
  const resources = await page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).map(
      ({ name, startTime, responseEnd }) => ({ name, startTime, responseEnd }),
    ),
  );
  await page.close();

  const loaded = resources.find(({ name }) => name.endsWith('.js'))!.responseEnd;
  const request = resources.find(({ name }) => name.includes('/api/'))?.startTime;
  if (!request) return { total, 'loading the code': loaded, 'running it': total - loaded };
  return {
    total,
    'loading the code': loaded,
    'running it and opening the database': request - loaded,
    'the first screen': total - request,
  };
}

export async function timeTap(
  browser: BrowserContext,
  address: string,
  button: string,
  seen: string,
): Promise<Times> {
  const page = await browser.newPage();
  await page.goto(address);
  await page.locator(button).waitFor();
  await page.waitForLoadState('networkidle');
  const times = await timeUntilDrawn(page, seen, () => page.locator(button).click());
  await page.close();
  return times;
}

/** From the last tap or key press of what is done. */
export async function timeUntilDrawn(page: Page, seen: string, act: () => Promise<void>): Promise<Times> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable');
  const before = await workOf(devTools);
  const drawn = page.evaluate((selector) => window.whenDrawn(selector), seen);
  await act();
  const total = (await drawn) - (await page.evaluate(() => window.tappedAt));
  const after = await workOf(devTools);
  await devTools.detach();
  return {
    total,
    scripts: after.ScriptDuration! - before.ScriptDuration!,
    'styles and layout':
      after.LayoutDuration! +
      after.RecalcStyleDuration! -
      before.LayoutDuration! -
      before.RecalcStyleDuration!,
  };
}

type Move = 'scroll' | 'zoom';

/** Prints how many frames are missing each time that somebody moves on, on a processor so many times slower. */
export async function reportDroppedFrames(
  name: string,
  page: Page,
  scroller: string,
  { move = 'scroll', slowness = 1 }: { move?: Move; slowness?: number } = {},
): Promise<void> {
  await page.evaluate((selector) => window.whenDrawn(selector), scroller);
  await page.waitForLoadState('networkidle');
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  const dropped: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const drawn = await page.evaluate(moveOn, { selector: scroller, duration: MOVE_MS, move });
    dropped.push(Math.max(0, MOVE_FRAMES - drawn));
  }
  await devTools.detach();
  const speed = slowness > 1 ? `, ${slowness} times slower` : '';
  console.log(`${name}${speed}: ${median(dropped)} of ${MOVE_FRAMES} frames dropped`);
}

/** Runs in the page, and gives the number of frames. */
async function moveOn({ selector, duration, move }: { selector: string; duration: number; move: Move }) {
  const scroller = document.querySelector(selector)!;
  const start = performance.now();
  const from = scroller.scrollTop;
  let frames = 0;
  for (let now = start; now < start + duration; frames++) {
    const passed = now - start;
    if (move === 'zoom') {
      const deltaY = passed < duration / 2 ? -2 : 2;
      const { top: clientY } = scroller.getBoundingClientRect();
      scroller.dispatchEvent(new WheelEvent('wheel', { ctrlKey: true, deltaY, clientY, bubbles: true }));
    } else {
      // To the end and back.
      const end = scroller.scrollHeight - scroller.clientHeight;
      const way = (from + 2 * passed) % (2 * end);
      scroller.scrollTop = Math.min(way, 2 * end - way);
    }
    now = await new Promise(requestAnimationFrame);
  }
  return frames;
}

async function workOf(devTools: CDPSession): Promise<Times> {
  const { metrics } = await devTools.send('Performance.getMetrics');
  return Object.fromEntries(metrics.map(({ name, value }) => [name, value * 1000]));
}

/** Prints the medians and gives the whole's. */
export function report(name: string, rounds: readonly Times[]): number {
  const medianOf = (part: string) => median(rounds.map((times) => times[part]!));
  const [total, ...parts] = Object.keys(rounds[0]!).map(
    (part) => `${part === 'total' ? '' : `${part} `}${medianOf(part).toFixed()} ms`,
  );
  console.log(`${name}: ${total} (${parts.join(', ')})`);
  return medianOf('total');
}
