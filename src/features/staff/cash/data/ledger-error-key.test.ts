import { RequestTimeoutError } from '#/core/http/fetch-with-timeout';
import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { UnreadableVisitError } from '#/modules/cash';

import { ledgerErrorKey } from './ledger-error-key';

test.each([
  [new HttpError(409, 'OVERPAYMENT', ''), 'quorvane.cash.error.overpayment'],
  [new HttpError(400, 'CASH_REGISTER_DAY_CLOSED', ''), 'quorvane.cash.error.cash-register-day-closed'],
  [new HttpError(409, 'overpayment', ''), 'quorvane.cash.save-failed'],
  [new HttpError(403, null, ''), 'quorvane.cash.save-failed'],
  [new RequestTimeoutError('', 20_000), 'quorvane.cash.needs-network'],
  ['a text', 'quorvane.cash.needs-network'],
  [new UnreadableVisitError(), 'quorvane.cash.charge.unreadable'],
  [new UnknownOutcomeError(), 'quorvane.common.unknown-outcome'],
  [
    new UnknownOutcomeError('', { cause: new HttpError(409, 'IDEMPOTENCY_IN_PROGRESS', '') }),
    'quorvane.cash.error.idempotency-in-progress',
  ],
])('%s is told as %s', (error, key) => {
  expect(ledgerErrorKey(error)).toBe(key);
});
