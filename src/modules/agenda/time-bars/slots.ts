import type { MinuteRange } from '#/modules/agenda/minute-range';
import type { BusinessHours } from '#/modules/agenda/records/types';

const DEFAULT_SLOT_INTERVAL_MINUTES = 15;

export function slotInterval(hours: BusinessHours | null): number {
  return hours?.slotIntervalMinutes ?? DEFAULT_SLOT_INTERVAL_MINUTES;
}

/** The start of the slot that somebody tapped. */
export function snapToSlot(minute: number, axis: MinuteRange, interval: number): number {
  const step = Math.max(5, interval);
  const slot = axis.start + Math.floor((minute - axis.start) / step) * step;
  return Math.min(axis.end - step, Math.max(slot, axis.start));
}
