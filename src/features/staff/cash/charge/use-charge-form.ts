import { useState } from 'react';

import type { AgendaBooking } from '#/modules/agenda';
import {
  applyRowEdit,
  buildChargeRows,
  type ChargeRow,
  type ChargeRowEdit,
  type ChargeStatus,
  checkPayment,
  defaultPayments,
  isInvalidChargeRow,
  nothingToRegister,
  type PaymentCheck,
  type PaymentLine,
  type PaymentMethod,
  remainingToPay,
  totalToCharge,
} from '#/modules/cash';
import { formatPlainNumber, type NumberFormat, parseMoneyInput } from '#/ui/format/money';

import type { BillingContext } from './use-billing-context';

/** One payment as it is typed. */
export interface PaymentInputLine {
  method: PaymentMethod;
  text: string;
}

interface ChargeFormSource {
  bookings: readonly AgendaBooking[];
  status: ChargeStatus;
  context: BillingContext;
  numberFormat: NumberFormat;
  /** People change something, or go on to the review. */
  onChange: () => void;
}

export interface ChargeFormState {
  rows: readonly ChargeRow[];
  editOf: (bookingId: string) => ChargeRowEdit | undefined;
  edit: (bookingId: string, change: ChargeRowEdit) => void;
  /** Null while a price can't be read, as is what remains. */
  total: number | null;
  remaining: number | null;
  lines: readonly PaymentInputLine[];
  setLines: (lines: readonly PaymentInputLine[]) => void;
  payments: readonly PaymentLine[];
  check: PaymentCheck | null;
  hasNothingToRegister: boolean;
  canCharge: boolean;
  /** The payment is shown once more before it is written down. */
  isReviewing: boolean;
  review: () => void;
  backToForm: () => void;
}

/** What a visit costs and how it is paid, as far as it is typed. */
export function useChargeForm({
  bookings,
  status,
  context,
  numberFormat,
  onChange,
}: ChargeFormSource): ChargeFormState {
  const [edits, setEdits] = useState<Readonly<Record<string, ChargeRowEdit>>>({});
  const [typedLines, setTypedLines] = useState<readonly PaymentInputLine[] | null>(null);
  const [reviewedAmount, setReviewedAmount] = useState<number | null>(null);

  const rows = buildChargeRows({
    ...context,
    bookings,
    chargedBookingIds: new Set(status.chargedBookingIds),
  }).map((row) => applyRowEdit(row, edits[row.bookingId], numberFormat));
  const isReadable = rows.every(({ alreadyCharged, chargedAmount }) => alreadyCharged || chargedAmount >= 0);
  const total = isReadable ? totalToCharge(status, rows) : null;
  const remaining = isReadable ? remainingToPay(status, rows) : null;

  const owesNothing = remaining === 0 || rows.length === 0;
  const lines = owesNothing ? [] : (typedLines ?? linesFor(remaining, numberFormat));
  const payments = lines.map(({ method, text }) => ({ method, amount: parseMoneyInput(text, numberFormat) }));
  const check = remaining === null ? null : checkPayment(payments, remaining);
  const isCovered = check?.kind === 'none' || check?.kind === 'exact';
  const hasNothingToRegister = nothingToRegister(rows, payments);
  const canCharge = isCovered && !hasNothingToRegister && !rows.some(isInvalidChargeRow);
  return {
    rows,
    total,
    remaining,
    lines,
    payments,
    check,
    hasNothingToRegister,
    canCharge,
    editOf: (bookingId) => edits[bookingId],
    edit: (bookingId, change) => {
      onChange();
      setEdits((former) => ({ ...former, [bookingId]: { ...former[bookingId], ...change } }));
      setReviewedAmount(null);
    },
    setLines: (typed) => {
      onChange();
      setTypedLines(typed);
    },
    // A service that comes or goes meanwhile makes it another payment.
    isReviewing: canCharge && payments.length > 0 && reviewedAmount === remaining,
    review: () => {
      onChange();
      setReviewedAmount(remaining);
    },
    backToForm: () => setReviewedAmount(null),
  };
}

/** In cash, unless people say otherwise. */
function linesFor(remaining: number | null, numberFormat: NumberFormat): PaymentInputLine[] {
  if (remaining === null) return [{ method: 'cash', text: '' }];
  return defaultPayments(remaining).map(({ method }) => ({
    method,
    text: formatPlainNumber(remaining, numberFormat),
  }));
}
