import type { TimeSlot } from '#/modules/booking-flow';
import { toIsoDate } from '#/ui/format/calendar';

/** Nobody waits for a time that has passed: of today, only the taken times to come are left. */
export function bookableBusySlots(slots: readonly TimeSlot[], date: string, now: Date): readonly TimeSlot[] {
  if (date !== toIsoDate(now)) return slots;
  const clock = now.toTimeString().slice(0, 5);
  return slots.filter(({ available, time }) => available || time > clock);
}
