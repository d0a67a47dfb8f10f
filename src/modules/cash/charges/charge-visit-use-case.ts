import { isMissing } from '#/core/http/http-error';
import { type BookingDetail, servicePrice, type VisitService } from '#/modules/agenda';
import { InvalidChargeError, VisitChangedError } from '#/modules/cash/errors';
import type { ChargeResult, ChargeStatus } from '#/modules/cash/records/charge-schemas';
import { isAmount } from '#/modules/cash/records/is-amount';

import type { ChargeRequest } from './charge-request';
import { bookingsToComplete, type ChargeRow, remainingToPay } from './charge-rows';
import { isChargeable } from './charge-state';
import type { CompleteBookingsUseCase, NotCompleted } from './complete-bookings-use-case';
import type { DeltaBillingRepository } from './delta-billing-repository';
import { type BookingReader, newestVisit } from './newest-visit';
import { checkPayment } from './payments';

export interface ChargeOutcome {
  result: ChargeResult;
  notCompleted: NotCompleted[];
}

export class ChargeVisitUseCase {
  constructor(
    private readonly billing: DeltaBillingRepository,
    private readonly agenda: BookingReader,
    private readonly completeBookings: CompleteBookingsUseCase,
  ) {}

  /** `status` is what the ledger held of the visit before. */
  async execute(
    companyId: string,
    request: ChargeRequest,
    status: ChargeStatus | null,
    key: string,
  ): Promise<ChargeOutcome> {
    const { rows, payments } = request;
    const [first] = rows;
    if (!first) throw new InvalidChargeError('empty');
    if (!rows.every((row) => isAmount(row.chargedAmount) && isAmount(row.commissionValue))) {
      throw new InvalidChargeError('amount');
    }
    // Without any payment, the client owes it.
    const { kind } = checkPayment(payments, remainingToPay(status, rows));
    if (kind !== 'none' && kind !== 'exact') throw new InvalidChargeError('payment');

    const visit = await newestVisit(this.agenda, companyId, first.bookingId);
    if (visit && !(await this.isAsShown(companyId, rows, visit))) throw new VisitChangedError();
    const result = await this.billing.charge(companyId, request, key).catch((cause) => {
      throw isMissing(cause) ? new VisitChangedError('', { cause }) : cause;
    });
    const notCompleted = await this.completeBookings.execute(companyId, bookingsToComplete(rows), visit);
    return { result, notCompleted };
  }

  private async isAsShown(companyId: string, rows: readonly ChargeRow[], { date, services }: BookingDetail) {
    if (!rows.every((row) => isSameService(row, services))) return false;
    const others = services.filter(
      ({ id, status }) => isChargeable(status) && !rows.some(({ bookingId }) => bookingId === id),
    );
    const details = await Promise.all(others.map(({ id }) => newestVisit(this.agenda, companyId, id)));
    // What lies on another day is charged there.
    return !details.some((other) => other?.date === date);
  }
}

/** The agenda's list and its word on one booking may round a price apart: nobody is kept from charging for that. */
const MAX_ROUNDING = 1;

function isSameService(row: ChargeRow, services: readonly VisitService[]): boolean {
  const service = services.find(({ id }) => id === row.bookingId);
  const isSame =
    service?.serviceId === row.serviceId &&
    service.employeeId === row.employeeId &&
    Math.abs(servicePrice(service) - row.registeredValue) < MAX_ROUNDING;
  return row.alreadyCharged || (isSame && isChargeable(service.status));
}
