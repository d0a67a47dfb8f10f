import type { Page } from '@playwright/test';

import type { Write } from './write';

const bell = (page: Page) => page.getByTestId('notifications-bell').locator('..');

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
    path: '/notificaciones',
    press: ['Esperar otro'],
    request: 'POST /api/clients/me/waitlist/*/decline',
    done: ({ waitlist }) => waitlist.every(({ offer }) => !offer),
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
    path: '/notificaciones',
    press: ['Cancelar', 'Sí, cancelar'],
    request: 'POST /api/bookings/*/cancel',
    done: ({ bookings }) => bookings[0]?.status === 'cancelled',
    saysDone: 'Cancelada',
    saysFailed: 'No pudimos cancelar',
  },
  'reading the notices': {
    as: 'ana',
    path: '/',
    prepare: (page) => bell(page).filter({ hasText: '3' }).waitFor(),
    press: ['notifications-bell', 'notifications-back'],
    request: 'POST /api/clients/me/notifications/read-all',
    done: ({ notifications }) => notifications.every(({ read }) => read),
    saysDone: (page) => bell(page).filter({ hasNotText: /\d/ }),
    saysFailed: (page) => bell(page).filter({ hasText: /\d/ }),
  },
};
