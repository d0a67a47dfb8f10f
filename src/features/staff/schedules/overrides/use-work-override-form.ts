/*
 * Turns the stored override, or the defaults for a new one, into a draft with the user's edits on
 * top. From the draft it builds the override that would be saved, and from that the bookings which
 * would fall outside. The form gets both the draft's fields, to show them, and the finished
 * override, which stays null until it may be saved. Rights are worked out here too, separately for
 * saving and deleting.
 */
import { useState } from 'react';

import { useFutureBookings } from '#/features/staff/schedules/use-future-bookings';
import { useActingCompanySession } from '#/modules/accounts';
import {
  absenceWhoOptions,
  type AgendaAccess,
  bookingsOnWorkOverrideDays,
  bookingsOutsideWorkOverride,
  canCreateWeeklyClosures,
  NO_CALENDAR_LISTS,
  validWorkOverride,
  weeklyClosureActions,
  weeklyClosureEditTargets,
  weeklyClosureTargets,
  type WorkOverride,
} from '#/modules/agenda';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';

/**
 * Where a new override starts, and where the weekday choice stands when a one-day override is
 * switched to weekly.
 */
const SUNDAY = 0;

interface Draft {
  employeeId: string | null;
  isWeekly: boolean;
  /** Both stay while the other one counts. */
  dayOfWeek: number;
  date: string;
  startTime: string;
  endTime: string;
}

/** An artist's own hours as they are being filled in, with the bookings that they would leave outside. */
export function useWorkOverrideForm(access: AgendaAccess, existing: WorkOverride | null) {
  const { companyId } = access.owner;
  const session = useActingCompanySession();
  const { today, bookings, areOld, row } = useFutureBookings(access);
  // Holds only the touched fields. A stored override's endTime can still change on screen after a
  // sync while an edited startTime stays as the user set it.
  const [edits, setEdits] = useState<Partial<Draft>>({});
  const change = (changes: Partial<Draft>) => setEdits((current) => ({ ...current, ...changes }));
  // What nobody has touched here follows the stored hours, which others may change meanwhile.
  const draft: Draft = {
    employeeId: existing?.employeeId ?? null,
    isWeekly: existing?.date == null,
    dayOfWeek: existing?.dayOfWeek ?? SUNDAY,
    date: existing?.date ?? today,
    startTime: existing?.startTime ?? '10:00',
    endTime: existing?.endTime ?? '14:00',
    ...edits,
  };
  const { isWeekly, dayOfWeek, date, startTime, endTime } = draft;

  // A stored override is judged by its own artist, a new one by the right to create at all. There
  // is nothing to delete before the first save.
  const allowed = existing
    ? weeklyClosureActions(session, companyId, existing.employeeId)
    : { edit: canCreateWeeklyClosures(session, companyId), delete: false };
  const targets = (existing ? weeklyClosureEditTargets : weeklyClosureTargets)(session, companyId);
  const { artist, knownArtists, hasNoArtists } = useAgendaNames(access);
  const choices = absenceWhoOptions(knownArtists, targets, allowed.edit, existing?.employeeId ?? null);
  // A sole choice is taken without a tap. It is derived on each render and not written into the
  // edits, so it lapses if a second choice turns up.
  const employeeId = draft.employeeId ?? (choices.length === 1 ? choices[0]! : null);

  // Exactly one of date and dayOfWeek is set. A weekly draft for Sunday gives dayOfWeek 0 and date
  // null, though the draft still keeps a date for switching back.
  const override =
    employeeId === null
      ? null
      : {
          employeeId,
          date: isWeekly ? null : date,
          dayOfWeek: isWeekly ? dayOfWeek : null,
          startTime,
          endTime,
        };
  const valid = override !== null && validWorkOverride(override);
  const { workOverrides } = useAgendaCalendarLists(access).data ?? NO_CALENDAR_LISTS;
  // An invalid override yields no conflicts, so an empty list alone doesn't mean that saving is
  // possible. The result below asks for valid as well.
  const conflicts = valid
    ? bookingsOutsideWorkOverride(override, existing, workOverrides, bookings, today)
    : [];
  // Reckoned from the stored override and not from the draft, so edits on screen don't change what
  // stands in the way of deleting.
  const deleteConflicts =
    existing && allowed.delete ? bookingsOnWorkOverrideDays(existing, workOverrides, bookings, today) : [];

  return {
    canSave: allowed.edit,
    canDelete: allowed.delete,
    artists: choices.map(artist),
    hasNoArtists,
    employeeId,
    today,
    isWeekly,
    dayOfWeek,
    date,
    startTime,
    endTime,
    change,
    conflictRows: conflicts.map(row),
    deleteConflictRows: deleteConflicts.map(row),
    areBookingsOld: areOld,
    /** To be saved; null as long as something is missing, wrong or in the way. */
    override: allowed.edit && valid && conflicts.length === 0 ? override : null,
  };
}
