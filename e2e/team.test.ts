import { companyWith } from '../demo/companies';
import { Permission } from '../src/modules/accounts/types';
import { expect, test } from './test';

const NORTE = 'estudio-norte';

test('a squad takes artists from others, and goes from the screen with its module', async ({
  page,
  server,
  returnAs,
}) => {
  const norte = companyWith(NORTE, server.world);
  const sheet = page.getByTestId('squad-sheet');
  const save = page.getByTestId('squad-save');
  await returnAs('luis', { companyId: NORTE, path: '/escuadras' });
  await expect(page.getByTestId('squad-manos')).toContainText(
    'Líder: InésIntegrantes (2): Valentina Restrepo de la Torre, Camilo',
  );
  await page.getByTestId('squads-new').click();
  await save.click();
  await expect(sheet.getByRole('alert')).toHaveText('Escribe el nombre de la escuadra.');
  await page.getByTestId('squad-name').fill(' Color ');
  await save.click();
  await expect(sheet.getByRole('alert')).toHaveText('Elige quién lidera la escuadra.');
  await expect(page.getByTestId('squad-leader-ines')).toHaveCount(0);
  await page.getByTestId('squad-members-marta').click();
  await page.getByTestId('squad-leader-marta').click();
  await expect(page.getByTestId('squad-members-marta')).toHaveCount(0);
  await page.getByTestId('squad-members-camilo').click();
  await expect(page.getByText('Cambio de escuadra: Camilo (Manos).')).toBeVisible();
  // Somebody else was quicker.
  norte.squads.push({ id: 'corte', name: 'Corte', leaderId: 'marta', memberIds: [] });
  await save.click();
  await expect(sheet.getByRole('alert')).toHaveText('Ese artista ya lidera otra escuadra.');
  await expect(page.getByTestId('squad-name')).toHaveValue(' Color ');
  norte.squads = norte.squads.filter(({ id }) => id !== 'corte');
  await save.click();
  await expect(sheet).toBeHidden();
  await expect(page.getByText('Integrantes (1): Valentina Restrepo de la Torre')).toBeVisible();
  expect(norte.squads.at(-1)).toMatchObject({ name: 'Color', leaderId: 'marta', memberIds: ['camilo'] });

  norte.modules.squads = false;
  server.world.journal.update();
  await expect(page).toHaveURL('/mi-negocio');
});

test('nobody gives away rights that they lack, and what is typed of a role outlasts a translation', async ({
  page,
  server,
  returnAs,
}) => {
  const norte = companyWith(NORTE, server.world);
  const ines = norte.staff.find(({ personId }) => personId === 'ines')!;
  const { RolesRead, RolesCreate, RolesUpdate, RolesDelete, PermissionsRead, SquadsRead, BookingsRead } =
    Permission;
  ines.rights = [RolesRead, RolesCreate, RolesUpdate, RolesDelete, PermissionsRead, SquadsRead];
  const switchOf = (code: string) => page.getByTestId(`role-permission-${code}`).getByRole('switch');
  const search = page.getByTestId('role-permission-search');
  await returnAs('ines', { companyId: NORTE, path: '/roles' });
  await expect(page.getByTestId(/^role-(admin|lider|recep|artista)/).first()).toContainText('Administrador');

  await page.getByTestId('role-admin').click();
  await expect(page.getByTestId('role-name')).not.toBeEditable();
  await expect(page.getByTestId('role-save')).toHaveCount(0);
  await page.getByTestId('role-copy').click();
  await expect(page.getByTestId('role-name')).toHaveValue('');
  await page.getByTestId('role-name').fill('Copia');
  await page.getByTestId('role-save').click();
  await expect(page.getByText('Copia', { exact: true })).toBeVisible();
  expect(norte.roles.at(-1)?.permissionCodes).toEqual([...ines.rights].sort());

  await page.getByTestId('role-fin-de-semana').click();
  await page.getByTestId('role-name').fill('Sábados');
  await search.fill('VER');
  await expect(switchOf(BookingsRead)).toBeChecked();
  await expect(switchOf(BookingsRead)).toBeDisabled();
  await switchOf(SquadsRead).click();
  await page.getByTestId('role-languages-en').click();
  await page.getByTestId('role-translation-name').fill('Saturdays');
  await page.getByTestId('role-translation-save').click();
  await expect(page.getByTestId('role-name')).toHaveValue('Sábados');
  await expect(search).toHaveValue('VER');
  await page.getByTestId('role-save').click();
  await expect(page.getByText('Sábados', { exact: true })).toBeVisible();
  expect(norte.roles.find(({ id }) => id === 'fin-de-semana')).toMatchObject({
    permissionCodes: expect.arrayContaining([BookingsRead, SquadsRead]),
    translations: { en: { name: 'Saturdays' } },
  });

  await page.getByTestId('role-fin-de-semana').click();
  await page.getByTestId('role-delete').click();
  // A colleague is faster.
  norte.roles = norte.roles.filter(({ id }) => id !== 'fin-de-semana');
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect(page.getByTestId('role-sheet')).toBeHidden();
});
