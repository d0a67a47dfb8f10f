import { z } from 'zod';

import { requestStart, type SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';

import { AlertPreferencesSnapshot } from './alert-preferences-snapshot';
import { applyChange } from './rules';
import {
  ALERT_CHANNELS,
  type AlertPreference,
  type AlertPreferenceChange,
  type AlertPreferencesRepository,
} from './types';

const PATH = '/api/admin/me/alert-subscriptions';
const CHANNEL_CODES = { push: 1, email: 2, whatsapp: 4 };

const StaffAlertsDtoSchema = z.array(
  z.object({
    alertTypeId: z.string(),
    code: z.string(),
    name: z.string(),
    description: z.string(),
    module: z.string(),
    activeChannels: z.array(z.number()),
  }),
);

/** A staff member's alerts in one company. */
export class SnapshotStaffAlertPreferencesRepository implements AlertPreferencesRepository {
  private readonly snapshot: AlertPreferencesSnapshot;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'put'>,
    store: SqliteRowStore,
    private readonly appLanguage: () => string,
  ) {
    this.snapshot = new AlertPreferencesSnapshot(store);
  }

  getLocal(companyId: string): Promise<AlertPreference[] | null> {
    return this.snapshot.read(collectionOf(companyId));
  }

  async sync(companyId: string): Promise<AlertPreference[]> {
    const start = requestStart();
    const list = toPreferences(await this.http.get(PATH, { ...this.options(companyId), verify: true }));
    await this.snapshot.write(collectionOf(companyId), list, start);
    return list;
  }

  /** The server takes all subscriptions at once, so the change is laid over those it holds right now. */
  async save(companyId: string, change: AlertPreferenceChange): Promise<AlertPreference[]> {
    const start = requestStart();
    const held = toPreferences(await this.http.get(PATH, this.options(companyId)));
    const subscriptions = applyChange(held, change).map(({ id, channels }) => ({
      alertTypeId: id,
      channels: channels.filter(({ enabled }) => enabled).map(({ channel }) => CHANNEL_CODES[channel]),
    }));
    const list = toPreferences(await this.http.put(PATH, { subscriptions }, this.options(companyId)));
    await this.snapshot.write(collectionOf(companyId), list, start);
    return list;
  }

  private options(companyId: string) {
    return { companyId, params: { language: this.appLanguage() } };
  }
}

function collectionOf(companyId: string): string {
  return `alert-preferences:staff:${companyId}`;
}

function toPreferences(answer: unknown): AlertPreference[] {
  return StaffAlertsDtoSchema.parse(answer).map(
    ({ alertTypeId, code, name, description, module, activeChannels }) => ({
      id: alertTypeId,
      code,
      name,
      description,
      category: module,
      canDisable: false,
      enabled: true,
      channels: ALERT_CHANNELS.map((channel) => ({
        channel,
        availability: channel === 'push' ? 'unavailable' : 'toggleable',
        enabled: activeChannels.includes(CHANNEL_CODES[channel]),
      })),
    }),
  );
}
