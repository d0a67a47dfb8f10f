import type { z } from 'zod';

import type { CompanyClientDtoSchema } from '../src/modules/clients/records/client-schemas';

import type { Company } from './records';
import type { World } from './world';

interface Client {
  id: string;
  name: string | null;
  phone: string | null;
}

/** A client as a company knows them. */
export type ClientRow = z.input<typeof CompanyClientDtoSchema>;

/** What a company has written over what its clients say of themselves. */
export type ClientNote = Partial<Pick<ClientRow, 'name' | 'language' | 'isBlocked' | 'blockReason'>>;

/** Names a client's row at a company. */
export function clientRowId(companyId: string, clientId: string): string {
  return `${companyId}/${clientId}`;
}

/** Whoever a company has blocked neither books there nor hears from it. The staff may still book for them. */
export function isBlocked(
  { clientNotes }: World,
  { companyId, personId }: { companyId: string; personId: string },
): boolean {
  return clientNotes.get(clientRowId(companyId, personId))?.isBlocked ?? false;
}

/** Somebody whom a company serves, with an account or without. */
export function clientWith(
  clientId: string,
  companyId: string,
  { people, walkIns, clientNotes }: World,
): Client | undefined {
  const isMeant = ({ id }: Client) => id === clientId;
  const client = people.find(isMeant) ?? walkIns.find(isMeant);
  return client && { ...client, ...clientNotes.get(clientRowId(companyId, clientId)) };
}

/** Who has come without an account, and whoever has booked. */
export function clientsOf(company: Company, { people, walkIns, bookings, clientNotes }: World): ClientRow[] {
  const firstDates = new Map<string, string>();
  for (const { companyId, personId, date } of bookings) {
    const first = firstDates.get(personId);
    if (companyId === company.id && (!first || date < first)) firstDates.set(personId, date);
  }
  const clients = [
    ...walkIns.filter(({ companyId }) => companyId === company.id),
    ...people.flatMap((person) => {
      const date = firstDates.get(person.id);
      if (!date) return [];
      // The language of their app is their own business.
      return { ...person, language: null, createdAt: new Date(`${date}T12:00`).toISOString() };
    }),
  ];
  return clients.map(({ id: clientId, name, phone, language, createdAt: firstSeenAt }) => {
    const id = clientRowId(company.id, clientId);
    const row = { id, clientId, name, phone, language, firstSeenAt, isBlocked: false, blockReason: null };
    return { ...row, ...clientNotes.get(id) };
  });
}
