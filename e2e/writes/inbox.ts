import type { Page } from '@playwright/test';

import { offerTime, tellOfVisit } from '../../demo/agenda';
import { companyWith } from '../../demo/companies';
import { openDay } from '../../demo/schedule';
import type { World } from '../../demo/world';

import type { Write } from './write';

const bell = (page: Page) => page.getByTestId('notifications-bell').locator('..');

const norte = (world: World) => companyWith('estudio-norte', world);
/** The second of her visits there. */
const laterVisit = ({ bookings }: World) =>
  bookings.filter(({ groupId }) => groupId === bookings[1]!.groupId);

export const inbox: Record<string, Write> = {
  'taking an offered time': {
    as: 'ana',
    path: '/notificaciones',
    press: ['Tomar'],
    request: 'POST /api/clients/me/waitlist/*/take',
    done: ({ bookings }) =>
      bookings.filter(
        ({ personId, serviceId, startTime }) =>
          personId === 'ana' && serviceId === 'corte' && startTime === '16:00',
      ).length,
    saysDone: 'La tomaste',
    saysFailed: 'No pudimos tomar el cupo',
  },
  'declining an offered time': {
    as: 'ana',
    path: (world) => {
      const date = openDay(norte(world), 7);
      const entry = { ...world.waitlist[0]!, id: 'declined', fromDate: date, toDate: date };
      world.waitlist.push(entry);
      offerTime(world, norte(world), entry);
      return '/notificaciones';
    },
    press: ['Esperar otro'],
    request: 'POST /api/clients/me/waitlist/*/decline',
    done: ({ waitlist }) => waitlist.some(({ id, offer }) => id === 'declined' && !offer),
    saysDone: 'La dejaste pasar',
    saysFailed: 'Intenta de nuevo.',
  },
  'confirming a visit in the inbox': {
    as: 'ana',
    path: '/notificaciones',
    press: ['Confirmar'],
    request: 'POST /api/bookings/*/confirm',
    done: ({ bookings }) => bookings[0]?.status === 'confirmed',
    saysDone: 'Confirmaste',
    saysFailed: 'No pudimos confirmar',
  },
  'cancelling a visit in the inbox': {
    as: 'ana',
    path: (world) => {
      const asked = { type: 'BookingConfirmationRequested', actionState: 'pending' } as const;
      tellOfVisit(world, laterVisit(world), asked);
      return '/notificaciones';
    },
    press: ['Cancelar', 'Sí, cancelar'],
    request: 'POST /api/bookings/*/cancel',
    done: (world) => laterVisit(world).every(({ status }) => status === 'cancelled'),
    saysDone: 'Cancelada',
    saysFailed: 'No pudimos cancelar',
  },
  'reading the notices': {
    as: 'ana',
    path: (world) => {
      tellOfVisit(world, laterVisit(world), { type: 'BookingCreated' });
      return '/';
    },
    prepare: (page) => bell(page).filter({ hasText: /\d/ }).waitFor(),
    press: ['notifications-bell', 'notifications-back'],
    request: 'POST /api/clients/me/notifications/read-all',
    done: ({ notifications }) => notifications.every(({ read }) => read),
    saysDone: (page) => bell(page).filter({ hasNotText: /\d/ }),
    saysFailed: (page) => bell(page).filter({ hasText: /\d/ }),
    looksFailedBefore: true,
  },
};
