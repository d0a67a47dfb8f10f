import { compareTexts } from '#/core/compare-texts';
import type { ClientPackage } from '#/modules/clients/records/package-schemas';

/** As a client's packages are listed. */
const STATES = ['active', 'upcoming', 'used-up', 'expired', 'inactive'] as const;

export type PackageState = (typeof STATES)[number];

export function packageState(held: ClientPackage, today: string): PackageState {
  if (!held.active) return 'inactive';
  if (held.endAt < today) return 'expired';
  if (held.maxServices !== null && held.usedCount >= held.maxServices) return 'used-up';
  return held.startAt > today ? 'upcoming' : 'active';
}

/** A client's packages: what can be used comes first, and of that what ends first. */
export function packagesOf(
  packages: readonly ClientPackage[],
  clientId: string,
  today: string,
): ClientPackage[] {
  const rank = (held: ClientPackage) => STATES.indexOf(packageState(held, today));
  return packages
    .filter((held) => held.clientId === clientId)
    .sort((a, b) => rank(a) - rank(b) || compareTexts(a.endAt, b.endAt));
}

export function clientsWithActivePackage(
  packages: readonly ClientPackage[],
  today: string,
): ReadonlySet<string> {
  const active = packages.filter((held) => packageState(held, today) === 'active');
  return new Set(active.map(({ clientId }) => clientId));
}

/** The used part, from 0 to 1; null without a limit. */
export function packageUsage({ maxServices, usedCount }: ClientPackage): number | null {
  return maxServices !== null && maxServices > 0 ? Math.min(usedCount / maxServices, 1) : null;
}
