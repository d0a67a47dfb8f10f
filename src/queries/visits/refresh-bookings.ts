import type { QueryClient } from '@tanstack/react-query';

import { refreshAfterWrite } from '#/core/query/refresh-after-write';

/** Reads again what a booking, its confirmation or its cancellation changes. */
export function refreshBookings(client: QueryClient): Promise<void> {
  return refreshAfterWrite(client, [['bookings'], ['booking'], ['notifications']]);
}
