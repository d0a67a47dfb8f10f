import { ModuleCode, Permission } from '../src/modules/accounts/types';

import { operations } from './operations';
import { createPackageTemplates } from './packages';
import { createPromotions } from './promotions';
import type { Company, Offer, Service, StaffMember } from './records';
import { ARTIST_RIGHTS, SQUAD_RIGHTS, systemRoles, weekendRole } from './roles';
import { lilaSchedule, norteSchedule, surSchedule } from './salon-schedules';
import { serviceTranslations } from './service-translations';
import { lilaShowcase, norteShowcase, surShowcase } from './salon-showcases';

/** When the salons described their services. */
const TEXTS_WRITTEN_AT = '2026-06-01T10:00:00.000Z';

export function createCompanies(): Company[] {
  return [estudioNorte(), barberiaSur(), tallerLila(), nova()];
}

function estudioNorte(): Company {
  const services = [
    service('corte', 'cabello', 'Corte', 45_000, 45, {
      description: 'Asesoría, lavado, corte a tu medida y secado natural.',
      shortCode: 'CO',
      multiBookingOrder: 2,
      photoBlobId: '1',
      translations: {
        en: {
          name: 'Haircut',
          description: 'Advice, wash, a cut made for you, and air drying.',
          updatedAt: TEXTS_WRITTEN_AT,
        },
        fr: { name: 'Coupe', description: null, updatedAt: '2026-01-10T10:00:00.000Z' },
      },
    }),
    service('cepillado', 'cabello', 'Cepillado', 38_000, 45, {
      description: 'Lavado y cepillado liso o con ondas. Dura más con el cabello recién hidratado.',
      multiBookingOrder: 4,
    }),
    service('hidratacion', 'cabello', 'Hidratación profunda con keratina y vapor', 95_000, 75, {
      description: 'Devuelve brillo y suavidad al cabello reseco o maltratado por el color.',
      multiBookingOrder: 3,
      photoBlobId: '1',
    }),
    service('peinado', 'cabello', 'Peinado para evento', 110_000, 90, {
      description: 'Recogido o semirrecogido. Trae una foto de lo que te gusta y los accesorios.',
      multiBookingOrder: 5,
    }),
    service('color', 'color', 'Color', 185_000, 120, {
      description: 'Tinte completo sin amoníaco, de raíz a puntas. El precio sube con el cabello muy largo.',
      shortCode: 'CL',
      multiBookingOrder: 1,
      photoBlobId: '1',
    }),
    service('raiz', 'color', 'Retoque de raíz', 120_000, 90, {
      description: 'Cubre hasta tres centímetros de crecimiento con tu tono de siempre.',
      multiBookingOrder: 1,
    }),
    service('balayage', 'color', 'Balayage', 380_000, 210, {
      description: 'Luces pintadas a mano, matizador y cepillado. Reserva la mañana completa.',
      multiBookingOrder: 1,
      photoBlobId: '1',
    }),
    service('manicure', 'manos', 'Manicure tradicional', 28_000, 45, {
      description: 'Limado, cutícula, exfoliación y esmalte.',
    }),
    service('semipermanente', 'manos', 'Manicure semipermanente', 55_000, 60, {
      description: 'Hasta tres semanas sin descascararse. Incluye el retiro del esmalte anterior.',
      photoBlobId: '1',
    }),
    service('pedicure', 'manos', 'Pedicure spa', 48_000, 60, {
      description: 'Con sales, exfoliación y masaje hasta la rodilla.',
    }),
    service('cejas', 'mirada', 'Diseño de cejas con hilo', 25_000, 30, {
      description: 'Medimos tu rostro antes de quitar el primer vello.',
    }),
    service('laminado', 'mirada', 'Laminado de cejas', 70_000, 45, {
      description: 'Cejas peinadas y con volumen durante seis semanas.',
    }),
    service('lifting', 'mirada', 'Lifting de pestañas', 90_000, 60, {
      description: 'Curva natural con tinte, sin extensiones. Ven sin maquillaje en los ojos.',
      photoBlobId: '1',
    }),
  ];
  return {
    id: 'estudio-norte',
    name: 'Estudio Norte',
    slug: 'estudio-norte',
    photoBlobId: '1',
    // Where it is tried, so that its day is the one outside.
    timeZone: new Intl.DateTimeFormat().resolvedOptions().timeZone,
    hasFullService: true,
    modules: modules(),
    staff: [
      owner('luis'),
      member('marta', 'artista', ARTIST_RIGHTS),
      member('ines', 'lider-escuadra', SQUAD_RIGHTS, ['ines', 'valentina', 'camilo']),
    ],
    squads: [{ id: 'manos', name: 'Manos', leaderId: 'ines', memberIds: ['valentina', 'camilo'] }],
    roles: [...systemRoles(), weekendRole()],
    currency: 'COP',
    requiresCashRegister: true,
    timeFormat: '24h',
    showPrices: true,
    whatsApp: '573015550101',
    ...norteSchedule(),
    ...norteShowcase(),
    ...operations(),
    categories: [
      category('cabello', 'Cabello', 'Hair', 'Cheveux', 1),
      category('color', 'Color', 'Colour', 'Couleur', 2),
      category('manos', 'Manos y pies', 'Hands and feet', 'Mains et pieds', 3),
      category('mirada', 'Cejas y pestañas', 'Brows and lashes', 'Sourcils et cils', 4),
    ],
    services,
    employees: [
      {
        id: 'marta',
        name: 'Marta',
        color: '#B4552D',
        photoBlobId: '1',
        isActive: true,
        commissionPercent: 50,
        services: offers(services, ['corte', 'cepillado', 'hidratacion', 'color', 'raiz', 'balayage']),
      },
      {
        id: 'ines',
        name: 'Inés',
        color: '#2D7A6B',
        photoBlobId: '1',
        isActive: true,
        commissionPercent: 45,
        services: offers(services, ['corte', 'cepillado', 'peinado', 'color', 'raiz'], {
          corte: { price: 38_000 },
          color: { price: 160_000, durationMinutes: 150 },
        }),
      },
      {
        id: 'valentina',
        name: 'Valentina Restrepo de la Torre',
        color: '#4E7FB0',
        photoBlobId: null,
        isActive: true,
        commissionPercent: 50,
        services: offers(services, ['manicure', 'semipermanente', 'pedicure', 'cejas', 'laminado']),
      },
      {
        id: 'camilo',
        name: 'Camilo',
        color: null,
        photoBlobId: null,
        isActive: true,
        commissionPercent: 40,
        services: offers(services, ['manicure', 'semipermanente', 'cejas', 'lifting'], {
          semipermanente: { price: 60_000 },
        }),
      },
    ],
    packageTemplates: createPackageTemplates(),
    promotions: createPromotions(),
  };
}

