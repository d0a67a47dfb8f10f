import type { BrowserContext } from '@playwright/test';

import { addMark } from '../../demo/marks';
import { createDemoServer } from '../../demo/server';
import { signIn } from '../../e2e/test';

import { report, ROUNDS, type Times, timeStart } from './measure';

const POSTS = 500;
/** People who look for something flick past a post in a ninth of a second. */
const POINTS_PER_MS = 5;
const POST = '[data-testid^="post-card-"]';

/** Measures how long somebody who follows many businesses waits for the first post, and how 500 of them pass by. */
export async function benchFeed(browser: BrowserContext, appFolder: string): Promise<void> {
  const server = await createDemoServer({ appFolder });
  const { companies, neighbours, followedCompanies, now } = server.world;
  for (const { id } of [...companies, ...neighbours]) {
    addMark(followedCompanies, { personId: 'ana', id, at: now() });
  }
  const app = await server.listen();
  const first = await browser.newPage();
  await first.goto(app);
  await signIn(first, 'ana@example.com');
  await first.evaluate((seen) => window.whenDrawn(seen), POST);
  await first.waitForLoadState('networkidle');
  await first.close();

  const starts: Times[] = [];
  for (let round = 0; round < ROUNDS; round++) starts.push(await timeStart(browser, app, POST));
  report('first post from a cold start', starts);

  const page = await browser.newPage();
  // The demo's drawings take a browser longer to paint than the photos that people post.
  await page.goto(`${app}/api/posts/images/${server.world.posts[0]!.images[0]!.id}/photo`);
  const photo = await page.screenshot({ type: 'jpeg' });
  await page.route('**/api/posts/images/**', (route) =>
    route.fulfill({ contentType: 'image/jpeg', body: photo }),
  );
  await page.goto(app);
  await page.evaluate((seen) => window.whenDrawn(seen), POST);
  await page.waitForLoadState('networkidle');
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable');
  const memory = async () => {
    // What has just been used goes with the second collection.
    await devTools.send('HeapProfiler.collectGarbage');
    await page.waitForTimeout(500);
    await devTools.send('HeapProfiler.collectGarbage');
    const { metrics } = await devTools.send('Performance.getMetrics');
    const valueOf = (name: string) => metrics.find((metric) => metric.name === name)!.value;
    return `${(valueOf('JSHeapUsedSize') / 1e6).toFixed(1)} MB and ${valueOf('Nodes')} elements`;
  };
  const before = await memory();
  const passed = await page.evaluate(passPosts, { selector: POST, count: POSTS, speed: POINTS_PER_MS });
  const dropped = `${passed.dropped} of ${passed.frames + passed.dropped} frames dropped`;
  console.log(`${passed.posts} posts: ${dropped}, ${passed.blank} of them with a photo missing`);
  console.log(`memory: ${before} before, ${await memory()} after`);
  await server.close();
}

/** Runs in the page. */
async function passPosts({ selector, count, speed }: { selector: string; count: number; speed: number }) {
  let scroller = document.querySelector(selector)!;
  while (getComputedStyle(scroller).overflowY !== 'auto') scroller = scroller.parentElement!;

  const posts = new Set<string>();
  let [frames, dropped, blank] = [0, 0, 0];
  let last = await new Promise(requestAnimationFrame);
  while (posts.size < count) {
    const now = await new Promise(requestAnimationFrame);
    frames += 1;
    dropped += Math.max(0, Math.round(((now - last) * 60) / 1000) - 1);
    // The list moves the place as well, when pages go from above.
    scroller.scrollTop += speed * (now - last);
    last = now;
    document.querySelectorAll<HTMLElement>(selector).forEach((card) => posts.add(card.dataset.testid!));
    const middle = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    if (middle instanceof HTMLImageElement && !middle.complete) blank += 1;
  }
  return { posts: posts.size, frames, dropped, blank };
}
