import { expect, openTab, test } from './test';

test('a long feed stays where it is read while its oldest posts go, and begins anew when it is refreshed', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const everybody = [...world.companies, ...world.neighbours];
  world.followedCompanies = everybody.map(({ id }) => ({ id, personId: 'ana', at: world.now() }));
  const feed = 'POST /api/posts/following';
  const requests = () => server.received(feed);
  const scrollUntil = async (count: number) => {
    while (requests().length < count) {
      await page.mouse.wheel(0, 3000);
      await page.waitForTimeout(50);
    }
  };

  const firstPage = page.waitForResponse((response) => response.url().endsWith('/api/posts/following'));
  await returnAs('ana');
  const [newest] = (await (await firstPage).json()).posts;
  await expect(page.getByTestId(`post-card-${newest.id}`)).toBeInViewport();
  await page.mouse.move(195, 400);
  await scrollUntil(8);
  const answer = server.when(feed, { delayMs: 60_000 });
  await scrollUntil(9);
  const last = page.getByTestId(
    `post-card-${(requests().at(-1)?.body as { cursor: { id: string } }).cursor.id}`,
  );
  const topOfLast = () => last.evaluate((card) => card.getBoundingClientRect().top, null, { timeout: 500 });
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    const top = await topOfLast();
    await page.waitForTimeout(300);
    expect(await topOfLast()).toBe(top);
  }).toPass();
  const top = await topOfLast();
  const ninth = page.waitForResponse((response) => response.url().endsWith('/api/posts/following'));
  answer();
  const { posts } = await (await ninth).json();
  await expect(page.getByTestId(`post-card-${posts[0].id}`)).toBeInViewport();
  expect(Math.abs((await topOfLast()) - top)).toBeLessThan(2);
  await expect(page.getByTestId('feed-category-all')).toBeVisible();
  expect(requests()).toHaveLength(9);

  // The first page is gone.
  await openTab(page, 'Inicio').click();
  await expect(page.getByTestId(`post-card-${newest.id}`)).toBeInViewport();
  expect(requests()).toHaveLength(10);

  await page.mouse.move(195, 400);
  const refresh = page.getByRole('button', { name: 'Intentar de nuevo' });
  await expect(async () => {
    await page.mouse.wheel(0, -100);
    await expect(refresh).toBeVisible({ timeout: 500 });
  }).toPass();
  await refresh.click();
  await expect.poll(() => requests().length).toBe(11);
  expect(requests().at(-1)?.body).toMatchObject({ cursor: null });
  await expect(page.getByTestId(`post-card-${newest.id}`)).toBeInViewport();
});

test('who mutes a company goes on reading what is left in view', async ({ page, server, returnAs }) => {
  const { world } = server;
  const postsOf = (companyId: string) =>
    world.posts.filter((post) => post.companyId === companyId && !post.expiresAt && !post.isHidden);
  const [read, ...others] = postsOf('estudio-norte');
  const [first, muted] = postsOf('taller-lila');
  world.posts = [first!, read!, muted!, ...others].map((post, at) => ({
    ...post,
    createdAt: new Date(Date.now() - at * 60_000).toISOString(),
  }));
  await returnAs('ana');
  await page.mouse.move(195, 400);
  const topOf = async (id: string) => (await page.getByTestId(`post-card-${id}`).boundingBox())?.y ?? 0;
  await expect(async () => {
    await page.mouse.wheel(0, ((await topOf(muted!.id)) || 900) - 400);
    expect(Math.abs((await topOf(muted!.id)) - 400)).toBeLessThan(20);
  }).toPass();
  const top = await topOf(read!.id);
  await page.getByTestId(`post-moderate-${muted!.id}`).click();
  await page.getByTestId('moderation-mute').click();
  await expect(page.getByTestId(`post-card-${muted!.id}`)).toHaveCount(0);
  await expect.poll(async () => Math.abs((await topOf(read!.id)) - top)).toBeLessThan(2);
});
