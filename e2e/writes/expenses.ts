import type { Page } from '@playwright/test';

import type { World } from '../../demo/world';

import { pageWithout } from './page-without';
import type { Write } from './write';

const here = { as: 'luis', companyId: 'estudio-norte', saysFailed: 'No se pudo guardar' };
/** Without a network, the newest record can't be read, and nothing is sent. */
const saysUnchanged = (page: Page) => page.getByText(/No se pudo guardar|Esto necesita conexión/);
const bookOf = ({ books }: World) => books.get(here.companyId)!;
const rent = (world: World) => bookOf(world).recurringExpenses.find(({ id }) => id === 'rent')!;
const entriesFor = (description: string, world: World) =>
  bookOf(world).entries.filter((entry) => entry.description === description);

async function fillIn(page: Page, description: string): Promise<void> {
  await page.getByTestId('cash-movement-amount').fill('30000');
  await page.getByTestId('cash-movement-description').fill(description);
}

export const expenses: Record<string, Write> = {
  'writing down an expense': {
    ...here,
    path: '/gasto',
    prepare: (page) => fillIn(page, 'Toallas'),
    press: ['cash-movement-save'],
    adds: true,
    request: 'POST /api/transactions/expenses',
    done: (world) => entriesFor('Toallas', world).length,
    saysDone: (page) => pageWithout(page, 'cash-movement'),
  },
  'writing down an income': {
    ...here,
    path: '/gasto?kind=income',
    prepare: (page) => fillIn(page, 'Monedas'),
    press: ['cash-movement-save'],
    request: 'POST /api/transactions/cash-injections',
    done: (world) => entriesFor('Monedas', world).length,
    saysDone: (page) => pageWithout(page, 'cash-movement'),
  },
  'cancelling an expense': {
    ...here,
    path: '/gastos',
    prepare: async (page) => {
      await page.getByTestId('expenses-new-expense').click();
      await fillIn(page, 'Toallas');
      await page.getByTestId('cash-movement-save').click();
    },
    press: ['Anular', 'alert-button-1'],
    request: 'POST /api/transactions/expenses/*/cancel',
    done: (world) => entriesFor('Toallas', world).filter(({ isReversal }) => isReversal).length,
    saysDone: (page) => page.getByText('Anulado', { exact: true }),
  },
  'adding a recurring expense': {
    ...here,
    path: '/recurrente',
    prepare: async (page) => {
      await page.getByTestId('recurring-description').fill('Internet');
      await page.getByTestId('recurring-amount').fill('90000');
      // Today's would be entered at once.
      await page.getByTestId('recurring-date-next').click();
    },
    press: ['recurring-save'],
    request: 'POST /api/recurring-expenses',
    done: (world) => bookOf(world).recurringExpenses.length - 3,
    saysDone: (page) => pageWithout(page, 'recurring-form'),
  },
  'changing a recurring expense': {
    ...here,
    path: '/recurrente?id=rent',
    prepare: (page) => page.getByTestId('recurring-description').fill('Arriendo nuevo'),
    press: ['recurring-save'],
    request: 'PUT /api/recurring-expenses/*',
    done: (world) => rent(world).description === 'Arriendo nuevo',
    saysDone: (page) => pageWithout(page, 'recurring-form'),
    saysFailed: saysUnchanged,
  },
  'pausing a recurring expense': {
    ...here,
    path: '/recurrentes',
    press: ['recurring-active-rent'],
    isSwitch: true,
    request: 'PUT /api/recurring-expenses/*',
    done: (world) => !rent(world).isActive,
    saysDone: (page) => page.getByTestId('recurring-rent').getByText('Pausado'),
    saysFailed: saysUnchanged,
  },
};
