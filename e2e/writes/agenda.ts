import type { Page } from '@playwright/test';

import { companyWith } from '../../demo/companies';
import type { Booking } from '../../demo/records';
import { openDay } from '../../demo/schedule';
import type { World } from '../../demo/world';

import { pageWithout } from './page-without';
import type { Write } from './write';

const nextBooking = ({ bookings }: World) => bookings[0]!;
/** Of the same client. */
const laterBooking = (service: string, { bookings }: World) =>
  bookings.find(({ serviceId }) => serviceId === service)!;
const detail = ({ id }: Booking) => `/agenda-booking?id=${id}`;
const owner = { as: 'luis', companyId: 'estudio-norte' };
/** A day without any visits. */
const freeDay = (world: World) => openDay(companyWith('estudio-norte', world), 6);
const newBooking = (date: string, time: string) =>
  `/agenda-new?date=${date}&time=${time}&employeeId=marta&clientId=ana&clientName=Ana`;
const chooseService = (page: Page) => page.getByTestId('new-booking-service-corte').click();

export const agenda: Record<string, Write> = {
  'marking a booking': {
    ...owner,
    path: (world) => detail(laterBooking('cepillado', world)),
    press: ['booking-mark-completed'],
    request: 'PUT /api/admin/bookings/*/status',
    done: (world) => laterBooking('cepillado', world).status === 'completed',
    saysDone: (page) => page.getByTestId('booking-status').filter({ hasText: 'Completada' }),
    saysFailed: 'No pudimos guardar el cambio.',
  },
  'deleting a booking': {
    ...owner,
    path: (world) => detail(laterBooking('raiz', world)),
    press: ['booking-delete', 'Eliminar'],
    request: 'DELETE /api/admin/bookings/*',
    done: ({ bookingHistory }) => bookingHistory.filter(({ action }) => action === 2).length,
    saysDone: (page) => pageWithout(page, 'booking-detail'),
    saysFailed: 'No pudimos guardar el cambio.',
  },
  'booking a visit for a client': {
    ...owner,
    path: (world) => newBooking(freeDay(world), '10:00'),
    prepare: chooseService,
    press: ['new-booking-save'],
    request: 'POST /api/admin/bookings/groups',
    done: (world) => world.bookings.filter(({ date }) => date === freeDay(world)).length,
    saysDone: 'Cita agendada',
    saysFailed: 'No pudimos guardar el cambio.',
  },
  'adding a service to a visit': {
    ...owner,
    path: (world) => {
      const { date, groupId } = nextBooking(world);
      return `${newBooking(date, '17:00')}&bookingGroupId=${groupId}`;
    },
    prepare: chooseService,
    press: ['new-booking-save'],
    request: 'POST /api/admin/bookings/groups/*/events',
    done: (world) =>
      world.bookings.filter(({ groupId }) => groupId === nextBooking(world).groupId).length - 1,
    saysDone: 'Cita agendada',
    saysFailed: 'No pudimos guardar el cambio.',
  },
  'moving a booking': {
    ...owner,
    path: (world) => `/agenda-edit?id=${nextBooking(world).id}`,
    prepare: (page) => page.getByRole('slider').press('ArrowLeft'),
    press: ['new-booking-save'],
    request: 'PUT /api/admin/bookings/*',
    done: (world) => nextBooking(world).startTime === '17:45',
    saysDone: (page) => pageWithout(page, 'new-booking'),
    saysFailed: 'No pudimos guardar el cambio.',
  },
  'ticking a package on a booking': {
    ...owner,
    path: (world) => `/agenda-edit?id=${nextBooking(world).id}`,
    prepare: (page) => page.getByRole('checkbox', { name: 'Cinco cortes' }).click(),
    press: ['new-booking-save'],
    request: 'PUT /api/admin/bookings/*',
    done: (world) => nextBooking(world).packages.length,
    saysDone: (page) => pageWithout(page, 'new-booking'),
    saysFailed: 'No pudimos guardar el cambio.',
  },
  'entering a new client': {
    ...owner,
    path: '/agenda-new',
    prepare: async (page) => {
      await page.getByTestId('new-client-create').click();
      await page.getByTestId('new-client-name').fill('Laura Gómez');
    },
    press: ['new-client-save'],
    adds: true,
    request: 'POST /api/admin/clients/walk-in',
    // The salon knows another one of that name.
    done: ({ walkIns }) => walkIns.filter(({ name }) => name === 'Laura Gómez').length - 1,
    saysDone: 'Cambiar',
    saysFailed: 'No pudimos guardar el cambio.',
  },
};
