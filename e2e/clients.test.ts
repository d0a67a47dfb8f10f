import { expect, openTab, test } from './test';

test('a client is found by name and phone, opened and added; the list works without a network, and beside a card', async ({
  page,
  server,
  returnAs,
}) => {
  const { walkIns } = server.world;
  walkIns.push({ ...walkIns[0]!, id: 'alvaro', name: 'Álvaro Niño', phone: '573001112233' });
  const rows = page.getByTestId(/^client-row-/);
  const search = page.getByTestId('clients-search');
  const count = (clients: number) => page.getByText(`Clientes: ${clients} · funciona sin conexión`);
  const head = page.getByTestId('client-head');

  await returnAs('luis', { companyId: 'estudio-norte', path: '/clientes' });
  await expect(count(23)).toBeVisible();
  await search.fill('12');
  await expect(page.getByTestId('clients-list')).toContainText('Ningún cliente coincide con la búsqueda.');
  await search.fill('111 22');
  await expect(rows).toHaveText(/Álvaro Niño/);
  await search.fill('alvaro n');
  await expect(rows).toHaveText(/Álvaro Niño/);
  await expect(page.getByText('1 cliente encontrado')).toBeAttached();
  await expect(count(23)).toBeVisible();
  await rows.click();
  await expect(page).toHaveURL('/cliente?id=alvaro');
  await expect(head).toContainText('Álvaro Niño');
  await page.getByTestId('client-book').click();
  await expect(openTab(page, 'Clientes')).toBeVisible();
  await page.getByTestId('new-booking-back').click();
  await expect(head).toContainText('Álvaro Niño');
  await page.goBack();
  await expect(search).toHaveValue('alvaro n');
  await expect(rows).toBeFocused();
  // The address of one of these pages holds his name and phone.
  const referrers = server.received('POST *').map(({ headers }) => headers.referer);
  expect(new Set(referrers)).toEqual(new Set([new URL('/', page.url()).href]));

  await search.fill('Zulema Paz');
  await page.getByTestId('clients-add').click();
  await expect(page.getByTestId('client-new-name')).toHaveValue('Zulema Paz');
  await page.getByTestId('client-new-save').click();
  await expect(head).toContainText('Zulema Paz');
  await page.goBack();
  await search.fill('');
  await expect(count(24)).toBeVisible();

  server.goAway();
  await page.setViewportSize({ width: 1200, height: 844 });
  await page.reload();
  await expect(page.getByTestId('clients-offline')).toBeVisible();
  const ana = page.getByTestId('client-row-ana');
  await ana.click();
  await expect(ana).toHaveAttribute('aria-pressed', 'true');
  await expect(head).toContainText('Ana Torres');
  await expect(ana).toBeFocused();
  await ana.press('Enter');
  await expect(page.getByRole('group', { name: 'Cliente' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByTestId('client-edit-open')).toBeFocused();
  await page.getByTestId('clients-segment-waitlist').click();
  await expect(page.getByTestId('clients-pick-one')).toBeVisible();
  await page.getByRole('button', { name: 'Ana Torres' }).first().click();
  await expect(head).toContainText('Ana Torres');
  await page.getByTestId('clients-segment-clients').click();
  await expect(head).toContainText('Ana Torres');
});
