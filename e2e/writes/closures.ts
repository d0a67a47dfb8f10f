import type { Page } from '@playwright/test';

import { companyWith } from '../../demo/companies';
import type { World } from '../../demo/world';

import type { Write } from './write';

const norte = (world: World) => companyWith('estudio-norte', world);
/** Nobody has bookings then. */
const closedDay = (world: World) => norte(world).weeklyClosures[0]!.dayOfWeek;

const here = {
  as: 'luis',
  companyId: 'estudio-norte',
  saysDone: (page: Page) =>
    page.locator('body:not(:has([data-testid=weekly-closure-form], [data-testid=work-override-form]))'),
  saysFailed: 'No pudimos guardar el cambio',
};

/** Marta's own hours on the day that the salon is closed. */
function pathToOverride(world: World): string {
  const { workOverrides } = norte(world);
  const hours = { startTime: '10:00', endTime: '14:00' };
  workOverrides.push({ id: 'marta', employeeId: 'marta', date: null, dayOfWeek: closedDay(world), ...hours });
  return '/work-override?id=marta';
}

export const closures: Record<string, Write> = {
  'closing a weekday for an artist': {
    ...here,
    path: (world) => `/weekly-closure?day=${closedDay(world)}`,
    prepare: (page) => page.getByRole('radio', { name: 'Marta' }).click(),
    press: ['weekly-closure-save'],
    adds: true,
    request: 'POST /api/admin/weekly-closures',
    done: (world) => norte(world).weeklyClosures.filter(({ employeeId }) => employeeId === 'marta').length,
  },
  'changing a weekly closure': {
    ...here,
    path: (world) => `/weekly-closure?id=${norte(world).weeklyClosures[0]!.id}`,
    prepare: (page) => page.getByTestId('weekly-closure-all-day').click(),
    press: ['weekly-closure-save'],
    request: 'PUT /api/admin/weekly-closures/*',
    done: (world) => norte(world).weeklyClosures[0]!.startTime !== null,
  },
  'deleting a weekly closure': {
    ...here,
    path: (world) => `/weekly-closure?id=${norte(world).weeklyClosures[0]!.id}`,
    press: ['weekly-closure-delete', 'Eliminar'],
    request: 'DELETE /api/admin/weekly-closures/*',
    done: (world) => norte(world).weeklyClosures.length === 0,
  },
  "entering an artist's own hours": {
    ...here,
    path: '/work-override',
    prepare: async (page, world) => {
      await page.getByRole('radio', { name: 'Marta' }).click();
      await page.getByTestId(`work-override-day-${closedDay(world)}`).click();
    },
    press: ['work-override-save'],
    adds: true,
    request: 'POST /api/admin/employee-work-overrides',
    done: (world) => norte(world).workOverrides.length - 1,
  },
  "changing an artist's own hours": {
    ...here,
    path: pathToOverride,
    prepare: (page) => page.getByRole('slider', { name: 'Hasta' }).press('ArrowRight'),
    press: ['work-override-save'],
    request: 'PUT /api/admin/employee-work-overrides/*',
    done: (world) => norte(world).workOverrides.some(({ endTime }) => endTime === '14:15'),
  },
  "deleting an artist's own hours": {
    ...here,
    path: pathToOverride,
    press: ['work-override-delete', 'Eliminar'],
    request: 'DELETE /api/admin/employee-work-overrides/*',
    done: (world) => norte(world).workOverrides.every(({ id }) => id !== 'marta'),
  },
};
