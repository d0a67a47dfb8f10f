import {
  type Agenda,
  type Booking,
  offerTime,
  tell,
  tellOfVisit,
  toVisit,
  type WaitlistEntry,
} from './agenda';
import { inDays, minutesOf, offersFor, openDay, timeOf } from './schedule';
import type { Company } from './world';

type Services = [serviceId: string, employeeId: string, startTime: string][];

const ATTENDED = { status: 'completed' } as const;

/** What stands in the salons' books when the server starts. Ana is the customer with visits. */
export function createAgenda(companies: readonly Company[]): Agenda {
  const norte = companies.find(({ id }) => id === 'estudio-norte')!;
  const sur = companies.find(({ id }) => id === 'barberia-sur')!;
  const nextVisit = anasVisit(norte, openDay(norte, 1), [['corte', 'marta', '18:00']], {
    confirmationOpensAt: hoursAgo(2),
  });
  const laterVisit = anasVisit(norte, openDay(norte, 5), [
    ['raiz', 'ines', '15:00'],
    ['cepillado', 'ines', '16:30'],
  ]);
  const fullDay = openDay(norte, 3);
  const halfDay = openDay(norte, 4);
  const agenda: Agenda = {
    bookings: [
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
      ...othersVisits(norte, fullDay),
      ...othersVisits(norte, halfDay, '16:00'),
      ...othersVisits(sur, openDay(sur, 2)),
    ],
    waitlist: [anasWait(norte, fullDay, 'ines'), anasWait(norte, halfDay)],
    notifications: [],
  };

  tell(agenda, {
    personId: 'ana',
    companyId: norte.id,
    type: 'ServiceEvent',
    createdAt: hoursAgo(75),
    message: {
      title: 'Estrenamos sala de color',
      body:
        'Ahora tienes más espacio, luz de día y café recién hecho mientras el tinte hace lo suyo.\n\n' +
        'Ven a conocerla: hasta que termine la semana del color, el tinte tiene 20 % de descuento.',
      footer: 'El equipo de Estudio Norte',
      imageBlobId: '1',
    },
  });
  tellOfVisit(agenda, laterVisit, { type: 'BookingCreated', createdAt: hoursAgo(50), read: true });
  tellOfVisit(agenda, nextVisit, {
    type: 'BookingConfirmationRequested',
    actionState: 'pending',
    createdAt: hoursAgo(2),
  });
  offerTime(agenda, norte, agenda.waitlist[1]!);
  return agenda;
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

function anasWait(company: Company, date: string, employeeId: string | null = null): WaitlistEntry {
  return {
    id: `${company.id}-${date}`,
    personId: 'ana',
    companyId: company.id,
    serviceId: 'corte',
    employeeId,
    date,
    fromTime: '14:00:00',
    toTime: '19:00:00',
    offer: null,
  };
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

function hoursAgo(hours: number): string {
  return new Date(Date.now() - hours * 60 * 60 * 1000).toISOString();
}
