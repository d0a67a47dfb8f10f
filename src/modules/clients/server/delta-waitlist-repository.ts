import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import { conflictAs, type Conflicts } from '#/core/http/conflict-as';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { rowSchema } from '#/core/sync/row-schema';
import { type AgendaOwner, ownerKey } from '#/modules/agenda';
import { InvalidWaitlistError, WaitlistOfferRejectedError } from '#/modules/clients/errors';
import {
  type StaffWaitlistEntry,
  type StaffWaitlistInput,
  WaitlistEntryDtoSchema,
  type WaitlistSlotOffer,
} from '#/modules/clients/records/waitlist-schemas';

import { StaffCollections } from '#/core/sync/staff-collections';

const PATH = '/api/admin/waitlist';
const ENTRIES = rowSchema(WaitlistEntryDtoSchema, ({ id }) => id);

const ENTRY_CONFLICTS: Conflicts = {
  RANGE_NOT_FUTURE: (options) => new InvalidWaitlistError('past', options),
  EMPLOYEE_SERVICE_MISMATCH: (options) => new InvalidWaitlistError('artist', options),
};
const OFFER_CONFLICTS: Conflicts = {
  WAITLIST_NOT_WAITING: (options) => new WaitlistOfferRejectedError('not-waiting', options),
  CLIENT_UNREACHABLE: (options) => new WaitlistOfferRejectedError('unreachable', options),
  NO_BUSINESS_HOURS: (options) => new WaitlistOfferRejectedError('no-hours', options),
  SLOT_TAKEN: (options) => new WaitlistOfferRejectedError('slot-taken', options),
  OFFER_OPEN: (options) => new WaitlistOfferRejectedError('offer-open', options),
};

/** Who waits for a time at a company, as one of its staff may see it. */
export class DeltaWaitlistRepository {
  private readonly entries: StaffCollections<StaffWaitlistEntry>;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'post'>,
    store: SqliteRowStore,
  ) {
    this.entries = new StaffCollections(http, store, PATH, ENTRIES);
  }

  getLocalWaitlist(owner: AgendaOwner): Promise<StaffWaitlistEntry[]> {
    return this.collection(owner).readLocal();
  }

  syncWaitlist(owner: AgendaOwner): Promise<StaffWaitlistEntry[]> {
    return this.collection(owner).sync();
  }

  waitlistSyncedAt(owner: AgendaOwner): Promise<string | null> {
    return this.collection(owner).lastSyncedAt();
  }

  async addToWaitlist(companyId: string, input: StaffWaitlistInput): Promise<void> {
    await conflictAs(ENTRY_CONFLICTS, this.http.post(PATH, input, { companyId }));
  }

  async removeFromWaitlist(companyId: string, entryId: string): Promise<void> {
    const path = apiPath`/api/admin/waitlist/${entryId}/cancel`;
    await orGone(this.http.post(path, undefined, { companyId }));
  }

  async offerSlot(companyId: string, entryId: string, offer: WaitlistSlotOffer): Promise<void> {
    const path = apiPath`/api/admin/waitlist/${entryId}/offer`;
    await conflictAs(OFFER_CONFLICTS, this.http.post(path, offer, { companyId }));
  }

  private collection(owner: AgendaOwner) {
    const { companyId } = owner;
    return this.entries.get(companyId, `staff-waitlist:v1:${companyId}:${ownerKey(owner)}`);
  }
}
