import { existsSync } from 'node:fs';
import path from 'node:path';

import { chromium } from '@playwright/test';

import { run } from './run';

const NAMES = [
  // The one without windows takes half the time.
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
];

/** The browser of the tests: the one that CHROMIUM_PATH names, else an installed one. */
export function findChromium(): string | undefined {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const onPath = folders.flatMap((folder) => NAMES.map((name) => path.join(folder, name)));
  return [...onPath, ...PLACES, chromium.executablePath()].find(existsSync);
}

export async function installChromium(): Promise<void> {
  if (findChromium()) return;
  console.log('Installing Chromium…');
  const asDebianRoot = existsSync('/usr/bin/apt-get') && process.getuid?.() === 0;
  const fromDebian =
    'apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install --yes chromium-headless-shell';
  const fromPlaywright = 'playwright install chromium';
  try {
    await run(asDebianRoot ? `(${fromDebian}) || ${fromPlaywright}` : fromPlaywright);
  } catch (error) {
    throw new Error(
      `${(error as Error).message}\nThe browser tests need Chromium or Chrome, and installing it failed. ` +
        'Install it yourself, or set CHROMIUM_PATH to where it is.',
    );
  }
}
