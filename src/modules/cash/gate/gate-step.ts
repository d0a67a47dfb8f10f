import { roundToCents } from '#/core/round-to-cents';
import type { CashAccessFlags } from '#/modules/accounts';
import type { UnclosedPrior } from '#/modules/cash/records/register-schemas';
import type { RegisterDay } from '#/modules/finance';

/** What has to happen before the register's books are in order. The app does the automatic steps by itself. */
export type CashGateStep =
  /** Bookings of an earlier day, whose register is still open, are neither charged nor marked. */
  | { kind: 'bill-pending'; date: string; count: number }
  | { kind: 'close-prior'; sessionId: string; date: string }
  | { kind: 'auto-close-prior'; sessionId: string; counted: number }
  | { kind: 'reopen-today' | 'auto-reopen-today'; sessionId: string }
  | { kind: 'open-today' | 'auto-open-today' | 'clear' };

/** What the latest check has found, and on which day. */
export interface CashGateSnapshot {
  date: string;
  step: CashGateStep;
}

export interface CashGateInput {
  requiresCashRegister: boolean;
  prior: UnclosedPrior | null;
  priorPendingToBill: number;
  priorHadMovements: boolean;
  /** The cash that should be left of the earlier day. */
  priorExpected?: number;
  today: Pick<RegisterDay, 'isOpen' | 'isClosed' | 'sessionId'>;
}

export function gateStep(input: CashGateInput): CashGateStep {
  const { requiresCashRegister, prior, priorPendingToBill: count, today } = input;
  if (prior) {
    const { sessionId, date } = prior;
    if (count > 0) return { kind: 'bill-pending', date, count };
    if (requiresCashRegister || input.priorHadMovements) return { kind: 'close-prior', sessionId, date };
    return { kind: 'auto-close-prior', sessionId, counted: input.priorExpected ?? 0 };
  }
  // A day that was closed may still say that it is open.
  if (today.isClosed && today.sessionId) {
    const kind = requiresCashRegister ? 'reopen-today' : 'auto-reopen-today';
    return { kind, sessionId: today.sessionId };
  }
  if (today.isOpen) return { kind: 'clear' };
  return { kind: requiresCashRegister ? 'open-today' : 'auto-open-today' };
}

function isAutomatic({ kind }: CashGateStep): boolean {
  return kind.startsWith('auto-');
}

/** Whether the step keeps people from the company's screens; `shownBillingDate` is the day that they are billing. */
export function blocksScreen(step: CashGateStep, shownBillingDate: string | null): boolean {
  if (step.kind === 'bill-pending') return step.date !== shownBillingDate;
  return step.kind !== 'clear' && !isAutomatic(step);
}

/** Whether the step is left to others, since the person may neither bill nor close an earlier day. */
export function isLeftToOthers({ kind }: CashGateStep, access: Pick<CashAccessFlags, 'billing' | 'close'>) {
  return (kind === 'bill-pending' && !access.billing) || (kind === 'close-prior' && !access.close);
}

/** The step that was found earlier on the same day. */
export function snapshotFor(snapshot: CashGateSnapshot | null, today: string): CashGateStep | null {
  return snapshot?.date === today ? snapshot.step : null;
}

/** By how much the counted cash differs from the expected. */
export function countDifference(counted: number | null, expected: number | null): number | null {
  return counted === null || expected === null ? null : roundToCents(counted - expected);
}
