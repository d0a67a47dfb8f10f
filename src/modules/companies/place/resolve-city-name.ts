import { placeAt } from '#/platform/location';

import { formatCityName } from './format-city-name';
import { geoCellCenter } from './geo-cell';
import { resolveGeoCell } from './resolve-geo-cell';

/** The city in which the consumer is; null where that can't be told. */
export async function resolveCityName(): Promise<string | null> {
  const resolution = await resolveGeoCell();
  if (resolution.status !== 'granted') return null;
  // The system asks its maker's server for the name.
  const place = await placeAt(geoCellCenter(resolution.cell)).catch(() => null);
  return place && formatCityName(place.city, place.region);
}
