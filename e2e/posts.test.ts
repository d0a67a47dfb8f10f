import { companyWith } from '../demo/companies';
import { choosePhoto } from './choose-photo';
import { expect, test } from './test';

const NORTE = 'estudio-norte';

test('a post is published, gets another text, is hidden, shown and deleted', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  companyWith(NORTE, world).addressInPostsDefault = true;
  await returnAs('luis', { path: '/business-profile', companyId: NORTE });
  await page.getByTestId('company-profile-new-post').click();
  const publish = page.getByTestId('new-post-publish');
  await choosePhoto(page, 'new-post-photo-1');
  await expect(page.getByText('Fotos (1/3)')).toBeVisible();
  await choosePhoto(page, 'new-post-photo-3');
  await expect(page.getByText('Fotos (2/3)')).toBeVisible();
  const text = '50% off #hoy & más\n¿Vienes? https://wa.me/573004445566?text=Quiero%20ir';
  await page.getByTestId('new-post-caption').fill(` ${text} `);
  await expect(publish).toBeDisabled();
  await page.getByTestId('post-category-cabello').click();
  await page.getByRole('switch', { name: 'Mostrar la dirección' }).click();
  await publish.click();
  await expect(publish).toBeHidden();

  // The device hasn't stored the new list yet.
  await page.reload();
  const post = world.posts.at(-1)!;
  const tile = page.getByTestId(`company-profile-post-${post.id}`);
  await expect(tile).toBeVisible();
  expect(post).toMatchObject({ categoryIds: ['cabello'], showsAddress: false });
  expect(post.images).toHaveLength(2);
  post.employeeId = 'marta';
  await tile.click();

  const card = page.getByTestId(`post-card-${post.id}`);
  await expect(card.getByTestId(`post-metrics-${post.id}`)).toBeVisible();
  const openMenu = () => page.getByTestId(`post-more-${post.id}`).click();
  const choose = (name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();
  await openMenu();
  await choose('Editar descripción');
  const caption = page.getByTestId('edit-caption-text');
  await expect(caption).toHaveValue(text);
  await caption.fill('  ');
  const saveCaption = page.getByTestId('edit-caption-save');
  server.when('PATCH */caption', { status: 404, times: 1 });
  await saveCaption.click();
  await expect(page.getByText('Vuelve a abrir la pantalla.')).toBeVisible();
  await choose('Cerrar');
  await saveCaption.click();
  await expect(card).not.toContainText('50%');
  expect(post.caption).toBeNull();
  await openMenu();
  await choose('Editar descripción');
  await expect(caption).toHaveValue('');
  // A colleague writes one meanwhile.
  post.caption = 'Recién salida';
  await saveCaption.click();
  await expect(caption).toBeHidden();
  expect(post.caption).toBe('Recién salida');
  await openMenu();
  await choose('Editar descripción');
  await page.getByRole('button', { name: 'Cancelar' }).click();

  await openMenu();
  await choose('Ocultar');
  const banner = page.getByTestId(`post-hidden-${post.id}`);
  await expect(banner).toBeVisible();
  await openMenu();
  await choose('Volver a mostrar');
  await expect(banner).toBeHidden();

  const lift = server.when('DELETE /api/admin/posts/*', { status: 403 });
  await openMenu();
  await choose('Eliminar');
  await choose('Eliminar');
  await expect(page.getByText('No se pudo guardar')).toBeVisible();
  await choose('Cerrar');
  await expect(card).toBeVisible();
  lift();
  await openMenu();
  await choose('Eliminar');
  await choose('Eliminar');
  await expect(card).toBeHidden();

  // Nor does a link bring its own words.
  await page.goto('/edit-caption/estudio-norte-1?caption=Ajeno');
  await expect(page).toHaveURL('/business-profile');
});

test('the way back leads out of a post only once it is known that it was published', async ({
  page,
  server,
  returnAs,
}) => {
  await returnAs('luis', { path: '/business-profile', companyId: NORTE });
  await page.getByTestId('company-profile-new-post').click();
  await choosePhoto(page, 'new-post-photo-1');
  await page.getByTestId('new-post-caption').fill('Balayage');
  await page.getByTestId('post-category-cabello').click();
  const refuse = server.when('POST /api/admin/posts', { delayMs: 60_000, status: 403, times: 1 });
  const publish = page.getByTestId('new-post-publish');
  await publish.click();
  await page.goBack();
  refuse();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cerrar' }).click();
  await expect(page.getByTestId('new-post-caption')).toHaveValue('Balayage');
  await publish.click();
  await expect(page).toHaveURL('/business-profile');
  await page.goBack();
  await expect(page).toHaveURL('/favicon.ico');
});

test('an artist publishes a story of the own work', async ({ page, server: { world }, returnAs }) => {
  world.posts = [];
  await returnAs('marta', { path: '/business-profile', companyId: NORTE });
  const photo = page.getByTestId('company-profile-avatar');
  await expect(photo).toHaveAttribute('aria-disabled', 'true');
  await page.getByTestId('company-profile-new-story').click();
  await choosePhoto(page, 'new-story-photo');
  await page.getByTestId('photo-text-editor-close').click();
  await expect(page.getByText('Toca la foto para agregar o cambiar texto.')).toBeVisible();
  await page.getByTestId('post-category-cabello').click();
  await expect(page.getByTestId('new-story-publish')).toBeDisabled();
  await page.getByRole('radio', { name: 'Corte' }).click();
  await page.getByTestId('new-story-publish').click();
  await expect(photo).not.toHaveAttribute('aria-disabled', 'true');
  expect(world.posts).toMatchObject([{ caption: null, employeeId: 'marta', serviceId: 'corte' }]);
});

test('a photo that the browser cannot show is published as it was picked, or another is chosen', async ({
  page,
  server: { world },
  returnAs,
}) => {
  const photo = { name: 'IMG_1.HEIC', mimeType: 'image/heic', buffer: Buffer.from('from an iPhone') };
  for (const [form, tile] of [
    ['new-post', 'new-post-photo-1'],
    ['new-story', 'new-story-photo'],
  ] as const) {
    await returnAs('luis', { path: `/${form}`, companyId: NORTE });
    await choosePhoto(page, tile, { ...photo, mimeType: 'image/tiff' });
    await expect(page.getByText('Esta foto no se puede mostrar aquí.')).toBeVisible();
    await page.getByTestId('post-category-cabello').click();
    const publish = page.getByTestId(`${form}-publish`);
    await publish.click();
    await expect(page.getByText('No aceptamos este tipo de foto.')).toBeVisible();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Cerrar' }).click();

    await choosePhoto(page, tile, photo);
    await publish.click();
    await expect(publish).toBeHidden();
    const published = world.uploadedPhotos.get(world.posts.at(-1)!.images[0]!.photoBlobId)!;
    expect(published).toMatchObject({ name: photo.name, type: photo.mimeType });
    expect(await published.text()).toBe('from an iPhone');
  }
});
