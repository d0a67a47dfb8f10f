import { roundToCents } from '#/core/round-to-cents';
import type { PaymentMethod } from '#/modules/cash/records/payment-method';
import { CLIENT_PAYMENT_METHODS } from '#/modules/finance';

import type { ChargeRow } from './charge-rows';
import { MONEY_TOLERANCE } from './charge-state';

export interface PaymentLine {
  method: PaymentMethod;
  /** Null while the field holds none. */
  amount: number | null;
}

/** How the payment lines compare with what is due. */
export type PaymentCheck =
  | { kind: 'none' }
  | { kind: 'short'; covered: number; missing: number }
  | { kind: 'over'; by: number }
  | { kind: 'exact' };

export function defaultPayments(amount: number): PaymentLine[] {
  return amount > 0 ? [{ method: 'cash', amount }] : [];
}

/** Adds a line for what is still missing, by a method that isn't used yet. */
export function addPaymentLine(lines: readonly PaymentLine[], due: number): PaymentLine[] {
  const method =
    CLIENT_PAYMENT_METHODS.find((candidate) => !lines.some((line) => line.method === candidate)) ?? 'cash';
  const rest = roundToCents(due - sumOf(lines));
  return [...lines, { method, amount: rest > 0 ? rest : null }];
}

export function checkPayment(lines: readonly PaymentLine[], due: number): PaymentCheck {
  if (lines.length === 0) return { kind: 'none' };
  // A line that isn't filled in holds everything up, whatever the others pay.
  if (!lines.every(({ amount }) => (amount ?? 0) > 0)) return { kind: 'short', covered: 0, missing: due };
  const covered = roundToCents(sumOf(lines));
  if (covered > due + MONEY_TOLERANCE) return { kind: 'over', by: roundToCents(covered - due) };
  if (covered < due - MONEY_TOLERANCE) {
    return { kind: 'short', covered, missing: roundToCents(due - covered) };
  }
  return { kind: 'exact' };
}

/** Whether a charge would record nothing. */
export function nothingToRegister(
  rows: readonly Pick<ChargeRow, 'alreadyCharged'>[],
  lines: readonly PaymentLine[],
): boolean {
  return lines.length === 0 && rows.every(({ alreadyCharged }) => alreadyCharged);
}

function sumOf(lines: readonly PaymentLine[]): number {
  return lines.reduce((sum, { amount }) => sum + (amount ?? 0), 0);
}
