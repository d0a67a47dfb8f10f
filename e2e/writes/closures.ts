import type { Page } from '@playwright/test';

import { companyWith } from '../../demo/companies';
import { NORTE_CLOSED_ON } from '../../demo/salon-schedules';
import type { World } from '../../demo/world';

import type { Write } from './write';

const norte = (world: World) => companyWith('estudio-norte', world);
const closure = (world: World) => norte(world).weeklyClosures.find(({ employeeId }) => !employeeId);

const here = {
  as: 'luis',
  companyId: 'estudio-norte',
  saysDone: (page: Page) =>
    page.locator('body:not(:has([data-testid=weekly-closure-form], [data-testid=work-override-form]))'),
  saysFailed: 'No pudimos guardar el cambio',
};

/** Opens an artist's own hours on the day that the salon is closed. */
const openHoursOf = (employeeId: string) => (world: World) => {
  const hours = { date: null, dayOfWeek: NORTE_CLOSED_ON, startTime: '10:00', endTime: '14:00' };
  norte(world).workOverrides.push({ id: employeeId, employeeId, ...hours });
  return `/work-override?id=${employeeId}`;
};

export const closures: Record<string, Write> = {
  'closing a weekday for an artist': {
    ...here,
    path: `/weekly-closure?day=${NORTE_CLOSED_ON}`,
    prepare: (page) => page.getByRole('radio', { name: 'Marta' }).click(),
    press: ['weekly-closure-save'],
    adds: true,
    request: 'POST /api/admin/weekly-closures',
    done: (world) => norte(world).weeklyClosures.filter(({ employeeId }) => employeeId === 'marta').length,
  },
  'changing a weekly closure': {
    ...here,
    path: (world) => `/weekly-closure?id=${closure(world)!.id}`,
    prepare: (page) => page.getByTestId('weekly-closure-all-day').click(),
    press: ['weekly-closure-save'],
    request: 'PUT /api/admin/weekly-closures/*',
    done: (world) => closure(world)!.startTime !== null,
  },
  'deleting a weekly closure': {
    ...here,
    path: (world) => `/weekly-closure?id=${closure(world)!.id}`,
    press: ['weekly-closure-delete', 'Eliminar'],
    request: 'DELETE /api/admin/weekly-closures/*',
    done: (world) => !closure(world),
  },
  "entering an artist's own hours": {
    ...here,
    path: '/work-override',
    prepare: async (page) => {
      await page.getByRole('radio', { name: 'Marta' }).click();
      await page.getByTestId(`work-override-day-${NORTE_CLOSED_ON}`).click();
    },
    press: ['work-override-save'],
    adds: true,
    request: 'POST /api/admin/employee-work-overrides',
    done: (world) => norte(world).workOverrides.length - 1,
  },
  "changing an artist's own hours": {
    ...here,
    path: openHoursOf('ines'),
    prepare: (page) => page.getByRole('slider', { name: 'Hasta' }).press('ArrowRight'),
    press: ['work-override-save'],
    request: 'PUT /api/admin/employee-work-overrides/*',
    done: (world) => norte(world).workOverrides.some(({ endTime }) => endTime === '14:15'),
  },
  "deleting an artist's own hours": {
    ...here,
    path: openHoursOf('camilo'),
    press: ['work-override-delete', 'Eliminar'],
    request: 'DELETE /api/admin/employee-work-overrides/*',
    done: (world) => norte(world).workOverrides.every(({ id }) => id !== 'camilo'),
  },
};
