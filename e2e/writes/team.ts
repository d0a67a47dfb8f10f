import type { Page } from '@playwright/test';

import type { World } from '../../demo/world';

import { pageWithout } from './page-without';
import type { Write } from './write';

const inNorte = { as: 'luis', companyId: 'estudio-norte' };
const squads = { ...inNorte, path: '/escuadras' };
const roles = { ...inNorte, path: '/roles' };
const salon = ({ companies }: World) => companies[0]!;
const role = (world: World) => salon(world).roles.find(({ id }) => id === 'fin-de-semana');
const alertIn = (testId: string) => (page: Page) => page.getByTestId(testId).getByRole('alert');
const saysFailed = alertIn('squad-sheet');

export const team: Record<string, Write> = {
  'adding a squad': {
    ...squads,
    prepare: async (page) => {
      await page.getByTestId('squads-new').click();
      await page.getByTestId('squad-name').fill('Color');
      await page.getByTestId('squad-leader-marta').click();
    },
    press: ['squad-save'],
    request: 'POST /api/admin/squads',
    done: (world) => salon(world).squads.filter(({ name }) => name === 'Color').length,
    saysDone: (page) => pageWithout(page, 'squad-sheet').getByText('Color', { exact: true }),
    saysFailed,
  },
  'changing a squad': {
    ...squads,
    prepare: async (page) => {
      await page.getByTestId('squad-manos').click();
      await page.getByTestId('squad-name').fill('Uñas');
    },
    press: ['squad-save'],
    request: 'PUT /api/admin/squads/*',
    done: (world) => salon(world).squads.filter(({ name }) => name === 'Uñas').length,
    saysDone: (page) => pageWithout(page, 'squad-sheet').getByText('Uñas', { exact: true }),
    saysFailed,
  },
  'deleting a squad': {
    ...squads,
    prepare: (page) => page.getByTestId('squad-manos').click(),
    press: ['squad-delete', 'Eliminar'],
    request: 'DELETE /api/admin/squads/*',
    done: (world) => salon(world).squads.every(({ id }) => id !== 'manos'),
    saysDone: (page) => pageWithout(page, 'squad-sheet', 'squad-manos'),
    saysFailed,
  },
  'adding a role': {
    ...roles,
    prepare: async (page) => {
      await page.getByTestId('roles-new').click();
      await page.getByTestId('role-name').fill('Ayuda');
    },
    press: ['role-save'],
    request: 'POST /api/admin/roles',
    done: (world) => salon(world).roles.filter(({ name }) => name === 'Ayuda').length,
    saysDone: (page) => pageWithout(page, 'role-sheet').getByText('Ayuda', { exact: true }),
    saysFailed: alertIn('role-sheet'),
  },
  'changing a role': {
    ...roles,
    prepare: async (page) => {
      await page.getByTestId('role-fin-de-semana').click();
      await page.getByTestId('role-name').fill('Sábados');
    },
    press: ['role-save'],
    request: 'PUT /api/admin/roles/*',
    done: (world) => role(world)?.name === 'Sábados',
    saysDone: (page) => pageWithout(page, 'role-sheet').getByText('Sábados', { exact: true }),
    saysFailed: alertIn('role-sheet'),
  },
  'translating a role': {
    ...roles,
    prepare: async (page) => {
      await page.getByTestId('role-fin-de-semana').click();
      // The sheet has come to rest once this is done.
      await page.getByTestId('role-name').click();
      await page.getByTestId('role-languages-fr').click();
      await page.getByTestId('role-translation-name').fill('Week-end');
    },
    press: ['role-translation-save'],
    request: 'PUT /api/admin/roles/*/translations/fr',
    done: (world) => role(world)?.translations?.fr?.name === 'Week-end',
    saysDone: (page) => page.getByTestId('role-languages-fr').getByText('Traducida'),
    saysFailed: alertIn('role-translation'),
  },
  'deleting a role': {
    ...roles,
    prepare: (page) => page.getByTestId('role-fin-de-semana').click(),
    press: ['role-delete', 'Eliminar'],
    request: 'DELETE /api/admin/roles/*',
    done: (world) => role(world) === undefined,
    saysDone: (page) => pageWithout(page, 'role-sheet', 'role-fin-de-semana'),
    saysFailed: alertIn('role-sheet'),
  },
  'giving an artist a role': {
    ...inNorte,
    path: '/artist-form?artistId=marta',
    prepare: (page) => page.getByTestId('artist-role-recepcionista').click(),
    press: ['artist-save'],
    request: 'PUT /api/admin/employees/*/access',
    done: (world) => salon(world).staff.some(({ roleId }) => roleId === 'recepcionista'),
    saysDone: (page) => pageWithout(page, 'artist-form'),
    saysFailed: (page) => page.getByText(/^(No se pud|Guardamos al artista, pero)/),
  },
};