function barberiaSur(): Company {
  const services = [
    service('barba', 'barberia', 'Barba', 15, 30, {
      description: 'Perfilado con navaja, toalla caliente y aceite.',
    }),
    service('degradado', 'barberia', 'Corte degradado', 18, 45, {
      description: 'A máquina y tijera, con lavado.',
      multiBookingOrder: 1,
    }),
    service('completo', 'barberia', 'Corte y barba', 30, 60, {
      description: 'Los dos de una vez, sin prisa.',
      photoBlobId: '1',
    }),
  ];
  return {
    id: 'barberia-sur',
    name: 'Barbería Sur',
    slug: 'barberia-sur',
    photoBlobId: null,
    timeZone: 'Europe/Madrid',
    hasFullService: true,
    modules: modules({ packages: false, waitlist: false }),
    staff: [owner('luis')],
    squads: [],
    roles: systemRoles(),
    currency: 'EUR',
    requiresCashRegister: false,
    timeFormat: '12h',
    showPrices: false,
    whatsApp: null,
    ...surSchedule(),
    ...surShowcase(),
    ...operations(),
    categories: [category('barberia', 'Barbería', 'Barbershop', 'Barbier', 1)],
    services,
    employees: [
      {
        id: 'joel',
        name: 'Joel',
        color: null,
        photoBlobId: null,
        isActive: true,
        commissionPercent: 50,
        services: offers(services, ['barba', 'degradado', 'completo']),
      },
      {
        id: 'tomas',
        name: 'Tomás',
        color: '#7A5C2D',
        photoBlobId: null,
        isActive: true,
        commissionPercent: 45,
        services: offers(services, ['barba', 'degradado']),
      },
    ],
    promotions: [],
    packageTemplates: [],
  };
}

