import type { Company, Person } from './records';

/** Everything the server knows. Each area declares what is its own as part of this, and puts it there. */
export interface World {
  /** The server's clock. No two readings are the same, so that what changed is always before or after a sync. */
  now(): string;
  people: Person[];
  companies: Company[];
  /** Companies that are known from outside only: nobody signs in as their staff. */
  neighbours: Company[];
}
