import type { Page } from '@playwright/test';

import { companyWith } from '../../demo/companies';
import { openDay } from '../../demo/schedule';
import type { World } from '../../demo/world';
import { daysBetween } from '../../src/ui/format/calendar';

import { pageWithout } from './page-without';
import type { Write } from './write';

const here = {
  as: 'luis',
  companyId: 'estudio-norte',
  path: '/clientes',
  saysFailed: (page: Page) => page.getByText(/^(No se pudo guardar|Sin conexión)\. /),
};
/** Ana waits once more, and is taken off. */
const LEAVING = 'leaving';
/** Nobody has offered her a time yet. */
const firstWait = ({ waitlist }: World) => waitlist[0]!;
const openList = (page: Page) => page.getByTestId('clients-segment-waitlist').click();

export const staffWaitlist: Record<string, Write> = {
  'putting a client on the waiting list': {
    ...here,
    prepare: async (page) => {
      await openList(page);
      await page.getByRole('button', { name: 'Agregar a la lista de espera' }).click();
      await page.getByTestId('waitlist-client-search').fill('ana');
      await page.getByTestId('waitlist-client-ana').click();
      await page.getByTestId('waitlist-service-corte').click();
      // Late in the evening, nothing is left of today.
      await page.getByTestId('waitlist-from-next').click();
    },
    press: ['waitlist-add-save'],
    adds: true,
    request: 'POST /api/admin/waitlist',
    done: ({ waitlist }) => waitlist.length - 2,
    saysDone: (page) => pageWithout(page, 'waitlist-add'),
  },
  'taking a client off the waiting list': {
    ...here,
    path: (world) => {
      world.waitlist.push({ ...firstWait(world), id: LEAVING });
      return '/clientes';
    },
    prepare: openList,
    press: [`waitlist-remove-${LEAVING}`, 'alert-button-1'],
    request: 'POST /api/admin/waitlist/*/cancel',
    done: ({ waitlist }) => waitlist.every(({ id }) => id !== LEAVING),
    saysDone: (page) => pageWithout(page, `waitlist-entry-${LEAVING}`).getByTestId('waitlist'),
  },
  'offering a client a time': {
    ...here,
    prepare: async (page, world) => {
      await openList(page);
      const { id, fromDate } = firstWait(world);
      await page.getByTestId(`waitlist-offer-${id}`).click();
      const freeDay = openDay(companyWith('estudio-norte', world), 6);
      for (let day = 1; day < daysBetween(fromDate, freeDay); day++) {
        await page.getByTestId('waitlist-offer-day-next').click();
      }
      // From eight to ten.
      for (let quarter = 0; quarter <= 8; quarter++) await page.getByRole('slider').press('ArrowRight');
    },
    press: ['waitlist-offer-save'],
    request: 'POST /api/admin/waitlist/*/offer',
    done: ({ waitlist }) => waitlist.filter(({ offer }) => offer).length - 1,
    saysDone: (page) => pageWithout(page, 'waitlist-offer'),
  },
};
