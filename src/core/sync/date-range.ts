/** Two calendar dates (YYYY-MM-DD), both included. */
export interface DateRange {
  from: string;
  to: string;
}

/** The parts of `want` that lie before or after `have`. */
export function missingRanges(want: DateRange, have: DateRange): DateRange[] {
  const missing: DateRange[] = [];
  if (want.from < have.from) missing.push({ from: want.from, to: earlier(want.to, shiftDay(have.from, -1)) });
  if (want.to > have.to) missing.push({ from: later(want.from, shiftDay(have.to, 1)), to: want.to });
  return missing;
}

/** The dates that lie in both. */
export function commonDates(a: DateRange, b: DateRange): DateRange {
  return { from: later(a.from, b.from), to: earlier(a.to, b.to) };
}

const earlier = (a: string, b: string) => (a < b ? a : b);
const later = (a: string, b: string) => (a > b ? a : b);

function shiftDay(date: string, days: number): string {
  // In UTC every day has 24 hours.
  const shifted = new Date(`${date}T00:00:00Z`);
  shifted.setUTCDate(shifted.getUTCDate() + days);
  return shifted.toISOString().slice(0, 10);
}