function tallerLila(): Company {
  const services = [
    service('unas', 'unas', 'Uñas', 60_000, 60, { description: 'Esculpidas en gel, con diseño a mano.' }),
  ];
  return {
    id: 'taller-lila',
    name: 'Taller Lila',
    slug: 'taller-lila',
    photoBlobId: '1',
    timeZone: 'America/Bogota',
    hasFullService: false,
    modules: modules(),
    staff: [owner('clara')],
    squads: [],
    roles: systemRoles(),
    currency: 'COP',
    requiresCashRegister: false,
    timeFormat: '24h',
    showPrices: true,
    whatsApp: '573015550102',
    ...lilaSchedule(),
    ...lilaShowcase(),
    ...operations(),
    categories: [category('unas', 'Uñas', 'Nails', 'Ongles', 1)],
    services,
    employees: [
      {
        id: 'clara',
        name: 'Clara',
        color: null,
        photoBlobId: null,
        isActive: true,
        commissionPercent: 100,
        services: offers(services, ['unas']),
      },
    ],
    promotions: [],
    packageTemplates: [],
  };
}

/** Its first steps are all still to be done. */
function nova(): Company {
  return newCompany('dora', {
    id: 'nova',
    name: 'Nova',
    slug: 'nova',
    timeFormat: '24h',
    whatsApp: null,
    description: '',
    address: null,
    position: { latitude: 6.2088, longitude: -75.5671 },
  });
}

type Told = 'id' | 'name' | 'slug' | 'timeFormat' | 'whatsApp' | 'description' | 'address' | 'position';

/** A company begins with what its owner told of it, and with nothing to offer. */
export function newCompany(ownerId: string, told: Pick<Company, Told>): Company {
  return {
    ...told,
    photoBlobId: null,
    timeZone: 'America/Bogota',
    hasFullService: false,
    modules: modules(),
    staff: [owner(ownerId)],
    squads: [],
    roles: systemRoles(),
    currency: 'COP',
    requiresCashRegister: false,
    showPrices: true,
    ...lilaSchedule(),
    ...operations(),
    categories: [],
    services: [],
    employees: [],
    promotions: [],
    packageTemplates: [],
    whatsAppMessages: {},
    isPrivate: false,
    showAddressInProfile: true,
    addressInPostsDefault: false,
    otherFollowers: 0,
  };
}

function owner(personId: string): StaffMember {
  const rights = Object.values(Permission);
  return { personId, employeeId: null, squad: [], isOwner: true, rights, roleId: 'admin' };
}

/** An artist who signs in. */
function member(
  personId: string,
  roleId: string,
  rights: readonly string[],
  squad: string[] = [],
): StaffMember {
  return { personId, employeeId: personId, squad, isOwner: false, rights, roleId };
}

export function modules(switched: Record<string, boolean> = {}): Record<string, boolean> {
  return { ...Object.fromEntries(Object.values(ModuleCode).map((code) => [code, true])), ...switched };
}

function category(id: string, name: string, en: string, fr: string, sortOrder: number) {
  return { id, name, translations: { en, fr }, sortOrder };
}

export function service(
  id: string,
  categoryId: string,
  name: string,
  price: number,
  durationMinutes: number,
  details: Partial<Service>,
): Service {
  return {
    id,
    categoryId,
    name,
    description: '',
    shortCode: null,
    price,
    durationMinutes,
    multiBookingOrder: 9,
    photoBlobId: null,
    isActive: true,
    textChangedAt: TEXTS_WRITTEN_AT,
    translations: serviceTranslations(id, TEXTS_WRITTEN_AT),
    ...details,
  };
}

/** At the salon's price and in its time, but for what is the artist's own. */
export function offers(
  services: Service[],
  ids: string[],
  own: Record<string, Partial<Offer>> = {},
): Offer[] {
  return services
    .filter(({ id }) => ids.includes(id))
    .map(({ id, price, durationMinutes }) => ({ serviceId: id, price, durationMinutes, ...own[id] }));
}
