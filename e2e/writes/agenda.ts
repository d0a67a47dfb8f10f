import type { World } from '../../demo/world';

import type { Write } from './write';

const nextBooking = ({ bookings }: World) => bookings[0]!;
const detail = (world: World) => `/agenda-booking?id=${nextBooking(world).id}`;
const owner = { as: 'luis', companyId: 'estudio-norte' };

export const agenda: Record<string, Write> = {
  'marking a booking': {
    ...owner,
    path: detail,
    press: ['booking-mark-completed'],
    request: 'PUT /api/admin/bookings/*/status',
    done: (world) => nextBooking(world).status === 'completed',
    saysDone: (page) => page.getByTestId('booking-status').filter({ hasText: 'Completada' }),
    saysFailed: 'No pudimos guardar el cambio.',
  },
  'deleting a booking': {
    ...owner,
    path: detail,
    press: ['booking-delete', 'Eliminar'],
    request: 'DELETE /api/admin/bookings/*',
    done: ({ bookingHistory }) => bookingHistory.filter(({ action }) => action === 2).length,
    saysDone: (page) => page.locator('body').filter({ hasNot: page.getByTestId('booking-detail') }),
    saysFailed: 'No pudimos guardar el cambio.',
  },
};
