import { atMost } from '#/core/at-most';
import type { GeoCell } from '#/modules/feed';
import { locationPermission, roughPosition } from '#/platform/location';

import { toGeoCell } from './geo-cell';

export type GeoCellResolution =
  | { status: 'granted'; cell: GeoCell }
  /** The system may still ask for the permission. */
  | { status: 'undetermined' }
  /** Only the system's settings can change it. */
  | { status: 'denied' }
  /** There is the permission, but no position. */
  | { status: 'unavailable' };

const MAX_AGE_MS = 10 * 60_000;
const MAX_WAIT_MS = 8_000;

/** The cell in which the consumer is. Never fails, and never asks for the permission. */
export async function resolveGeoCell(): Promise<GeoCellResolution> {
  try {
    const permission = await locationPermission();
    if (permission !== 'granted') return { status: permission };
    const position = await atMost(MAX_WAIT_MS, roughPosition(MAX_AGE_MS));
    return position ? { status: 'granted', cell: toGeoCell(position) } : { status: 'unavailable' };
  } catch {
    return { status: 'unavailable' };
  }
}

export function cellOf(resolution: GeoCellResolution | undefined): GeoCell | null {
  return resolution?.status === 'granted' ? resolution.cell : null;
}
