import { isPending } from '#/modules/agenda/booking-rules/booking-status';
import type { DayTimeline, TimelineBlock } from '#/modules/agenda/day/build-day-timeline';
import type { AgendaBooking } from '#/modules/agenda/records/types';

export interface NextBooking {
  booking: AgendaBooking;
  /** Minutes; 0 when it has begun. */
  startsIn: number;
  inProgress: boolean;
}

/** The bookings that somebody still has to serve today, in the order in which they come. */
export function blocksToCome({ blocks }: Pick<DayTimeline, 'blocks'>, nowMinutes: number): TimelineBlock[] {
  return blocks
    .filter(({ end, booking }) => end > nowMinutes && isPending(booking.status))
    .sort((a, b) => a.start - b.start || a.end - b.end || a.column - b.column);
}

export function nextBooking(timeline: Pick<DayTimeline, 'blocks'>, nowMinutes: number): NextBooking | null {
  const [next] = blocksToCome(timeline, nowMinutes);
  if (!next) return null;
  return {
    booking: next.booking,
    startsIn: Math.max(0, next.start - nowMinutes),
    inProgress: next.start <= nowMinutes,
  };
}
