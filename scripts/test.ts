import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { buildBrowserApp } from './build-browser-app';
import { buildPhoneApps } from './build-phone-apps';
import { installChromium } from './chromium';
import { run } from './run';

interface Counts {
  passed: number;
  failed: number;
}

const scratch = mkdtempSync(path.join(tmpdir(), 'quorvane-'));
const unitReport = path.join(scratch, 'unit.json');
const browserReport = path.join(scratch, 'browser.json');
const total: Counts = { passed: 0, failed: 0 };

/** Runs every check, with a line for each and all that a failed one printed. Counts the tests in the last line. */
async function main(): Promise<void> {
  await Promise.all([
    checkInBrowser(),
    check('unit tests', runUnitTests, countUnitTests),
    check('lint', () => run('npm run lint --silent')),
    check('types', () => run('npm run types --silent')),
  ]);
  rmSync(scratch, { recursive: true });

  console.log(`${total.passed} passed, ${total.failed} failed`);
  process.exitCode = total.failed > 0 ? 1 : 0;
}

/** Takes longer than all else, so it waits for nothing but the apps. */
async function checkInBrowser(): Promise<void> {
  const areThere = await Promise.all([
    check('browser app', buildBrowserApp),
    check('Chromium', installChromium),
    check('phone apps', buildPhoneApps),
  ]);
  if (areThere.includes(false)) return;
  await check('browser tests', runBrowserTests, countBrowserTests);
  for (const name of namesOfFlaky(readReport(browserReport).suites)) {
    console.log(`  only at the second try: ${name}`);
  }
}

/** A check that fails without a failed test counts as one. */
async function check(name: string, task: () => Promise<unknown>, count?: () => Counts): Promise<boolean> {
  const start = Date.now();
  const error = await task().then(
    () => null,
    (reason: Error) => reason,
  );
  const { passed, failed } = count?.() ?? { passed: 0, failed: 0 };
  total.passed += passed;
  total.failed += error ? Math.max(failed, 1) : 0;

  const seconds = ((Date.now() - start) / 1000).toFixed();
  console.log(`${error ? '✗' : '✓'} ${name} (${count ? `${passed + failed} in ` : ''}${seconds} s)`);
  if (error) console.log(`\n${error.message.replace(/^PASS .*\n/gm, '')}\n`);
  return !error;
}

/** Without a cache, each worker translates React Native for itself. The other checks keep the computer busy. */
function runUnitTests(): Promise<void> {
  return run(`jest --maxWorkers=2 --json --outputFile="${unitReport}"`);
}

/** They take what the unit tests leave, which wait for less long. */
function runBrowserTests(): Promise<void> {
  return run('playwright test --reporter=dot,json', {
    env: { PLAYWRIGHT_JSON_OUTPUT_FILE: browserReport },
    isPatient: true,
  });
}

function countUnitTests(): Counts {
  const { numPassedTests = 0, numFailedTests = 0, numRuntimeErrorTestSuites = 0 } = readReport(unitReport);
  return { passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites };
}

function countBrowserTests(): Counts {
  const { expected = 0, flaky = 0, unexpected = 0 } = readReport(browserReport).stats ?? {};
  return { passed: expected + flaky, failed: unexpected };
}

interface Suite {
  suites?: Suite[];
  specs?: { title: string; tests: { status: string }[] }[];
}

function namesOfFlaky(suites: Suite[] = []): string[] {
  return suites.flatMap(({ suites: inner, specs = [] }) => [
    ...specs.filter(({ tests }) => tests.some(({ status }) => status === 'flaky')).map(({ title }) => title),
    ...namesOfFlaky(inner),
  ]);
}

function readReport(file: string) {
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
}

void main();
