/** Draws the app's mark, a Q that is a clock, into assets/. Needs Chromium: `npx tsx scripts/draw-icons.ts` */
import { mkdir } from 'node:fs/promises';

import { chromium } from '@playwright/test';

import { darkPalette, lightPalette } from '../src/ui/theme/palette';

import { findChromium } from './chromium';

interface Icon {
  file: string;
  size: number;
  /** How much of the image the mark takes. */
  share: number;
  ring: string;
  hand: string;
  background?: string;
  /** Rounded corners, where the system cuts none. */
  radius?: number;
}

const onDark = { ring: lightPalette.onPrimary, hand: darkPalette.booking.accent };
const background = lightPalette.primary;

const icons: Icon[] = [
  { file: 'icon.png', size: 1024, share: 0.6, ...onDark, background },
  // Android cuts its icons out of the middle two thirds.
  { file: 'icon-foreground.png', size: 1024, share: 0.42, ...onDark },
  { file: 'icon-monochrome.png', size: 1024, share: 0.42, ring: '#FFFFFF', hand: '#FFFFFF' },
  { file: 'icon-notice.png', size: 96, share: 0.92, ring: '#FFFFFF', hand: '#FFFFFF' },
  { file: 'favicon.png', size: 64, share: 0.7, ...onDark, background, radius: 14 },
  {
    file: 'splash.png',
    size: 512,
    share: 1,
    ring: lightPalette.primary,
    hand: lightPalette.booking.accent,
  },
  { file: 'splash-dark.png', size: 512, share: 1, ...onDark },
];

function svgOf({ size, share, ring, hand, background = 'none', radius = 0 }: Icon): string {
  return `
    <svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" style="display: block">
      <rect width="${size}" height="${size}" rx="${radius}" fill="${background}" />
      <svg x="${(size * (1 - share)) / 2}" y="${(size * (1 - share)) / 2}"
        width="${size * share}" height="${size * share}" viewBox="0 0 100 100"
        fill="none" stroke-width="13" stroke-linecap="round">
        <circle cx="48" cy="48" r="40" stroke="${ring}" />
        <path d="M48 26 V48 L90 90" stroke="${hand}" stroke-linejoin="round" />
      </svg>
    </svg>`;
}

async function drawIcons() {
  await mkdir('assets', { recursive: true });
  const browser = await chromium.launch({ executablePath: findChromium() });
  for (const icon of icons) {
    const page = await browser.newPage({ viewport: { width: icon.size, height: icon.size } });
    await page.setContent(`<body style="margin: 0">${svgOf(icon)}</body>`);
    await page.screenshot({ path: `assets/${icon.file}`, omitBackground: true });
    await page.close();
  }
  await browser.close();
}

void drawIcons();
