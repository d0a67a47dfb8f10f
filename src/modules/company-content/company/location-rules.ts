import type { Position as GeoPoint } from '#/platform/location';

import type { CompanyLocation } from './company-schemas';

export type { Position as GeoPoint } from '#/platform/location';

export function isValidLatitude(latitude: number): boolean {
  return Number.isFinite(latitude) && Math.abs(latitude) <= 90;
}

export function isValidLongitude(longitude: number): boolean {
  return Number.isFinite(longitude) && Math.abs(longitude) <= 180;
}

export function isValidCoordinates(point: GeoPoint | null): point is GeoPoint {
  return point !== null && isValidLatitude(point.latitude) && isValidLongitude(point.longitude);
}

export function hasLocation(location: CompanyLocation): location is GeoPoint {
  return location.latitude !== null && location.longitude !== null;
}
