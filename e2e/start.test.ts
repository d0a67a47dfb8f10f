import type { Page } from '@playwright/test';

import { expect, openTab, signIn, switchAccount, test } from './test';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('without a network the app starts in the company that the device can act for', async ({
  page,
  server,
  returnAs,
}) => {
  server.goAway();
  await returnAs('luis', { companyId: 'estudio-norte' });
  await expect(openTab(page, 'Hoy')).toBeVisible();

  await page.evaluate(() => localStorage.setItem('quorvane.accounts.active-company-id', 'barberia-sur'));
  await page.goto('/');
  await expect(openTab(page, 'Inicio')).toBeVisible();
  server.comeBack();
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await expect(async () => {
    await leaveAndReturn(page);
    await expect(page.getByRole('button', { name: 'Cambiar de cuenta' })).toBeVisible({ timeout: 1000 });
  }).toPass();
  await switchAccount(page, 'Barbería Sur');
  await expect(page).toHaveURL('/hoy');
});

test('what was loaded once shows without a network, and what was not can be asked for again', async ({
  page,
  server,
  returnAs,
}) => {
  const alert = page.getByText('Recordatorio de cita');
  server.goAway();
  await returnAs('ana', { path: '/alert-preferences' });
  await expect(page.getByText('No pudimos cargar tus alertas.')).toBeVisible();
  server.comeBack();
  await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await expect(alert).toBeVisible();

  server.goAway();
  await page.reload();
  await expect(alert).toBeVisible();
  await expect(page.getByText('Sin conexión: ves lo último guardado.')).toBeVisible();
});

test('a second tab is a visit of its own, for somebody else', async ({ page, context, returnAs }) => {
  await returnAs('ana', { path: '/profile' });
  const name = (tab: Page) => tab.getByTestId('profile-account-title');
  await expect(name(page)).toHaveText('Ana Torres');
  const other = await context.newPage();
  await other.goto('/');
  await signIn(other, 'luis@example.com');
  await expect(openTab(other, 'Inicio')).toBeVisible();

  for (const tab of [page, other]) await tab.goto('/profile');
  await expect(name(page)).toHaveText('Ana Torres');
  await expect(name(other)).toContainText('Luis Rey');
});

test('a page that Safari keeps for the way back leaves the sign-in to the next one', async ({
  page,
  context,
  returnAs,
}) => {
  const change = (type: string) =>
    page.evaluate((name) => {
      dispatchEvent(new PageTransitionEvent(name, { persisted: true }));
      return document.body.checkVisibility();
    }, type);
  await returnAs('ana', { path: '/profile' });
  await expect(openTab(page, 'Perfil')).toBeVisible();
  await change('pagehide');
  const next = await context.newPage();
  await next.goto('/profile');
  await expect(next.getByTestId('profile-account-title')).toHaveText('Ana Torres');

  // What is refused to the kept page says nothing about whoever is signed in by now, and nobody sees it any more.
  await page.route('/api/**', (route) => route.fulfill({ status: 401, body: '{}' }));
  const refusal = page.waitForResponse('/api/auth/token/refresh');
  await page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
  await refusal;
  await next.reload();
  await expect(next.getByTestId('profile-account-title')).toHaveText('Ana Torres');
  expect(await change('pageshow')).toBe(false);
  await expect(page).toHaveURL('/login');
});

test('a browser that lets sites store nothing has the app until it is closed', async ({ page }) => {
  await page.addInitScript(() => {
    const deny = () => {
      throw new DOMException('Access is denied for this document.', 'SecurityError');
    };
    for (const name of ['localStorage', 'sessionStorage']) Object.defineProperty(window, name, { get: deny });
  });
  await page.goto('/');
  await signIn(page, 'ana@example.com');
  await expect(openTab(page, 'Inicio')).toBeVisible();
});

test('a full storage shows what it holds, and is empty once the person signs out', async ({
  page,
  context,
  baseURL: origin = '',
  server,
  returnAs,
}) => {
  const waitlist = page.getByText('Lista de espera');
  await returnAs('ana', { path: '/citas' });
  await expect(waitlist).toBeVisible();
  expect(await storedText(page)).toContain('Estudio Norte');
  const devTools = await context.newCDPSession(page);
  const { usage } = await devTools.send('Storage.getUsageAndQuota', { origin });
  await devTools.send('Storage.overrideQuotaForOrigin', { origin, quotaSize: usage });
  server.goAway();
  await page.reload();
  await expect(waitlist).toBeVisible();

  server.comeBack();
  await page.goto('/settings');
  await page.getByTestId('settings-sign-out').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cerrar sesión' }).click();
  await expect(page).toHaveURL('/login');
  await expect.poll(() => storedText(page)).not.toContain('Estudio Norte');
  await signIn(page, 'luis@example.com');
  await expect(openTab(page, 'Inicio')).toBeVisible();
});

