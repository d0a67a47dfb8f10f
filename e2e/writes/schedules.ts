import type { Page } from '@playwright/test';

import { companyWith } from '../../demo/companies';
import type { World } from '../../demo/world';

import type { Write } from './write';

const norte = (world: World) => companyWith('estudio-norte', world);

const here = {
  as: 'luis',
  companyId: 'estudio-norte',
  saysDone: (page: Page) => page.locator('body:not(:has([data-testid$=-form]))'),
  saysFailed: 'No pudimos guardar el cambio',
};

export const schedules: Record<string, Write> = {
  'changing the opening hours': {
    ...here,
    path: '/business-hours',
    prepare: (page) => page.getByTestId('business-hours-window-more').click(),
    press: ['business-hours-save'],
    request: 'PUT /api/admin/business-hours',
    done: (world) => norte(world).businessHours.bookingWindowMonths - 2,
  },
  'adding an hours range': {
    ...here,
    path: '/hours-range',
    press: ['hours-range-save'],
    adds: true,
    request: 'POST /api/admin/calendar-view-hours-ranges',
    done: (world) => norte(world).hoursRanges.length - 1,
  },
  'changing an hours range': {
    ...here,
    path: '/hours-range?id=agenda',
    prepare: (page) => page.getByTestId('hours-range-booking').click(),
    press: ['hours-range-save'],
    request: 'PUT /api/admin/calendar-view-hours-ranges/*',
    done: (world) => norte(world).hoursRanges.filter(({ appliesToBooking }) => appliesToBooking).length,
  },
  'deleting an hours range': {
    ...here,
    path: '/hours-range?id=agenda',
    press: ['hours-range-delete', 'Eliminar'],
    request: 'DELETE /api/admin/calendar-view-hours-ranges/*',
    done: (world) => 1 - norte(world).hoursRanges.length,
  },
};
