import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import type { TranslationKey } from '#/core/texts/translation-key';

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
  if (error instanceof UnknownOutcomeError) return 'quorvane.common.unknown-outcome';
  if (!(error instanceof HttpError)) return 'quorvane.cash.needs-network';
  const reason = REASONS.find((name) => name.toUpperCase().replaceAll('-', '_') === error.code);
  return reason ? `quorvane.cash.error.${reason}` : 'quorvane.cash.save-failed';
}
