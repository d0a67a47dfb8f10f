import type { FastifyRequest } from 'fastify';

import type { Sessions } from '../sessions';
import { demand } from '../staff-rights';
import type { World } from '../world';

import { bookOf } from './book';

/** Refuses whoever may not read the book of the company that they act for. */
export function createBookReader(world: World, sessions: Sessions) {
  return function bookReadBy(request: FastifyRequest) {
    const { company, member } = sessions.staff(request);
    demand(member, 'ledger.transactions.read');
    return { company, book: bookOf(company, world) };
  };
}
