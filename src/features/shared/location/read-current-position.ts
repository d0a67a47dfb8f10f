import { askForLocation, currentPosition, type Position } from '#/platform/location';

export type PositionReading =
  ({ status: 'granted' } & Position) | { status: 'denied' } | { status: 'unavailable' };

/** Where the device is, to mark a place with. Asks whether it may tell; the answer may never come. */
export async function readCurrentPosition(): Promise<PositionReading> {
  try {
    if (!(await askForLocation())) return { status: 'denied' };
    return { status: 'granted', ...(await currentPosition()) };
  } catch {
    return { status: 'unavailable' };
  }
}
