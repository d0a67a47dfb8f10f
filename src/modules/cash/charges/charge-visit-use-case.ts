import { InvalidChargeError } from '#/modules/cash/errors';
import type { ChargeResult, ChargeStatus } from '#/modules/cash/records/charge-schemas';
import { isAmount } from '#/modules/cash/records/is-amount';

import type { ChargeRequest } from './charge-request';
import { bookingsToComplete, remainingToPay } from './charge-rows';
import type { CompleteBookingsUseCase } from './complete-bookings-use-case';
import type { DeltaBillingRepository } from './delta-billing-repository';
import { checkPayment } from './payments';

export interface ChargeOutcome {
  result: ChargeResult;
  /** The bookings that are charged but could not be marked as completed. */
  notCompleted: string[];
}

export class ChargeVisitUseCase {
  constructor(
    private readonly billing: DeltaBillingRepository,
    private readonly completeBookings: CompleteBookingsUseCase,
  ) {}

  /** `status` is what the ledger held of the visit before. */
  async execute(
    companyId: string,
    request: ChargeRequest,
    status: ChargeStatus | null,
    messageIds: readonly string[],
    key: string,
  ): Promise<ChargeOutcome> {
    const { rows, payments } = request;
    if (rows.length === 0) throw new InvalidChargeError('empty');
    if (!rows.every((row) => isAmount(row.chargedAmount) && isAmount(row.commissionValue))) {
      throw new InvalidChargeError('amount');
    }
    // Without any payment, the client owes it.
    const { kind } = checkPayment(payments, remainingToPay(status, rows));
    if (kind !== 'none' && kind !== 'exact') throw new InvalidChargeError('payment');

    const result = await this.billing.charge(companyId, request, key);
    const notCompleted = await this.completeBookings.execute(companyId, bookingsToComplete(rows), messageIds);
    return { result, notCompleted };
  }
}
