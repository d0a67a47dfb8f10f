import { expect, test } from './test';

const DISCOVER = 'POST /api/posts/discover';

test('who discovers what is near tells only roughly where they are, and finds a company while they type', async ({
  page,
  context,
  server,
  returnAs,
}) => {
  const { world } = server;
  world.posts = world.posts.filter(({ companyId }) => companyId !== 'nails-by-sofi');
  const notice = page.getByTestId('discover-global-notice');
  const list = page.getByTestId('feed-list');
  const post = list.getByText('Cejas Mariana').first();
  const nearby = page.getByRole('heading', { name: 'Cerca de ti · 30 km' });

  await returnAs('ana', { path: '/discover' });
  await expect(notice.getByTestId('discover-enable-location')).toBeVisible();
  // Whatever isn't granted is refused from then on.
  await context.grantPermissions([]);
  await expect(notice).toContainText('Tu navegador no permite ver tu ubicación');
  await expect(notice.getByRole('button')).toBeHidden();
  await context.setGeolocation({ latitude: 4.6097, longitude: -74.0817 });
  await context.grantPermissions(['geolocation']);
  await expect(nearby).toBeInViewport();
  await expect.poll(() => server.received(DISCOVER)).toHaveLength(2);

  const search = page.getByTestId('discover-search');
  await search.press('s');
  await page.waitForTimeout(500);
  const answer = server.when(DISCOVER, { delayMs: 60_000 });
  await search.pressSequentially('ofi');
  await expect.poll(() => server.received(DISCOVER)).toHaveLength(3);
  await expect(post).toBeInViewport();
  answer();
  const match = page.getByTestId('discover-result-nails-by-sofi');
  await expect(match).toBeVisible();
  await expect(post).toBeHidden();
  await expect(page.getByTestId('feed-empty')).toBeHidden();
  expect(server.received(DISCOVER).slice(2)).toMatchObject([
    { body: { cell: { lat: 92, lon: -1482 }, radiusKm: 30, query: 'sofi' } },
  ]);

  await match.click();
  await expect(page).toHaveURL('/company/nails-by-sofi');
  await page.goBack();
  await expect(match).toBeVisible();

  server.goAway();
  await search.fill('barber');
  const retry = page.getByTestId('retry');
  await expect(retry).toBeVisible();
  server.comeBack();
  await retry.click();
  await expect(page.getByTestId('discover-result-barberia-sur')).toBeVisible();
  await page.getByTestId('feed-category-unas').click();
  await expect(page.getByTestId('feed-empty-category')).toContainText('Todavía no hay publicaciones de Uñas');
  await page.getByTestId('feed-see-all').click();
  await expect(list.getByText('Barbería Sur').first()).toBeVisible();
  await page.getByTestId('discover-search-clear').click();
  await expect(nearby).toBeInViewport();
});

test('whoever allows it sees what is near, also when the browser goes on saying that it would ask', async ({
  page,
  context,
  returnAs,
}) => {
  // As on iPhones.
  await page.addInitScript(() => {
    navigator.permissions.query = async () =>
      Object.assign(new EventTarget(), { state: 'prompt' }) as PermissionStatus;
  });
  await context.setGeolocation({ latitude: 4.6097, longitude: -74.0817 });
  await context.grantPermissions(['geolocation']);
  await returnAs('ana', { path: '/discover' });
  await page.getByTestId('discover-enable-location').click();
  await expect(page.getByRole('heading', { name: 'Cerca de ti · 30 km' })).toBeInViewport();
});
