import type { Company } from './records';
import type { World } from './world';

interface Client {
  id: string;
  name: string | null;
  phone: string | null;
}

/** Somebody whom a company serves, with an account or without. */
export function clientWith(clientId: string, { people, walkIns }: World): Client | undefined {
  const isMeant = ({ id }: Client) => id === clientId;
  return people.find(isMeant) ?? walkIns.find(isMeant);
}

/** Who has come without an account, and whoever has booked. */
export function clientsOf(company: Company, { people, walkIns, bookings }: World): Client[] {
  const bookers = new Set(
    bookings.flatMap(({ companyId, personId }) => (companyId === company.id ? personId : [])),
  );
  return [
    ...walkIns.filter(({ companyId }) => companyId === company.id),
    ...people.filter(({ id }) => bookers.has(id)),
  ];
}
