import { HttpError } from '#/core/http/http-error';
import { VisitActionError } from '#/modules/booking-flow';
import { clearAlerts, useAlertQueue } from '#/ui/kit/show-alert';

import { showVisitFailure } from './visit-alerts';

test.each([
  ['a visit that is over', new VisitActionError('VISIT_PAST'), 'Esta cita ya pasó.'],
  ['a visit that the business has deleted', new HttpError(404, null, ''), 'Intenta de nuevo.'],
])('%s is told as what it is', (_, error, message) => {
  showVisitFailure('quorvane.visit.cancel-failed', error);
  expect(useAlertQueue.getState()[0]).toMatchObject({ title: 'No pudimos cancelar', message });
  clearAlerts();
});
