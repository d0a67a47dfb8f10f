import type { QueryClient } from '@tanstack/react-query';

import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { NOTIFICATIONS_KEY } from '#/modules/notifications';
import { BOOKING_KEY } from '#/queries/booking/booking-key';

import { VISITS_KEY } from './use-visits';

/** Reads again what a booking, its confirmation or its cancellation changes. */
export function refreshBookings(client: QueryClient): Promise<void> {
  return refreshAfterWrite(client, [VISITS_KEY, BOOKING_KEY, NOTIFICATIONS_KEY]);
}
