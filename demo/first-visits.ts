import { tellOfVisit, toVisit } from './agenda';
import { companyWith } from './companies';
import { fillDay } from './fill-day';
import type { Booking, Company } from './records';
import { hoursAgo, inDays, offersFor, openDay } from './schedule';
import { addToday } from './today';
import type { World } from './world';

type Services = [serviceId: string, employeeId: string, startTime: string][];

const PAST_DAYS = 28;
const FUTURE_DAYS = 35;
const ATTENDED = { status: 'completed' } as const;

/** What stands in the salons' books when the server starts. Ana is the customer with visits. */
export function addFirstVisits(world: World): void {
  const norte = companyWith('estudio-norte', world);
  const sur = companyWith('barberia-sur', world);
  const nextVisit = anasVisit(norte, openDay(norte, 1), [['corte', 'marta', '18:00']], {
    confirmationOpensAt: hoursAgo(2),
  });
  const laterVisit = anasVisit(norte, openDay(norte, 5), [
    ['raiz', 'ines', '15:00'],
    ['cepillado', 'ines', '16:30'],
  ]);
  world.bookings.push(
    ...nextVisit,
    ...laterVisit,
    ...anasVisit(sur, openDay(sur, 6), [['barba', 'joel', '12:00']], { status: 'confirmed' }),
    ...anasVisit(norte, openDay(norte, -17), [['corte', 'marta', '17:30']], ATTENDED),
    ...anasVisit(sur, openDay(sur, -19), [['degradado', 'joel', '10:00']], { status: 'cancelled' }),
    ...anasVisit(norte, openDay(norte, -29), [['semipermanente', 'camilo', '16:00']], ATTENDED),
    ...anasVisit(norte, openDay(norte, -53), [['color', 'ines', '09:30']], ATTENDED),
    ...anasVisit(norte, openDay(norte, -77), [['manicure', 'valentina', '11:00']], { status: 'noShow' }),
  );
  addToday(world);
  addOthersVisits(world, norte, sur);
  tellOfVisit(world, laterVisit, { type: 'BookingCreated', createdAt: hoursAgo(50), read: true });
  tellOfVisit(world, nextVisit, {
    type: 'BookingConfirmationRequested',
    actionState: 'pending',
    createdAt: hoursAgo(2),
  });
}

function anasVisit(
  company: Company,
  date: string,
  services: Services,
  details?: Partial<Booking>,
): Booking[] {
  const places = services.flatMap(([serviceId, employeeId, startTime]) =>
    offersFor(company, { serviceId, employeeId }).map((offer) => ({ ...offer, startTime })),
  );
  return toVisit(company, 'ana', date, places, details);
}

function addOthersVisits(world: World, norte: Company, sur: Company): void {
  fillDay(world, norte, openDay(norte, 1), { until: '13:00' });
  fillDay(world, norte, openDay(norte, 2), { until: '11:00' });
  fillDay(world, norte, openDay(norte, 3));
  fillDay(world, norte, openDay(norte, 4), { until: '16:00' });
  fillDay(world, sur, openDay(sur, 2));
  // Its clock may be a day ahead.
  for (const day of [0, 1]) fillDay(world, sur, inDays(day), { isBooked: (turn) => turn % 4 > 0 });
  for (const company of [norte, sur]) {
    for (let first = 1; first <= PAST_DAYS; first++) {
      const isBooked = (turn: number) => turn % 2 > 0;
      fillDay(world, company, inDays(-first), { first, isBooked, statusOf: pastStatus });
    }
    // The days before are left to whoever books.
    for (let first = 14; first <= FUTURE_DAYS; first++) {
      fillDay(world, company, inDays(first), { first, isBooked: (turn) => turn % 5 === 0 });
    }
  }
}

function pastStatus(turn: number): Booking['status'] {
  if (turn % 11 === 10) return 'noShow';
  return turn % 13 === 12 ? 'cancelled' : 'completed';
}
