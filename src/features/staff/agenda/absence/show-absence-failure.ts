import { HttpError } from '#/core/http/http-error';
import type { TranslationKey } from '#/core/texts/translation-key';
import { AbsenceConflictError, InvalidAbsenceHoursError } from '#/modules/agenda';
import { showAgendaFailure } from '#/queries/agenda/show-agenda-failure';

/** Tells why an absence wasn't saved or deleted. */
export function showAbsenceFailure(error: unknown, isOffline: boolean): void {
  showAgendaFailure(error, reasonOf(error, isOffline));
}

function reasonOf(error: unknown, isOffline: boolean): TranslationKey {
  if (error instanceof AbsenceConflictError) return 'quorvane.agenda.absence.conflict-server';
  if (error instanceof InvalidAbsenceHoursError) return 'quorvane.agenda.absence.invalid-hours';
  const wasAnswered = error instanceof HttpError;
  return isOffline && !wasAnswered
    ? 'quorvane.agenda.absence.needs-connection'
    : 'quorvane.agenda.save-failed';
}
