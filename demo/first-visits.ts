import { tellOfVisit, toVisit } from './agenda';
import { companyWith } from './companies';
import type { Booking, Company } from './records';
import { hoursAgo, inDays, minutesOf, offersFor, openDay, timeOf } from './schedule';
import type { World } from './world';

type Services = [serviceId: string, employeeId: string, startTime: string][];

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
    ...anasVisit(norte, inDays(-20), [['corte', 'marta', '17:30']], ATTENDED),
    ...anasVisit(sur, inDays(-27), [['degradado', 'joel', '10:00']], { status: 'cancelled' }),
    ...anasVisit(norte, inDays(-34), [['semipermanente', 'camilo', '16:00']], ATTENDED),
    ...anasVisit(norte, inDays(-62), [['color', 'ines', '09:30']], ATTENDED),
    ...anasVisit(norte, inDays(-90), [['manicure', 'valentina', '11:00']], { status: 'noShow' }),
    ...othersVisits(norte, openDay(norte, 1), '13:00'),
    ...othersVisits(norte, openDay(norte, 2), '11:00'),
    ...othersVisits(norte, openDay(norte, 3)),
    ...othersVisits(norte, openDay(norte, 4), '16:00'),
    ...othersVisits(sur, openDay(sur, 2)),
  );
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

/** Other clients come one after the other: none of the artists has time before `until`. */
function othersVisits(company: Company, date: string, until = company.businessHours.endTime): Booking[] {
  const end = minutesOf(until);
  return company.employees.flatMap(({ id: employeeId, services }, index) => {
    const visits: Booking[] = [];
    let start = minutesOf(company.businessHours.startTime);
    for (let turn = index; start < end; turn++) {
      const offer = services[turn % services.length]!;
      const durationMinutes = Math.min(offer.durationMinutes, end - start);
      const place = { ...offer, employeeId, startTime: timeOf(start), durationMinutes };
      visits.push(...toVisit(company, `client-${(turn % 9) + 1}`, date, [place], { status: 'confirmed' }));
      start += durationMinutes;
    }
    return visits;
  });
}
