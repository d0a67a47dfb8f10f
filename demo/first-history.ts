import { shiftDate } from '../src/ui/format/calendar';
import { toMinutes, toTime } from '../src/ui/format/times';

import { clientWith } from './clients';
import type { HistoryEntry } from './records';
import { inDays } from './schedule';
import type { World } from './world';

/** How the first bookings came about: by the client or by telephone, and some were put off by an hour. */
export function firstHistory(world: World): HistoryEntry[] {
  const today = inDays(0);
  return world.bookings.flatMap(({ id, companyId, personId, date, startTime }, index): HistoryEntry[] => {
    const bookedOn = shiftDate(date < today ? date : today, -3 - (index % 9));
    const entry = (action: 0 | 1, day: string, byClient: boolean, changesJson = '{}') => ({
      id: `${id}-${action}`,
      bookingId: id,
      action,
      changedByName: byClient ? (clientWith(personId, companyId, world)?.name ?? null) : 'Luis Rey',
      changedAt: new Date(`${day}T${startTime}`).toISOString(),
      changesJson,
    });
    const created = entry(0, bookedOn, index % 3 > 0);
    if (index % 5 > 0) return [created];
    const from = `${toTime(toMinutes(startTime) - 60)}:00`;
    return [created, entry(1, shiftDate(bookedOn, 1), false, JSON.stringify({ startTime: { from } }))];
  });
}
