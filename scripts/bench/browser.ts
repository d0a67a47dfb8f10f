import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { type BrowserContext, type CDPSession, chromium } from '@playwright/test';

import { toVisit } from '../../demo/agenda';
import { inDays } from '../../demo/schedule';
import { createDemoServer, type DemoServer } from '../../demo/server';
import { signIn } from '../../e2e/test';
import { buildBrowserApp } from '../build-browser-app';
import { findChromium, installChromium } from '../chromium';
import { run } from '../run';

import { median } from './median';

const STARTS = 21;
const ROUNDS = 9;
const VISITS = 500;
const SERVICES = 200;
/** Of a slow phone's processor, compared with this one. */
const SLOWNESS = 4;
const SCROLL_MS = 2500;
const SCROLL_FRAMES = (SCROLL_MS * 60) / 1000;

const FIRST_SCREEN = '[data-testid="tab-bar"]';
const VISIT = '[data-testid^="visit-"]';
const SERVICE = '[data-testid="booking-service-corte"]';

/** Milliseconds, by what they went to. */
type Times = Record<string, number>;

/** Measures in Chromium how long somebody waits who has used the app before. */
async function main(): Promise<void> {
  await installChromium();
  const blankFolder = path.resolve('build/blank');
  await run(`cd scripts/bench/blank-app && expo export --platform web --output-dir "${blankFolder}"`);
  const blankServer = await createDemoServer({ appFolder: blankFolder });
  const server = await createDemoServer({ appFolder: process.env.APP_FOLDER ?? (await buildBrowserApp()) });
  fillWorld(server);
  const blank = await blankServer.listen();
  const app = await server.listen();

  const profile = mkdtempSync(path.join(tmpdir(), 'quorvane-'));
  const browser = await chromium.launchPersistentContext(profile, {
    executablePath: findChromium(),
    viewport: { width: 390, height: 844 },
    locale: 'es',
  });
  await browser.addInitScript(addClock);
  await signInOnce(browser, app);

  const blankStarts: Times[] = [];
  const starts: Times[] = [];
  // In turn, so that whatever else the computer does slows both.
  for (let round = 0; round < STARTS; round++) {
    blankStarts.push(await timeStart(browser, blank, '[data-testid="first-screen"]'));
    starts.push(await timeStart(browser, app, FIRST_SCREEN));
  }
  const blankTotal = report('cold start of a blank Expo app', blankStarts);
  const total = report('cold start, signed in', starts);
  console.log(`${(total / blankTotal).toFixed(2)} times as long as the blank app`);

  const visits: Times[] = [];
  const pickers: Times[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    visits.push(await timeTap(browser, app, '[role="tab"]:nth-child(3)', VISIT));
    const visit = `${app}/cita/${server.world.bookings[0]?.groupId}`;
    pickers.push(await timeTap(browser, visit, '[data-testid="visit-book-again"]', SERVICE));
  }
  const dropped = await countDroppedFrames(browser, `${app}/citas`, '[data-testid="visits-list"]');
  report(`visits tab, ${VISITS} visits`, visits);
  console.log(
    `scrolling them, ${SLOWNESS} times slower: ${median(dropped)} of ${SCROLL_FRAMES} frames dropped`,
  );
  report(`service picker, ${SERVICES} services`, pickers);

  await browser.close();
  await Promise.all([server.close(), blankServer.close()]);
  rmSync(profile, { recursive: true });
}

function fillWorld({ world }: DemoServer): void {
  const [norte] = world.companies;
  const [service] = norte!.services;
  const [employee] = norte!.employees;
  const places = [{ ...employee!.services[0]!, employeeId: employee!.id, startTime: '10:00' }];
  for (let number = 1; norte!.services.length < SERVICES; number++) {
    norte!.services.push({ ...service!, id: `corte-${number}`, name: `Corte ${number}` });
  }
  for (let days = 1; days <= VISITS; days++) {
    // To come, since the list cuts off the past.
    world.bookings.push(...toVisit(norte!, 'ana', inDays(days), places));
  }
}

declare global {
  interface Window {
    /** Gives the page's time once an element has been drawn. */
    whenDrawn: (selector: string) => Promise<number>;
    tappedAt: number;
  }
}

function addClock(): void {
  window.whenDrawn = async (selector) => {
    while (!Array.from(document.querySelectorAll(selector)).some((element) => element.checkVisibility())) {
      await new Promise(requestAnimationFrame);
    }
    await new Promise(requestAnimationFrame);
    return performance.now();
  };
  window.addEventListener('pointerup', ({ timeStamp }) => (window.tappedAt = timeStamp), { capture: true });
}

/** Leaves a session and the data of these screens on the device. */
async function signInOnce(browser: BrowserContext, app: string): Promise<void> {
  const page = await browser.newPage();
  await page.goto(app);
  await signIn(page, 'ana@example.com');
  await page.evaluate((seen) => window.whenDrawn(seen), FIRST_SCREEN);
  for (const [address, seen] of [
    ['/citas', VISIT],
    ['/agendar/estudio-norte', SERVICE],
  ]) {
    await page.goto(`${app}${address}`);
    await page.evaluate((selector) => window.whenDrawn(selector!), seen);
    await page.waitForLoadState('networkidle');
  }
  await page.close();
}

async function timeStart(browser: BrowserContext, address: string, seen: string): Promise<Times> {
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

async function timeTap(
  browser: BrowserContext,
  address: string,
  button: string,
  seen: string,
): Promise<Times> {
  const page = await browser.newPage();
  await page.goto(address);
  await page.locator(button).waitFor();
  await page.waitForLoadState('networkidle');
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable');
  const before = await workOf(devTools);
  const drawn = page.evaluate((selector) => window.whenDrawn(selector), seen);
  await page.locator(button).click();
  const total = (await drawn) - (await page.evaluate(() => window.tappedAt));
  const after = await workOf(devTools);
  await page.close();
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

/** How many frames are missing each time that somebody scrolls further. */
async function countDroppedFrames(browser: BrowserContext, address: string, list: string): Promise<number[]> {
  const page = await browser.newPage();
  await page.goto(address);
  await page.evaluate((selector) => window.whenDrawn(selector), list);
  await page.waitForLoadState('networkidle');
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWNESS });
  const dropped: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const drawn = await page.evaluate(
      async ({ selector, duration }) => {
        const scroller = document.querySelector(selector)!;
        const start = performance.now();
        const from = scroller.scrollTop;
        let frames = 0;
        for (let now = start; now < start + duration; frames++) {
          scroller.scrollTop = from + 2 * (now - start);
          now = await new Promise(requestAnimationFrame);
        }
        return frames;
      },
      { selector: list, duration: SCROLL_MS },
    );
    dropped.push(Math.max(0, SCROLL_FRAMES - drawn));
  }
  await page.close();
  return dropped;
}

async function workOf(devTools: CDPSession): Promise<Times> {
  const { metrics } = await devTools.send('Performance.getMetrics');
  return Object.fromEntries(metrics.map(({ name, value }) => [name, value * 1000]));
}

/** Prints the medians and gives the whole's. */
function report(name: string, rounds: readonly Times[]): number {
  const medianOf = (part: string) => median(rounds.map((times) => times[part]!));
  const [total, ...parts] = Object.keys(rounds[0]!).map(
    (part) => `${part === 'total' ? '' : `${part} `}${medianOf(part).toFixed()} ms`,
  );
  console.log(`${name}: ${total} (${parts.join(', ')})`);
  return medianOf('total');
}

void main();
