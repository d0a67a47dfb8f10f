import type { DayTimeline } from '#/modules/agenda';

/** Beside the columns, for the hours. */
export const GUTTER_WIDTH = 48;
export const SCROLLED_COLUMN_WIDTH = 132;
const MAX_SPLIT_COLUMNS = 4;
const MIN_SPLIT_COLUMN_WIDTH = 150;

/** Whether the columns share the timeline's width; otherwise they scroll sideways. */
export function columnsShare(width: number, count: number): boolean {
  return count <= MAX_SPLIT_COLUMNS || (width - GUTTER_WIDTH) / count >= MIN_SPLIT_COLUMN_WIDTH;
}

/** Where a time lies on the axis, as parts of its height: a zoom moves everything without drawing anything again. */
export function placeOn({ start, end }: DayTimeline['axis'], time: { start: number; end: number }) {
  const percent = (minutes: number) => `${(Math.max(0, minutes) / (end - start)) * 100}%` as const;
  return { top: percent(time.start - start), bottom: percent(end - time.end) };
}
