import type { EntryType } from '#/modules/agenda/access/agenda-filter';
import { type EmployeeSet, hasEmployee } from '#/modules/agenda/employee-set';
import { bookingsOn } from '#/modules/agenda/records/agenda-windows';
import type { AgendaBooking } from '#/modules/agenda/records/types';
import { monthGrid, monthRange, type YearMonth } from '#/ui/format/calendar';

import { absencesOn } from './absences-on';
import type { AgendaContext } from './agenda-context';

/** A mark under a date: for what there is, or for each artist that it is about when only one type is shown. */
export type MonthDot =
  { kind: 'off' | 'appointment' | 'overflow' } | { kind: 'artist'; color: string | null };

const MAX_ARTIST_DOTS = 3;

/** The dots of the dates that have any. */
export function buildMonthDots({
  year,
  month,
  bookings,
  context,
  visible,
  types,
}: YearMonth & {
  bookings: readonly AgendaBooking[];
  context: Pick<AgendaContext, 'artists' | 'dayOffs' | 'weeklyClosures'>;
  visible: EmployeeSet;
  types: ReadonlySet<EntryType>;
}): Map<string, MonthDot[]> {
  const colors = new Map(context.artists.map(({ id, color }) => [id, color]));
  const everybody = context.artists.filter(({ id, isActive }) => isActive && hasEmployee(visible, id));
  const artistDots = (employeeIds: Iterable<string>): MonthDot[] => {
    const dots = Array.from(new Set(employeeIds), (id) => ({
      kind: 'artist' as const,
      color: colors.get(id) ?? null,
    }));
    return dots.length > MAX_ARTIST_DOTS ? [{ kind: 'overflow' }] : dots;
  };
  const dotsOn = (date: string): MonthDot[] => {
    const off = types.has('off')
      ? absencesOn(date, context, visible).map(({ employeeId }) => employeeId)
      : [];
    const booked = types.has('appointment')
      ? bookingsOn(bookings, date)
          .map(({ employeeId }) => employeeId)
          .filter((id) => hasEmployee(visible, id))
      : [];
    if (types.has('off') && types.has('appointment')) {
      return [
        ...(off.length > 0 ? [{ kind: 'off' as const }] : []),
        ...(booked.length > 0 ? [{ kind: 'appointment' as const }] : []),
      ];
    }
    if (!off.includes(null)) return artistDots([...booked, ...off.filter((id) => id !== null)]);
    return everybody.length > 0 ? artistDots(everybody.map(({ id }) => id)) : [{ kind: 'off' }];
  };
  const dates = monthGrid(year, month)
    .flat()
    .filter((date) => date !== null);
  return new Map(dates.map((date) => [date, dotsOn(date)] as const).filter(([, dots]) => dots.length > 0));
}

/** Where the calendar goes when it shows another month. */
export function selectedDayForMonth(month: YearMonth, today: string): string {
  const { from, to } = monthRange(month);
  return today >= from && today <= to ? today : from;
}
