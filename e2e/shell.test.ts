import type { Page } from '@playwright/test';

import { expect, openTab, switchAccount, test } from './test';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

function expectTabs(page: Page, names: string[]) {
  return expect(page.getByRole('tab')).toHaveText(names.map((name) => new RegExp(name)));
}

test('an owner of two companies works for one, then for the other, and goes back to being a customer', async ({
  page,
  returnAs,
}) => {
  await returnAs('luis');
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await switchAccount(page, 'Estudio Norte');
  await expect(page).toHaveURL('/hoy');
  await expect(openTab(page, 'Hoy')).toBeVisible();
  await expectTabs(page, ['Clientes', 'Vitrina', 'Hoy', 'Caja', 'Negocio']);

  await page.getByRole('tab', { name: 'Negocio' }).click();
  await page.reload();
  await expect(page).toHaveURL('/mi-negocio');
  await page.setViewportSize({ width: 1200, height: 800 });
  await expect(page.getByTestId('app-tab-rail')).toBeVisible();
  await switchAccount(page, 'Barbería Sur');
  await expect(page).toHaveURL('/hoy');

  await page.getByRole('tab', { name: 'Negocio' }).click();
  await expect(page.getByRole('button', { name: 'Cambiar de cuenta' })).toHaveText(/Barbería Sur/);
  await page.goBack();
  await expect(openTab(page, 'Hoy')).toBeVisible();
  await page.goForward();
  await switchAccount(page, 'Luis Rey');
  await expect(page).toHaveURL('/');
  await expect(openTab(page, 'Inicio')).toBeVisible();
});

test('a company shows what its member may do there, whatever the address says', async ({
  page,
  returnAs,
}) => {
  await returnAs('marta', { companyId: 'estudio-norte', path: '/clientes' });
  await expect(page).toHaveURL('/hoy');
  await expectTabs(page, ['Vitrina', 'Hoy', 'Caja', 'Negocio']);
  // An address that names no visit.
  await page.goto('/agenda-booking');
  await expect(page).toHaveURL('/hoy');

  await returnAs('clara', { companyId: 'taller-lila', path: '/hoy' });
  await expect(page).toHaveURL('/vitrina');
  await expectTabs(page, ['Vitrina', 'Negocio']);
  await page.goto('/my-alerts');
  await expect(page).toHaveURL('/mi-negocio');
});

test('somebody who acts for a company is asked before a personal link opens', async ({ page, returnAs }) => {
  await returnAs('luis', { companyId: 'estudio-norte', path: '/settings?from=mail' });
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText('Estás en modo Empresa');
  const change = question.getByRole('button', { name: 'Cambiar a mi cuenta' });
  await change.hover();
  await page.goBack();
  await page.reload();
  await change.click();
  await expect(heading(page, 'Configuración')).toBeVisible();
  await expect(page).toHaveURL('/settings?from=mail');
});

test("the browser's buttons go through the tabs as people did, also after a reload", async ({
  page,
  server,
  returnAs,
}) => {
  await returnAs('ana', { path: '/citas' });
  await page.getByTestId(`visit-${server.world.bookings[0]?.groupId}`).click();
  await expect(page).toHaveURL(/cita\//);
  await page.goBack();
  await page.getByRole('tab', { name: 'Inicio' }).click();
  await expect(page).toHaveURL('/');
  await page.goBack();
  await expect(openTab(page, 'Citas')).toBeVisible();

  await page.getByRole('tab', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Configuración' }).click();
  await page.getByRole('link', { name: 'Mis alertas' }).click();
  await expect(heading(page, 'Mis alertas')).toBeVisible();
  await page.reload();
  await expect(heading(page, 'Mis alertas')).toBeVisible();
  await expect(openTab(page, 'Perfil')).toBeVisible();
  await page.goBack();
  await expect(heading(page, 'Configuración')).toBeVisible();
  await expect(openTab(page, 'Perfil')).toBeVisible();
  await expect(page).toHaveTitle('Configuración · Quorvane');
  await page.getByTestId('settings-back').click();
  await expect(page).toHaveURL('/profile');

  await page.getByTestId('personal-profile-tab-following').click();
  await page.getByText('Estudio Norte').click();
  await expect(page).toHaveURL('/company/estudio-norte');
  await page.reload();
  await expect(openTab(page, 'Perfil')).toBeVisible();
});

test('a screen that fails leaves the tabs alone and can be drawn again', async ({ page, returnAs }) => {
  await returnAs('ana');
  await page.getByTestId('notifications-bell').click();
  const notice = page.getByRole('button', { name: 'Cita agendada' });
  await expect(notice).toBeVisible();
  // The inbox tells how long ago something was, the visit its date.
  await page.evaluate(() => {
    const { UTC } = Date;
    const repair = () => Object.assign(Date, { UTC });
    Object.assign(Date, { UTC: null });
    Object.assign(window, { repair });
  });
  await notice.click();
  await expect(page.getByTestId('route-error')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(4);

  await page.evaluate('repair()');
  await page.getByTestId('route-error-retry').click();
  await expect(heading(page, 'Cita')).toBeVisible();
});
