import { expect, openTab, test } from './test';

test('the home shows what was seen last, and takes likes, mutes and follows without a network', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const [norte, lila] = ['estudio-norte', 'taller-lila'];
  const newestOf = (companyId: string) =>
    world.posts.find((post) => post.companyId === companyId && !post.expiresAt && !post.isHidden)!;
  const [liked, muted] = [newestOf(norte), newestOf(lila)];
  const sent = (path: string) => server.received(`* /api/${path}`).map(({ name }) => name.split(' ')[0]);
  world.posts = [liked, muted, ...world.posts.filter(({ expiresAt }) => expiresAt)];
  world.followedCompanies = [norte, lila].map((id) => ({ id, personId: 'ana', at: world.now() }));
  liked.otherLikes = 4;

  const card = (id: string) => page.getByTestId(`post-card-${id}`);
  const like = page.getByTestId(`post-like-${liked.id}`);
  const save = page.getByTestId(`post-save-${liked.id}`);
  const ring = (companyId: string) => page.getByTestId(`stories-bar-${companyId}`);
  await returnAs('ana');
  await expect(card(liked.id)).toContainText('4');
  await expect(ring(lila)).toBeVisible();
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 2000);
  await expect(ring(lila)).not.toBeInViewport();
  await openTab(page, 'Inicio').click();
  await expect(ring(lila)).toBeInViewport();

  server.goAway();
  await like.click();
  await expect(card(liked.id)).toContainText('5');
  await like.click();
  await expect(card(liked.id)).toContainText('4');
  await save.click();
  await page.getByTestId(`post-moderate-${muted.id}`).click();
  await page.getByTestId('moderation-mute').click();
  await expect(card(muted.id)).toHaveCount(0);
  await expect(ring(lila)).toHaveCount(0);
  await expect(ring(norte)).toBeVisible();

  await page.reload();
  await expect(save).toHaveAccessibleName('Quitar de guardados');
  await expect(card(muted.id)).toHaveCount(0);
  // Of this category nothing was read yet.
  await page.getByTestId('feed-category-mascotas').click();
  await expect(page.getByText('Esto necesita conexión.')).toBeVisible();
  server.comeBack();
  await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await page.getByTestId('feed-see-all').click();
  await expect(card(liked.id)).toBeVisible();

  await page.reload();
  await expect.poll(() => sent(`companies/${lila}/mute`)).toEqual(['POST']);
  expect(sent(`posts/${liked.id}/like`)).toEqual(['DELETE']);
  await page.getByTestId(`post-follow-${liked.id}`).click();
  await expect(page.getByText('Las empresas que sigues todavía no publicaron nada.')).toBeVisible();
  await page.getByText('Descubre negocios cerca de ti').click();
  await expect(page).toHaveURL('/discover');
});
