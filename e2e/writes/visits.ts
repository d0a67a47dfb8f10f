import type { World } from '../../demo/world';

import type { Write } from './write';

const nextVisit = ({ bookings }: World) => bookings[0]!;
const laterVisit = ({ bookings }: World) => bookings[1]!;

export const visits: Record<string, Write> = {
  'cancelling a visit': {
    as: 'ana',
    path: (world) => `/cita/${laterVisit(world).groupId}`,
    press: ['visit-cancel', 'Sí, cancelar'],
    request: 'POST /api/bookings/*/cancel',
    done: (world) => laterVisit(world).status === 'cancelled',
    saysDone: 'Avisamos al negocio.',
    saysFailed: 'No pudimos cancelar',
  },
  'confirming a visit': {
    as: 'ana',
    path: (world) => `/cita/${nextVisit(world).groupId}`,
    press: ['visit-confirm'],
    request: 'POST /api/bookings/*/confirm',
    done: (world) => nextVisit(world).status === 'confirmed',
    saysDone: 'Tu cita quedó confirmada.',
    saysFailed: 'No pudimos confirmar',
  },
  'leaving a waiting list': {
    as: 'ana',
    path: '/citas',
    press: ({ waitlist }) => [`waitlist-leave-${waitlist[0]?.id}`, 'Sí, salir'],
    request: 'POST /api/clients/me/waitlist/*/leave',
    done: ({ waitlist }) => 2 - waitlist.length,
    saysDone: (page) =>
      page.getByTestId('waitlist-section').filter({ hasNot: page.getByText('Salir').nth(1) }),
    saysFailed: 'Intenta de nuevo.',
  },
};
