import { MINUTES_PER_DAY, toMinutes } from '#/ui/format/times';

/** Hours last at least so long. */
const MIN_RANGE_MINUTES = 15;

const AXIS = { start: 8 * 60, end: 20 * 60 };

interface Hours {
  /** In minutes of the day. */
  start: number;
  end: number;
}

/** Widens hours that are too short. The end that was moved gives way only where the axis stops the other one. */
export function spreadHours(start: number, end: number, moved: keyof Hours, min: number, max: number): Hours {
  if (end - start >= MIN_RANGE_MINUTES) return { start, end };
  if (moved === 'start') {
    const later = Math.min(max, start + MIN_RANGE_MINUTES);
    return { start: Math.min(start, later - MIN_RANGE_MINUTES), end: later };
  }
  const earlier = Math.max(min, end - MIN_RANGE_MINUTES);
  return { start: earlier, end: Math.max(end, earlier + MIN_RANGE_MINUTES) };
}

/** The usual hours of a salon, and further whole hours where the times need them. */
export function hoursAxis(startTime: string | null, endTime: string | null): Hours {
  const start = startTime === null ? AXIS.start : toMinutes(startTime);
  const end = endTime === null ? AXIS.end : toMinutes(endTime);
  return {
    start: Math.min(AXIS.start, Math.floor(start / 60) * 60),
    end: Math.min(MINUTES_PER_DAY, Math.max(AXIS.end, Math.ceil(end / 60) * 60)),
  };
}
