import type { Application } from './areas/company-applications';
import { createBook } from './ledger/book';
import { toSlug } from './neighbours';
import { newCompany } from './salons';
import type { World } from './world';

export function openCompany(application: Application, world: World): void {
  const { id, personId, name, description, address, latitude, longitude, contactWhatsApp } = application;
  world.books.set(id, createBook());
  world.companies.push(
    newCompany(personId, {
      id,
      name,
      slug: `${toSlug(name)}-${id.slice(0, 4)}`,
      timeFormat: '12h',
      whatsApp: contactWhatsApp,
      description,
      address,
      position: { latitude, longitude },
    }),
  );
}
