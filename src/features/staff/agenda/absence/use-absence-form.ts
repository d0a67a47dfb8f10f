import { useState } from 'react';

import { changesBetween } from '#/core/changes-between';
import { compareTexts } from '#/core/compare-texts';
import { useActingCompanySession } from '#/modules/accounts';
import {
  absenceActions,
  absenceBar,
  absenceEditTargets,
  type AbsenceInput,
  absenceTargets,
  absenceWhoOptions,
  type AgendaAccess,
  bookingsInsideAbsence,
  bookingsOn,
  canCloseBusiness,
  canCreateAbsences,
  dayAxis,
  type DayOff,
  validAbsenceDays,
  validAbsenceHours,
} from '#/modules/agenda';
import { useBookingsBetween } from '#/queries/agenda/use-agenda-bookings';
import { useAgendaContext } from '#/queries/agenda/use-agenda-context';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';
import { monthOf, shiftDate } from '#/ui/format/calendar';
import { toMinutes, toTime } from '#/ui/format/times';

import type { AbsenceStart } from './absence-start';

interface Draft {
  employeeId: string | null;
  /** Null for the first that there is. */
  type: string | null;
  date: string;
  untilDate: string | null;
  isAllDay: boolean;
  /** They stay while the whole day is chosen. */
  startTime: string | null;
  endTime: string | null;
  description: string;
}

/** An absence as it is being filled in, with the bookings that are in its way. */
export function useAbsenceForm(access: AgendaAccess, start: AbsenceStart, existing: DayOff | null) {
  const { companyId } = access.owner;
  const session = useActingCompanySession();
  const [edits, setEdits] = useState<Partial<Draft>>({});
  const change = (changes: Partial<Draft>) => setEdits((current) => ({ ...current, ...changes }));
  // What nobody has touched here follows the stored absence, which others may change meanwhile.
  const draft: Draft = {
    employeeId: (existing ?? start).employeeId,
    type: existing?.type ?? null,
    date: (existing ?? start).date,
    untilDate: null,
    isAllDay: !existing?.startTime,
    startTime: existing?.startTime ?? null,
    endTime: existing?.endTime ?? null,
    description: existing?.description ?? '',
    ...edits,
  };
  const { date, untilDate, isAllDay, startTime, endTime, description } = draft;

  const isBusiness = existing ? existing.employeeId === null : start.isBusiness;
  const mayCreate = isBusiness ? canCloseBusiness : canCreateAbsences;
  const allowed = existing
    ? absenceActions(session, companyId, existing.employeeId)
    : { edit: mayCreate(session, companyId), delete: false };
  const targets = (existing ? absenceEditTargets : absenceTargets)(session, companyId);

  const { artist, knownArtists, hasNoArtists } = useAgendaNames(access);
  const choices = isBusiness
    ? []
    : absenceWhoOptions(knownArtists, targets, allowed.edit, existing?.employeeId ?? null);
  const onlyChoice = targets !== null && choices.length === 1 ? choices[0] : undefined;
  const employeeId = choices.find((id) => id === draft.employeeId) ?? onlyChoice ?? null;

  const { data: context } = useAgendaContext(access, monthOf(date));
  const type = draft.type ?? context.absenceTypes[0]?.key ?? null;

  const bookings = useBookingsBetween(access.owner, { from: date, to: untilDate ?? date });
  const days = { employeeId, date, untilDate };
  const onTheseDays = bookingsInsideAbsence({ ...days, startTime: null, endTime: null }, bookings.data ?? []);
  const axis = dayAxis(date, context, bookingsOn(bookings.data ?? [], date));
  const busy = onTheseDays.map((booking) => ({
    start: toMinutes(booking.startTime),
    end: toMinutes(booking.endTime),
  }));

  const hours = isAllDay ? { startTime: null, endTime: null } : { startTime, endTime };
  const isValidHours = validAbsenceHours(hours);
  const isValidDays = validAbsenceDays(days);
  const isWhoKnown = isBusiness || employeeId !== null;
  const conflicts =
    isWhoKnown && isValidHours ? bookingsInsideAbsence({ ...days, ...hours }, onTheseDays) : [];
  const isComplete = type !== null && isWhoKnown && isValidHours && isValidDays && conflicts.length === 0;
  const absence: AbsenceInput | null = isComplete
    ? { ...days, ...hours, type, description: description.trim() || null }
    : null;

  return {
    isBusiness,
    maySave: allowed.edit,
    mayDelete: allowed.delete,
    artists: choices.map(artist),
    hasNoArtists,
    employeeId,
    chooseEmployee: (id: string) => change({ employeeId: id }),
    types: context.absenceTypes,
    type,
    chooseType: (key: string) => change({ type: key }),
    date,
    setDate: (first: string) =>
      change({ date: first, untilDate: untilDate && untilDate <= first ? shiftDate(first, 1) : untilDate }),
    untilDate,
    setUntilDate: (last: string | null) => change({ untilDate: last }),
    isValidDays,
    isAllDay,
    chooseAllDay(chosen: boolean) {
      const firstHour = {
        startTime: toTime(axis.start),
        endTime: toTime(Math.min(axis.start + 60, axis.end)),
      };
      change({ isAllDay: chosen, ...(!chosen && startTime === null && firstHour) });
    },
    bar: absenceBar(axis, busy),
    hours,
    setHours: (from: number, to: number) =>
      change(changesBetween<Partial<Draft>>(draft, { startTime: toTime(from), endTime: toTime(to) })),
    isValidHours,
    description,
    setDescription: (text: string) => change({ description: text }),
    conflicts: conflicts
      .sort((a, b) => compareTexts(a.date, b.date) || compareTexts(a.startTime, b.startTime))
      .map((booking) => ({ ...booking, artistName: artist(booking.employeeId).name })),
    areBookingsOld: bookings.isSyncFailed,
    /** To be saved; null as long as something is missing, wrong or in the way. */
    absence: allowed.edit ? absence : null,
  };
}
