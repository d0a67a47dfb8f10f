import { absencesOn, type DayAbsence } from '#/modules/agenda/calendar/absences-on';
import type { AgendaContext } from '#/modules/agenda/calendar/agenda-context';
import { type EmployeeSet, hasEmployee } from '#/modules/agenda/employee-set';
import { gapsBetween, type MinuteRange, minutesOf } from '#/modules/agenda/minute-range';
import type { AgendaBooking } from '#/modules/agenda/records/types';

import { assignLanes } from './assign-lanes';
import { dayAxis } from './day-axis';
import { dayColumns, type KnownArtist } from './day-columns';
import { mergedOverrideRanges, workOverridesOn } from './work-overrides';

export interface TimelineBlock extends MinuteRange {
  booking: AgendaBooking;
  column: number;
  /** How many bookings the visit has that day, with any artist. */
  visitSize: number;
  /** The same visit goes on from the block before without a pause. */
  joinsPrevious: boolean;
  joinsNext: boolean;
  lane: number;
  lanes: number;
}

export interface TimelineBand extends MinuteRange {
  key: string;
  /** The absence that the band opens. */
  dayOffId: string | null;
  /** Null for the whole business. */
  column: number | null;
  description: string | null;
  /** Employees whose own hours keep a band of the whole business out of their columns. */
  except?: readonly string[];
  kind?: 'off-hours';
}

export interface DayTimeline {
  axis: MinuteRange;
  /** Employee ids. */
  columns: string[];
  blocks: TimelineBlock[];
  absences: TimelineBand[];
}

/** Lays a day out. Employees with own hours that day work in those, whatever absences say. */
export function buildDayTimeline({
  date,
  bookings,
  context,
  visible,
  ownEmployeeId,
  knownArtists,
}: {
  date: string;
  /** May hold those of other dates. */
  bookings: readonly AgendaBooking[];
  context: AgendaContext;
  visible: EmployeeSet;
  ownEmployeeId: string | null;
  knownArtists: readonly KnownArtist[];
}): DayTimeline {
  const shown = bookings.filter(
    (booking) => booking.date === date && hasEmployee(visible, booking.employeeId),
  );
  const absences = absencesOn(date, context, visible);
  const axis = dayAxis(date, context, shown);
  const ownHours = ownHoursOn(date, context, visible);
  const columns = dayColumns({
    visible,
    ownEmployeeId,
    knownArtists,
    bookings: shown,
    absenceEmployeeIds: [...absences.flatMap(({ employeeId }) => employeeId ?? []), ...ownHours.keys()],
  });
  return {
    axis,
    columns,
    blocks: columnBlocks(columns, shown),
    absences: [
      ...absences
        .filter(({ employeeId }) => employeeId === null || !ownHours.has(employeeId))
        .map((absence) => absenceBand(absence, columns, axis, [...ownHours.keys()])),
      ...[...ownHours].flatMap(([employeeId, ranges]) =>
        offHoursBands(employeeId, columns.indexOf(employeeId), ranges, axis),
      ),
    ],
  };
}

function ownHoursOn(date: string, { workOverrides }: AgendaContext, visible: EmployeeSet) {
  const employeeIds = new Set(workOverrides.map(({ employeeId }) => employeeId));
  return new Map(
    [...employeeIds]
      .filter((id) => hasEmployee(visible, id))
      .map((id) => [id, mergedOverrideRanges(workOverridesOn(date, id, workOverrides))] as const)
      .filter(([, ranges]) => ranges.length > 0),
  );
}

function columnBlocks(columns: readonly string[], bookings: readonly AgendaBooking[]): TimelineBlock[] {
  const visitSizes = new Map<string, number>();
  for (const { bookingGroupId: id } of bookings) visitSizes.set(id, (visitSizes.get(id) ?? 0) + 1);
  return columns.flatMap((employeeId, column) => {
    const blocks = bookings
      .filter((booking) => booking.employeeId === employeeId)
      .map((booking) => ({ booking, column, ...minutesOf(booking) }))
      .sort((a, b) => a.start - b.start);
    return assignLanes(
      blocks.map((block, index) => ({
        ...block,
        visitSize: visitSizes.get(block.booking.bookingGroupId) ?? 1,
        joinsPrevious: joins(blocks[index - 1], block),
        joinsNext: joins(block, blocks[index + 1]),
      })),
    );
  });
}

type PlacedBooking = Pick<TimelineBlock, 'booking' | 'start' | 'end'>;

function joins(first: PlacedBooking | undefined, second: PlacedBooking | undefined): boolean {
  return first?.end === second?.start && first?.booking.bookingGroupId === second?.booking.bookingGroupId;
}

function absenceBand(
  absence: DayAbsence,
  columns: readonly string[],
  axis: MinuteRange,
  except: readonly string[],
): TimelineBand {
  const { key, dayOffId, employeeId, description } = absence;
  const band = { key, dayOffId, description, ...minutesOf(absence, axis) };
  if (employeeId !== null) return { ...band, column: columns.indexOf(employeeId) };
  return { ...band, column: null, ...(except.length > 0 && { except }) };
}

/** What of the axis lies before, between and after the employee's own hours. */
function offHoursBands(
  employeeId: string,
  column: number,
  ranges: readonly MinuteRange[],
  axis: MinuteRange,
): TimelineBand[] {
  return gapsBetween(ranges, axis).map((gap, index) => ({
    ...gap,
    key: `off-hours-${employeeId}-${index}`,
    dayOffId: null,
    column,
    description: null,
    kind: 'off-hours' as const,
  }));
}
