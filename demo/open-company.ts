import type { Application } from './areas/company-applications';
import { toSlug } from './neighbours';
import type { Company } from './records';
import { lilaSchedule } from './salon-schedules';
import { modules, owner } from './salons';

/** A company as it begins: with what its owner told of it, and nothing to offer yet. */
export function openCompany(application: Application): Company {
  const { id, personId, name, description, address, latitude, longitude, contactWhatsApp } = application;
  return {
    id,
    name,
    slug: `${toSlug(name)}-${id.slice(0, 4)}`,
    photoBlobId: null,
    timeZone: 'America/Bogota',
    hasFullService: false,
    modules: modules(),
    staff: [owner(personId)],
    currency: 'COP',
    requiresCashRegister: false,
    timeFormat: '12h',
    showPrices: true,
    whatsApp: contactWhatsApp,
    ...lilaSchedule(),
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
  };
}
