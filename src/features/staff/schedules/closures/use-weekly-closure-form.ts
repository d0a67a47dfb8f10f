import { useState } from 'react';

import { changesBetween } from '#/core/changes-between';
import { useFutureBookings } from '#/features/staff/schedules/use-future-bookings';
import { useActingCompanySession } from '#/modules/accounts';
import {
  absenceBar,
  absenceWhoOptions,
  type AgendaAccess,
  bookingsInsideWeeklyClosure,
  canCreateWeeklyClosures,
  dayAxis,
  NO_CALENDAR_LISTS,
  validAbsenceHours,
  type WeeklyClosure,
  weeklyClosureActions,
  weeklyClosureEditTargets,
  type WeeklyClosureInput,
  weeklyClosureTargets,
} from '#/modules/agenda';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';
import { nextDateOn } from '#/ui/format/calendar';
import { toTime } from '#/ui/format/times';

const MONDAY = 1;

interface Draft extends Omit<WeeklyClosureInput, 'employeeId'> {
  /** Null for the whole business, and missing as long as nobody was chosen. */
  employeeId?: string | null;
  isAllDay: boolean;
}

/** A weekly closure as it is being filled in, with the bookings that it would take in. */
export function useWeeklyClosureForm(
  access: AgendaAccess,
  dayOfWeekAtFirst: number | null,
  existing: WeeklyClosure | null,
) {
  const { companyId } = access.owner;
  const session = useActingCompanySession();
  const [edits, setEdits] = useState<Partial<Draft>>({});
  const change = (changes: Partial<Draft>) => setEdits((current) => ({ ...current, ...changes }));
  // What nobody has touched here follows the stored closure, which others may change meanwhile.
  const draft: Draft = {
    dayOfWeek: dayOfWeekAtFirst ?? MONDAY,
    startTime: null,
    endTime: null,
    ...existing,
    isAllDay: !existing?.startTime,
    ...edits,
  };
  const { dayOfWeek, isAllDay, startTime, endTime } = draft;

  const allowed = existing
    ? weeklyClosureActions(session, companyId, existing.employeeId)
    : { edit: canCreateWeeklyClosures(session, companyId), delete: false };
  const targets = (existing ? weeklyClosureEditTargets : weeklyClosureTargets)(session, companyId);
  const offersBusiness = (allowed.edit && targets === null) || existing?.employeeId === null;
  const { artist, knownArtists } = useAgendaNames(access);
  const choices = absenceWhoOptions(knownArtists, targets, allowed.edit, existing?.employeeId ?? null);
  const onlyChoice = !offersBusiness && choices.length === 1 ? choices[0] : undefined;
  const employeeId = draft.employeeId === undefined ? onlyChoice : draft.employeeId;

  const { today, bookings, areOld, row } = useFutureBookings(access);
  const lists = useAgendaCalendarLists(access).data ?? NO_CALENDAR_LISTS;
  const axis = dayAxis(nextDateOn(dayOfWeek, today), lists, []);

  const hours = isAllDay ? { startTime: null, endTime: null } : { startTime, endTime };
  const hoursOk = validAbsenceHours(hours);
  const input = employeeId === undefined ? null : { dayOfWeek, employeeId, ...hours };
  const conflicts = input && hoursOk ? bookingsInsideWeeklyClosure(input, bookings, today) : [];

  return {
    canSave: allowed.edit,
    canDelete: allowed.delete,
    offersBusiness,
    artists: choices.map(artist),
    employeeId,
    chooseEmployee: (id: string | null) => change({ employeeId: id }),
    dayOfWeek,
    chooseDay: (day: number) => change({ dayOfWeek: day }),
    isAllDay,
    chooseAllDay(chosen: boolean) {
      const firstHour = {
        startTime: toTime(axis.start),
        endTime: toTime(Math.min(axis.start + 60, axis.end)),
      };
      change({ isAllDay: chosen, ...(!chosen && startTime === null && firstHour) });
    },
    /** Along the hours of the weekday; what was chosen before may lie beyond them. */
    bar: absenceBar(axis, []),
    hours,
    chooseRange: (start: number, end: number) =>
      change(changesBetween<Partial<Draft>>(draft, { startTime: toTime(start), endTime: toTime(end) })),
    hoursOk,
    conflictRows: conflicts.map(row),
    areBookingsOld: areOld,
    /** To be saved; null as long as something is missing, wrong or in the way. */
    closure: allowed.edit && hoursOk && conflicts.length === 0 ? input : null,
  };
}
