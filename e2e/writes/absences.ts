import type { Page } from '@playwright/test';

import { companyWith } from '../../demo/companies';
import { openDay } from '../../demo/schedule';
import type { World } from '../../demo/world';

import { pageWithout } from './page-without';
import type { Write } from './write';

const norte = (world: World) => companyWith('estudio-norte', world);
const holiday = (world: World) => norte(world).dayOffs.find(({ id }) => id.startsWith('camilo'))!;

const here = {
  as: 'luis',
  companyId: 'estudio-norte',
  saysDone: (page: Page) => pageWithout(page, 'absence-form'),
  saysFailed: 'No pudimos guardar el cambio',
};
const pathTo = (world: World) => `/agenda-absence?id=${holiday(world).id}&date=${holiday(world).date}`;

export const absences: Record<string, Write> = {
  'entering an absence': {
    ...here,
    path: (world) => `/agenda-absence?employeeId=marta&date=${openDay(norte(world), 6)}`,
    press: ['absence-save'],
    adds: true,
    request: 'POST /api/admin/holidays',
    done: (world) => norte(world).dayOffs.filter(({ employeeId }) => employeeId === 'marta').length,
  },
  'changing an absence': {
    ...here,
    path: pathTo,
    prepare: (page) => page.getByTestId('absence-notes').fill('Vuelve antes'),
    press: ['absence-save'],
    request: 'PUT /api/admin/holidays/*',
    done: (world) => norte(world).dayOffs.filter(({ description }) => description === 'Vuelve antes').length,
  },
  'deleting an absence': {
    ...here,
    path: pathTo,
    press: ['absence-delete', 'Eliminar'],
    request: 'DELETE /api/admin/holidays/*',
    done: (world) => 18 - norte(world).dayOffs.filter(({ employeeId }) => employeeId === 'camilo').length,
  },
};
