import type { Page } from '@playwright/test';

import { companyWith } from '../../demo/companies';
import { bookOf } from '../../demo/ledger/book';
import type { World } from '../../demo/world';

import { pageWithout } from './page-without';
import type { Write } from './write';

const gate = {
  as: 'luis',
  companyId: 'estudio-norte',
  saysDone: (page: Page) => pageWithout(page, 'cash-gate'),
  saysFailed: 'No se pudo guardar.',
};
/** The last is today's. */
const registersOf = (world: World) => bookOf(companyWith('estudio-norte', world), world).registers;

export const register: Record<string, Write> = {
  "opening today's register": {
    ...gate,
    path: (world) => {
      registersOf(world).pop();
      return '/hoy';
    },
    prepare: (page) => page.getByTestId('gate-opening').fill('80000'),
    press: ['gate-open'],
    request: 'POST /api/cash-register/open',
    done: (world) => registersOf(world).filter(({ openingAmount }) => openingAmount === 80_000_00).length,
  },
  'closing an earlier day': {
    ...gate,
    path: (world) => {
      registersOf(world).at(-2)!.isOpen = true;
      return '/hoy';
    },
    press: ['close-cash-ok'],
    request: 'POST /api/cash-register/*/close',
    done: (world) => !registersOf(world).at(-2)!.isOpen,
    saysFailed: (page) => page.getByText(/No se pudo guardar|Esto necesita conexión/),
  },
  "opening today's register again": {
    ...gate,
    path: (world) => {
      registersOf(world).at(-1)!.isOpen = false;
      return '/hoy';
    },
    press: ['gate-reopen'],
    request: 'POST /api/cash-register/*/reopen',
    done: (world) => registersOf(world).at(-1)!.isOpen,
  },
};
