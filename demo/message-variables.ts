import type { Language } from '../src/core/texts/language';
import { previewLines } from '../src/modules/conversations/text-format/preview';

import { companyWith, employeeName, serviceName } from './companies';
import type { Booking } from './records';
import type { World } from './world';

/** How a variable is called in each language, and what it stands for in a preview. */
const VARIABLES = {
  nombre: { es: 'Nombre del cliente', en: "Client's name", fr: 'Nom du client', sample: 'Ana' },
  telefono: { es: 'Teléfono', en: 'Phone', fr: 'Téléphone', sample: '300 444 5566' },
  negocio: { es: 'Negocio', en: 'Business', fr: 'Entreprise', sample: 'Estudio Norte' },
  servicio: { es: 'Servicio', en: 'Service', fr: 'Service', sample: 'Corte' },
  artista: { es: 'Artista', en: 'Artist', fr: 'Artiste', sample: 'Marta' },
  fecha: { es: 'Fecha', en: 'Date', fr: 'Date', sample: '12/08' },
  hora: { es: 'Hora', en: 'Time', fr: 'Heure', sample: '10:30' },
};

export type Variable = keyof typeof VARIABLES;

export const TEMPLATE_VARIABLES = Object.keys(VARIABLES) as Variable[];

export function describeVariables(tokens: readonly Variable[], language: Language) {
  return tokens.map((token) => {
    const { sample, [language]: label } = VARIABLES[token];
    return { token, label, sample };
  });
}

/** A text as the client of a booking reads it. */
export function fillIn(text: string, booking: Booking, world: World): string {
  const { companyId, personId, serviceId, employeeId, date, startTime } = booking;
  const company = companyWith(companyId, world);
  const person = world.people.find(({ id }) => id === personId);
  const values: Record<Variable, string | null | undefined> = {
    nombre: person?.name,
    telefono: person?.phone,
    negocio: company.name,
    servicio: serviceName(company, serviceId),
    artista: employeeName(company, employeeId),
    fecha: date,
    hora: startTime,
  };
  const known = new Map(Object.entries(values).map(([token, value]) => [token, value ?? '']));
  return previewLines(text, known)
    .map((line) => line.map((span) => span.text).join(''))
    .join('\n');
}
