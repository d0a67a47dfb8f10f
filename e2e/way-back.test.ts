import { openDay } from '../demo/schedule';

import { choosePhoto } from './choose-photo';
import { chooseDay, expect, test } from './test';

const WINDOWS = [
  { name: 'a story', path: '/', button: 'stories-bar-taller-lila', window: 'story-viewer-company' },
  { name: 'the sheet of a post', path: '/', button: /^post-moderate-/, window: 'moderation-sheet' },
  { name: 'a question', path: '/cita/', button: 'visit-cancel', window: 'alert' },
  {
    name: 'the editor of photos',
    path: '/new-post',
    button: 'new-post-photo-1',
    window: 'photo-text-editor-canvas',
  },
];

for (const { name, path, button, window } of WINDOWS) {
  test(`the browser's way back closes ${name}, and only then leaves the page`, async ({
    page,
    server,
    returnAs,
  }) => {
    const address = path === '/cita/' ? path + server.world.bookings[0]!.groupId : path;
    if (path === '/new-post') {
      await returnAs('luis', { path, companyId: 'estudio-norte' });
      await choosePhoto(page, button as string);
      await expect(page.getByRole('button', { name: 'Quitar foto' })).toBeVisible();
    } else {
      await returnAs('ana', { path: address });
    }
    for (let time = 0; time < 2; time++) {
      await page.getByTestId(button).first().click();
      await expect(page.getByTestId(window)).toBeVisible();
      await page.goBack();
      await expect(page.getByTestId(window)).toHaveCount(0);
      await expect(page).toHaveURL(address);
    }
    await page.goBack();
    await expect(page).toHaveURL('/favicon.ico');
  });
}

test('of several windows, the one in front closes first', async ({ page, returnAs }) => {
  await returnAs('luis', { path: '/promociones', companyId: 'estudio-norte' });
  await page.getByRole('button', { name: 'Nueva promoción' }).click();
  await page.getByTestId('promotion-add-rule').click();
  await page.getByRole('radio', { name: 'Fecha fija' }).click();
  await page.getByTestId('rule-from').click();
  for (const window of ['date-card', 'rule-save', 'promotion-save']) {
    await expect(page.getByTestId(window)).toBeVisible();
    await page.goBack();
    await expect(page.getByTestId(window)).toHaveCount(0);
  }
  await expect(page).toHaveURL('/promociones');
  await page.goBack();
  await expect(page).toHaveURL('/favicon.ico');
});

test('what leads from a window to another page leaves nothing of it on the way back', async ({
  page,
  returnAs,
}) => {
  await returnAs('luis', { path: '/clientes', companyId: 'estudio-norte' });
  await page.getByTestId('clients-add').click();
  await page.getByTestId('client-new-name').fill('Eva Gil');
  await page.getByTestId('client-new-save').click();
  await expect(page).toHaveURL(/\/cliente\?/);
  await page.goBack();
  await expect(page).toHaveURL('/clientes');
  await page.goForward();
  await expect(page).toHaveURL(/\/cliente\?/);
  await page.goBack();
  await page.goBack();
  await expect(page).toHaveURL('/favicon.ico');
});

test('the visits, opened from a notice over the last step of a booking, have no booking beneath them', async ({
  page,
  server,
  returnAs,
}) => {
  await returnAs('ana', { path: '/citas' });
  await page.getByTestId(`visit-${server.world.bookings[0]!.groupId}`).click();
  await page.getByTestId('visit-book-again').click();
  await page.getByTestId('booking-service-corte').click();
  await page.getByRole('button', { name: 'Continuar con "Corte"' }).click();
  await chooseDay(page, openDay(server.world.companies[0]!, 7));
  await page.getByTestId('booking-time-corte-10:30').click();
  await page.getByTestId('booking-continue').click();
  const answer = server.when('POST /api/bookings', { delayMs: 60_000 });
  await page.getByTestId('booking-confirm').click();
  await expect.poll(() => server.received('POST /api/bookings').length).toBe(1);
  server.goAway();
  answer();
  await page.getByRole('button', { name: 'Ver mis citas' }).click();
  await expect(page).toHaveURL('/citas');
  await page.goBack();
  await expect(page).not.toHaveURL(/agendar/);
  await expect(page.getByTestId('booking-confirm')).toHaveCount(0);
});

test('a question goes with the page that asked', async ({ page, server, returnAs }) => {
  await returnAs('ana', { path: '/citas' });
  await page.getByTestId(`visit-${server.world.bookings[0]!.groupId}`).click();
  await page.getByTestId('visit-cancel').click();
  await expect(page.getByTestId('alert')).toBeVisible();
  // Its own entry in the history comes a moment after it.
  await expect.poll(() => page.evaluate(() => history.state.step)).toBe(1);
  // As from the list that browsers open on their button.
  await page.evaluate(() => History.prototype.go.call(history, -2));
  await expect(page).toHaveURL('/citas');
  await expect(page.getByTestId('alert')).toHaveCount(0);
});

test('a sheet beside a list stays, with what was typed, when the window becomes narrow', async ({
  page,
  returnAs,
}) => {
  await page.setViewportSize({ width: 1200, height: 800 });
  await returnAs('luis', { path: '/clientes', companyId: 'estudio-norte' });
  await page
    .getByRole('button', { name: /Ana Torres/ })
    .first()
    .click();
  await page.getByTestId('client-edit-open').click();
  const name = page.getByTestId('client-edit-name');
  await name.fill('Ana María Torres');
  await page.setViewportSize({ width: 390, height: 800 });
  await expect(name).toHaveValue('Ana María Torres');
  await page.getByTestId('client-edit-save').click();
  await expect(name).toHaveCount(0);
  await expect(page.getByTestId('client-card')).toHaveCount(0);
  await expect(page.getByRole('button', { name: /Ana María Torres/ }).first()).toBeVisible();
});
