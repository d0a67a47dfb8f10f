import { openDay } from '../demo/schedule';
import { chooseDay, expect, test } from './test';

test('from the feed to a business, its posts and its services, and to a visit', async ({
  page,
  server: { world },
  returnAs,
}) => {
  world.followedCompanies = [{ personId: 'ana', id: 'estudio-norte', at: world.now() }];
  await returnAs('ana');
  await page
    .getByTestId(/^post-company-/)
    .first()
    .click();
  const follow = page.getByTestId('company-profile-follow');
  await expect(follow).toHaveText('Siguiendo');
  await follow.click();
  await expect(follow).toHaveText('Seguir');
  await expect(page.getByText('1284')).toBeVisible();
  await expect(follow).toBeFocused();
  await follow.click();
  await expect(follow).toHaveText('Siguiendo');
  await expect(page.getByText('1285')).toBeVisible();

  // In a high window the first posts aren't all.
  const tiles = page.getByTestId(/^company-profile-post-/);
  await page.setViewportSize({ width: 390, height: 1600 });
  await expect(tiles).toHaveCount(20);
  await page.setViewportSize({ width: 390, height: 844 });

  // A post opens in its place among the others, and leads back.
  const tile = tiles.nth(7);
  const postId = (await tile.getAttribute('data-testid'))!.replace('company-profile-post-', '');
  await tile.click();
  await expect(page.getByTestId(`post-card-${postId}`).filter({ visible: true })).toBeInViewport();
  await page.getByTestId('company-posts-back').click();

  await page.getByTestId('company-profile-tab-services').click();
  await page.getByTestId('company-profile-service-corte').click();
  const norte = world.companies.find(({ id }) => id === 'estudio-norte')!;
  await chooseDay(page, openDay(norte, 7));
  await page.getByTestId('booking-time-corte-10:30').click();
  await page.getByTestId('booking-continue').click();
  await page.getByTestId('booking-confirm').click();
  await expect(page.getByTestId('booking-done')).toBeVisible();
});

test('where nothing can be booked, people ask for a service; a reported story is gone from the photo too', async ({
  page,
  context,
  server,
  returnAs,
}) => {
  const lila = server.world.companies.find(({ id }) => id === 'taller-lila')!;
  const [service] = lila.services;
  lila.services.push({ ...service!, id: 'loose', categoryId: 'gone', name: 'Suelto', durationMinutes: 90 });
  await returnAs('ana', { path: '/company/taller-lila' });
  await context.route('https://wa.me/**', (route) => route.fulfill({ body: '' }));

  const avatar = page.getByTestId('company-profile-avatar');
  await avatar.click();
  await page.getByTestId('story-viewer-more').click();
  await page.getByTestId('moderation-report').click();
  await page.getByTestId('moderation-reason-spam').click();
  await page.getByTestId('moderation-send').click();
  await page.getByTestId('moderation-done').click();
  await expect(avatar).toHaveAttribute('aria-disabled', 'true');

  const lift = server.when('POST /api/services/catalog/sync', { status: 500 });
  await page.getByTestId('company-profile-tab-services').click();
  await expect(page.getByText('Esto necesita conexión.')).toBeVisible();
  lift();
  await page.getByTestId('retry').click();
  const loose = page.getByTestId('company-profile-service-loose');
  await expect(loose).toContainText('1 h 30 min');
  await expect(page.getByTestId('company-profile-services').getByRole('heading')).toHaveText([
    'Uñas',
    'Otros',
  ]);
  const [chat] = await Promise.all([page.waitForEvent('popup'), loose.click()]);
  expect(new URL(chat.url()).searchParams.get('text')).toContain('Suelto');
});

test('a private business is asked first, and shows nothing until it lets people in', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  await returnAs('ana', { path: '/company/casa-ambar' });
  const closed = page.getByTestId('company-profile-private');
  const request = page.getByTestId('company-profile-request-follow');
  await expect(closed).toContainText('Solicita seguirla');
  await request.click();
  await expect(request).toHaveText('Solicitado');
  await expect(closed).toContainText('Tu solicitud está pendiente.');
  await expect.poll(() => world.followRequests).toHaveLength(1);

  const refresh = async () => {
    await closed.hover();
    await page.mouse.wheel(0, -100);
    await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  };
  const profiles = () => server.received('GET /api/companies/casa-ambar/profile').length;
  // The request has the profile read again by itself.
  await expect.poll(profiles).toBe(2);
  await refresh();
  await expect.poll(profiles).toBe(3);
  expect(server.received('GET /api/posts*').map(({ name }) => name)).toEqual([]);

  world.followedCompanies = [{ personId: 'ana', id: 'casa-ambar', at: world.now() }];
  await refresh();
  await expect(page.getByTestId(/^company-profile-post-/).first()).toBeVisible();

  const follow = page.getByTestId('company-profile-follow');
  await follow.click();
  await page.getByTestId('alert-button-0').click();
  await expect(follow).toHaveText('Siguiendo');
  await page.goto('/home');
  const post = world.posts.find(({ companyId }) => companyId === 'casa-ambar')!;
  await page.getByTestId(`post-follow-${post.id}`).click();
  await expect(page.getByTestId('alert')).toContainText('¿Dejar de seguir a');
  await page.getByTestId('alert-button-1').click();
  await expect.poll(() => world.followedCompanies.some(({ id }) => id === 'casa-ambar')).toBe(false);
});

test('the staff see what the business hides, and each like once', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const posts = world.posts.filter(({ id }) => id.startsWith('estudio-norte-'));
  const byArtist = posts.find(({ employeeId, expiresAt }) => employeeId && !expiresAt)!;
  const hidden = posts.find(({ isHidden }) => isHidden)!;
  Object.assign(byArtist, { otherLikes: 4000 });
  Object.assign(hidden, { otherLikes: 300 });
  world.posts = [byArtist, hidden];
  world.mutedCompanies.push({ personId: 'luis', id: 'estudio-norte', at: world.now() });
  await returnAs('luis', { path: '/business-profile', companyId: 'estudio-norte' });
  await expect(page.getByText('4300')).toBeVisible();
  await page.getByTestId('company-profile-edit').click();
  await page.getByTestId('settings-company-privacy').click();
  for (const path of ['/company-settings', '/business-profile']) {
    await page.getByTestId('company-admin-back').last().click();
    await expect(page).toHaveURL(path);
  }
  await expect(page.getByTestId(`company-profile-post-hidden-${hidden.id}`)).toBeVisible();
  await page.getByTestId(`company-profile-post-${hidden.id}`).click();
  await expect(page.getByTestId(`post-hidden-${hidden.id}`)).toBeInViewport();
  // It would lead out of the company's mode.
  await expect(page.getByTestId(`post-company-${hidden.id}`)).toBeDisabled();
});
