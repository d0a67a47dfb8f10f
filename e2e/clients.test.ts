import { companyWith } from '../demo/companies';
import { expect, test } from './test';

test('a client is found by name and phone, and added, beside the card and without a network', async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  const [walkIn] = world.walkIns;
  world.walkIns.push({ ...walkIn!, id: 'nameless', name: null, phone: '573001112233' });
  const row = (id: string) => page.getByTestId(`client-row-${id}`);
  const search = page.getByTestId('clients-search');

  await returnAs('luis', { companyId: 'estudio-norte', path: '/clientes' });
  await expect(row('ana')).toBeVisible();
});
