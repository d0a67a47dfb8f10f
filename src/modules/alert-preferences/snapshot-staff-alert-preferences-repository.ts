/*
 * Reads and changes a staff member's alerts, with a separate stored list for each company. The
 * server gives just the codes of the active channels; reading turns them into a full set of
 * channels with a flag each, and saving turns the flags back into codes. A save doesn't start from
 * the stored list: it gets the server's current one, lays the change over it and puts the whole
 * set back.
 */
import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { readList } from '#/core/sync/read-list';
import { rowSchema } from '#/core/sync/row-schema';
import { inRow } from '#/core/sync/snapshot-place';
import { Snapshots } from '#/core/sync/snapshots';

import { applyChange } from './rules';
import {
  ALERT_CHANNELS,
  type AlertChannel,
  type AlertPreference,
  type AlertPreferenceChange,
  type AlertPreferencesRepository,
} from './types';

const PATH = '/api/admin/me/alert-subscriptions';
/**
 * The codes go both ways: activeChannels [1, 4] is read as push on, email off and whatsapp on, and
 * is sent back as [1, 4].
 */
const CHANNEL_CODES = { push: 1, email: 2, whatsapp: 4 };

/**
 * The answer has no switch for the alert as a whole, so it counts as on and can't be disabled.
 * push is 'unavailable' but keeps its flag, since a save has to send it back.
 */
const StaffAlertDtoSchema = z
  .object({
    alertTypeId: z.string(),
    code: z.string(),
    name: z.string(),
    description: z.string(),
    module: z.string(),
    activeChannels: z.array(z.number()),
  })
  .transform(({ alertTypeId, module, activeChannels, ...texts }) => ({
    id: alertTypeId,
    ...texts,
    category: module,
    canDisable: false,
    enabled: true,
    channels: ALERT_CHANNELS.map((channel): AlertChannel => ({
      channel,
      availability: channel === 'push' ? 'unavailable' : 'toggleable',
      enabled: activeChannels.includes(CHANNEL_CODES[channel]),
    })),
  }));

const ALERTS = rowSchema(StaffAlertDtoSchema, ({ alertTypeId }) => alertTypeId);

/** A staff member's alerts in one company. */
export class SnapshotStaffAlertPreferencesRepository implements AlertPreferencesRepository {
  private readonly snapshots: Snapshots;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'put'>,
    store: SqliteRowStore,
    private readonly appLanguage: () => string,
  ) {
    this.snapshots = new Snapshots(store);
  }

  getLocal(companyId: string): Promise<AlertPreference[] | null> {
    return this.snapshots.read(listOf(companyId));
  }

  sync(companyId: string): Promise<AlertPreference[]> {
    const list = listOf(companyId);
    // Asked for once, so the language of the request and the one given to the snapshots are the
    // same, even if the app's language changes meanwhile.
    const options = this.options(companyId);
    return this.snapshots.sync(
      list,
      async () => readList(list.collection, ALERTS, await this.http.get(PATH, { ...options, verify: true })),
      options.params.language,
    );
  }

  save(companyId: string, change: AlertPreferenceChange): Promise<AlertPreference[]> {
    const list = listOf(companyId);
    const options = this.options(companyId);
    // The parse throws if a single alert doesn't fit the schema, and then no PUT is sent.
    return this.snapshots.write(list, async () => {
      // The server takes all subscriptions at once, so the change is laid over those it holds right now. One that
      // can't be read must not be lost with it.
      const held = z.array(StaffAlertDtoSchema).parse(await this.http.get(PATH, options));
      // Each alert is sent, changed or not. One without an active channel goes with an empty list,
      // not left out.
      const subscriptions = applyChange(held, change).map(({ id, channels }) => ({
        alertTypeId: id,
        channels: channels.filter(({ enabled }) => enabled).map(({ channel }) => CHANNEL_CODES[channel]),
      }));
      return readList(list.collection, ALERTS, await this.http.put(PATH, { subscriptions }, options));
    });
  }

  private options(companyId: string) {
    return { companyId, params: { language: this.appLanguage() } };
  }
}

function listOf(companyId: string) {
  // The company's id is part of the collection's name, so the lists of two companies don't
  // overwrite each other.
  return inRow<AlertPreference[]>(`alert-preferences:staff:${companyId}`, 'list');
}
