import { searchable } from '../src/core/searchable';
import type { Position } from '../src/platform/location';

import type { Company } from './records';
import type { World } from './world';

const KM_PER_DEGREE = 111.2;

/** Those that anybody may find. */
export function publicCompanies({ companies, neighbours }: World): Company[] {
  return [...companies, ...neighbours].filter(({ isPrivate }) => !isPrivate);
}

export function companiesNamed(name: string, world: World): Company[] {
  const wanted = searchable(name.trim());
  return publicCompanies(world).filter((company) => searchable(company.name).includes(wanted));
}

/** Nearest first. */
export function companiesNear(place: Position, radiusKm: number, world: World) {
  return publicCompanies(world)
    .flatMap((company) =>
      company.position ? [{ company, distanceKm: distanceKm(place, company.position) }] : [],
    )
    .filter((found) => found.distanceKm <= radiusKm)
    .sort((a, b) => a.distanceKm - b.distanceKm);
}

/** As if the earth were flat between the two. */
function distanceKm(one: Position, other: Position): number {
  const middle = ((one.latitude + other.latitude) / 2) * (Math.PI / 180);
  return (
    KM_PER_DEGREE *
    Math.hypot(one.latitude - other.latitude, (one.longitude - other.longitude) * Math.cos(middle))
  );
}
