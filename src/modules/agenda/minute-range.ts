import { MINUTES_PER_DAY, toMinutes } from '#/ui/format/times';

/** Minutes of a day. The last one is before `end`, so that ranges which touch don't overlap. */
export interface MinuteRange {
  start: number;
  end: number;
}

const WHOLE_DAY: MinuteRange = { start: 0, end: MINUTES_PER_DAY };

/** A time that is null is the start or the end of the day. */
export function minutesOf(
  { startTime, endTime }: { startTime: string | null; endTime: string | null },
  day = WHOLE_DAY,
): MinuteRange {
  return {
    start: startTime === null ? day.start : toMinutes(startTime),
    end: endTime === null ? day.end : toMinutes(endTime),
  };
}

export function overlap(a: MinuteRange, b: MinuteRange): boolean {
  return a.start < b.end && b.start < a.end;
}

export function contains(outer: MinuteRange, inner: MinuteRange): boolean {
  return outer.start <= inner.start && inner.end <= outer.end;
}

/** By their start and without empty ones; those that overlap or touch become one. */
export function mergeRanges(ranges: readonly MinuteRange[]): MinuteRange[] {
  const merged: MinuteRange[] = [];
  for (const { start, end } of ranges.filter(hasMinutes).sort((a, b) => a.start - b.start)) {
    const last = merged.at(-1);
    if (last && start <= last.end) last.end = Math.max(last.end, end);
    else merged.push({ start, end });
  }
  return merged;
}

/** What the cuts leave of the ranges. */
export function subtractRanges(ranges: readonly MinuteRange[], cuts: readonly MinuteRange[]): MinuteRange[] {
  return mergeRanges(cuts).reduce(
    (left, cut) =>
      left
        .flatMap(({ start, end }) => [
          { start, end: Math.min(end, cut.start) },
          { start: Math.max(start, cut.end), end },
        ])
        .filter(hasMinutes),
    mergeRanges(ranges),
  );
}

function hasMinutes({ start, end }: MinuteRange): boolean {
  return start < end;
}

/** What of a day lies before, between and after ranges in their order. */
export function gapsBetween(ranges: readonly MinuteRange[], day = WHOLE_DAY): MinuteRange[] {
  return [...ranges, { start: day.end, end: day.end }]
    .map(({ start }, index) => ({
      start: Math.max(ranges[index - 1]?.end ?? day.start, day.start),
      end: Math.min(start, day.end),
    }))
    .filter(({ start, end }) => start < end);
}
