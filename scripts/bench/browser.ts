import path from 'node:path';

import type { BrowserContext } from '@playwright/test';

import { toVisit } from '../../demo/agenda';
import { inDays } from '../../demo/schedule';
import { createDemoServer, type DemoServer } from '../../demo/server';
import { signIn } from '../../e2e/test';
import { buildBrowserApp } from '../build-browser-app';
import { installChromium } from '../chromium';
import { run } from '../run';

import { benchAgenda } from './agenda';
import { benchBilling } from './billing';
import { benchCash } from './cash';
import { benchClients } from './clients';
import { benchFeed } from './feed';
import { report, reportDroppedFrames, ROUNDS, type Times, timeStart, timeTap, withBrowser } from './measure';

const BLANK_FOLDER = path.resolve('build/blank');
const STARTS = 21;
const VISITS = 500;
const SERVICES = 200;
/** Of a slow phone's processor, compared with this one. */
const SLOWNESS = 4;

const FIRST_SCREEN = '[data-testid="tab-bar"]';
const VISIT = '[data-testid^="visit-"]';
const SERVICE = '[data-testid="booking-service-corte"]';

const BENCHES = [
  { name: 'starts, visits and services', width: 390, measure: benchStarts },
  { name: 'posts', width: 390, measure: benchFeed },
  { name: "the company's agenda", width: 1200, measure: benchAgenda },
  { name: 'its clients', width: 390, measure: benchClients },
  { name: 'its charges', width: 390, measure: benchBilling },
  { name: 'its cash', width: 390, measure: benchCash },
];

/** Measures in Chromium how long somebody waits who has used the app before. */
async function main(): Promise<void> {
  await installChromium();
  console.log('Building a blank app to compare with…');
  await run(`cd scripts/bench/blank-app && expo export --platform web --output-dir "${BLANK_FOLDER}"`);
  const appFolder = process.env.APP_FOLDER ?? (await buildBrowserApp());
  for (const { name, width, measure } of BENCHES) {
    console.log(`Measuring ${name}…`);
    await withBrowser({ width, height: 844 }, (browser) => measure(browser, appFolder));
  }
}

async function benchStarts(browser: BrowserContext, appFolder: string): Promise<void> {
  const blankServer = await createDemoServer({ appFolder: BLANK_FOLDER });
  const server = await createDemoServer({ appFolder });
  fillWorld(server);
  const blank = await blankServer.listen();
  const app = await server.listen();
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
  report(`visits tab, ${VISITS} visits`, visits);
  report(`service picker, ${SERVICES} services`, pickers);
  const page = await browser.newPage();
  await page.goto(`${app}/citas`);
  await reportDroppedFrames('scrolling the visits', page, '[data-testid="visits-list"]', {
    slowness: SLOWNESS,
  });
  await Promise.all([server.close(), blankServer.close()]);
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

void main();
