import { snapToBar, type TimeBar } from './time-bar';

export interface TimeRange {
  start: number;
  end: number;
}

/**
 * The range with one end at the step nearest to the minute, at least a whole step from the other end. That one stays as
 * it is, also when it lies between two steps or beyond the bar.
 */
export function moveEnd(range: TimeRange, end: keyof TimeRange, minute: number, bar: TimeBar): TimeRange {
  'worklet';
  const { min, max, step } = bar;
  if (end === 'start') {
    const latest = min + Math.floor((range.end - step - min) / step) * step;
    return latest < min ? range : { start: Math.min(snapToBar(minute, bar), latest), end: range.end };
  }
  const earliest = min + Math.ceil((range.start + step - min) / step) * step;
  return earliest > max ? range : { start: range.start, end: Math.max(snapToBar(minute, bar), earliest) };
}

/** The range with one end a step later or earlier, as far as the bar and the other end let it. */
export function stepEnd(
  range: TimeRange,
  end: keyof TimeRange,
  direction: 1 | -1,
  { min, max, step }: TimeBar,
): TimeRange {
  const lowest = end === 'start' ? min : range.start + step;
  const highest = end === 'start' ? range.end - step : max;
  const minute = Math.min(Math.max(range[end] + direction * step, lowest), highest);
  // An end that lies beyond these limits would be moved the other way.
  return (minute - range[end]) * direction > 0 ? { ...range, [end]: minute } : range;
}
