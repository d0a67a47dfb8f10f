import { expect, openTab, test } from './test';

test('a shared post opens for anybody, and asks those to sign in who want to do more than read', async ({
  page,
  server,
  returnAs,
}) => {
  const post = server.world.posts.find(({ expiresAt, isHidden }) => !expiresAt && !isHidden)!;
  const card = page.getByTestId(`post-card-${post.id}`);
  const notice = page.getByTestId('shared-post-unavailable');
  const request = `GET /api/posts/${post.id}`;

  const lift = server.when(request, { status: 500 });
  await page.goto(`/p/${post.id}`);
  await expect(notice).toContainText('No pudimos cargar esta publicación');
  expect(server.received(request)).toHaveLength(3);
  lift();
  await notice.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await expect(card).toBeVisible();
  await expect(page.getByTestId(`post-moderate-${post.id}`)).toHaveCount(0);
  await page.getByTestId(`post-like-${post.id}`).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Iniciar sesión' }).click();
  await expect(page).toHaveURL('/login');
  expect(server.received('* /api/posts/*/like')).toHaveLength(0);

  await page.goto('/p/none');
  await notice.getByRole('button', { name: 'Ir al inicio' }).click();
  await expect(page).toHaveURL('/login');
  expect(server.received('GET /api/posts/none')).toHaveLength(1);

  await page.goto(`/p/${post.id}`);
  await page.getByTestId(`post-cta-${post.id}`).click();
  await expect(page).toHaveURL('/login');

  await returnAs('ana', { path: `/p/${post.id}` });
  await page.getByTestId(`post-company-${post.id}`).click();
  await expect(openTab(page, 'Inicio')).toBeVisible();

  // The server still gives what she has muted.
  const muted = server.world.posts.find(({ companyId }) => companyId === 'barberia-los-primos')!;
  await returnAs('ana', { path: `/p/${muted.id}` });
  await expect(notice).toContainText('Esta publicación ya no está disponible');
  await page.getByTestId('shared-post-back').click();
  await expect(page).toHaveURL('/');
  await expect(page.getByTestId('feed-list')).toBeVisible();
});
