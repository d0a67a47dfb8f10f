import { companyClock } from '../src/modules/accounts/company-clock';

import { ApiError } from './api-error';
import type { Booking, Company, Schedule } from './records';
import { minutesOf } from './schedule';
import { obstacleTo } from './workday';
import type { World } from './world';

/** Changes when a company works, unless a booking to come would then lie where its artist doesn't work. */
export function reschedule(
  { bookings }: World,
  company: Company,
  changes: Partial<Schedule>,
  conflict?: string,
): void {
  const { today } = companyClock(company.timeZone);
  const changed = { ...company, ...changes };
  const isLeftOut = (booking: Booking) => {
    const obstacle = obstacleTo(changed, booking, minutesOf(booking));
    return obstacle !== null && obstacle !== obstacleTo(company, booking, minutesOf(booking));
  };
  const isHit = (booking: Booking) =>
    booking.companyId === company.id &&
    booking.date >= today &&
    booking.status !== 'cancelled' &&
    isLeftOut(booking);
  if (conflict && bookings.some(isHit)) throw new ApiError(409, conflict);
  Object.assign(company, changes);
}
