import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { rowSchema } from '#/core/sync/row-schema';
import {
  type PendingCharge,
  PendingChargeDtoSchema,
  UnreadableChargeSchema,
} from '#/modules/clients/records/client-schemas';

import { StaffCollections } from '#/core/sync/staff-collections';

const PATH = '/api/transactions/booking-groups/pending/sync';
const CHARGES = rowSchema(PendingChargeDtoSchema, ({ bookingGroupId }) => bookingGroupId, {
  remains: UnreadableChargeSchema,
});

/** The visits that aren't paid in full. */
export class DeltaPendingChargesRepository {
  private readonly charges: StaffCollections<PendingCharge>;

  constructor(ledger: Pick<StaffHttpClient, 'get'>, store: SqliteRowStore) {
    this.charges = new StaffCollections(ledger, store, PATH, CHARGES);
  }

  getLocalPending(companyId: string): Promise<PendingCharge[]> {
    return this.chargesOf(companyId).readLocal();
  }

  syncPending(companyId: string): Promise<PendingCharge[]> {
    return this.chargesOf(companyId).sync();
  }

  pendingSyncedAt(companyId: string): Promise<string | null> {
    return this.chargesOf(companyId).lastSyncedAt();
  }

  private chargesOf(companyId: string) {
    return this.charges.get(companyId, `pending-charges:v1:${companyId}`);
  }
}
