import { toVisit } from './agenda';
import { companyWith } from './companies';
import type { Booking } from './records';
import { inDays, offersFor } from './schedule';
import type { World } from './world';

type Service = [startTime: string, serviceId: string, employeeId: string];
type Visit = [client: number, details: Partial<Booking>, ...services: Service[]];

const DONE = { status: 'completed' } as const;
const CONFIRMED = { status: 'confirmed' } as const;

/** Of one client after the other, at Estudio Norte. */
const VISITS: Visit[] = [
  [1, DONE, ['09:00', 'color', 'marta'], ['11:00', 'corte', 'marta']],
  [2, DONE, ['09:00', 'peinado', 'ines']],
  [3, { status: 'noShow' }, ['10:30', 'corte', 'ines']],
  [4, CONFIRMED, ['11:00', 'semipermanente', 'valentina'], ['12:00', 'pedicure', 'valentina']],
  [5, { status: 'cancelled' }, ['11:30', 'raiz', 'ines']],
  [6, CONFIRMED, ['11:30', 'corte', 'ines']],
  [7, CONFIRMED, ['12:00', 'corte', 'marta']],
  [8, { note: 'Alérgica al amoníaco: usar el tinte vegetal.' }, ['12:30', 'color', 'ines']],
  [9, {}, ['13:30', 'cejas', 'valentina']],
  [10, { ...CONFIRMED, note: 'Trae fotos de lo que quiere.' }, ['14:00', 'balayage', 'marta']],
  [
    11,
    CONFIRMED,
    ['14:30', 'manicure', 'valentina'],
    ['15:30', 'corte', 'ines'],
    ['16:15', 'cepillado', 'ines'],
  ],
  [12, {}, ['15:15', 'laminado', 'valentina']],
  [13, CONFIRMED, ['17:00', 'semipermanente', 'valentina']],
  [14, {}, ['17:30', 'raiz', 'ines']],
  [15, CONFIRMED, ['17:45', 'cepillado', 'marta']],
  [16, {}, ['18:30', 'corte', 'marta']],
];

/** A full day with a few gaps, whenever the salon is looked at. */
export function addToday(world: World): void {
  const norte = companyWith('estudio-norte', world);
  for (const [client, details, ...services] of VISITS) {
    const places = services.flatMap(([startTime, serviceId, employeeId]) =>
      offersFor(norte, { serviceId, employeeId }).map((offer) => ({ ...offer, startTime })),
    );
    world.bookings.push(...toVisit(norte, `${norte.id}-${client}`, inDays(0), places, details));
  }
}
