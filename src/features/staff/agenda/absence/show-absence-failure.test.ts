import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { AbsenceConflictError } from '#/modules/agenda';
import { clearAlerts, useAlertQueue } from '#/ui/kit/show-alert';

import { showAbsenceFailure } from './show-absence-failure';

test.each([
  ['a refusal for bookings', new AbsenceConflictError(), true, 'se cruza con citas'],
  ['another refusal', new HttpError(500, null, ''), true, 'No pudimos guardar'],
  ['what others have deleted', new HttpError(404, null, ''), true, 'Vuelve a abrir la pantalla'],
  ['no answer while offline', new TypeError('fetch failed'), true, 'Sin conexión'],
  ['no answer', new TypeError('fetch failed'), false, 'No pudimos guardar'],
  ['a lost answer', new UnknownOutcomeError(), true, 'No sabemos si'],
])('%s is told as what it is', (_, error, isOffline, text) => {
  showAbsenceFailure(error, isOffline);
  expect(useAlertQueue.getState()[0]?.title).toContain(text);
  clearAlerts();
});
