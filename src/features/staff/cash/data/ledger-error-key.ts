import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import type { TranslationKey } from '#/core/texts/translation-key';
import {
  BalanceChangedError,
  RecurringExpenseGoneError,
  UnreadableVisitError,
  VisitChangedError,
} from '#/modules/cash';

/** What the ledger refuses for a reason that people can do something about. Its codes are written in capitals. */
const REASONS = [
  'cash-register-day-closed',
  'cash-register-closed',
  'day-not-open',
  'future-date',
  'prior-day-open',
  'not-today',
  'cash-register-already-open',
  'cash-register-already-closed',
  'nothing-to-cancel',
  'incomplete-payment',
  'overpayment',
  'idempotency-in-progress',
] as const;

/** Why money wasn't written down. */
export function ledgerErrorKey(error: unknown): TranslationKey {
  const isUnknown = error instanceof UnknownOutcomeError;
  // Nobody knows how it ended while the ledger is still at work on it, which it says itself.
  const answer = isUnknown ? error.cause : error;
  const code = answer instanceof HttpError ? answer.code : null;
  const reason = REASONS.find((name) => name.toUpperCase().replaceAll('-', '_') === code);
  if (reason) return `quorvane.cash.error.${reason}`;
  if (error instanceof RecurringExpenseGoneError) return 'quorvane.cash.recurring.gone';
  if (error instanceof UnreadableVisitError) return 'quorvane.cash.charge.unreadable';
  if (error instanceof VisitChangedError) return 'quorvane.cash.charge.visit-changed';
  if (error instanceof BalanceChangedError) return 'quorvane.cash.employee.balance-changed';
  if (isUnknown) return 'quorvane.common.unknown-outcome';
  return error instanceof HttpError ? 'quorvane.cash.save-failed' : 'quorvane.cash.needs-network';
}
