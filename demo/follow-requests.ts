import type { Company } from './records';
import type { World } from './world';

/** Who asks to follow a company, as its staff see it. */
export function followRequestsOf(company: Company, { followRequests, people }: World) {
  return followRequests
    .filter(({ id }) => id === company.id)
    .map(({ personId, at }) => ({
      id: personId,
      clientId: personId,
      name: people.find(({ id }) => id === personId)!.name,
      requestedAt: at,
    }));
}
