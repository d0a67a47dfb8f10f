import { companyWith } from '../../demo/companies';
import { openDay } from '../../demo/schedule';
import type { World } from '../../demo/world';
import { chooseDay } from '../test';

import type { Write } from './write';

/** Days without any visits. */
const freeDay = (world: World) => openDay(companyWith('estudio-norte', world), 6);
const nextFreeDay = (world: World) => openDay(companyWith('estudio-norte', world), 7);
const fullDay = (world: World) => openDay(companyWith('estudio-norte', world), 3);

export const booking: Record<string, Write> = {
  'booking a service': {
    as: 'ana',
    path: '/agendar/estudio-norte?serviceId=corte',
    prepare: async (page, world) => {
      await chooseDay(page, freeDay(world));
      await page.getByTestId('booking-time-corte-10:30').click();
      await page.getByTestId('booking-continue').click();
    },
    press: ['booking-confirm'],
    request: 'POST /api/bookings',
    done: (world) => world.bookings.filter(({ date }) => date === freeDay(world)).length,
    saysDone: '¡Cita agendada!',
    saysFailed: 'No pudimos agendar',
  },
  'booking several services': {
    as: 'ana',
    path: '/agendar/estudio-norte?serviceId=corte',
    prepare: async (page, world) => {
      await page.getByTestId('booking-add-service').click();
      await page.getByTestId('booking-service-color').click();
      await page.getByTestId('booking-service-continue').click();
      await chooseDay(page, nextFreeDay(world));
      await page.getByTestId('booking-time-corte-10:00').click();
      await page.getByTestId('booking-continue').click();
    },
    press: ['booking-confirm'],
    request: 'POST /api/bookings/multi-service',
    done: (world) => world.bookings.filter(({ date }) => date === nextFreeDay(world)).length / 2,
    saysDone: '¡Cita agendada!',
    saysFailed: 'No pudimos agendar',
  },
  'joining a waiting list': {
    as: 'ana',
    path: '/agendar/estudio-norte?serviceId=corte&employeeId=marta',
    prepare: async (page, world) => {
      await chooseDay(page, fullDay(world));
      await page.getByTestId('booking-busy-corte-10:30').click();
    },
    press: ['waitlist-join-exact'],
    request: 'POST /api/clients/me/waitlist',
    done: ({ waitlist }) => waitlist.length - 2,
    saysDone: '¡Listo, estás en la lista de espera!',
    saysFailed: 'No pudimos anotarte.',
  },
};
