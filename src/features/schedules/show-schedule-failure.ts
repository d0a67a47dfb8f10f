import { HttpError } from '#/core/http/http-error';
import type { TranslationKey } from '#/core/texts/translation-key';
import { showAgendaFailure } from '#/features/agenda/data/show-agenda-failure';
import { HoursConflictError, WeeklyClosureConflictError } from '#/modules/agenda';

/** Tells why something of the schedule wasn't saved or deleted. */
export function showScheduleFailure(
  error: unknown,
  isOffline: boolean,
  needsConnection: TranslationKey = 'quorvane.schedule.hours.needs-connection',
): void {
  const wasAnswered = error instanceof HttpError;
  if (error instanceof HoursConflictError)
    showAgendaFailure(error, 'quorvane.schedule.hours.conflict-server');
  else if (error instanceof WeeklyClosureConflictError)
    showAgendaFailure(error, 'quorvane.schedule.weekly.conflict-server');
  else showAgendaFailure(error, isOffline && !wasAnswered ? needsConnection : undefined);
}
