/*
 * Turns the charge of a visit into moves between accounts. Each service goes on the client's
 * account and its commission on the artist's, and payments go from the client to the business. The
 * moves are only listed here; entering them is left to the caller.
 */
import type { ChargedService, Method, Move } from './book';

interface Charge {
  visitId: string;
  clientId: string;
  clientName: string;
  /** Those that weren't charged before. */
  services: readonly ChargedService[];
  payments: readonly { amount: number; method: Method }[];
}

export function movesOfCharge({ visitId, clientId, clientName, services, payments }: Charge): Move[] {
  const client = `client/${clientId}` as const;
  const moves: Move[] = [];
  for (const service of services) {
    const { price, commission, employeeId } = service;
    const artist = `employee/${employeeId}` as const;
    const about = { method: null, description: `${service.description} · ${clientName}`, visitId, service };
    moves.push({ type: 'serviceCharge', from: 'world', to: client, amount: price, ...about });
    if (commission > 0) {
      moves.push({ type: 'commission', from: artist, to: 'world', amount: commission, ...about });
    }
  }
  for (const { amount, method } of payments) {
    const about = { method, description: clientName, visitId };
    // A payment of 0, as from a client who pays nothing yet, leaves no move.
    if (amount > 0) moves.push({ type: 'clientPayment', from: client, to: 'money', amount, ...about });
  }
  return moves;
}
