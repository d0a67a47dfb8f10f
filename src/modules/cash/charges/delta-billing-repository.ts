import { OutdatedAnswerError, type SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { captureError } from '#/core/monitoring';
import { DeltaSyncedCollection } from '#/core/sync/delta-synced-collection';
import { oneFor } from '#/core/sync/one-for';
import { readRows, rowsOrNone } from '#/core/sync/read-rows';
import { readableList } from '#/core/sync/readable-list';
import { rowSchema } from '#/core/sync/row-schema';
import { keyedWrite } from '#/modules/cash/keyed-write';
import {
  type ChargeMessage,
  ChargeMessageDtoSchema,
  type ChargeResult,
  ChargeResultDtoSchema,
  type ChargeStatus,
  ChargeStatusDtoSchema,
  type ChargeStatusEntry,
  ChargeStatusEntryDtoSchema,
} from '#/modules/cash/records/charge-schemas';
import { monthOf, monthRange } from '#/ui/format/calendar';

import { type ChargeRequest, toChargeBody } from './charge-request';

const VISITS = '/api/transactions/booking-groups';
/** One that is left out would have its visit charged again. */
const STATUSES = rowSchema(ChargeStatusEntryDtoSchema, ({ bookingGroupId }) => bookingGroupId, {
  strict: true,
});

/** What a company's visits were charged, kept on the device by the month (YYYY-MM) of the visit. */
export class DeltaBillingRepository {
  private readonly statuses = new Map<string, DeltaSyncedCollection<ChargeStatusEntry>>();

  constructor(
    private readonly ledger: Pick<StaffHttpClient, 'get' | 'post'>,
    private readonly http: Pick<StaffHttpClient, 'get' | 'put'>,
    private readonly store: SqliteRowStore,
  ) {}

  /** Null before the first sync: a visit that isn't there then may be paid all the same. */
  async getLocalChargeStatuses(companyId: string, month: string): Promise<ChargeStatusEntry[] | null> {
    const { rows, start } = await readRows<ChargeStatusEntry>(this.store, nameOf(companyId, month));
    return start.since === null ? null : [...rows.values()];
  }

  syncChargeStatuses(companyId: string, month: string): Promise<ChargeStatusEntry[]> {
    return this.statusesOf(companyId, month).sync();
  }

  /** The ledger's latest word on one visit. */
  async chargeStatus(companyId: string, bookingGroupId: string): Promise<ChargeStatus> {
    const path = apiPath`/api/transactions/booking-groups/${bookingGroupId}/charge-status`;
    return ChargeStatusDtoSchema.parse(await this.ledger.get(path, { companyId }));
  }

  async charge(companyId: string, request: ChargeRequest, key: string): Promise<ChargeResult> {
    const { bookingGroupId, date, rows } = request;
    const month = nameOf(companyId, date.slice(0, 7));
    // What is synced meanwhile may be newer than the answer.
    const { start } = await rowsOrNone(readRows(this.store, month));
    const result = await keyedWrite(
      companyId,
      key,
      (options) => this.ledger.post(`${VISITS}/charge`, toChargeBody(request), options),
      ChargeResultDtoSchema,
    );
    const chargedBookingIds = rows.map(({ bookingId }) => bookingId);
    const entry: ChargeStatusEntry = { ...result, bookingGroupId, chargedBookingIds };
    await this.store
      .put(month, [[bookingGroupId, JSON.stringify(entry)]], start)
      // The visit is charged, whatever the device has room for.
      .catch((error) => error instanceof OutdatedAnswerError || captureError(error));
    return result;
  }

  /** `today` is the day on which the ledger takes the charge back. */
  async cancelCharge(companyId: string, bookingGroupId: string, today: string, key: string): Promise<void> {
    const path = apiPath`/api/transactions/booking-groups/${bookingGroupId}/cancel-charge`;
    await keyedWrite(companyId, key, (options) => this.ledger.post(path, { date: today }, options));
  }

  async chargeMessages(companyId: string, serviceIds: readonly string[]): Promise<ChargeMessage[]> {
    const params = { serviceIds, eventType: 'ServicioCobrado' };
    const answer = await this.http.get('/api/message-templates/event-candidates', { companyId, params });
    return readableList('charge messages', ChargeMessageDtoSchema).parse(answer);
  }

  async completeBooking(
    companyId: string,
    bookingId: string,
    completion: {
      finalPrice: number;
      description: string | null;
      selectedEventTriggerIds: readonly string[];
    },
  ): Promise<void> {
    await this.http.put(apiPath`/api/admin/bookings/${bookingId}/complete`, completion, { companyId });
  }

  private statusesOf(companyId: string, month: string): DeltaSyncedCollection<ChargeStatusEntry> {
    return oneFor(this.statuses, nameOf(companyId, month), (name) => {
      return new DeltaSyncedCollection(this.store, name, STATUSES, (_knownIds, since) =>
        this.ledger.get(`${VISITS}/charge-status/sync`, {
          companyId,
          params: { ...monthRange(monthOf(month)), since },
        }),
      );
    });
  }
}

function nameOf(companyId: string, month: string): string {
  return `charge-status:v1:${companyId}:${month}`;
}
