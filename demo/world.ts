import catalogue from '../src/core/texts/catalogue.json';

import { createNeighbours } from './neighbours';
import { createPeople } from './people';
import type { Company, Person } from './records';
import { createCompanies } from './salons';

/** Everything the server knows. Each area declares what is its own as part of this, and puts it there. */
export interface World {
  /** The server's clock. No two readings are the same, so that what changed is always before or after a sync. */
  now(): string;
  people: Person[];
  companies: Company[];
  /** Companies that are known from outside only: nobody signs in as their staff. */
  neighbours: Company[];
}

/** What there is before the areas add theirs, new for each server. */
export function createWorld(): World {
  let lastInstant = Date.parse(catalogue.syncedAt);
  const now = () => {
    lastInstant = Math.max(lastInstant + 1, Date.now());
    return new Date(lastInstant).toISOString();
  };
  return {
    now,
    people: createPeople(),
    companies: createCompanies(),
    neighbours: createNeighbours(),
  } as World;
}
