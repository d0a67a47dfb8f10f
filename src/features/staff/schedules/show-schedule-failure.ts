import { HttpError } from '#/core/http/http-error';
import { CHANGED_MEANWHILE } from '#/core/query/write-error-key';
import type { TranslationKey } from '#/core/texts/translation-key';
import {
  HoursConflictError,
  InvalidAbsenceHoursError,
  InvalidBusinessHoursError,
  WeeklyClosureConflictError,
} from '#/modules/agenda';
import { showAgendaFailure } from '#/queries/agenda/show-agenda-failure';

/** Tells why something of the schedule wasn't saved or deleted. */
export function showScheduleFailure(
  error: unknown,
  isOffline: boolean,
  needsConnection: TranslationKey = 'quorvane.schedule.hours.needs-connection',
): void {
  showAgendaFailure(
    error,
    reasonOf(error) ?? (isOffline && !(error instanceof HttpError) ? needsConnection : undefined),
  );
}

/** Null for what has no name of its own. */
function reasonOf(error: unknown): TranslationKey | null {
  if (error instanceof HoursConflictError) return 'quorvane.schedule.hours.conflict-server';
  if (error instanceof WeeklyClosureConflictError) return 'quorvane.schedule.weekly.conflict-server';
  if (error instanceof InvalidAbsenceHoursError) return 'quorvane.agenda.absence.invalid-hours';
  // The form lets only valid hours go: these have become invalid over what others have changed.
  if (error instanceof InvalidBusinessHoursError) return CHANGED_MEANWHILE;
  return null;
}
