import { expect, test } from './test';

test('a consumer finds what they saved and like on their profile, also without a network', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const marksOfAna = (list: 'likedPosts' | 'savedPosts') => world[list].map(({ id }) => id);
  const tile = (tab: string, id: string | undefined) => page.getByTestId(`personal-${tab}-post-${id}`);
  const saved = marksOfAna('savedPosts');
  const id = saved.findLast((post) => !marksOfAna('likedPosts').includes(post))!;

  const recover = server.when('POST /api/posts/saved/sync', { status: 500 });
  await returnAs('ana', { path: '/profile' });
  await expect(page.getByText('Esto necesita conexión')).toBeVisible();
  recover();
  await page.getByTestId('retry').click();
  await expect(page.getByText(`${saved.length}guardados`)).toBeVisible();
  // It may lie where the button was, which keeps a second press from opening it.
  await page.mouse.wheel(0, 1);
  await tile('saved', id).click();
  await expect(page.getByTestId(`post-card-${id}`)).toBeInViewport();
  await page.getByTestId(`post-like-${id}`).click();
  await page.getByTestId('saved-back-button').click();
  await page.getByTestId('personal-profile-tab-liked').click();
  await expect(page.getByTestId(/^personal-liked-post-/).first()).toHaveAttribute(
    'data-testid',
    `personal-liked-post-${id}`,
  );

  await page.route('**/api/**', (route) => route.abort());
  await page.reload();
  await expect(tile('saved', id)).toBeVisible();
  await page.getByTestId('personal-profile-tab-liked').click();
  await tile('liked', id).click();
  await page.getByTestId(`post-save-${id}`).click();
  await page.getByTestId('liked-back-button').click();
  await page.getByTestId('personal-profile-tab-saved').click();
  await expect(tile('saved', id)).toBeVisible();

  await page.unroute('**/api/**');
  await page.reload();
  await expect(tile('saved', saved[0])).toBeVisible();
  await expect(tile('saved', id)).toBeHidden();
  expect(marksOfAna('savedPosts')).not.toContain(id);
});

test('a new name leaves the phone alone, and a phone may be from anywhere', async ({
  page,
  server,
  returnAs,
}) => {
  const ana = server.world.people.find(({ id }) => id === 'ana')!;
  await returnAs('ana', { path: '/edit-profile' });
  const phone = page.getByTestId('settings-phone');
  await expect(phone).toHaveValue('3004445566');
  // As on another device.
  ana.phone = '573009998877';
  await page.getByTestId('settings-name').fill('Ana Ríos');
  await page.getByTestId('settings-save').click();
  await expect(phone).toHaveValue('3009998877');
  expect(ana).toMatchObject({ name: 'Ana Ríos', phone: '573009998877' });

  await phone.fill('');
  await phone.pressSequentially('0033 6 12 34 56 78');
  const save = page.getByTestId('settings-save');
  server.when('PUT /api/clients/me', { status: 500, times: 1 });
  await save.click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(save).toBeFocused();
  await save.click();
  await expect.poll(() => ana.phone).toBe('33612345678');
  await page.reload();
  await expect(phone).toHaveValue('+33612345678');
  const country = page.getByTestId('settings-phone-country');
  await country.click();
  await page.getByRole('radio', { name: /España/ }).click();
  await expect(country).toBeFocused();
});
