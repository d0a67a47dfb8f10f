import { tell } from './agenda';
import type { Booking } from './records';
import type { World } from './world';

/** What clients may be told once a service was charged. */
export const SERVICE_MESSAGES = [
  {
    id: 'cuidados-color',
    serviceId: 'color',
    templateName: 'Cuidados del color',
    defaultSelect: true,
    body: 'Espera dos días antes de lavar tu cabello, y usa champú sin sulfatos.',
  },
  {
    id: 'cuidados-semipermanente',
    serviceId: 'semipermanente',
    templateName: 'Cuidados de tus uñas',
    defaultSelect: true,
    body: 'Usa guantes con los productos de limpieza, y vuelve en tres semanas para el retiro.',
  },
  {
    id: 'opinion-corte',
    serviceId: 'corte',
    templateName: '¿Cómo te fue con el corte?',
    defaultSelect: false,
    body: 'Cuéntanos qué tal quedó: leemos todo lo que nos escribes.',
  },
];

/** Of the chosen messages, a booking sends those of its own service. */
export function sendMessages(world: World, booking: Booking, chosenIds: readonly string[]): void {
  const { personId, companyId, serviceId } = booking;
  for (const { id, templateName: title, body, ...message } of SERVICE_MESSAGES) {
    if (message.serviceId !== serviceId || !chosenIds.includes(id)) continue;
    tell(world, { personId, companyId, type: 'ServiceEvent', message: { title, body } });
  }
}
