import type { Page } from '@playwright/test';

import { toVisit } from '../../demo/agenda';
import { companyWith, todayAt } from '../../demo/companies';
import { bookOf, type Entry } from '../../demo/ledger/book';
import type { Booking, Company } from '../../demo/records';
import { offersFor, openDay } from '../../demo/schedule';
import type { World } from '../../demo/world';

import type { Write } from './write';

const owner = { as: 'luis', companyId: 'estudio-norte' };
const norte = (world: World) => companyWith('estudio-norte', world);
const rows = (page: Page) => page.getByTestId(/^charge-row-toggle-/);

/** A haircut and a colouring that nobody has paid for yet. */
function newVisit(world: World, dateOf: (company: Company) => string): string {
  const company = norte(world);
  const places = ['corte', 'color'].map((serviceId, index) => {
    const [offer] = offersFor(company, { serviceId, employeeId: 'marta' });
    return { ...offer!, startTime: `${10 + index}:00` };
  });
  world.bookings.push(...toVisit(company, 'ana', dateOf(company), places));
  return addressOf(world.bookings.at(-1)!);
}
const visitToday = (world: World) => newVisit(world, todayAt);
const addressOf = ({ groupId, date }: Pick<Booking, 'groupId' | 'date'>) =>
  `/cobro?group=${groupId}&date=${date}&cashToday=1`;

const bookingsOfVisit = ({ bookings }: World) =>
  bookings.filter(({ groupId }) => groupId === bookings.at(-1)!.groupId);
const payments = (world: World) =>
  bookOf(norte(world), world).entries.filter(({ type }) => type === 'clientPayment');
/** Somebody has paid it, and it stays the last one. */
const lastPaid = (world: World): Entry => payments(world).findLast(({ isReversal }) => !isReversal)!;

export const charges: Record<string, Write> = {
  'charging a visit': {
    ...owner,
    path: visitToday,
    press: ['charge-submit', 'charge-confirm'],
    request: 'POST /api/transactions/booking-groups/charge',
    done: (world) =>
      payments(world).filter(({ visitId }) => visitId === world.bookings.at(-1)!.groupId).length,
    saysDone: 'Cobrada. Las citas quedaron completadas.',
    saysFailed: (page) => page.getByTestId('charge-failed'),
    adds: true,
  },
  'cancelling a charge': {
    ...owner,
    path: (world) => {
      const { visitId } = lastPaid(world);
      return addressOf(world.bookings.find(({ groupId }) => groupId === visitId)!);
    },
    press: ['charge-cancel', 'alert-button-1'],
    request: 'POST /api/transactions/booking-groups/*/cancel-charge',
    done: (world) => payments(world).filter(({ isReversal }) => isReversal).length,
    saysDone: (page) => page.getByTestId('charge-submit'),
    saysFailed: (page) => page.getByTestId('charge-cancel-failed'),
  },
  'adding a service to what is charged': {
    ...owner,
    path: (world) => newVisit(world, (company) => openDay(company, 6)),
    prepare: async (page) => {
      await page.getByTestId('charge-add-service').click();
      await page.getByTestId('charge-add-artist-marta').click();
      await page.getByTestId('charge-add-service-corte').click();
    },
    press: ['charge-add-save'],
    request: 'POST /api/admin/bookings/groups/*/events',
    done: (world) => bookingsOfVisit(world).length - 2,
    saysDone: (page) => rows(page).nth(2),
    saysFailed: 'No se pudo agregar',
  },
  'removing a service from what is charged': {
    ...owner,
    path: visitToday,
    prepare: (page) => rows(page).first().click(),
    press: ['charge-row-remove', 'alert-button-1'],
    request: 'DELETE /api/admin/bookings/*',
    done: (world) => 2 - bookingsOfVisit(world).length,
    saysDone: (page) => page.getByTestId('charge').filter({ hasNotText: /10:00 · CO/ }),
    saysFailed: 'No se pudo guardar. Intenta de nuevo.',
  },
  'completing what was charged': {
    ...owner,
    path: visitToday,
    prepare: async (page) => {
      await page.route('**/complete', (route) => route.fulfill({ status: 409, json: {} }));
      await page.getByTestId('charge-submit').click();
      await page.getByTestId('charge-confirm').click();
      await page.getByTestId('charge-not-completed').waitFor();
      await page.getByText('Mensajes al cliente').waitFor();
      await page.unroute('**/complete');
    },
    press: ['charge-retry-complete'],
    request: 'PUT /api/admin/bookings/*/complete',
    done: (world) => bookingsOfVisit(world).every(({ status }) => status === 'completed'),
    saysDone: 'Cobrada. Las citas quedaron completadas.',
    saysFailed: (page) => page.getByTestId('charge-not-completed'),
    looksFailedBefore: true,
  },
};
