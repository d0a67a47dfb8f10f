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

const ROUNDS = 9;
const VISITS = 300;
const SERVICES = 200;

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
  const visits: Times[] = [];
  const pickers: Times[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    blankStarts.push(await timeStart(browser, blank, '[data-testid="first-screen"]'));
    starts.push(await timeStart(browser, app, FIRST_SCREEN));
    visits.push(await timeTap(browser, app, '[role="tab"]:nth-child(3)', VISIT));
    const visit = `${app}/cita/${server.world.bookings[0]?.groupId}`;
    pickers.push(await timeTap(browser, visit, '[data-testid="visit-book-again"]', SERVICE));
  }
  report('cold start of a blank Expo app', blankStarts);
  report('cold start, signed in', starts);
  report(`visits tab, ${VISITS} visits`, visits);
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
    world.bookings.push(...toVisit(norte!, 'ana', inDays(-days), places, { status: 'completed' }));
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

async function workOf(devTools: CDPSession): Promise<Times> {
  const { metrics } = await devTools.send('Performance.getMetrics');
  return Object.fromEntries(metrics.map(({ name, value }) => [name, value * 1000]));
}

function report(name: string, rounds: readonly Times[]): void {
  const [total, ...parts] = Object.keys(rounds[0]!).map((part) => {
    const time = median(rounds.map((times) => times[part]!));
    return `${part === 'total' ? '' : `${part} `}${time.toFixed()} ms`;
  });
  console.log(`${name}: ${total} (${parts.join(', ')})`);
}

void main();
