import type { Application } from './areas/company-applications';
import { createBook } from './ledger/book';
import { toSlug } from './neighbours';
import { operations } from './operations';
import { systemRoles } from './roles';
import { lilaSchedule } from './salon-schedules';
import { modules, owner } from './salons';
import type { World } from './world';

/** A company begins with what its owner told of it, and with nothing to offer. */
export function openCompany(application: Application, world: World): void {
  const { id, personId, name, description, address, latitude, longitude, contactWhatsApp } = application;
  world.books.set(id, createBook());
  world.companies.push({
    id,
    name,
    slug: `${toSlug(name)}-${id.slice(0, 4)}`,
    photoBlobId: null,
    timeZone: 'America/Bogota',
    hasFullService: false,
    modules: modules(),
    staff: [owner(personId)],
    squads: [],
    roles: systemRoles(),
    currency: 'COP',
    requiresCashRegister: false,
    timeFormat: '12h',
    showPrices: true,
    whatsApp: contactWhatsApp,
    ...lilaSchedule(),
    ...operations(),
    categories: [],
    services: [],
    employees: [],
    promotions: [],
    packageTemplates: [],
    description,
    address,
    position: { latitude, longitude },
    whatsAppMessages: {},
    isPrivate: false,
    showAddressInProfile: true,
    addressInPostsDefault: false,
    otherFollowers: 0,
  });
}
