import type { Page } from '@playwright/test';

import { clientRowId } from '../../demo/clients';
import type { World } from '../../demo/world';

import type { Write } from './write';

const NORTE = 'estudio-norte';
const inNorte = {
  as: 'luis',
  companyId: NORTE,
  saysFailed: (page: Page) => page.getByText(/^(No se pudo guardar|Sin conexión)\. /),
};
const noteOf = (clientId: string, { clientNotes }: World) => clientNotes.get(clientRowId(NORTE, clientId));
const packagesOf = (clientId: string, { clientPackages }: World) =>
  clientPackages.filter((held) => held.clientId === clientId);
const pageWithout = (page: Page, sheet: string) => page.locator(`body:not(:has([data-testid=${sheet}]))`);

export const clients: Record<string, Write> = {
  'adding a client': {
    ...inNorte,
    path: '/clientes',
    prepare: async (page) => {
      await page.getByTestId('clients-add').click();
      await page.getByTestId('client-new-name').fill('Zoe Prada');
    },
    press: ['client-new-save'],
    adds: true,
    request: 'POST /api/admin/clients/walk-in',
    done: ({ walkIns }) => walkIns.filter(({ name }) => name === 'Zoe Prada').length,
    saysDone: (page) => pageWithout(page, 'client-new').getByTestId('client-head').getByText('Zoe Prada'),
  },
  'editing a client': {
    ...inNorte,
    path: '/cliente?id=ana',
    prepare: async (page) => {
      await page.getByTestId('client-edit-open').click();
      await page.getByTestId('client-edit-name').fill('Ana de los martes');
    },
    press: ['client-edit-save'],
    request: 'PUT /api/admin/clients/*',
    done: (world) => noteOf('ana', world)?.name === 'Ana de los martes',
    saysDone: (page) => pageWithout(page, 'client-edit').getByText('Ana de los martes'),
    saysFailed: (page) => page.getByTestId('client-edit').getByRole('alert'),
  },
  'blocking a client': {
    ...inNorte,
    path: '/cliente?id=ana',
    prepare: (page) => page.getByTestId('client-block-control').click(),
    press: ['client-block-save'],
    request: 'PUT /api/admin/clients/*/block',
    done: (world) => Boolean(noteOf('ana', world)?.isBlocked),
    saysDone: (page) => pageWithout(page, 'client-block').getByTestId('client-blocked'),
  },
  'unblocking a client': {
    ...inNorte,
    path: '/cliente?id=estudio-norte-20',
    press: ['client-block-control', 'Desbloquear'],
    request: 'DELETE /api/admin/clients/*/block',
    done: (world) => !noteOf('estudio-norte-20', world)?.isBlocked,
    saysDone: (page) => page.getByText('Bloquear cliente', { exact: true }),
  },
  'giving a client a package': {
    ...inNorte,
    path: '/cliente?id=estudio-norte-2',
    prepare: async (page) => {
      await page.getByTestId('client-package-assign').click();
      await page.getByTestId('assign-package-cortes').click();
    },
    press: ['assign-package-save'],
    adds: true,
    request: 'POST /api/admin/clients/*/packages',
    done: (world) => packagesOf('estudio-norte-2', world).length,
    saysDone: (page) => pageWithout(page, 'assign-package').getByText('Cinco cortes'),
  },
  'taking a package from a client': {
    ...inNorte,
    path: '/cliente?id=ana',
    press: (world) => [`client-package-${packagesOf('ana', world)[0]!.id}-remove`, 'Eliminar'],
    request: 'DELETE /api/admin/clients/*/packages/*',
    done: (world) => packagesOf('ana', world).length === 0,
    saysDone: 'No tiene bonos.',
  },
};
