import { PAYMENT_METHOD_CODE } from '#/modules/cash/records/payment-method';

import type { ChargeRow } from './charge-rows';
import type { PaymentLine } from './payments';

/** One charge of a visit. */
export interface ChargeRequest {
  bookingGroupId: string;
  /** The register's day on which it goes. */
  date: string;
  clientId: string;
  clientName: string;
  /** All of the visit, also those that were charged before. */
  rows: readonly ChargeRow[];
  /** By booking: what the ledger is told of its commission. */
  notes: ReadonlyMap<string, string | null>;
  payments: readonly PaymentLine[];
}

/** The request as the ledger takes it. */
export function toChargeBody({ rows, notes, payments, ...visit }: ChargeRequest) {
  const { bookingGroupId, date, clientId, clientName } = visit;
  return {
    bookingGroupId,
    date,
    clientId,
    clientName,
    events: rows.map((row) => ({
      bookingId: row.bookingId,
      employeeId: row.employeeId,
      employeeName: row.employeeName,
      serviceShortCode: row.serviceShortCode,
      chargedAmount: row.chargedAmount,
      commissionType: row.commissionType === 'fixed' ? 1 : 0,
      commissionValue: row.commissionValue,
      description: row.description,
      serviceTime: row.startTime,
      commissionNote: notes.get(row.bookingId) ?? null,
      registeredValue: row.registeredValue,
    })),
    payments: payments.map(({ amount, method }) => ({
      amount: amount ?? 0,
      method: PAYMENT_METHOD_CODE[method],
    })),
  };
}
