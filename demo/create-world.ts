import catalogue from '../src/core/texts/catalogue.json';

import { createNeighbours } from './neighbours';
import { createPeople } from './people';
import { createCompanies } from './salons';
import type { World } from './world';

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
