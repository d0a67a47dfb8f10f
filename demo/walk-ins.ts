import type { WalkIn } from './records';
import { hoursAgo } from './schedule';

/** By salon, with what their phone numbers begin with. */
const CLIENTS: [companyId: string, dialled: string, names: string[]][] = [
  [
    'estudio-norte',
    '57310555',
    [
      'Laura Gómez',
      'Sofía Henao',
      'Andrés Pardo',
      'Carolina Vélez',
      'Natalia Uribe',
      'Juliana Cano',
      'Paula Andrea Montoya',
      'Luz Marina Ospina',
      'Gabriela Soto',
      'Felipe Arango',
      'Daniela Quintero',
      'Manuela Zapata',
      'Isabel Cárdenas',
      'Tatiana Lozano',
      'María del Pilar Echeverri',
      'Hugo Castaño',
      'Verónica Marín',
      'Alejandra Ruiz',
      'Óscar Beltrán',
      'Camila Restrepo',
      'Antonia Giraldo',
    ],
  ],
  [
    'barberia-sur',
    '3461255',
    [
      'Pedro Lara',
      'Íñigo Vidal',
      'Hassan Amrani',
      'Sergio Prieto',
      'Álvaro Gil',
      'Rubén Sáez',
      'Iker Domínguez',
      'Jordi Puig',
      'Marcos Peña',
    ],
  ],
];

/** The clients without an account. A few gave no phone. */
export function createWalkIns(): WalkIn[] {
  return CLIENTS.flatMap(([companyId, dialled, names]) =>
    names.map((name, index) => ({
      id: `${companyId}-${index + 1}`,
      companyId,
      name,
      phone: index % 7 === 6 ? null : dialled + String(1000 + index * 37),
      language: index % 5 === 4 ? 'en' : null,
      createdAt: hoursAgo(24 * (60 + index * 17)),
    })),
  );
}
