import type { AgendaArtist } from '#/modules/agenda';
import type { PartyBalance } from '#/modules/finance';

export interface ArtistBalanceRow {
  employeeId: string;
  name: string;
  /** Above zero, the business owes it to the artist. */
  balance: number;
}

/** Whom the business owes most comes first. Those who have left stay until nothing is owed. */
export function artistBalances(
  artists: readonly Pick<AgendaArtist, 'id' | 'name' | 'isActive'>[],
  balances: readonly Pick<PartyBalance, 'partyId' | 'balance'>[],
): ArtistBalanceRow[] {
  const known = new Map(balances.map(({ partyId, balance }) => [partyId, balance]));
  return artists
    .map(({ id, name, isActive }) => ({ employeeId: id, name, balance: known.get(id) ?? 0, isActive }))
    .filter(({ balance, isActive }) => isActive || balance !== 0)
    .sort((a, b) => b.balance - a.balance || a.name.localeCompare(b.name))
    .map(({ employeeId, name, balance }) => ({ employeeId, name, balance }));
}