test('when the database ends the app takes a new one, and says so when it gets none', async ({
  page,
  server,
  returnAs,
}) => {
  const waitlist = page.getByText('Lista de espera');
  const endDatabase = () => page.workers()[0]!.evaluate(() => self.close());
  await returnAs('ana');
  await expect(openTab(page, 'Inicio')).toBeVisible();
  expect(page.workers()).toHaveLength(1);
  await endDatabase();
  await page.getByRole('tab', { name: 'Citas' }).click();
  await expect(waitlist).toBeVisible();
  await endDatabase();
  server.goAway();
  await page.reload();
  await expect(waitlist).toBeVisible();

  await page.route('**/database-*.js', (route) => route.abort());
  await page.reload();
  await expect(page.getByText('Esto necesita conexión. Intenta de nuevo cuando tengas red.')).toBeVisible();
  await page.unroute('**/database-*.js');
  server.comeBack();
  await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await expect(waitlist).toBeVisible();
});

test('texts follow the font size of the browser, up to a limit', async ({ page }) => {
  await page.goto('/');
  const email = page.getByTestId('login-email-input');
  const button = page.getByText('Enviar código', { exact: true });
  for (const [chosen, shown] of Object.entries({ 16: 16, 20: 20, 40: 25.6 })) {
    await page.locator('html').evaluate((root, size) => (root.style.fontSize = `${size}px`), chosen);
    for (const text of [email, button]) await expect(text).toHaveCSS('font-size', `${shown}px`);
  }
});

test('a device that asks for less motion gets sheets that do not slide', async ({ page, returnAs }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await returnAs('ana');
  await page
    .getByTestId(/^post-moderate-/)
    .first()
    .click();
  await expect(page.getByTestId('moderation-sheet')).toHaveCSS('animation-name', 'none');
});

test.describe('in a French browser', () => {
  test.use({ locale: 'fr-FR' });

  test('the texts follow the server, and the language that was chosen', async ({
    page,
    server,
    returnAs,
  }) => {
    const title = 'quorvane.settings.title';
    server.world.changeText(title, {
      defaultValue: 'Ajustes',
      translations: { en: 'Options', fr: 'Options' },
    });
    await returnAs('ana', { path: '/agendar/estudio-norte' });
    await expect(page.getByText('Coupe', { exact: true })).toBeVisible();
    await page.goto('/company-application');
    await expect(page.getByText('Cheveux', { exact: true })).toBeVisible();
    await page.goto('/settings');
    await expect(heading(page, 'Langue')).toBeVisible();
    await expect(heading(page, 'Options')).toBeVisible();

    await page.getByRole('radio', { name: 'English' }).click();
    await expect(heading(page, 'Language')).toBeVisible();
    await expect
      .poll(() => server.received('PUT /api/clients/language').map(({ body }) => body))
      .toEqual([{ language: 'en' }]);
    await page.goto('/agendar/estudio-norte');
    await expect(page.getByText('Haircut', { exact: true })).toBeVisible();
    await page.goto('/company-application');
    await expect(page.getByText('Hair', { exact: true })).toBeVisible();
    server.goAway();
    await page.goto('/settings');
    await expect(heading(page, 'Language')).toBeVisible();
    await expect(heading(page, 'Options')).toBeVisible();
  });

  test('large text wraps where a narrow phone would cut it', async ({ page, returnAs }) => {
    await page.setViewportSize({ width: 320, height: 844 });
    const screens = {
      '/cliente?id=ana': ['client-call', 'client-whatsapp', 'client-book'],
      '/caja': ['cash-close-register', 'cash-register-today'],
    };
    for (const [path, testIds] of Object.entries(screens)) {
      await returnAs('luis', { companyId: 'estudio-norte', path });
      await page.locator('html').evaluate((root) => (root.style.fontSize = '32px'));
      for (const testId of testIds) {
        const room = page.getByTestId(testId).evaluate((box) => box.clientWidth - box.scrollWidth);
        expect(await room, testId).toBe(0);
      }
    }
  });
});

/** As when somebody looks at another app in between. */
function leaveAndReturn(page: Page): Promise<void> {
  return page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
}

/** All that the files of the database hold, as whoever has the device could read it. */
function storedText(page: Page): Promise<string> {
  return page.evaluate(async () => {
    const root = await navigator.storage.getDirectory();
    const folder = await (await root.getDirectoryHandle('.quorvane')).getDirectoryHandle('.opaque');
    // The types lack that a folder can be walked through.
    const files = folder as unknown as AsyncIterable<[string, FileSystemFileHandle]>;
    let text = '';
    for await (const [, handle] of files) text += await (await handle.getFile()).text();
    return text;
  });
}
