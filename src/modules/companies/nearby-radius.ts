/** How far around the user companies can be looked for. */
export const NEARBY_RADIUS_OPTIONS_KM = [5, 10, 20, 30, 50] as const;
export const DEFAULT_NEARBY_RADIUS_KM = 30;

export function isValidNearbyRadius(km: unknown): km is number {
  return NEARBY_RADIUS_OPTIONS_KM.some((option) => option === km);
}

export class InvalidNearbyRadiusError extends Error {
  override readonly name = 'InvalidNearbyRadiusError';

  constructor(km: number) {
    super(`El radio ${km} km no es una de las opciones disponibles.`);
  }
}
