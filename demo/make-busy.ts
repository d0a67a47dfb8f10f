import { monthGrid, monthOf } from '../src/ui/format/calendar';
import { toMinutes, toTime } from '../src/ui/format/times';

import { toVisit } from './agenda';
import type { Booking, Company } from './records';
import { inDays } from './schedule';
import type { World } from './world';

const ARTISTS = 8;
const VISITS_TODAY = 40;
const VISITS_THIS_MONTH = 300;
const STATUSES: Booking['status'][] = ['confirmed', 'completed', 'pending', 'noShow'];

/** Gives a salon eight artists, and bookings two to a visit: 80 for today, and 600 for this month. */
export function makeBusy(world: World, company: Company): void {
  const [artist] = company.employees;
  while (company.employees.length < ARTISTS) {
    const number = company.employees.length + 1;
    company.employees.push({ ...artist!, id: `artist-${number}`, name: `Artista ${number}` });
  }
  Object.assign(company, { weeklyClosures: [], workOverrides: [], dayOffs: [] });
  world.bookings = world.bookings.filter(({ companyId }) => companyId !== company.id);
  const clients = world.walkIns.filter(({ companyId }) => companyId === company.id);

  function addVisit(date: string, nth: number): void {
    const { id: employeeId, services } = company.employees[nth % ARTISTS]!;
    const start = toMinutes(company.businessHours.startTime) + Math.floor(nth / ARTISTS) * 120;
    const places = [start, start + 60].map((minutes, index) => ({
      ...services[(nth + index) % services.length]!,
      employeeId,
      startTime: toTime(minutes),
      durationMinutes: 60,
    }));
    const { id } = clients[nth % clients.length]!;
    world.bookings.push(...toVisit(company, id, date, places, { status: STATUSES[nth % STATUSES.length] }));
  }

  const today = inDays(0);
  const { year, month } = monthOf(today);
  const otherDays = monthGrid(year, month)
    .flat()
    .filter((date) => date !== null && date !== today) as string[];
  for (let nth = 0; nth < VISITS_TODAY; nth++) addVisit(today, nth);
  for (let visit = 0; visit < VISITS_THIS_MONTH - VISITS_TODAY; visit++) {
    addVisit(otherDays[visit % otherDays.length]!, Math.floor(visit / otherDays.length));
  }
}
