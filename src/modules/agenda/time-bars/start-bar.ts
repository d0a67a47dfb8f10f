import { occupiesSlot } from '#/modules/agenda/booking-rules/booking-status';
import type { DayTimeline } from '#/modules/agenda/day/build-day-timeline';
import { type MinuteRange, minutesOf, overlap } from '#/modules/agenda/minute-range';
import type { AgendaBooking } from '#/modules/agenda/records/types';
import { TIME_BAR_STEP_MINUTES, type TimeBar } from '#/ui/time-slider/time-bar';

/** When an artist can't be booked on a day that is laid out, whatever of its bookings the columns show. */
export function busyRanges(
  employeeId: string,
  bookings: readonly AgendaBooking[],
  { columns, absences }: Pick<DayTimeline, 'columns' | 'absences'>,
): MinuteRange[] {
  return [
    ...bookings
      .filter((booking) => booking.employeeId === employeeId && occupiesSlot(booking))
      .map((booking) => minutesOf(booking)),
    ...absences
      .filter(({ column, except }) =>
        column === null ? !except?.includes(employeeId) : columns[column] === employeeId,
      )
      .map(({ start, end }) => ({ start, end })),
  ];
}

/** The starts at which something of that duration fits into the day; null when none does. */
export function timeBar(
  axis: MinuteRange,
  duration: number,
  busy: readonly MinuteRange[],
  step = TIME_BAR_STEP_MINUTES,
): TimeBar | null {
  const min = axis.start;
  const latestStart = axis.end - duration;
  if (latestStart < min) return null;
  const max = min + Math.floor((latestStart - min) / step) * step;
  const blocked: { from: number; to: number }[] = [];
  for (let start = min; start <= max; start += step) {
    if (!isBusy(start, duration, busy)) continue;
    const last = blocked.at(-1);
    if (last?.to === start - step) last.to = start;
    else blocked.push({ from: start, to: start });
  }
  return { min, max, step, blocked, latestStart };
}

/** Whether nothing can start there. The start may lie between two steps. */
export function startConflicts(
  start: number,
  duration: number,
  bar: TimeBar | null,
  busy: readonly MinuteRange[],
): boolean {
  return !bar || start < bar.min || start > bar.latestStart || isBusy(start, duration, busy);
}

function isBusy(start: number, duration: number, busy: readonly MinuteRange[]): boolean {
  return busy.some((range) => overlap(range, { start, end: start + duration }));
}
