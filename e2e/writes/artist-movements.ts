import type { World } from '../../demo/world';

import type { Write } from './write';

const here = { as: 'luis', companyId: 'estudio-norte' };
const entriesFor = (description: string, { books }: World) =>
  books.get(here.companyId)!.entries.filter((entry) => entry.description === description);

export const artistMovements: Record<string, Write> = {
  'paying an artist': {
    ...here,
    path: '/movimiento-artista?id=marta',
    prepare: (page) => page.getByTestId('artist-movement-description').fill('Adelanto'),
    press: ['artist-movement-save'],
    adds: true,
    request: 'POST /api/transactions/employee-movements',
    done: (world) => entriesFor('Adelanto', world).length,
    saysDone: 'Registrado',
    saysFailed: (page) => page.getByTestId('artist-movement').getByRole('alert'),
  },
  'cancelling a loan to an artist': {
    ...here,
    path: '/artista?id=marta',
    prepare: async (page) => {
      await page.getByTestId('artist-loan').click();
      await page.getByTestId('artist-movement-amount').fill('20000');
      await page.getByTestId('artist-movement-save').click();
      await page.getByRole('button', { name: 'Listo' }).click();
    },
    press: ['Anular', 'alert-button-1'],
    request: 'POST /api/transactions/employee-movements/*/cancel',
    done: (world) => entriesFor('Préstamo a Marta', world).filter(({ isReversal }) => isReversal).length,
    saysDone: (page) => page.getByText('Anulado', { exact: true }),
    saysFailed: 'No se pudo guardar',
  },
};
