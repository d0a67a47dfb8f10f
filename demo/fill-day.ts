import { toMinutes, toTime } from '../src/ui/format/times';

import { toVisit } from './agenda';
import type { Booking, Company } from './records';
import { bookingsOn, doOverlap, minutesOf } from './schedule';
import { obstacleTo } from './workday';
import type { World } from './world';

interface Filling {
  /** HH:MM. None of the artists has time before. */
  until?: string;
  /** Makes one day differ from another. */
  first?: number;
  /** Otherwise nobody comes for as long. */
  isBooked?: (turn: number) => boolean;
  statusOf?: (turn: number) => Booking['status'];
}

/** Gives every artist who works on a day one client after the other. */
export function fillDay(
  world: World,
  company: Company,
  date: string,
  { until, first = 0, isBooked = () => true, statusOf = () => 'confirmed' }: Filling = {},
): void {
  const { startTime, endTime } = company.businessHours;
  const end = toMinutes(until ?? endTime);
  const clients = world.walkIns.filter(({ companyId }) => companyId === company.id);
  const taken = bookingsOn(world, company, date);
  for (const [index, { id: employeeId, services }] of company.employees.entries()) {
    let start = toMinutes(startTime);
    for (let turn = first + index; start < end; turn++) {
      const offer = services[turn % services.length]!;
      const durationMinutes = Math.min(offer.durationMinutes, end - start);
      const place = { ...offer, employeeId, startTime: toTime(start), durationMinutes };
      const isFree =
        isBooked(turn) &&
        !obstacleTo(company, { employeeId, date }, minutesOf(place)) &&
        !taken.some((booking) => booking.employeeId === employeeId && doOverlap(booking, place));
      start += durationMinutes;
      if (!isFree) continue;
      const client = clients[(turn * 5 + index) % clients.length]!;
      world.bookings.push(...toVisit(company, client.id, date, [place], { status: statusOf(turn) }));
    }
  }
}
