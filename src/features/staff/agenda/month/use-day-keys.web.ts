import { type KeyboardEvent, useEffect, useRef, useState } from 'react';

import { monthOf, monthRange, shiftDate, shiftMonth, type YearMonth } from '#/ui/format/calendar';

const DAYS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 };
const MONTHS: Record<string, number> = { PageUp: -1, PageDown: 1 };

/** The arrows lead from day to day, the page keys to the same day of another month. */
export function useDayKeys(month: YearMonth, selectedDate: string, onMonthChange: (months: 1 | -1) => void) {
  const grid = useRef<HTMLElement>(null);
  const [move, setMove] = useState<{ to: string }>();
  // Another month's days are there only once it is drawn.
  useEffect(() => {
    if (move) daysOf(grid.current)[Number(move.to.slice(8)) - 1]?.focus();
  }, [move]);

  const { from, to: last } = monthRange(month);
  const isShown = (date: string | undefined) => date !== undefined && date >= from && date <= last;
  const entry = [move?.to, selectedDate].find(isShown) ?? from;
  return {
    gridProps: {
      ref: grid,
      onKeyDown(event: KeyboardEvent<HTMLElement>) {
        const day = daysOf(grid.current).indexOf(event.target as HTMLElement);
        const to = dateFrom(shiftDate(from, day), event.key);
        // With another key, they are the browser's: back, or to its next tab.
        if (!to || event.altKey || event.ctrlKey || event.metaKey) return;
        event.preventDefault();
        setMove({ to });
        if (!isShown(to)) onMonthChange(to < from ? -1 : 1);
      },
    },
    tabIndexOf: (date: string) => (date === entry ? 0 : -1),
  };
}

function daysOf(grid: HTMLElement | null): HTMLElement[] {
  return Array.from(grid?.querySelectorAll<HTMLElement>('[role=button]') ?? []);
}

function dateFrom(date: string, key: string): string | null {
  if (DAYS[key]) return shiftDate(date, DAYS[key]);
  if (!MONTHS[key]) return null;
  const { from, to } = monthRange(shiftMonth(monthOf(date), MONTHS[key]));
  const sameDay = shiftDate(from, Number(date.slice(8)) - 1);
  return sameDay < to ? sameDay : to;
}
