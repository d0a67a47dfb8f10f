import { atMost } from '#/core/at-most';
import { assertPersonStayed, localDataGeneration } from '#/core/data-generation';
import { isMissing } from '#/core/http/http-error';
import { type BookingDetail, servicePrice, type VisitService } from '#/modules/agenda';
import { InvalidChargeError, VisitChangedError } from '#/modules/cash/errors';
import { isInDoubt } from '#/modules/cash/keyed-write';
import type { ChargeResult, ChargeStatus } from '#/modules/cash/records/charge-schemas';
import { isAmount } from '#/modules/cash/records/is-amount';

import type { ChargeRequest } from './charge-request';
import { bookingsToComplete, type ChargeRow, remainingToPay } from './charge-rows';
import { isChargeable, isSameCharge } from './charge-state';
import type { CompleteBookingsUseCase, NotCompleted } from './complete-bookings-use-case';
import type { DeltaBillingRepository } from './delta-billing-repository';
import { type BookingReader, MAX_READ_MS, newestVisit } from './newest-visit';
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
    if (rows.length === 0) throw new InvalidChargeError('empty');
    if (!rows.every((row) => isAmount(row.chargedAmount) && isAmount(row.commissionValue))) {
      throw new InvalidChargeError('amount');
    }
    // Without any payment, the client owes it.
    const { kind } = checkPayment(payments, remainingToPay(status, rows));
    if (kind !== 'none' && kind !== 'exact') throw new InvalidChargeError('payment');

    const generation = localDataGeneration();
    const [details, newestStatus] = await Promise.all([
      Promise.all(
        rows.map(({ bookingId }, at) => {
          const read = newestVisit(this.agenda, companyId, bookingId);
          // The first one tells of the whole visit, the others only of their day.
          return at === 0 ? read : read.catch(() => null);
        }),
      ),
      // What an earlier try has charged is no colleague's: sent again, it is answered as before.
      isInDoubt(key) ? null : this.newestStatus(companyId, request.bookingGroupId),
    ]);
    if (newestStatus && !isSameCharge(newestStatus, status)) throw new VisitChangedError();
    if (!(await this.isAsShown(companyId, rows, details))) throw new VisitChangedError();
    // Sent now, it would go out in the name of whoever is here by now.
    assertPersonStayed(generation);
    const result = await this.billing.charge(companyId, request, key).catch((cause) => {
      throw isMissing(cause) ? new VisitChangedError('', { cause }) : cause;
    });
    const visit = details.find(Boolean) ?? null;
    const notCompleted = await this.completeBookings.execute(companyId, bookingsToComplete(rows), visit);
    return { result, notCompleted };
  }

  /** Null when the ledger doesn't tell: money goes on. */
  private async newestStatus(companyId: string, bookingGroupId: string): Promise<ChargeStatus | null> {
    const read = this.billing.chargeStatus(companyId, bookingGroupId).catch(() => null);
    return (await atMost(MAX_READ_MS, read)) ?? null;
  }

  /** Whether these are all services that the visit has to charge on their day. `details` are theirs, if known. */
  private async isAsShown(
    companyId: string,
    rows: readonly ChargeRow[],
    details: readonly (BookingDetail | null)[],
  ): Promise<boolean> {
    const visit = details.find(Boolean);
    if (!visit) return true;
    const isMoved = rows.some(
      ({ alreadyCharged, date }, at) => !alreadyCharged && details[at] && details[at].date !== date,
    );
    if (isMoved || !rows.every((row) => isSameService(row, visit.services))) return false;
    const others = visit.services.filter(
      ({ id, status }) => isChargeable(status) && !rows.some(({ bookingId }) => bookingId === id),
    );
    const found = await Promise.all(others.map(({ id }) => newestVisit(this.agenda, companyId, id)));
    // What lies on another day is charged there.
    return !found.some((other) => other?.date === rows[0]!.date);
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
