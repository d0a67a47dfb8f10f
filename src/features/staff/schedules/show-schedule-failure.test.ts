/*
 * Checks which alert title a failed write leads to, given the error and whether the app is
 * offline.
 */
import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import {
  HoursConflictError,
  InvalidAbsenceHoursError,
  InvalidBusinessHoursError,
  WeeklyClosureConflictError,
} from '#/modules/agenda';
import { clearAlerts, useAlertQueue } from '#/ui/kit/show-alert';

import { showScheduleFailure } from './show-schedule-failure';

// Being offline only matters when no answer came: the same TypeError gives 'Sin conexión' with
// true and 'No pudimos guardar' with false. A refusal with status 500 keeps the general text even
// while offline.
test.each([
  ['hours refused for bookings', new HoursConflictError(), true, 'Ese horario deja fuera citas'],
  ['a closure refused for bookings', new WeeklyClosureConflictError(), true, 'Ese cierre deja por dentro'],
  ['an absence whose hours others have changed', new InvalidAbsenceHoursError(), true, 'La hora de fin'],
  ['hours that others have changed', new InvalidBusinessHoursError(), true, 'Algo cambió'],
  ['another refusal', new HttpError(500, null, ''), true, 'No pudimos guardar'],
  ['no answer while offline', new TypeError('fetch failed'), true, 'Sin conexión'],
  ['no answer', new TypeError('fetch failed'), false, 'No pudimos guardar'],
  ['a lost answer', new UnknownOutcomeError(), true, 'No sabemos si'],
])('%s is told as what it is', (_, error, isOffline, text) => {
  showScheduleFailure(error, isOffline);
  expect(useAlertQueue.getState()[0]?.title).toContain(text);
  // The queue outlives a single case, and the check reads its first entry, so an alert left behind
  // could be taken for the next one's.
  clearAlerts();
});
